/*
 * Checks that changing between levels and village stops the sounds of the part that was left. A
 * car is first brought onto the road, then each change must bring the balance of started and ended
 * sounds back to zero.
 */
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "parking/level/play/game_parts.h"
#include "tests/parking/game.h"

namespace parking {
namespace {

/// Counts the sounds that have started since its creation, minus those that have ended.
struct Ear : Tracked {
    Ear() {
        using framework::GlobalEventType;
        MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayStart, {this, [this](const Args*) { ++playing; }});
        MsgDispatcher::AddEventListener(GlobalEventType::AudioPlayEnd, {this, [this](const Args*) { --playing; }});
    }
    int playing = 0;
};

TEST(Sounds, EndWhenThePartOfTheGameChanges) {
    Game game;
    Ear ear;
    // Needs a solvable yard, since front() of an empty list is undefined.
    const parking::Swipe first = Solve(Game::Yard().Rules()->Cells()).front();
    game.Drag(first);
    ASSERT_TRUE(
        game.driver.RunUntil([&] { return Game::Yard().Rules()->StateOf(first.car) == Traffic::State::OnRoad; }));
    for (const GamePart part : {GamePart::Village, GamePart::Levels, GamePart::Village}) {
        GameParts::Instance().Change(part);
        game.driver.Run(4);
        // Music from before the listener isn't counted: its end gives -1, the start of its
        // successor +1, together 0.
        EXPECT_EQ(ear.playing, 0) << "the new music must replace the old one, and the engine must be silent";
    }
}

}  // namespace
}  // namespace parking
