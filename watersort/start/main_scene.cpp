/*
 * Sets up the game from its start class and its sound class.
 */
#include "watersort/start/main_scene.h"

#include "watersort/base/sound/audio_special_deal.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/start/game_start.h"

namespace watersort {

void BuildMainScene() {
    constexpr int gameId = 3001;
    // The result isn't needed: the call makes sure that the instance exists before the game is
    // built.
    AdjustToolMono::Instance();
    BuildGame<GameStart, AudioSpecialDeal>(gameName, gameId);
}

}  // namespace watersort
