/*
 * Drives the framework through whole game lives: start, focus changes, pauses, the switch to
 * another game and shutdown. Small fake games, modules and listeners add words or letters to the
 * shared string steps or to strings of their own, and the tests compare that text to prove the
 * order of calls. Take reads steps and empties it. Several tests let a listener, controller or
 * module throw on purpose, to make sure that the rest still goes on.
 */
#include "engine/application/application.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/login_state.h"
#include "framework/files/file_manager.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/pause/pause_hold.h"
#include "framework/platform/platform_services.h"
#include "framework/scenes/scenes.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "framework/start/game_start_entry.h"
#include "framework/states/procedure_manager.h"
#include "framework/updates/update_manager.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

// Outlives the single tests, so SetUp must clear it; otherwise what one test leaves unread would
// appear in the next.
std::string steps;
std::string Take() { return std::exchange(steps, {}); }

class GardenControl : public ControlBase<GardenControl>, public IControl {
public:
    void OnInit() override { steps += "control "; }
    void Updata(float, float) override { ++updates; }
    void OnDispose() override { steps += "disposed "; }
    int updates = 0;
};

struct Playing : ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override {
        steps += "playing ";
        GameStartEntry::EnterGame() = true;
    }
    void OnLeave(Fsm<ProcedureManager>& fsm, bool isShutdown) override { steps += isShutdown ? "shut " : "left "; }
};
struct Preloading : ProcedureBase {
    void OnEnter(Fsm<ProcedureManager>& fsm) override {
        steps += "preloading ";
        ChangeState<Playing>(fsm);
    }
};

class GardenStart : public IGameStart {
public:
    void InitPatchManager() override {
        steps += "patches ";
        tasks.Run(&GardenStart::LoadSlowly, this);
    }
    // Finishes only after .1 s, about six frames, so a test can see the start wait for it: after 2
    // frames there is just "patches ", after 12 the rest.
    Task<> LoadSlowly() {
        co_await Seconds(.1);
        LoadingUIShow();
    }
    void InitConfig(ResourcesInfo& config) override {
        steps += config.bundleName + " ";
        InitConfigOver();
    }
    void MnieGameProjectSetting() override { steps += "settings "; }
    void RegisterProcedure() override {
        steps += "procedures ";
        GameFrameEntry::GetModule<ProcedureManager>().Register<Preloading, Playing>();
    }
    void RegisterLogicCtr() override {
        steps += "controllers ";
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(GardenControl::Instance());
    }
    void StartGame() override { GameFrameEntry::GetModule<ProcedureManager>().StartProcedure<Preloading>(); }
};

class Start : public GameTest {
protected:
    // Keeps the object inactive until both components and AppName are in place, so that the entry
    // finds its game and its name when it wakes.
    static GameStartEntry& MakeEntry() {
        Object& object = Object::Create("Start");
        object.SetActive(false);
        object.Add<GardenStart>();
        auto& entry = object.Add<GameStartEntry>();
        entry.AppName = "Garden";
        object.SetActive(true);
        return entry;
    }
    void Focus(bool isFocused) { Application::Instance().focusChanged(isFocused); }
    void SetUp() override { steps.clear(); }
};

// Writes "no " both for false and for an event without arguments, so "no " for ReadyExitGame just
// means that the event arrived.
struct Ear : Tracked {
    explicit Ear(std::string_view name) { MsgDispatcher::AddEventListener(name, Bind<&Ear::Hear>(this)); }
    void Hear(const Args* args) { heard += args && args->Get<bool>(0) ? "yes " : "no "; }
    std::string heard;
};

