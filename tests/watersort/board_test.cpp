/*
 * Tests the texts that describe tubes and the board that is played on, without a screen. The first
 * tests turn texts into tubes and back, then put fixed positions to ChoosePour(), IsUseful(),
 * IsComplete(), IsDecided() and FirstUsefulMove(). The later ones change a Board by pours,
 * arriving tubes, hiding or a new deal, and go back by Undo() or Restart(). Several copy Tubes()
 * before the first pour, because going back must end at exactly that state.
 */
#include "watersort/base/board/board.h"
#include "engine/core/console.h"
#include "tests/watersort/printed_tubes.h"
#include "tests/watersort/shuffled_tubes.h"
#include "watersort/base/board/tube_text.h"

#include <gmock/gmock.h>

using namespace watersort;

namespace {

// Makes tubes from level texts, which name the lowest colour first. A text that ReadTubes()
// refuses makes value() fail at once, so a typing error in a test can't pass as a board.
std::vector<Tube> Read(const std::vector<std::string>& texts, int capacity = 4) {
    return ReadTubes(texts, {.capacity = capacity}).value();
}

// Level texts make a failed ElementsAre() readable, but they leave out the marks of hidden
// colours; tests of those marks use WriteSavedTube() instead.
std::vector<std::string> Write(const std::vector<Tube>& tubes) {
    std::vector<std::string> texts;
    for (const Tube& tube : tubes) texts.push_back(WriteTube(tube));
    return texts;
}

TEST(TubeText, IsReadFromLevelsAndSaves) {
    struct Case {
        std::string text;
        TubeFormat format;
        std::string level, saved;
        int capacity = 4;
    };
    const TubeFormat saved{.isSaved = true}, endless{.isEndless = true};
    // A zero ends the tube, so 3/0/5 keeps the 3 and loses the 5. The cycle shifts colours within
    // 1 to 16: a cycle of 1 turns 16 into 1 and 5 into 6, and 17 does the same because it is one
    // full round more. A saved unit without a mark counts as visible. An endless text of five
    // units gives a tube for five, but a short one still has room for four.
    const std::vector<Case> cases = {
        {"1/1/2/3", {}, "1/1/2/3", "1_0/1_0/2_0/3_0"},
        {"5/5", {}, "5/5", "5_0/5_0/0_0/0_0"},
        {"5/5/0/0", {}, "5/5", "5_0/5_0/0_0/0_0"},
        {"3/0/5", {}, "3", "3_0/0_0/0_0/0_0"},
        {"#", {}, "#", ""},
        {"#/3/3", {}, "#", ""},
        {"", {}, "#", ""},
        {"16/5", {.cycle = 1}, "1/6", "1_0/6_0/0_0/0_0"},
        {"16/5", {.cycle = 17}, "1/6", "1_0/6_0/0_0/0_0"},
        {"2_0/2/7_1/0_0", saved, "2/2/7", "2_0/2_0/7_1/0_0"},
        {"2/2/0/0/0", endless, "2/2", "2_0/2_0/0_0/0_0/0_0", 5},
        {"2", endless, "2", "2_0/0_0/0_0/0_0"},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.text);
        const auto tube = ReadTube(each.text, each.format);
        ASSERT_TRUE(tube);
        EXPECT_EQ(WriteTube(*tube), each.level);
        EXPECT_EQ(WriteSavedTube(*tube), each.saved);
        EXPECT_EQ(tube->capacity, each.capacity);
    }
}

TEST(TubeText, ADamagedBoardIsRefusedWithOneError) {
    const TubeFormat level, saved{.isSaved = true}, endless{.isEndless = true};
    const std::vector<std::pair<std::string, TubeFormat>> cases = {
        {"3/x/5", level},       {"3_1", level}, {"17", level}, {"-1", level}, {"1/2/3/4/5", level},
        {"3_2", saved},         {"3_", saved},  {"3/", level}, {" ", level},  {"1/1/1/1/1/1/1/1/1", endless},
        {"99999999999", level},
    };
    for (const auto& [text, format] : cases) {
        SCOPED_TRACE(text);
        ConsoleRecord record;
        // The damaged text stands between a good one and another bad one, "y". One error in the
        // record therefore shows that reading stops at the first damaged tube.
        EXPECT_FALSE(ReadTubes({"1/1", text, "y"}, format));
        EXPECT_EQ(record.Count("Error:水量数值", Severity::Error), 1);
    }
}

