/*
 * Plays levels and observes their sounds in two ways: Ear counts the sounds that start, and the
 * list from AudioCtrl tells which pouring sounds are still active. The tests cover single actions,
 * pauses during a pour and music that must not start twice.
 */
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/pause/pause_hold.h"
#include "tests/watersort/game.h"
#include "watersort/base/sound/audio_ctrl.h"

namespace watersort {
namespace {

/// Counts the sounds that begin.
class Ear : public Tracked {
public:
    Ear() {
        MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayStart, {this, [this](const Args*) { ++heard; }});
    }
    // Sets the count back to 0, so each call tells only what began since the last one.
    int Heard() { return std::exchange(heard, 0); }

private:
    int heard = 0;
};

TEST(Sounds, EveryActionHasItsSounds) {
    Game game(12);
    game.Deal({"1/2", "2/2", "1/1", "2/1"});
    Ear ear;
    // The order matters: the second tap needs the tube lifted by the first, and the pop-up must be
    // closed again before the pour.
    const struct {
        const char* moment;
        std::function<void()> act;
        int sounds;
    } moments[] = {
        {"lifted", [&] { game.Tap(0); }, 1},
        {"refused and set down", [&] { game.Tap(2); }, 2},
        {"a button and its pop-up", [&] { game.driver.Tap("btnSetting"); }, 2},
        {"both again", [&] { game.driver.Press('\x1b'); }, 2},
        {"lifted and poured", [&] { game.Pour({0, 1}); }, 2},
        {"a button and its help", [&] { game.driver.Tap("Revoca/btnDirecUseItem"); }, 2},
    };
    for (const auto& [moment, act, sounds] : moments) {
        act();
        game.driver.Run(1);
        EXPECT_EQ(ear.Heard(), sounds) << moment;
    }
}

TEST(Sounds, ThePouringSoundPausesWithTheGameAndContinues) {
    Game game(12);
    game.Deal({"1/2/2", "#"});
    game.Pour({0, 1});
    // Refers to the live list, which changes as the game runs. The copy below keeps the earlier
    // state.
    const std::vector<int>& pouring = AudioCtrl::PouringSounds();
    ASSERT_TRUE(game.driver.RunUntil([&] { return !pouring.empty(); }));
    const std::vector<int> before = pouring;
    Ear ear;
    std::optional<PauseHold> notice = PauseHold();
    game.driver.Run(.1);
    EXPECT_EQ(pouring, before);
    notice.reset();
    game.driver.Run(.1);
    EXPECT_EQ(pouring, before);
    EXPECT_EQ(ear.Heard(), 0) << "the sound must not start again";
    game.Rest();
    EXPECT_TRUE(pouring.empty());
}

TEST(Sounds, TheMusicComesBackWithTheNextLevelOnTheSameScreen) {
    Game game(12);
    AudioCtrl::CloseBgAudio();  // as the end of a level does
    LevelControl::Instance().ExitModel(LevelExit::PlayOn);
    game.driver.Run(1);
    Ear ear;
    AudioCtrl::PlayBgAudio();
    EXPECT_EQ(ear.Heard(), 0) << "music that is already playing must not start again";
}

/// Pauses the game in the middle of a frame, whose duration is already set.
struct Notice : Component {
    std::optional<PauseHold> pause;
    // Pauses again in the next frame after the test has released it.
    void Step(float) override {
        if (!pause) pause.emplace();
    }
};

TEST(Sounds, APouringSoundThatStartsAsTheGamePausesIsSilent) {
    Game game(12);
    game.Deal({"1/2/2", "#"});
    game.Pour({0, 1});
    const std::vector<int>& pouring = AudioCtrl::PouringSounds();
    ASSERT_TRUE(pouring.empty());
    Notice& notice = Object::Create("notice").Add<Notice>();
    // Lets the game go on frame by frame while no pouring sound exists. Once one appears, the
    // pause stays.
    ASSERT_TRUE(game.driver.RunUntil([&] {
        if (pouring.empty()) notice.pause.reset();
        return !pouring.empty();
    }));
    const int sound = pouring.front();
    game.driver.Run(.5);
    // Half a second has passed, but the sound must not have advanced with it.
    EXPECT_LT(AudioCtrl::StopAudio(sound), .1f);
}

}  // namespace
}  // namespace watersort