TEST_F(Start, GoesThroughAllStepsInOrder) {
    const Ref<GameStartEntry> entry = &MakeEntry();
    RunFrames(2);
    EXPECT_EQ(Take(), "patches ");
    EXPECT_EQ(GardenControl::Instance().updates, 0);
    RunFrames(10);
    EXPECT_EQ(Take(), "data/config settings procedures controllers control preloading playing ");
    EXPECT_GT(GardenControl::Instance().updates, 0);

    Ear pause(GlobalEventType::GamePause);
    GlobalData::CommonGold.Set(5);
    Focus(false);
    Focus(true);
    FileManager::Finish();
    EXPECT_EQ(std::exchange(pause.heard, ""), "yes no ");
    EXPECT_TRUE(Files::Exists(folder + "/LocalFile/UserData/UserData.txt"));
    GlobalData::Instance().IsLookVideo = true;
    Focus(false);
    EXPECT_EQ(pause.heard, "") << "the game must not pause when a video takes the focus";

    MsgDispatcher::SendMessage(GlobalEventType::ExitGame);
    EXPECT_FALSE(entry);
    // The Ear named pause is still in scope here, so false means that ExitGame drops the listeners
    // of others too, not just those of the entry.
    EXPECT_FALSE(MsgDispatcher::HasEventListener(GlobalEventType::GamePause));
    GameFrameEntry::Shutdown();
    EXPECT_EQ(Take(), "disposed shut ");
    EXPECT_TRUE(GameFrameEntry::GetAllModule().empty());
    MakeEntry();
    RunFrames(12);
    EXPECT_EQ(Take(), "patches data/config settings procedures controllers control preloading playing ");
}

TEST_F(Start, SavesAlthoughAListenerFails) {
    MakeEntry();
    RunFrames(12);
    struct Clumsy : Tracked {
        void Pause(const Args*) { throw std::runtime_error("no level to pause"); }
    } clumsy;
    MsgDispatcher::AddEventListener(GlobalEventType::GamePause, Bind<&Clumsy::Pause>(&clumsy));
    GlobalData::CommonGold.Set(5);
    Focus(false);
    FileManager::Finish();
    EXPECT_TRUE(Files::Exists(folder + "/LocalFile/UserData/UserData.txt"));
}

struct BrokenControl : ControlBase<BrokenControl>, IControl {
    void OnInit() override { throw std::runtime_error("can't begin"); }
    void Updata(float, float) override { throw std::runtime_error("can't go on"); }
    void OnDispose() override { throw std::runtime_error("can't end"); }
};

TEST_F(Start, GamesBeginAndEndInSpiteOfABrokenController) {
    auto& logic = GameFrameEntry::GetModule<MineGameLogicModule>();
    // Registered before the game adds GardenControl. The unchanged words and the update count show
    // that exceptions from OnInit, Updata and OnDispose do not stop the other controller.
    logic.RegisterLogicCtr(BrokenControl::Instance());
    MakeEntry();
    RunFrames(12);
    EXPECT_GT(GardenControl::Instance().updates, 0);
    EXPECT_EQ(Take(), "patches data/config settings procedures controllers control preloading playing ");
    EXPECT_NO_THROW(GameFrameEntry::Shutdown());
    EXPECT_EQ(Take(), "disposed shut ");
    EXPECT_TRUE(GameFrameEntry::GetAllModule().empty());
}

struct SlowLogin : ILoginProcedure {
    void Init(const std::string&, const std::string&) override {}
    void loginCallback(int, const std::string&) override {}
    // Holds the start for one second between registering the controllers and initialising them,
    // which gives CanBeAborted a moment to shut down in.
    Task<> BeforeGame() override {
        steps += "login ";
        co_await Seconds(1);
    }
};

TEST_F(Start, CanBeAborted) {
    SlowLogin login;
    LoginState::Instance().procedure = &login;
    const Ref<GameStartEntry> entry = &MakeEntry();
    Ear pause(GlobalEventType::GamePause);
    RunFrames(12);
    EXPECT_EQ(Take(), "patches data/config settings procedures controllers login ");
    GameFrameEntry::Shutdown();
    EXPECT_FALSE(MsgDispatcher::HasEventListener(GlobalEventType::GamePause))
        << "no listener may be left for the next game";
    // 70 frames last longer than the login, so a start that went on would show as "control " or
    // "preloading ". Playing was never entered, hence no "shut ".
    RunFrames(70);
    EXPECT_EQ(Take(), "disposed ") << "nothing may start after the end of the game";
    EXPECT_FALSE(entry);
}

TEST_F(Start, NeedsAGame) {
    Object::Create("Start").Add<GameStartEntry>();
    RunFrames(3);
    EXPECT_EQ(log.Count("游戏启动失败，缺少游戏启动入口脚本", Severity::Error), 1);
}

