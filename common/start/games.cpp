#include "common/start/games.h"

#include "common/menu/menu_scene.h"
#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/content/content.h"
#include "engine/core/game_registrations.h"
#include "engine/platform/process.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/modules/start_failure.h"
#include "framework/pause/pause_hold.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/global_data.h"
#include "framework/settings/user_data_prefs.h"
#include "sdk/bridge/operations.h"
#include "sdk/bridge/platform_answers.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/start/zel_sdk_manager.h"

#include <algorithm>

namespace common {

namespace {
constexpr std::string_view platforms = "-1";  ///< in place of a game's name: a game that the platform shows
constexpr double secondsToSettle = 10;        ///< after which a game has freed what only its start needs
}  // namespace

Games::Games() {
    GameFrameEntry::Instance().GameMenuSceneName = menuScene;
    Scenes::Register("GameFrameLoad", [this] { LeaveGame(); });
    ZelSDKManager::Instance().AdddStartGameAction(Bind<&Games::OnPlatformStart>(this));
    Application::Instance().focusChanged.Add(Bind<&Games::OnFocus>(this));  // also called when the application ends
}

const Game* Games::Find(std::string_view name) const {
    const auto found =
        std::ranges::find_if(games, [&](const Game& game) { return game.name == name || game.room == name; });
    return found == games.end() ? nullptr : &*found;
}

void Games::Begin(const Game& game) {
    GlobalData::Instance().MineAppName = game.name;
    ZelSDKManager::InitSDK();
    if (!Content::Instance().CanEnter(game.room)) return OpenMenu();
    isGameRunning = true;
    PermissionMgr::DefineRequestPermission(PermissionType::IDFA);
    PermissionMgr::DefineRequestPermission(PermissionType::Push);
    GameRegistrations::Instance().Begin();
    game.registerGame();
    Scenes::Load("MineGameMain");
    settling.Cancel();
    settling.Run(&Games::Settle, this);
}

Task<> Games::Settle() {
    co_await RealSeconds(secondsToSettle);
    co_await Until([] { return Renderer::Instance().LastFrame().drawn == 0; });  // freeing may delay the next frame
    GiveBackFreedMemory();
}

void Games::LeaveGame() {
    GameFrameEntry::Shutdown();
    tasks.Run(&Games::GoOn, this);
}

Task<> Games::GoOn() {
    co_await NextFrame();  // until the last objects of the game are gone
    // Another change may have been requested in the meantime.
    if (Scenes::IsComing("GameFrameLoad")) co_return;

    GameRegistrations::Instance().End();
    Application::Instance().timeScale = PauseHold::IsOn() ? 0 : 1;  // an ad may be open during the change
    isGameRunning = false;

    const GlobalData& global = GlobalData::Instance();
    const std::string& name = global.MineAppName;
    if (GameFrameEntry::Instance().IsGoGameMenu) {
        if (name == platforms) SDKToolOperations::GoUnionGameHomeStatic();
        OpenMenu();
    } else if (name == platforms) {
        SDKToolOperations::ShowUnionGameStatic(global.EngineType, global.GameName);
        OpenMenu();  // the player returns to it afterwards
    } else if (const Game* game = Find(name)) {
        Begin(*game);
    } else {
        CLog::Error("there is no game " + name);
        OpenMenu();
    }
}

void Games::OpenMenu() {
    if (!Content::Instance().CanEnter("common")) return StartFailure::GiveUp();
    GameRegistrations::Instance().Begin();
    RegisterMenu();
    Scenes::Load(std::string(menuScene));
}

void Games::OnPlatformStart(const std::string& name) {
    if (isGameRunning) return PlatformAnswers::Reject("showKavraGame", "another game is running");
    const Game* game = Find(name);
    if (!game) return PlatformAnswers::Reject("showKavraGame", "there is no game " + name);
    GameFrameEntry::StartGame(std::string(game->name));
}

void Games::OnFocus(bool isFocused) {
    // A login that the player has left may still disable saving.
    if (!isFocused && !isGameRunning) UserDataPrefs::OnSave(true);
}

}  // namespace common
