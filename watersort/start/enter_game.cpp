/*
 * Decides what the player sees first. The choices are tried in a fixed order, and each one that
 * applies returns, so that only one of them is carried out.
 */
#include "watersort/start/enter_game.h"

#include "framework/screens/ui_module.h"
#include "sdk/services/app_info_manager.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/levels/level_control.h"

#include <utility>

namespace watersort {

void EnterGame() {
    LevelControl& levels = LevelControl::Instance();
    LevelData& data = levels.Data();
    const bool isNewPlayer = data.isFirstEnterGame && AppInfoManager::IsInstallVersion();
    // Cleared before the first return, so that a start with a set level also uses up the status of
    // a new player.
    if (isNewPlayer) data.isFirstEnterGame = false;
    // The exchange puts the level back to 0, which stands for none, so it applies to one call
    // only.
    if (const int level = std::exchange(StartLevelOverride::Instance().level, 0)) return levels.PlayLevel(level);
    if (isNewPlayer && Features().isOpenNewUserFirstEnter) return levels.PlayLevel(levels.CurLevelIndex());
    if (levels.ContinueLevel()) return;
    constexpr bool hasRisen = false;
    UIModule::Show<HomeMenuUI>(hasRisen, PageType::HomePage);
}

}  // namespace watersort