TEST_F(Start, AnotherGameComesThroughTheLoaderScene) {
    Scenes::Register("GameFrameLoad", [] { Object::Create("loader for " + GlobalData::Instance().MineAppName); });
    Object::Create("old");
    Ear leaving(GlobalEventType::ReadyExitGame);
    GameFrameEntry::StartGame("Closet", "Menu");
    EXPECT_EQ(leaving.heard, "");
    EXPECT_TRUE(World::Instance().Find("old")) << "the old scene must stay until the screen is dark";
    RunFrames(33);
    EXPECT_EQ(leaving.heard, "no ");
    EXPECT_FALSE(World::Instance().Find("old"));
    EXPECT_TRUE(World::Instance().Find("loader for Closet"));
    EXPECT_EQ(GameFrameEntry::Instance().GameMenuSceneName, "Menu");

    struct Caller : Tracked {
        void Take(bool isOpen) { answers += isOpen ? "open " : "lost "; }
        std::string answers;
    } caller;
    Scenes::Register("Annex", [] { Object::Create("annex"); });
    // The unregistered scene answers false, and both requests for Annex get their own answer. As
    // Annex is additive, the loader's objects stay and Current does not change.
    for (const auto& [name, isAdditive] : {std::pair("Nowhere", false), {"Annex", true}, {"Annex", true}})
        Scenes::Load(name, Bind<&Caller::Take>(&caller), isAdditive);
    RunFrames(2);
    EXPECT_EQ(caller.answers, "lost open open ");
    EXPECT_TRUE(World::Instance().Find("annex"));
    EXPECT_TRUE(World::Instance().Find("loader for Closet"));
    EXPECT_EQ(Scenes::Current(), "GameFrameLoad");
}

struct BrokenModule : GameFrameModule {
    void Shutdown() override { throw std::runtime_error("can't end"); }
};

TEST_F(Start, TheNextGameComesAlthoughTheOldOneFailsToEnd) {
    struct Clumsy : Tracked {
        void Leave(const Args*) { throw std::runtime_error("can't leave"); }
    } clumsy;
    MsgDispatcher::AddEventListener(GlobalEventType::ReadyExitGame, Bind<&Clumsy::Leave>(&clumsy));
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<BrokenModule>());
    Scenes::Register("GameFrameLoad", [] {
        // If Shutdown let the exception of BrokenModule out, the next line would not run and
        // "next" would be missing.
        GameFrameEntry::Shutdown();
        Object::Create("next");
    });
    GameFrameEntry::StartGame("Closet", "Menu");
    RunFrames(40);
    EXPECT_TRUE(World::Instance().Find("next"));
}

TEST_F(Start, OfTwoGamesStartedAtOnceOnlyTheLastOpens) {
    std::string opened;
    Scenes::Register("GameFrameLoad", [&] { opened += GlobalData::Instance().MineAppName + " "; });
    GameFrameEntry::StartGame("Closet", "Menu");
    // Three frames are too few for the switch to finish, so the second request comes while the
    // first is still waiting and must replace it.
    RunFrames(3);
    GameFrameEntry::StartGame("Garden", "Menu");
    RunFrames(3);
    EXPECT_EQ(opened, "");
    RunFrames(60);
    EXPECT_EQ(opened, "Garden ");
}

// A module whose calls show as one letter, small for Update and capital for Shutdown. The letter
// is part of the type because modules are requested by type: Low and Low2 share priority 1 but
// stay two modules.
template <int priority, char name>
struct Recorder : GameFrameModule {
    int Priority() const override { return priority; }
    void Update(float, float) override {
        steps += name;
        // The action is taken out before it runs, so it runs once even if it throws, and it no
        // longer lives in the module that it may shut down.
        if (whenUpdated) std::exchange(whenUpdated, nullptr)();
    }
    // In ASCII, a capital is 32 below its small letter: 'h' is 104, and 104 - 32 = 72 is 'H'.
    void Shutdown() override { steps += char(name - 32); }
    std::function<void()> whenUpdated;
};
using High = Recorder<200, 'h'>;
using Low = Recorder<1, 'l'>;
using Low2 = Recorder<1, 'm'>;
using Middle = Recorder<50, 'k'>;