TEST(Pour, GoesOntoItsOwnColourAsFarAsThereIsRoom) {
    struct Case {
        std::string source, target;
        bool isTapReady;
        int amount;
        bool isUseful;
        PushWaterType type = PushWaterType::NormalPush;
    };
    const auto tap = PushWaterType::TapPush;
    // Tubes hold four units here, so 2/2/3 has room for one of the two 3s. That pour is possible
    // but not useful, whereas the same single unit is useful on 3/3/3, which it completes.
    const std::vector<Case> cases = {
        {"1/3/3", "2/3", false, 2, true},         // the whole run fits
        {"1/3/3", "2/2/3", false, 1, false},      // a part of the run, onto a mixed tube
        {"1/3/3", "3/3/3", false, 1, true},       // a part of the run fills the tube
        {"1/3", "2", false, 0, false},            // other colours
        {"1/3/3", "#", false, 2, true},           // an empty tube takes any colour
        {"3/3", "#", false, 2, false},            // changes nothing
        {"#", "#", false, 0, false},              // nothing to pour
        {"3/3/3/3", "#", false, 4, false},        // already completed
        {"1/3", "2/2/2/3", false, 0, false},      // full
        {"5/5/2", "1/5", true, 2, true, tap},     // the lowest colour runs out through the tap
        {"5/5/2", "1/1/5", true, 1, false, tap},  // as far as there is room
        {"5/5/2", "1/5", false, 0, false},        // no tap is open
        {"5/1/2", "1/2", true, 1, true},          // pouring over the lip comes first
        {"5/2", "#", true, 1, true},              // also into an empty tube
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.source + " into " + each.target);
        const std::vector<Tube> tubes = Read({each.source, each.target});
        const auto pour = ChoosePour(tubes[0], tubes[1], each.isTapReady);
        EXPECT_EQ(pour.amount, each.amount);
        // With an amount of 0 there is no pour, so its type has no meaning and isn't compared.
        if (pour) EXPECT_EQ(pour.type, each.type);
        EXPECT_EQ(IsUseful(tubes[0], tubes[1], each.isTapReady), each.isUseful);
    }
}

TEST(Board, KnowsWhenItIsWonDecidedOrStuck) {
    struct Case {
        std::vector<std::string> tubes;
        bool isComplete, isDecided;
        std::optional<Move> firstMove;
    };
    // A board is stuck when it is neither complete nor has a first move, as in the fifth case. A
    // decided board may still hold a mixed tube: from 1/1/1/2, 2/2/2 and 1, two plain pours finish
    // both colours. Without tubes, the board is decided but not complete.
    const std::vector<Case> cases = {
        {{"1/1/1/1", "2/2/2/2", "#"}, true, true, std::nullopt},
        {{"1/1/1/1", "2/2/2", "2"}, false, true, Move{1, 2}},
        {{"1/1/1/2", "2/2/2", "1"}, false, true, Move{0, 1}},
        {{"1/2/1/2", "2/1/2/1", "#"}, false, false, Move{0, 2}},
        {{"1/2/1/2", "2/1/2/1"}, false, false, std::nullopt},
        {{}, false, true, std::nullopt},
    };
    for (const Case& each : cases) {
        const std::vector<Tube> tubes = Read(each.tubes);
        SCOPED_TRACE(testing::PrintToString(each.tubes));
        EXPECT_EQ(IsComplete(tubes), each.isComplete);
        EXPECT_EQ(IsDecided(tubes), each.isDecided);
        EXPECT_EQ(FirstUsefulMove(tubes), each.firstMove);
    }
}

