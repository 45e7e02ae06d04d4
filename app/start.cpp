#include "app/start.h"

#include "app/games.h"
#include "common/console/console_pages.h"
#include "common/start/start_level_override.h"
#include "common/widgets/dynamic_resolution.h"
#include "engine/application/application.h"
#include "engine/debug/debug_windows.h"
#include "engine/platform/desktop_message.h"
#include "engine/platform/settings.h"
#include "framework/account/guest_login.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/log/c_log.h"
#include "framework/log/remote_log_manager.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/report/report_manager.h"
#include "sdk/start/start_sdk.h"
#include "sdk/tools/sdk_tool_manager.h"

namespace app {

using namespace engine;
using namespace framework;

namespace {

/// Returns the main game. It is chosen at the first start and then stored.
const common::Game& MainGame() {
    UserDataPrefs::OnInit();
    if (const common::Game* stored = common::Games::Instance().Find(GlobalData::MineGameMainGame.Get())) return *stored;
    GlobalData::MineGameMainGame.Set(games[0].name);
    return games[0];
}

/// Asks the player to retry while the saves cannot be read, so that nobody has to start from scratch. Returns false if
/// the player gives up.
bool CanReadSaves() {
    for (;;) {
        const std::string blocked = FileManager::FindUnreadable(GamePath::Instance().RootPath);
        if (blocked.empty()) return true;
        if (!DesktopMessage::AsksToRetry("Your progress is not lost, but this file can't be read:\n" + blocked))
            return false;
    }
}

/// Only the main game may lead to games on web pages, unless the settings say that none does.
void OfferWebGames() {
    Settings& settings = Settings::Instance();
    settings.Set("MainGamName_mv", games[0].name);
    if (!settings.Has("IsOpenH5Ctrl")) settings.Set("IsOpenH5Ctrl", 1);
}

/// Connects to services on other machines, but only to those that the settings name.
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
    GameFrameMono::Instance().object.GetOrAdd<common::DynamicResolution>();
    OfferWebGames();
    StartServices();
}

/// Lets players open the debug windows only if the platform allows it.
class DebugDoor : public Tracked, public Single<DebugDoor> {
public:
    DebugDoor() {
        common::AddConsolePages();
        DebugWindows::Instance().opensByKey = sdk::SDKToolManager::Instance().IsDebugVer;
        MsgDispatcher::AddLastingListener(GlobalEventType::AppChangeTestMode, Bind<&DebugDoor::OnTestMode>(this));
    }

private:
    void OnTestMode(const Args* args) {
        if (!args || args->IsEmpty()) return;
        const int mode = args->Get<int>(0);
        CLog::Log(fmt::format("收到消息改变APP测试模式:{}", mode));
        if (mode != 1 || DebugWindows::Instance().IsOpen()) return;
        DebugWindows::Instance().Toggle();
        if (!GlobalData::IsReleaseVersion()) return;
        sdk::SDKToolManager::ShowToast("警告！，正式包开了非正式模式");
        sdk::ReportManager::Instance().ReportGMToolOpen();
    }
};

}  // namespace

bool StartGame(std::string_view room, int level) {
    if (!CanReadSaves()) {
        Application::Instance().Quit();
        return true;
    }
    InitializeApp();
    DebugDoor::Instance();
    common::Games& all = common::Games::Instance();
    for (const common::Game& game : games) all.Add(game);
    const common::Game* game = room.empty() ? &MainGame() : all.Find(room);
    if (!game) return false;
    common::StartLevelOverride::Instance().level = level;
    const bool beginsWithGame = !room.empty() || level > 0 || Settings::Instance().Get("JumpChoiseGame", 1) != 0;
    beginsWithGame ? all.Begin(*game) : all.OpenMenu();
    return true;
}

}  // namespace app
