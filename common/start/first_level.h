#pragma once
#include "common/common.h"
#include "engine/core/session.h"

namespace common {

/// A numbered level that is opened instead of what the player sees first, for those who work on a game.
struct FirstLevel : Single<FirstLevel> {
    int level = 0;
};

}  // namespace common
