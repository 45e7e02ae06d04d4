#include "app/start.h"

#include "common/start/first_level.h"
#include "engine/debug/debug_windows.h"
#include "engine/platform/settings.h"
#include "framework/account/guest_login.h"
#include "framework/log/remote_log_manager.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/platform/platform_services.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "parking/start/registration.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/start.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "sorting/start/main_scene.h"
#include "sorting/start/registration.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/registration.h"

#include <algorithm>

namespace app {

using namespace engine;
using namespace framework;

namespace {

struct Game {
    std::string_view room;  ///< its folder, here and in the content
    std::string_view name;  ///< in folders, saves, reports and at the platform
    void (*registerGame)();
};
/// The first one is the main game.
constexpr Game games[] = {
    {"watersort", watersort::gameName, watersort::RegisterGame},
    {"sorting", sorting::gameName, sorting::RegisterGame},
    {"parking", parking::gameName, parking::RegisterGame},
};

/// Services on other machines are asked only when the settings name them.
void StartServices() {
    const Settings& settings = Settings::Instance();
    RemoteLogManager::Instance();
    if (const auto service = settings.Get<std::string>("account.address", ""); !service.empty()) {
        const std::string device = PlatformServices::Current().DeviceId();
        GuestLogin::Instance().Init(service, settings.Get<std::string>("account.guest", device));
    }
}

void InitializeApp() {
    AppSetting& setting = AppSetting::Instance();
    setting.EPlatformType = EReleasePlatform::RPAndroid;
    setting.IsGameColletion = true;
    sdk::StartSdk();
    GameFrameMono::Init();
    StartServices();
}

void OpenGame() {
    sdk::PermissionMgr::DefineRequestPermission(sdk::PermissionType::IDFA);
    sdk::PermissionMgr::DefineRequestPermission(sdk::PermissionType::Push);
    Scenes::Load("MineGameMain");
}

/// Between two games nothing of the framework runs.
void OpenNextGame() {
    GameFrameEntry::Shutdown();
    OpenGame();
}

/// Players find the windows of developers only when the platform has let them in.
class DebugDoor : public Tracked, public Single<DebugDoor> {
public:
    DebugDoor() {
        DebugWindows::Instance().opensByKey = sdk::SDKToolManager::Instance().IsDebugVer;
        MsgDispatcher::AddLastingListener(GlobalEventType::AppChangeTestMode, Bind<&DebugDoor::OnTestMode>(this));
    }

private:
    void OnTestMode(const Args* args) {
        if (args->Get<int>(0) != 1 || DebugWindows::Instance().IsOpen()) return;
        DebugWindows::Instance().Toggle();
        sdk::ReportManager::Instance().ReportGMToolOpen();
    }
};

}  // namespace

bool StartGame(std::string_view room, int level) {
    const Game* game = room.empty() ? games : std::ranges::find(games, room, &Game::room);
    if (game == std::end(games)) return false;
    InitializeApp();
    DebugDoor::Instance();
    game->registerGame();
    GlobalData::Instance().MineAppName = game->name;
    common::FirstLevel::Instance().level = level;
    Scenes::Register("GameFrameLoad", OpenNextGame);
    OpenGame();
    return true;
}

}  // namespace app
