#include "framework/modules/game_frame_entry.h"

#include "engine/core/guarded.h"
#include "engine/core/task.h"
#include "framework/exception.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/platform/platform_services.h"
#include "framework/scenes/scenes.h"
#include "framework/scenes/transition_anima.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"

#include <algorithm>

namespace framework {

/// Protects the list of modules during an iteration. Modules that are shut down meanwhile are removed at its end.
class GameFrameEntry::Walk {
public:
    explicit Walk(GameFrameEntry& entry) : entry(entry) { ++entry.walks; }
    ~Walk() {
        if (--entry.walks == 0) std::erase_if(entry.modules, [](const Slot& slot) { return slot.isGone; });
    }

private:
    GameFrameEntry& entry;
};

namespace {
/// Returns the module's class name without namespaces.
std::string NameOf(const GameFrameModule& module) {
    const std::string name = ClassName(ClassOf(module));
    return name.substr(name.rfind(':', name.find('<')) + 1);
}
}  // namespace

GameFrameModule& GameFrameEntry::Add(Owned<GameFrameModule> module) {
    CLog::GFDefaultLog("创建模块===" + NameOf(*module));
    const auto place = std::ranges::find_if(
        modules, [&](const Slot& slot) { return !slot.isGone && slot.module->Priority() < module->Priority(); });
    return *modules.insert(place, {std::move(module)})->module;
}

GameFrameModule* GameFrameEntry::Find(const std::type_info& type) {
    for (const Slot& slot : modules)
        if (!slot.isGone && ClassOf(*slot.module) == type) return slot.module.get();
    return nullptr;
}

std::vector<Ref<GameFrameModule>> GameFrameEntry::GetAllModule() {
    std::vector<Ref<GameFrameModule>> all;
    for (const Slot& slot : Instance().modules)
        if (!slot.isGone) all.push_back(slot.module.get());
    return all;
}

void GameFrameEntry::Initialize(GameFrameModule& module, Delegate<void()> callback) {
    module.InitCallback = std::move(callback);
    module.Init();
}

void GameFrameEntry::Start() {
    GameFrameEntry& entry = Instance();
    const Walk walk(entry);
    for (Slot& slot : entry.modules)
        if (!slot.isGone) slot.module->Start();
    entry.isStarted = true;
}

void GameFrameEntry::Update(float seconds, float realSeconds) {
    GameFrameEntry& entry = Instance();
    if (!entry.isStarted) return;
    const Walk walk(entry);
    for (Slot& slot : entry.modules)
        if (!slot.isGone)
            Guarded([&] { slot.module->Update(seconds, realSeconds); }, "Update() of {}", ClassOf(*slot.module).name());
}

void GameFrameEntry::LateUpdate() {
    GameFrameEntry& entry = Instance();
    if (!entry.isStarted) return;
    const Walk walk(entry);
    for (Slot& slot : entry.modules)
        if (!slot.isGone) slot.module->LateUpdate();
}

namespace {
void ShutDown(GameFrameModule& module) {
    if (std::exchange(module.IsInit, false))
        Guarded([&] { module.Shutdown(); }, "Shutdown() of {}", ClassName(ClassOf(module)));
    else
        Console::Warning("{}模块没有初始化，不进行Shutdown操作", NameOf(module));
    module.Vanish();
}
}  // namespace

void GameFrameEntry::Shutdown(const std::type_info& type) {
    const Walk walk(*this);
    for (Slot& slot : modules) {
        if (slot.isGone || ClassOf(*slot.module) != type) continue;
        slot.isGone = true;
        return ShutDown(*slot.module);
    }
}

void GameFrameEntry::Shutdown() {
    GameFrameEntry& entry = Instance();
    {
        // The modules stay in the list until all are shut down. Otherwise GetModule could create a new one, which would
        // outlive its game.
        const Walk walk(entry);
        for (auto slot = entry.modules.end(); slot != entry.modules.begin();)
            if (--slot; !slot->isGone) ShutDown(*slot->module);
        for (Slot& slot : entry.modules) slot.isGone = true;
    }
    PlatformServices::Current().ForgetPermissionPrompts();
    entry.disposableActions();
}

void GameFrameEntry::CommonSettings() {
    PlatformServices& platform = PlatformServices::Current();
    const AppSetting& setting = AppSetting::Instance();
    platform.Start();
    platform.SetAdsGameName(setting.MineGameName + "," + setting.mineGameModelName);

    const bool isRelease = GlobalData::IsReleaseVersion();
    const bool isLogOn = !isRelease || platform.IsReleaseLogAllowed();
    CLog::SetIsShowLog(isLogOn);
    if (isRelease && isLogOn) {
        platform.ShowToast("警告：正式包开启了日志");
        platform.ReportLogOpen();
    }
}

namespace {
/// Tells the running game that the player leaves it, and opens the loader scene.
void LeaveTo(std::string appName, bool isMenu) {
    PlatformServices::Current().HideBanner();
    Guarded([] { MsgDispatcher::SendMessage(GlobalEventType::ReadyExitGame); }, "leaving the game");
    GameFrameEntry::Instance().IsGoGameMenu = isMenu;
    GlobalData::Instance().MineAppName = std::move(appName);
    Scenes::Load("GameFrameLoad");
}
}  // namespace

void GameFrameEntry::StartGame(std::string appName, std::string menuScene) {
    TransitionAnima::Instance().Hide([appName, menuScene] {
        if (!menuScene.empty()) Instance().GameMenuSceneName = menuScene;
        LeaveTo(appName, false);
    });
}

void GameFrameEntry::StartOtherEngineGame(int engineType, std::string gameName) {
    if (engineType == 1)
        return CLog::Error("the game " + gameName + " is part of this application: start it with StartGame");
    GlobalData& global = GlobalData::Instance();
    global.EngineType = engineType;
    global.GameName = std::move(gameName);
    TransitionAnima::Instance().Hide([] { LeaveTo("-1", false); });
}

void GameFrameEntry::BackToGameGameMenu() {
    TransitionAnima::Instance().Hide([] { LeaveTo(PlatformServices::Current().IsGameHomeHere() ? "0" : "-1", true); });
}

void GameFrameEntry::EnterHomeUI() {
    PlatformServices::Current().HomeOpened(++Instance().homeOpenings, Frame::Current().realTime);
}

bool GameFrameEntry::IsPauseGame() { return GameFrameMono::Instance().CurPauseState() == PauseState::Pause; }

}  // namespace framework
