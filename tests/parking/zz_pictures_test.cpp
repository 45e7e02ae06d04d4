/*
 * Plays scenes of the running game and saves pictures of them under /tmp/pk, or prints findings to
 * the console. The tests state no expectations of their own, so their results are the pictures and
 * the printed lines. An input is sent, the driver runs for a while, and the picture shows what is
 * on screen at that moment. `WhoHits` and `Hit` also try out swipes on copies of a `Traffic`, so
 * that the original stays unchanged.
 */
#include "engine/core/random.h"
#include "framework/messages/msg_dispatcher.h"
#include "parking/base/tables/constant_config.h"
#include "parking/base/yard/yard_plan.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/extras/try_outs/try_outs.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/skins/wardrobe.h"
#include "tests/parking/game.h"

#include <fmt/format.h>

namespace parking {
namespace {

// The tests share this folder, so picture names must differ between them; an equal name would
// replace an earlier picture.
void Save(Game& game, const std::string& name) { game.driver.SavePicture("/tmp/pk/z_" + name + ".png"); }

TEST(ZZ, Courtyards) {
    Game game("", true);
    int level = 12;
    for (const SkinMallConfig& row : TableOf<SkinMallConfig>()) {
        if (row.Type() != SkinType::Courtyard) continue;
        Wardrobe::Wear(row.skin_id);
        // Varies the car from courtyard to courtyard, within 1001 to 1012. As the level grows by
        // 26, its remainder grows by 2: level 12 gives 1012, level 38 gives 1010 and level 64
        // gives 1008.
        const int car = 1012 - (level % 12);
        if (TableOf<SkinMallConfig>().Find(car)) Wardrobe::Wear(car);
        game.GoTo(level);
        game.driver.Run(1);
        Save(game, fmt::format("yard{}", row.skin_id));
        level += 26;
    }
}

TEST(ZZ, Screens) {
    Game game("", true);
    game.GoTo(19);
    Player().AddGold(5000, "test");
    UIModule::Open("NewEnvSkinUI", Args(3001));
    game.driver.Run(2.5);
    Save(game, "newenv");
    game.driver.Tap("btn_notGet");
    game.driver.Run(1.5);
    Save(game, "after_newenv");
}

TEST(ZZ, Mall) {
    Game game("", true);
    game.GoTo(19);
    Player().AddGold(5000, "test");
    game.TapWhenShown("btn_skinMall");
    game.driver.Run(.6);
    game.driver.Tap("SkinMall_01UI/btn_buy");
    game.driver.Run(.5);
    Save(game, "mall1");
    game.driver.Run(3);
    Save(game, "mall2");
    game.driver.Tap("SkinMall_01UI/btn_cancel");
    game.driver.Run(.6);
    Save(game, "mall3");
}

TEST(ZZ, Challenge) {
    Game game("", true);
    game.GoTo(19);
    Player().AddGold(5000, "test");
    game.TapWhenShown("btn_challenge");
    game.driver.Run(.6);
    game.driver.Tap("btn_buy");
    game.driver.Run(.5);
    Save(game, "ch1");
    game.driver.Tap("objFirst/btn_challenge");
    game.driver.Run(1.5);
    Save(game, "ch2");
    // Taking the steps away before the drag makes this one swipe lose the challenge, which opens
    // the screen whose button is tapped below.
    CurrentChallenge().AddSteps(-100);
    game.Drag(Solve(Game::Yard().Rules()->Cells())[0]);
    game.driver.Run(3.5);
    Save(game, "ch3");
    game.TapWhenShown("GameChallengeFailUI/btn_add_step");
    game.WatchVideo();
    CurrentChallenge().AddSteps(100);
    game.Win();
    game.driver.Run(1.5);
    Save(game, "ch4");
    game.TapWhenShown("btnNext");
    game.driver.Run(1.5);
    Save(game, "ch5");
    for (int id = 1; id <= 12; ++id) {
        // `row` is a copy, so the changed status has to be handed back through `Save`.
        ChallengeLevelData row = Challenges().Get(id);
        row.status = 2;
        Challenges().Save(row);
    }
    game.TapWhenShown("btn_challenge");
    game.driver.Run(.6);
    Save(game, "ch6");
    game.driver.Tap("btn_hard");
    game.driver.Run(.6);
    Save(game, "ch7");
}

// Looks for the moment at which a swipe would hit a walker, layout by layout. The traffic moves on
// by 10 frames per round, and in between the cars are tried both ways on copies for 120 frames,
// that is 2 seconds. After 100 rounds without a hit, about 17 seconds, the layout is reported as
// never.
TEST(ZZ, WhoHits) {
    Game game;
    for (int layout = 1; layout <= 300; ++layout) {
        const auto plan = ReadYardPlan(layout);
        if (!plan || plan->Walkers().empty()) continue;
        Traffic traffic(plan->Cells(), plan->Walkers(), float(ValueOf(Constant::CarSpeed)));
        bool found = false;
        for (int wait = 0; wait < 100 && !found; ++wait) {
            for (int car = 0; car < traffic.Cells().CarCount() && !found; ++car)
                for (const int way : {-1, 1}) {
                    Traffic attempt = traffic;
                    attempt.Send({car, way});
                    for (int frame = 0; frame < 120; ++frame) attempt.Step(1 / 60.f);
                    for (const Traffic::Event& event : attempt.TakeEvents())
                        if (event.what == Traffic::Happening::HitWalker) found = true;
                }
            for (int i = 0; i < 10; ++i) traffic.Step(1 / 60.f);
            // The attempts began before the 10 frames above, so `wait * 10` is the number of
            // frames that had passed by then: with `wait` at 3 it is 30 frames, or half a second.
            if (found) printf("layout %d hits after %d\n", layout, wait * 10);
        }
        if (!found) printf("layout %d never\n", layout);
    }
}

TEST(ZZ, Hit) {
    Game game("", true);
    game.GoTo(57);
    Save(game, "hit0");
    // Tells whether this swipe, sent now, hits a walker within 2 seconds. The live rules are
    // copied first, so the question leaves the yard as it is.
    const auto hits = [](Swipe swipe) {
        Traffic attempt = *Game::Yard().Rules();
        attempt.Send(swipe);
        for (int frame = 0; frame < 120; ++frame) attempt.Step(1 / 60.f);
        for (const Traffic::Event& event : attempt.TakeEvents())
            if (event.what == Traffic::Happening::HitWalker) return true;
        return false;
    };
    game.driver.RunUntil(
        [&] {
            for (int car = 0; car < Game::Yard().Rules()->Cells().CarCount(); ++car)
                for (const int way : {-1, 1})
                    if (hits({car, way})) {
                        // Sent from within the condition, before another frame passes, so the yard
                        // is still in the state that was tried.
                        Game::Yard().Send({car, way});
                        return true;
                    }
            return false;
        },
        60);
    // Seven pictures, a quarter of a second apart, cover 1.75 of the 2 seconds that were
    // simulated.
    for (int i = 1; i < 8; ++i) {
        game.driver.Run(.25);
        Save(game, fmt::format("hit{}", i));
    }
    game.driver.Run(2);
    Save(game, "hit8");
}

TEST(ZZ, Restless) {
    Game game("", true);
    game.GoTo(19);
    // The fixed seed repeats the same sequence of random numbers in each run.
    engine::Random chance(11);
    const double end = Frame::Current().time + 300;
    const auto somewhere = [&] { return Vec2(chance.Float(0, 1), chance.Float(0, 1)); };
    double next = 0;
    int n = 0;
    while (Frame::Current().time < end) {
        // Reports the state every 30 seconds of frame time, so at most ten pictures come from the
        // 300 seconds.
        if (Frame::Current().time > next) {
            next = Frame::Current().time + 30;
            printf("%d: ready %d block %d pause %d level %d:", n, Game::IsReady(), InputBlock::IsOn(),
                   YardPause::IsOn(), CurrentLevel());
            for (const BaseUI* ui : UIModule::UIList())
                printf(" %s", ui->sceneObject ? ui->sceneObject->name.c_str() : "-");
            printf("\n");
            Save(game, fmt::format("rest{}", n++));
        }
        // A swipe from the solution brings the game forward, while the random drags and taps below
        // also reach it when it isn't ready.
        if (Game::IsReady() && chance.Int(0, 2) == 0) {
            const std::vector<Swipe> way = Solve(Game::Yard().Rules()->Standing());
            if (!way.empty()) game.Drag(way[0]);
        } else if (chance.Int(0, 1) == 0) {
            game.driver.DragAt(std::array{somewhere(), somewhere()}, .1);
        } else {
            game.driver.TapAt(chance.Float(0, 1), chance.Float(0, 1));
        }
        game.driver.RunFrames(chance.Int(1, 30));
    }
}

TEST(ZZ, TryOut) {
    Game game("", true);
    game.GoTo(40);
    game.driver.Run(.5);
    for (int i = 0; i < 3; ++i) {
        game.Win();
        game.driver.Run(2);
        // Even numbers show the screen after a win and odd ones the screen after `btn_continue`:
        // the third round saves try4 and try5.
        Save(game, fmt::format("try{}", i * 2));
        game.driver.Tap("btn_continue");
        game.driver.Run(2.2);
        Save(game, fmt::format("try{}", i * 2 + 1));
        game.driver.Tap("btnTryOut");
        game.driver.Run(2);
    }
}

}  // namespace
}  // namespace parking