/// Makes hundreds of random pours, some of them through taps, which can be replayed, saved and resumed, and undone.
TEST(Board, ManyPoursCanBeReplayedAndUndone) {
    for (uint64_t seed = 1; seed <= 20; ++seed) {
        Random random(seed);
        const std::vector<Tube> start = ShuffledTubes(8, 4, 4 + int(seed % 2), random);
        Board board(start);
        for (int i = 0; i < 3000; ++i) {
            // Both ends are drawn independently, so a move may name one tube twice or be
            // impossible. Pour() has to turn such moves down without recording a step.
            const Move move{random.Int(0, 11), random.Int(0, 11)};
            board.isTapReady = random.Int(0, 9) == 0;
            board.Pour(move);
            if (i % 50 == 0) board.Undo();
        }
        // Makes sure that enough pours succeeded for the replay and the undoing below to prove
        // something.
        ASSERT_GT(board.Steps().size(), 100u);

        Board again(start);
        for (const Step& step : board.Steps()) {
            // A step doesn't say whether the tap was open, but its type is enough: pouring over
            // the lip comes first, so a normal step comes out the same with the tap closed.
            again.isTapReady = step.type == PushWaterType::TapPush;
            EXPECT_EQ(again.Pour({step.from, step.to}), step);
        }
        EXPECT_EQ(again.Tubes(), board.Tubes());

        // The resumed board gets the final tubes and the written steps, not the start. Restart()
        // can reach the start only by way of those steps.
        auto resumed = Board::Resume(board.Tubes(), board.WriteSteps());
        ASSERT_TRUE(resumed);
        resumed->Restart();
        EXPECT_EQ(resumed->Tubes(), start);

        while (board.Undo()) {
        }
        EXPECT_EQ(board.Tubes(), start);
    }
}

TEST(Board, StepsOfASaveMustMatchTheTubes) {
    const std::vector<Tube> tubes = Read({"1/2", "2/1/1", "#"});
    // The step says that tube 0 poured two units of colour 1 into tube 1. Tube 1 does end in 1/1,
    // and tube 0 has room to take them back, so the step fits the tubes.
    EXPECT_TRUE(Board::Resume(tubes, {"0_1_2_1_0_4_0"}));
    EXPECT_TRUE(Board::Resume(tubes, {"0_1_2_1_1_4"})) << "older saves have six numbers";
    // Besides wrong counts and numbers out of range, there are steps that are well formed but
    // can't have led to these tubes: three units where two lie on top, colour 2 where colour 1
    // lies on top, a pour of a tube into itself, and a pour into tube 2, which is empty.
    for (const std::string step :
         {"0_1_2_1_0", "0_1_2_1_0_4_0_0", "-1_1_2_1_0_4_0", "0_3_2_1_0_4_0", "0_1_x_1_0_4_0", "0_1_-2_1_0_4_0",
          "0_1_2_0_0_4_0", "0_1_2_1_2_4_0", "0_1_2_1_0_1000000_0", "0_1_2_1_0_4_3", "0_1_3_1_0_4_0", "0_1_2_2_0_4_0",
          "1_1_1_1_0_4_0", "0_2_1_1_0_4_0"}) {
        SCOPED_TRACE(step);
        ConsoleRecord record;
        EXPECT_FALSE(Board::Resume(tubes, {step}));
        EXPECT_EQ(record.Count("ReadOneCupStep Error", Severity::Error), 1);
        EXPECT_EQ(record.Lines().size(), 1u);
    }
}

/// Completes a tube, which brings two new ones, plays on and undoes everything.
TEST(Board, UndoRemovesTheTubesThatAStepBrought) {
    Board board(Read({"1/1/1", "2/2", "3/1"}));
    const std::vector<Tube> start = board.Tubes();
    ASSERT_TRUE(board.Pour({2, 0}));
    // Colour 2 doesn't go onto colour 3, and a refused pour must leave no step behind. Otherwise
    // the first Undo() below would take back the wrong one.
    ASSERT_TRUE(board.Pour({1, 2}) == std::nullopt);
    const std::vector<Tube> arrived = Read({"4/2", "5/2"});
    // The first new tube takes place 0, the second is inserted at 1, and the tubes behind them
    // move up by one. So 2/2 goes from 1 to 2.
    board.ReplaceCompleted(0, arrived[0], arrived[1]);
    EXPECT_THAT(Write(board.Tubes()), testing::ElementsAre("4/2", "5/2", "2/2", "3"));
    ASSERT_TRUE(board.Pour({1, 2}));

    ASSERT_TRUE(Board::Resume(board.Tubes(), board.WriteSteps()));
    // The last pour completed nothing and sends no tube back. The step before it filled tube 0, so
    // undoing that one returns both arrivals.
    EXPECT_THAT(board.Undo()->sentBack, testing::IsEmpty());
    EXPECT_EQ(board.Undo()->sentBack, arrived);
    EXPECT_EQ(board.Tubes(), start);
}

