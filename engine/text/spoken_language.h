#pragma once
#include "engine/core/session.h"

#include <string>

namespace engine {

/// What the game speaks, as families.xml calls it. Some languages have fonts of their own.
struct SpokenLanguage : Single<SpokenLanguage> {
    std::string name;
};

}  // namespace engine
