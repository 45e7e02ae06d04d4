/*
 * Passes GameStart, the game's name and its id to the shared BuildGame.
 */
#include "sorting/start/main_scene.h"

#include "sorting/start/game_start.h"

namespace sorting {

void BuildMainScene() {
    constexpr int gameId = 3002;
    BuildGame<GameStart>(gameName, gameId);
}

}  // namespace sorting
