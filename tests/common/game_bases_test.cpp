/*
 * Checks what games build on: singletons that end with their game, a switch that moves sound and
 * music together, test functions found by name, and state machines registered by name. Destructors
 * and states append words to strings, so the order of events can be compared as text.
 */
#include "common/base/player_switches.h"
#include "common/base/single_class.h"
#include "common/console/test_functions.h"
#include "common/spare/com_fsm_manager.h"
#include "framework/settings/global_data.h"
#include "tests/framework/game_test.h"

namespace common {
namespace {

using GameBases = GameTest;

std::string steps;

struct First : SingleClass<First> {
    ~First() override { steps += "first "; }
};
struct Second : SingleClass<Second> {
    ~Second() override { steps += "second "; }
};

TEST_F(GameBases, SingletonsOfAGameEndWithIt) {
    steps.clear();
    // The reference does not keep the object alive. It turns empty once Shutdown has deleted the
    // singleton, which the checks below rely on.
    const Ref<First> first = &First::Instance();
    Second::Instance();
    EXPECT_EQ(&First::Instance(), first.Get());
    GameFrameEntry::Shutdown();
    // Singletons are deleted in the reverse order of their creation. First was created before
    // Second, so it ends last.
    EXPECT_EQ(steps, "second first ");
    EXPECT_FALSE(first);
    const Ref<First> next = &First::Instance();
    GameFrameEntry::Shutdown();
    EXPECT_FALSE(next) << "the object is deleted when its game ends";
}

TEST_F(GameBases, OneSwitchTurnsSoundsAndMusic) {
    UserDataPrefs::OnInit();
    // Even a volume of .05 counts as on. The loop leaves the volume at .1, so the first Turn below
    // switches off and the second switches on.
    for (const float quiet : {.05f, .1f}) {
        GlobalData::SoundGameVolume.Set(quiet);
        EXPECT_TRUE(SoundSwitch::IsOn()) << quiet;
    }
    for (const bool isOn : {false, true}) {
        SoundSwitch::Turn();
        EXPECT_EQ(SoundSwitch::IsOn(), isOn);
        EXPECT_EQ(GlobalData::MusicGameVolume.Get(), GlobalData::SoundGameVolume.Get());
    }
}

TEST_F(GameBases, ATestFunctionCanChangeItsName) {
    // The function renames its own entry while it is running, so Run must cope with the change.
    // Afterwards the old name finds nothing.
    TestFunctions::Add("faster", [](const std::string&) { TestFunctions::SetFunName("faster", "slower"); });
    TestFunctions& page = TestFunctions::Instance();
    EXPECT_TRUE(page.Run("faster", ""));
    EXPECT_FALSE(page.Run("faster", ""));
    EXPECT_TRUE(page.Run("slower", ""));
}

// States refer to the test's string instead of owning one, so the string must outlive every
// machine that holds them. The test declares it before its managers for that reason.
struct TubeState : FsmState<ComFsmManager<TubeState>> {
    explicit TubeState(std::string& tube) : tube(tube) {}
    std::string& tube;
};
struct Standing : TubeState {
    using TubeState::TubeState;
    void OnEnter(Fsm<ComFsmManager<TubeState>>&) override { tube += "stands "; }
    void OnUpdate(Fsm<ComFsmManager<TubeState>>& fsm, float, float) override;
};
struct Lifted : TubeState {
    using TubeState::TubeState;
    void OnEnter(Fsm<ComFsmManager<TubeState>>&) override { tube += "lifted "; }
};
// Defined down here because it names Lifted, which is declared after Standing.
void Standing::OnUpdate(Fsm<ComFsmManager<TubeState>>& fsm, float, float) { ChangeState<Lifted>(fsm); }

FsmStates<ComFsmManager<TubeState>> StatesOf(std::string& tube) {
    FsmStates<ComFsmManager<TubeState>> states;
    states.emplace_back(new Standing(tube));
    states.emplace_back(new Lifted(tube));
    return states;
}

TEST_F(GameBases, EachTubeHasItsOwnStates) {
    std::string tube;
    ComFsmManager<TubeState> fsm, other;
    // Before Regist there is no machine, so destroying and starting have no effect and no state is
    // current.
    fsm.DestoryFsm();
    fsm.StartState<Standing>();
    EXPECT_FALSE(fsm.GetCurState());

    fsm.Regist("tube", StatesOf(tube));
    // The name belongs to the first machine until DestoryFsm frees it. The same registration
    // succeeds further down.
    EXPECT_THROW(other.Regist("tube", StatesOf(tube)), GameFrameException);
    fsm.StartState<Standing>();
    // StartState has already entered Standing and written "stands ". This one update makes
    // Standing change to Lifted, which adds "lifted ".
    GameFrameEntry::GetModule<FsmManager>().Update(.1f, .1f);
    EXPECT_EQ(tube, "stands lifted ");
    EXPECT_TRUE(dynamic_cast<Lifted*>(fsm.GetCurState()));

    fsm.DestoryFsm();
    EXPECT_FALSE(fsm.GetCurState());
    other.Regist("tube", StatesOf(tube));
    other.StartState<Lifted>();
    EXPECT_EQ(tube, "stands lifted lifted ");
}

}  // namespace
}  // namespace common
