#include "watersort/start/main_scene.h"

#include "framework/start/game_start_entry.h"
#include "watersort/base/sound/audio_special_deal.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/start/game_start.h"

namespace watersort {

void BuildMainScene() {
    constexpr int gameId = 3001;
    AdjustToolMono::Instance();
    Object& object = Object::Create("MineGameMain");
    object.SetActive(false);  // until all parts are there
    object.Add<GameStart>();
    object.Add<AudioSpecialDeal>();
    auto& entry = object.Add<GameStartEntry>();
    entry.AppName = gameName;
    entry.gameId = gameId;
    object.SetActive(true);
}

}  // namespace watersort