TEST_F(Start, ModulesRunByPriority) {
    for (GameFrameModule* module : std::initializer_list<GameFrameModule*>{
             &GameFrameEntry::GetModule<Low>(), &GameFrameEntry::GetModule<High>(), &GameFrameEntry::GetModule<Low2>()})
        GameFrameEntry::Initialize(*module);
    GameFrameEntry::Update(1, 1);
    EXPECT_EQ(Take(), "") << "no module may run before all are initialised";
    GameFrameEntry::Start();

    GameFrameEntry::GetModule<High>().whenUpdated = [] {
        GameFrameEntry::GetModule<Middle>();
        GameFrameEntry::ShutdownModule<High>();
        GameFrameEntry::ShutdownModule<Low>();
    };
    GameFrameEntry::Update(1, 1);
    // "h" is the update of High, "H" and "L" are the two shutdowns from its action. Low then gets
    // no update, while Middle, created during the pass, already runs at its place before Low2.
    EXPECT_EQ(Take(), "hHLkm");
    GameFrameEntry::Update(1, 1);
    EXPECT_EQ(Take(), "km");
    EXPECT_EQ(GameFrameEntry::HaveModule<High>(), nullptr);
    GameFrameEntry::Shutdown();
    // Only Low2 writes a capital: Middle was created by GetModule but never given to Initialize,
    // so its Shutdown is skipped with the message counted below.
    EXPECT_EQ(Take(), "M");
    EXPECT_EQ(log.Count("模块没有初始化，不进行Shutdown操作"), 1);
}

/// Requests another module when it ends, as a screen does for its effects.
struct Reaching : GameFrameModule {
    int Priority() const override { return 100; }
    void Shutdown() override { GameFrameEntry::GetModule<Low>(); }
};

TEST_F(Start, NoModuleIsCreatedAgainWhileTheGameEnds) {
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<Reaching>());
    GameFrameEntry::Initialize(GameFrameEntry::GetModule<Low>());
    GameFrameEntry::Shutdown();
    // Low ends just once, and the request from Reaching leaves no new module behind.
    EXPECT_EQ(Take(), "L");
    EXPECT_TRUE(GameFrameEntry::GetAllModule().empty());
}

TEST_F(Start, AFailingModuleStopsNoOther) {
    GameFrameEntry::GetModule<High>().whenUpdated = [] { throw std::runtime_error("out of order"); };
    GameFrameEntry::GetModule<Low>();
    GameFrameEntry::Start();
    GameFrameEntry::Update(0, 0);
    EXPECT_EQ(Take(), "hl");
}

TEST_F(Start, PauseBelongsToTheStrongestSource) {
    GameFrameMono::Init();
    GameFrameMono& mono = GameFrameMono::Instance();
    Application& application = Application::Instance();
    Ear pause(GlobalEventType::NewGamePause), focus(GlobalEventType::GameFocus);
    std::optional<PauseHold> first, second;
    // The cases build on one another, so their order matters. The text is empty where the pause
    // state stays the same, as when the focus returns to a minimised game or when one of two holds
    // ends before the other.
    const struct {
        std::function<void()> step;
        std::string heard;
        bool isPaused;
    } cases[] = {
        {[&] { application.focusChanged(false); }, "yes ", true},
        {[&] { application.minimised(true); }, "", true},
        {[&] { application.focusChanged(true); }, "", true},
        {[&] { application.minimised(false); }, "no ", false},
        {[&] { application.minimised(false); }, "", false},
        {[&] { first.emplace(); }, "yes ", true},
        {[&] { second.emplace(); }, "", true},
        {[&] { application.focusChanged(false); }, "", true},
        {[&] { application.focusChanged(true); }, "", true},
        {[&] { first.reset(); }, "", true},
        {[&] { second.reset(); }, "no ", false},
        {[&] { application.focusChanged(false); }, "yes ", true},
        {[&] { mono.SetGamePause(false, PauseSource::ActiveTriggerPause); }, "no ", false},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        cases[i].step();
        EXPECT_EQ(std::exchange(pause.heard, ""), cases[i].heard) << i;
        EXPECT_EQ(GameFrameEntry::IsPauseGame(), cases[i].isPaused) << i;
        // Only a hold stops time; a pause from lost focus or minimising leaves timeScale at 1. The
        // condition reads as (first || second) ? 0 : 1.
        EXPECT_EQ(application.timeScale, first || second ? 0 : 1) << i;
    }
    // Each of the five focus changes is sent on, even where the pause state does not change.
    EXPECT_EQ(focus.heard, "no yes no yes no ");
    EXPECT_EQ(log.Count("来源[ActiveTriggerPause]  当前状态来源[AppFocus]"), 1);
}

