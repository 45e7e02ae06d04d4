/*
 * Builds the two scenes in code: the main one through GameStart, the level's around a single
 * GameManager.
 */
#include "parking/start/main_scene.h"

#include "parking/level/play/game_manager.h"
#include "parking/start/game_start.h"

namespace parking {

void BuildMainScene() {
    constexpr int gameId = 3003;
    BuildGame<GameStart>(gameName, gameId);
}

void BuildLevelScene() { Object::Create("Game").Add<GameManager>(); }

}  // namespace parking
