/*
 * Drives a small state machine through its whole life and checks the order of its callbacks. The
 * states append a sign and their letter to the `steps` of the shared owner: + on entering, - on
 * leaving, ! on leaving at shutdown, x on destruction. First hands over to Second when updated,
 * Second waits for event 7 and hands over to Third, and Third destroys the machine it runs in. A
 * second test collects the messages of calls that must be refused.
 */
#include "framework/modules/game_frame_entry.h"
#include "framework/states/fsm_manager.h"
#include "framework/states/procedure_manager.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

struct Level : Tracked {
    std::string steps;
};

struct Named : FsmState<Level> {
    explicit Named(char name) : name(name) {}
    void OnEnter(Fsm<Level>& fsm) override { fsm.Owner()->steps += {'+', name}; }
    void OnLeave(Fsm<Level>& fsm, bool isShutdown) override { fsm.Owner()->steps += {isShutdown ? '!' : '-', name}; }
    void OnDestroy(Fsm<Level>& fsm) override { fsm.Owner()->steps += {'x', name}; }
    const char name;
};
struct Third : Named {
    Third() : Named('c') {}
    // Destroys the machine in the middle of its own update, so `fsm` must not be touched after
    // this call.
    void OnUpdate(Fsm<Level>& fsm, float, float) override { GameFrameEntry::GetModule<FsmManager>().DestroyFsm(&fsm); }
};
struct Second : Named {
    Second() : Named('b') {}
    void OnEnter(Fsm<Level>& fsm) override {
        Named::OnEnter(fsm);
        SubscribeEvent(7, Bind<&Second::OnPour>(this));
    }
    void OnPour(Fsm<Level>& fsm, Tracked*, const Args& args) {
        // The handler takes itself off while event 7 is still being delivered to it.
        UnsubscribeEvent(7, Bind<&Second::OnPour>(this));
        fsm.SetData("poured", args.Get<int>());
        ChangeState<Third>(fsm);
        // The change of state is finished when ChangeState returns, so the dot lands behind
        // "-b+c".
        fsm.Owner()->steps += '.';
    }
};
struct First : Named {
    First() : Named('a') {}
    void OnUpdate(Fsm<Level>& fsm, float, float) override { ChangeState<Second>(fsm); }
};

using States = GameTest;

TEST_F(States, HandOverAtOnceAndEndFromWithin) {
    Level level;
    auto& machines = GameFrameEntry::GetModule<FsmManager>();
    const Ref<Fsm<Level>> fsm = &machines.CreateFsm("main", level, MakeStates<Level, First, Second, Third>());
    EXPECT_TRUE(fsm->FullName.ends_with("Level.main")) << fsm->FullName;
    machines.Update(1, 1);
    EXPECT_EQ(level.steps, "") << "no state may run before the machine is started";

    fsm->Start<First>();
    machines.Update(1, 1);
    // Start enters a at once, and a single update both leaves a and enters b.
    EXPECT_EQ(std::exchange(level.steps, ""), "+a-a+b");
    EXPECT_EQ(fsm->CurrentStateTime(), 0);
    // Nobody subscribed to event 8, so it must leave no trace in the steps.
    fsm->FireEvent(nullptr, 8);
    fsm->FireEvent(nullptr, 7, Args(3));
    EXPECT_EQ(std::exchange(level.steps, ""), "-b+c.");
    EXPECT_EQ(fsm->GetData<int>("poured"), 3);
    machines.Update(1, 1);
    // The running state is left first, with the shutdown sign, then all three are destroyed in the
    // order given to MakeStates.
    EXPECT_EQ(level.steps, "!cxaxbxc");
    EXPECT_FALSE(fsm);
    EXPECT_FALSE(machines.HasFsm<Level>("main"));
    machines.Update(1, 1);
}

TEST_F(States, RefuseInvalidCalls) {
    Level level;
    auto& machines = GameFrameEntry::GetModule<FsmManager>();
    const auto messageOf = [](auto&& call) -> std::string {
        try {
            call();
        } catch (const GameFrameException& error) {
            return error.what();
        }
        return "";
    };
    // An empty name is valid, but a second machine with the same name and owner type is not.
    Fsm<Level>& fsm = machines.CreateFsm("", level, MakeStates<Level, First, Second>());
    EXPECT_THAT(messageOf([&] { machines.CreateFsm("", level, MakeStates<Level, First>()); }),
                testing::StartsWith("Already exist FSM '"));
    EXPECT_THAT(messageOf([&] { machines.CreateFsm("x", level, MakeStates<Level, First, First>()); }),
                testing::EndsWith("First' is already exist."));
    EXPECT_THAT(messageOf([&] { fsm.Start<Third>(); }), testing::HasSubstr("can not start state"));
    EXPECT_EQ(messageOf([&] { fsm.FireEvent(nullptr, 1); }), "Current state is invalid.");
    EXPECT_EQ(messageOf([&] { fsm.HasData(""); }), "Data name is invalid.");
    EXPECT_EQ(messageOf([&] { GameFrameEntry::GetModule<ProcedureManager>().CurrentProcedure(); }),
              "You must initialize procedure first.");
    fsm.Start<First>();
    EXPECT_EQ(messageOf([&] { fsm.Start<First>(); }), "FSM is running, can not start again.");
    EXPECT_FALSE(machines.DestroyFsm<Level>("unknown"));
}

}  // namespace
}  // namespace framework