TEST_F(Start, AFailingListenerLeavesNoPauseBehind) {
    GameFrameMono::Init();
    struct Clumsy : Tracked {
        void Hear(const Args*) { throw std::runtime_error("dreams"); }
    } clumsy;
    Focus(false);
    MsgDispatcher::AddEventListener(GlobalEventType::GameFocus, Bind<&Clumsy::Hear>(&clumsy));
    Focus(true);
    EXPECT_FALSE(GameFrameEntry::IsPauseGame());
}

struct Platform : PlatformServices {
    int DaysSinceFirstLaunch() override { return 3; }
    bool IsDebugVersion() override { return false; }
};

TEST_F(Start, ANewDayIsAnnouncedOnce) {
    PlatformServices::Install(std::make_unique<Platform>());
    UserDataPrefs::OnInit();
    struct Days : Tracked {
        void Hear(const Args* args) { heard += std::to_string(args->Get<int>(0)) + std::to_string(args->Get<int>(1)); }
        std::string heard;
    } days;
    MsgDispatcher::AddEventListener(GlobalEventType::GameEnterNewDay, Bind<&Days::Hear>(&days));
    GlobalData::CheckNewDay();
    GlobalData::CheckNewDay();
    // These are the arguments 3 and 0 written together, and only once although the check ran
    // twice. The 3 comes from Platform.
    EXPECT_EQ(days.heard, "30");

    struct Clumsy : Tracked {
        void Hear(const Args*) { throw std::runtime_error("overslept"); }
    } clumsy;
    MsgDispatcher::AddEventListener(GlobalEventType::GameEnterNewDay, Bind<&Clumsy::Hear>(&clumsy));
    // Puts the stored day behind the platform's 3; otherwise the check would send nothing and
    // Clumsy would never be called.
    GlobalData::Day.Set(2);
    EXPECT_NO_THROW(GlobalData::CheckNewDay()) << "the exception of a listener must not keep the game from starting";

    GlobalData::Instance().JumpVideoSwitch = true;
    EXPECT_FALSE(GlobalData::JumpVideo()) << "a release build must not skip videos";
}

struct Stepper : Tracked {
    explicit Stepper(char name) : name(name) {}
    // Takes the action out before the call, so that one that throws in this frame is not repeated
    // in the next.
    void Step() {
        steps += name;
        if (whenStepped) std::exchange(whenStepped, nullptr)();
    }
    // Each call binds the same method and object, so the results are equal and RemoveHandle can
    // find a handler by a fresh one.
    UpdateManager::UpdateHandle Handle() { return Bind<&Stepper::Step>(this); }
    const char name;
    std::function<void()> whenStepped;
};

TEST_F(Start, CallbacksComeAndGoBetweenFrames) {
    Stepper a('a'), b('b'), c('c'), late('l');
    EXPECT_EQ(UpdateManager::AddHandle(a.Handle()), 1);
    const int id = UpdateManager::AddHandle(b.Handle());
    UpdateManager::AddHandle(b.Handle());
    UpdateManager::AddForceHandle(c.Handle());
    a.whenStepped = [&] {
        UpdateManager::AddHandle(late.Handle());
        UpdateManager::RemoveHandle(b.Handle());
        UpdateManager::RemoveHandle(b.Handle());
    };
    RunFrames();
    // The force handler c comes first although it was added last. The changes that a requests take
    // effect after the frame, so both entries of b still run and late does not.
    EXPECT_EQ(Take(), "cabb");
    RunFrames();
    EXPECT_EQ(Take(), "cabl") << "one of two equal handlers must be left";
    // The b that is left is the second one, as id + 1 still finds it: two removals in one frame
    // took only the first.
    UpdateManager::RemoveHandleById(id + 1);
    a.whenStepped = [] { throw std::runtime_error("out of order"); };
    RunFrames();
    EXPECT_EQ(Take(), "ca") << "an exception skips the other handlers in this frame";
    RunFrames();
    EXPECT_EQ(Take(), "cal");
    UpdateManager::Instance().isPause = true;
    RunFrames();
    EXPECT_EQ(Take(), "");
    UpdateManager::Instance().isPause = false;
    RunFrames();
    EXPECT_EQ(Take(), "cal");

    // The handlers go with the manager's object. The next AddHandle creates a new manager, so the
    // handlers added before must be added again.
    UpdateManager::Instance().object.Destroy();
    RunFrames();
    EXPECT_EQ(Take(), "");
    EXPECT_EQ(UpdateManager::AddHandle(a.Handle()), 1) << "a new manager must count from 1 again";
}

}  // namespace
}  // namespace framework