/// A pour that was made after a tube was completed, but before the new ones arrived, refers to the new positions of its
/// tubes.
TEST(Board, StepsFollowTheirTubes) {
    Board board(Read({"3/1", "1/1/1", "2/4", "4"}));
    const std::vector<Tube> start = board.Tubes();
    board.Pour({0, 1});
    board.Pour({2, 3});
    board.ReplaceCompleted(1, Read({"5"})[0], Read({"6"})[0]);
    // The pour went from tube 2 to tube 3. Because a second tube was inserted at 2, its source is
    // now at 3.
    EXPECT_EQ(board.Steps().back().from, 3);
    while (board.Undo()) {
    }
    EXPECT_EQ(board.Tubes(), start);

    // A shuffle may have completed the tube.
    Board dealt(Read({"1/1/1/1", "2/3", "3"}));
    dealt.Pour({1, 2});
    dealt.ReplaceCompleted(0, Read({"5"})[0], Read({"6"})[0]);
    // No step completed tube 0, so the arrivals belong to no step. Undo() takes back the pour of
    // colour 3 and leaves 5 and 6 where they are.
    dealt.Undo();
    EXPECT_THAT(Write(dealt.Tubes()), testing::ElementsAre("5", "6", "2/3", "3"));
}

/// A small pour may be over before a large one that began earlier.
TEST(Board, TheTubeThatWasFilledLaterMayBeReplacedFirst) {
    Board board(Read({"1/1/1", "2/2/2", "1/2"}));
    const std::vector<Tube> start = board.Tubes();
    board.Pour({2, 1});
    board.Pour({2, 0});
    board.ReplaceCompleted(0, Read({"5"})[0], Read({"6"})[0]);
    // The tube that was filled first stood at 1 and has moved to 2, since two tubes came for tube
    // 0. This time a single tube arrives, so no place changes.
    board.ReplaceCompleted(2, Read({"7"})[0]);
    EXPECT_TRUE(Board::Resume(board.Tubes(), board.WriteSteps()));
    while (board.Undo()) {
    }
    EXPECT_EQ(board.Tubes(), start);
}

TEST(Board, HiddenColoursShowOnceTheyLieOnTop) {
    Board board(Read({"1/2/2/3", "#"}));
    // Hides what lies below the top colour. Once the 3 has gone, both 2s show together, because
    // they form one run.
    board.Hide();
    EXPECT_EQ(WriteSavedTube(board.Tubes()[0]), "1_1/2_1/2_1/3_0");
    board.Pour({0, 1});
    EXPECT_EQ(WriteSavedTube(board.Tubes()[0]), "1_1/2_0/2_0/0_0");
    board.Undo();
    EXPECT_EQ(WriteSavedTube(board.Tubes()[0]), "1_1/2_0/2_0/3_0")
        << "a colour that was uncovered must stay visible after an undo";
    // Unlike Undo(), a restart also brings back the marks, so the 2s are hidden again.
    board.Restart();
    EXPECT_EQ(WriteSavedTube(board.Tubes()[0]), "1_1/2_1/2_1/3_0");
}

TEST(Board, ARestartKeepsTheExtraTubeAndANewDealForgetsTheSteps) {
    Board board(Read({"1/2", "2/1"}));
    board.AddTube(4);
    ASSERT_TRUE(board.Pour({0, 2}));
    board.Restart();
    EXPECT_THAT(Write(board.Tubes()), testing::ElementsAre("1/2", "2/1", "#"));

    board.Pour({0, 2});
    // Deals other tubes while a step is recorded. Undo() must then find nothing, since the old
    // step doesn't fit the new tubes.
    board.Redeal(Read({"2", "1/1", "2"}));
    EXPECT_FALSE(board.Undo());
    EXPECT_THAT(Write(board.Tubes()), testing::ElementsAre("2", "1/1", "2"));
}

}  // namespace
