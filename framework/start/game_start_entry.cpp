/*
 * Starts the game through a chain of callbacks and ends it again. Created begins with the version
 * module; asset bundles, UI and the other modules follow as the callbacks arrive, and then
 * gameStart takes over with its patch manager. It returns through LoadingUIShow, which loads the
 * configuration, and InitConfigOver, which runs StartGameLogic. `stage` records the progress: Step
 * updates the modules only while it is Running, and Release sets it to Left.
 */
#include "framework/start/game_start_entry.h"

#include "engine/application/application.h"
#include "engine/core/guarded.h"
#include "engine/scene/world.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/effects/effect_module.h"
#include "framework/files/file_manager.h"
#include "framework/files/game_path.h"
#include "framework/kinds.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/modules/start_failure.h"
#include "framework/platform/platform_services.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/red_dots/red_dot_module.h"
#include "framework/resources/asset_bundle_module.h"
#include "framework/resources/resources_module.h"
#include "framework/resources/version_mondule.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "framework/sound/audio_manager.h"
#include "framework/states/fsm_manager.h"
#include "framework/states/procedure_manager.h"
#include "framework/time/time_module.h"
#include "framework/updates/update_manager.h"

namespace framework {

namespace {
// A type of its own, because the session looks up its values by type.
struct InGame {
    bool value = false;
};

template <class Module>
void Initialize(Delegate<void()> onReady = {}) {
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<Module>(), std::move(onReady));
}
}  // namespace

void IGameStart::LoadingUIShow() {
    if (entry) entry->LoadConfigBundle();
}
// Runs as a task, because StartGameLogic waits for the controllers.
void IGameStart::InitConfigOver() {
    if (entry) entry->tasks.Run(&GameStartEntry::StartGameLogic, entry.Get());
}

bool& GameStartEntry::EnterGame() { return Session::Current().Get<InGame>().value; }

void GameStartEntry::Created() {
    gameStart = object.Get<IGameStart>();
    // Returning here leaves everything unstarted: no listener is added and no module is
    // initialised. The later steps therefore use gameStart without checking it.
    if (!gameStart) return CLog::Error("游戏启动失败，缺少游戏启动入口脚本");
    gameStart->entry = this;

    AppSetting& setting = AppSetting::Instance();
    const GlobalData& global = GlobalData::Instance();
    // These values replace the component's own. This has to happen before AppName is stored below
    // and before OnCoreModulesReady uses the language settings.
    if (setting.IsGameColletion) {
        AppName = global.MineAppName;
        appDefaultLangType = global.appDefaultLangType;
        langLibrary = global.localELangLibrary;
    }
    setting.MineGameName = AppName;
    World::Instance().Keep(object);
    UserDataPrefs::OnInit();
    RegisterFrameworkKinds();

    Application& application = Application::Instance();
    application.focusChanged.Add(Bind<&GameStartEntry::OnFocus>(this));
    application.quitting.Add(Bind<&GameStartEntry::OnQuit>(this));
    // For a player who leaves the game before it has started.
    GameFrameEntry::Instance().disposableActions.Add(Bind<&GameStartEntry::Release>(this));

    Initialize<VersionMondule>(Bind<&GameStartEntry::OnVersionModuleReady>(this));
}

void GameStartEntry::OnVersionModuleReady() {
    ShowInitLog("VersionMondule初始化完成");
    Initialize<AssetbundleModule>(Bind<&GameStartEntry::OnAssetbundleModuleReady>(this));
}

void GameStartEntry::OnAssetbundleModuleReady() {
    ShowInitLog("资源模块初始化完成");
    // There is no callback here, so UIModule is initialised right after this call returns.
    Initialize<ResourcesModule>();
    Initialize<UIModule>(Bind<&GameStartEntry::OnUIModuleReady>(this));
}

void GameStartEntry::OnUIModuleReady() {
    ShowInitLog("UI模块初始化完成，开始初始化其他次级模块");
    // Only the last module of this list gets a callback. The others are initialised in a row,
    // without waiting for a report from each.
    Initialize<LangModule>();
    Initialize<FsmManager>();
    Initialize<MineGameLogicModule>();
    Initialize<TimeModule>();
    Initialize<EffectModule>();
    Initialize<ObjectPoolManager>();
    Initialize<RedDotModule>();
    Initialize<ProcedureManager>(Bind<&GameStartEntry::OnCoreModulesReady>(this));
}

