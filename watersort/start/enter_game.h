#pragma once
#include "engine/core/session.h"
#include "watersort/watersort.h"

namespace watersort {

/// Opens what the player sees first: his first level when he is new, the level in which the game was closed, or home.
void EnterGame();

/// A level of the numbered path that is opened instead, for those who work on the game.
struct FirstLevel : Single<FirstLevel> {
    int level = 0;
};

}  // namespace watersort
