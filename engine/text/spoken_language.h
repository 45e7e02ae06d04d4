#pragma once
#include "engine/core/session.h"

#include <string>

namespace engine {

/// The current language of the game, as named in families.xml. Some languages have their own fonts.
struct SpokenLanguage : Single<SpokenLanguage> {
    std::string name;
};

}  // namespace engine