void GameStartEntry::OnCoreModulesReady() {
    GameFrameEntry::Start();
    ShowInitLog("核心模块初始化完成");
    GamePath::Instance().FindMineGamePath();
    stage = Stage::Preloading;
    GameFrameEntry::GetModule<LangModule>().SetLocalLangLibrary(langLibrary, appDefaultLangType);
    gameStart->InitPatchManager();
}

void GameStartEntry::LoadConfigBundle() {
    ShowInitLog("LoadingUIOpen");
    PlatformServices::Current().GameStarted();
    GameFrameEntry::GetModule<ResourcesModule>().LoadAsset("data/config",
                                                           Bind<&GameStartEntry::OnConfigBundleLoaded>(this));
}

void GameStartEntry::OnConfigBundleLoaded(ResourcesInfo& config) {
    // Hands over LoadConfigBundle, so that loading can be started again after a failure.
    // InitConfig is reached only with a loaded bundle.
    if (!config.IsLoaded()) return StartFailure::Show(Bind<&GameStartEntry::LoadConfigBundle>(this));
    ShowInitLog("ConfigLoadOver");
    gameStart->InitConfig(config);
}

Task<> GameStartEntry::StartGameLogic() {
    ShowInitLog("开始初始化进游戏前的逻辑");
    gameStart->MnieGameProjectSetting();
    gameStart->RegisterProcedure();
    gameStart->RegisterLogicCtr();
    // Reads its rows through ConfigRead's configRes, which has to be set by now; otherwise the
    // table of sounds stays empty.
    AudioManager::Instance().InitAudioManager();
    co_await GameFrameEntry::GetModule<MineGameLogicModule>().InitCtrl(!m_Fastmode);
    // Set only after the controllers are initialised, because from now on Step updates the modules
    // in every frame.
    stage = Stage::Running;

    ShowInitLog("开始游戏");
    AppSetting::Instance().GameId = gameId;
    PlatformServices::Current().SetGameId(gameId);
    GameFrameEntry::CommonSettings();
    PlatformServices::Current().ReportGameSession();
    // Added before StartGame, so that the game can be left from its first moment. Leaving earlier
    // is handled by the disposable action added in Created.
    MsgDispatcher::AddEventListener(GlobalEventType::ExitGame, Bind<&GameStartEntry::OnExitGame>(this));
    gameStart->StartGame();
}

void GameStartEntry::Step(float seconds) {
    const double now = Frame::Current().realTime;
    // lastTime moves on in every stage. The first update in Running therefore gets the time since
    // the previous frame, not the duration of the whole start.
    const auto realSeconds = float(now - std::exchange(lastTime, now));
    if (stage == Stage::Running) GameFrameEntry::Update(seconds, realSeconds);
}

void GameStartEntry::OnFocus(bool isFocused) {
    ShowInitLog(isFocused ? "OnApplicationFocus：True" : "OnApplicationFocus：False");
    // Before the game is entered, a change of focus neither sends a pause nor saves data.
    if (!EnterGame()) return;
    // While a video is watched no pause is sent, but the data is still saved below when the focus
    // is lost. The guard keeps a failing listener from preventing that save.
    if (!GlobalData::Instance().IsLookVideo)
        Guarded([&] { MsgDispatcher::SendMessage(GlobalEventType::GamePause, !isFocused); }, "handling a pause");
    if (isFocused) return;
    DataManagerPool::Instance().SaveData();
    ShowInitLog("数据存储完成");
}

void GameStartEntry::OnQuit() {
    // Data is saved first, so that FileManager finishes after the last save was requested.
    DataManagerPool::Instance().SaveData(true);
    FileManager::Finish();
}

void GameStartEntry::OnExitGame(const Args*) {
    ShowInitLog("客户端逻辑退出完成，开始释放资源");
    Release();
}

void GameStartEntry::Release() {
    // Leaving can arrive both as an ExitGame message and as a disposable action. The first call
    // sets the stage to Left, and a second one returns here.
    if (std::exchange(stage, Stage::Left) == Stage::Left) return;
    AudioManager::Instance().Destroy();
    // Saves while the listeners are still registered; the next line removes them.
    DataManagerPool::Instance().SaveData();
    MsgDispatcher::ClearEvent();
    // From here on OnFocus returns early, so a late change of focus no longer pauses or saves.
    EnterGame() = false;
    UpdateManager::Instance().object.Destroy();
    // Comes last, because it destroys the object to which this component itself belongs.
    object.Destroy();
}

void GameStartEntry::ShowInitLog(std::string_view text) const {
    if (isShowInitGameLog) CLog::Log(text);
}

}  // namespace framework
