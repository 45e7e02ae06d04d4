#include "sorting/start/main_scene.h"

#include "framework/start/game_start_entry.h"
#include "sorting/start/game_start.h"

namespace sorting {

void BuildMainScene() {
    constexpr int gameId = 3002;
    Object& object = Object::Create("MineGameMain");
    object.SetActive(false);  // until all parts are there
    object.Add<GameStart>();
    auto& entry = object.Add<GameStartEntry>();
    entry.AppName = gameName;
    entry.gameId = gameId;
    object.SetActive(true);
}

}  // namespace sorting
