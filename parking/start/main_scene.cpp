#include "parking/start/main_scene.h"

#include "framework/start/game_start_entry.h"
#include "parking/level/play/game_manager.h"
#include "parking/start/game_start.h"

namespace parking {

void BuildMainScene() {
    constexpr int gameId = 3003;
    Object& object = Object::Create("MineGameMain");
    object.SetActive(false);  // until all parts are there
    object.Add<GameStart>();
    auto& entry = object.Add<GameStartEntry>();
    entry.AppName = gameName;
    entry.gameId = gameId;
    object.SetActive(true);
}

void BuildLevelScene() { Object::Create("Game").Add<GameManager>(); }

}  // namespace parking
