/*
 * Checks the searches for winning pours against a plain breadth-first search and by replaying
 * their moves on a Board. Solver and ShortestWay work in slices: Start takes the tubes, Continue
 * is called until it returns true, and then Answer is read. SortArithmetic_T gives its way as
 * text, and WaySearch spreads the work over frames and reports to a callback. The random boards
 * come from fixed seeds, so a failure can be repeated.
 */
#include "watersort/base/board/solver.h"
#include "engine/core/strings.h"
#include "tests/watersort/printed_tubes.h"
#include "tests/watersort/shuffled_tubes.h"
#include "watersort/base/board/tube_text.h"
#include "watersort/base/board/way_search.h"
#include "watersort/player/spare/sort_arithmetic_t.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <set>

using namespace watersort;

namespace {

/// Returns the fewest pours that win, by a breadth-first search of all allowed ones. The tap can be used once.
std::optional<size_t> BruteForce(const std::vector<Tube>& start, bool isTapReady) {
    using Position = std::pair<std::vector<Tube>, bool>;
    // The state of the tap belongs to the key, because the same tubes may be winnable only while
    // it is unused.
    std::set<std::pair<std::vector<std::string>, bool>> seen;
    std::vector<Position> now = {{start, isTapReady}};
    // Each round holds the positions that are reached with the same number of pours, so the first
    // complete one gives the minimum. For two tubes of "1/1", round 0 finds nothing and round 1
    // returns 1.
    for (size_t pours = 0; !now.empty(); ++pours) {
        std::vector<Position> next;
        for (const auto& [tubes, hasTap] : now) {
            if (IsComplete(tubes)) return pours;
            std::vector<std::string> texts;
            for (const Tube& tube : tubes) texts.push_back(WriteTube(tube));
            // Boards that differ only in the order of their tubes need equally many pours, so they
            // count as one. Only the texts are sorted, as the moves refer to the places of the
            // tubes.
            std::ranges::sort(texts);
            if (!seen.insert({texts, hasTap}).second) continue;
            for (int from = 0; from < int(tubes.size()); ++from)
                for (int to = 0; to < int(tubes.size()); ++to) {
                    // Each try needs a fresh board, because a successful pour changes it. Its tap
                    // is read back afterwards, since the pour may have used it up.
                    Board board(tubes);
                    board.isTapReady = hasTap;
                    if (board.Pour({from, to})) next.push_back({board.Tubes(), board.isTapReady});
                }
        }
        now = std::move(next);
    }
    // Reached when a round brings no new positions, which means that no order of pours wins.
    return std::nullopt;
}

Way Solve(Solver& solver, const std::vector<Tube>& tubes, bool isTapReady = false) {
    solver.Start(tubes, isTapReady);
    // The small slices make the search stop and resume often, so that resuming is tested too.
    while (!solver.Continue(7)) {
    }
    return solver.Answer();
}

/// Returns whether the moves win by the rules of the game.
bool Wins(const std::vector<Tube>& tubes, const Way& way, bool isTapReady) {
    Board board(tubes);
    board.isTapReady = isTapReady;
    // Stops at the first pour that the board refuses. Without moves, the result depends on whether
    // the tubes are already complete.
    return std::ranges::all_of(way.moves, [&](Move move) { return board.Pour(move).has_value(); }) &&
           IsComplete(board.Tubes());
}

TEST(Solver, AgreesWithBruteForceOnSmallBoards) {
    Solver solver;  // keeps its cache from board to board
    int won = 0, lost = 0;
    for (uint64_t seed = 1; seed <= 400; ++seed) {
        Random random(seed);
        // The remainders mix the kinds of boards: seed 1 gives 4, 1, 3 without the tap, and seed
        // 12 gives 3, 1, 4 with it. The tap is ready only for even seeds, so it always goes with a
        // first argument of 3.
        const bool isTapReady = seed % 4 == 0;
        Board board(ShuffledTubes(3 + int(seed % 2), 1, 3 + int(seed % 3 == 0), random));
        // Starts from positions in the middle of a game. Refused pours are simply ignored, and the
        // braces fix the order of the two draws.
        for (int i = random.Int(0, 10); i > 0; --i)
            board.Pour({random.Int(0, int(board.Tubes().size()) - 1), random.Int(0, int(board.Tubes().size()) - 1)});

        SCOPED_TRACE(seed);
        const auto pours = BruteForce(board.Tubes(), isTapReady);
        const Way way = Solve(solver, board.Tubes(), isTapReady);
        EXPECT_EQ(way.isFound, pours.has_value());
        // Solver may take more pours than needed, so its way is only replayed. The number of pours
        // is compared for ShortestWay alone.
        if (way.isFound) EXPECT_TRUE(Wins(board.Tubes(), way, isTapReady));

        ShortestWay shortest;
        shortest.Start({board.Tubes().begin(), board.Tubes().end()}, board.Tubes()[0].capacity, isTapReady);
        while (!shortest.Continue(5)) {
        }
        EXPECT_EQ(shortest.Answer().isFound, pours.has_value());
        // Where no way exists, the list of moves must be empty.
        EXPECT_EQ(shortest.Answer().moves.size(), pours.value_or(0));
        if (pours) EXPECT_TRUE(Wins(board.Tubes(), shortest.Answer(), isTapReady));
        ++(way.isFound ? won : lost);
    }
    // Agreement means little if nearly all boards have the same outcome, so both kinds must be
    // frequent.
    EXPECT_GT(won, 50);
    EXPECT_GT(lost, 50);
}

TEST(Solver, ItsCacheDoesNotChangeTheAnswer) {
    Solver experienced;
    for (uint64_t seed = 1; seed <= 60; ++seed) {
        Random random(seed);
        Board board(ShuffledTubes(12, 2, 4, random));
        // Follows the first useful move instead of the answer, so the game can run into a dead
        // end. It stops there, or when no useful move is left.
        while (const auto move = FirstUsefulMove(board.Tubes())) {
            Solver fresh;
            const Way way = Solve(experienced, board.Tubes());
            // Also fills the fresh solver, whose answer is read below.
            ASSERT_EQ(way.isFound, Solve(fresh, board.Tubes()).isFound);
            if (!way.isFound) break;
            ASSERT_EQ(way.moves, fresh.Answer().moves);
            board.Pour(*move);
        }
    }
}

TEST(Solver, KnowsSimpleBoards) {
    struct Case {
        std::vector<std::string> tubes;
        bool isFound;
        size_t pours;
    };
    const std::vector<Case> cases = {
        {{"1/1/1/1", "#"}, true, 0},                      // already won
        {{"1/2/1/2", "2/1/2/1"}, false, 0},               // nothing can be poured
        {{"1/1", "1/1"}, true, 1},                        // the first level
        {{"2/2/3", "2/2/3/1", "1/3/3/1", "1"}, true, 8},  // only solvable by splitting a run
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(testing::PrintToString(each.tubes));
        Solver solver;
        const std::vector<Tube> tubes = ReadTubes(each.tubes, {}).value();
        const Way way = Solve(solver, tubes);
        EXPECT_EQ(way.isFound, each.isFound);
        EXPECT_EQ(way.moves.size(), each.pours);
        // Holds for unsolvable boards as well: they come with no moves, and their tubes are not
        // complete.
        EXPECT_EQ(Wins(tubes, way, false), each.isFound);
    }
    Solver solver;
    EXPECT_TRUE(Solve(solver, ReadTubes(std::vector<std::string>(40, "1/2/1/2"), {}).value()).isFound)
        << "with too many tubes, a board counts as solvable";
}

TEST(SortArithmetic_T, ListsAWayThatWins) {
    const std::string none = R"(<Color="#ff0000">【error】:无解ヽ(ー_ー)ノ</Color>)";
    const struct {
        std::vector<std::string> tubes;
        std::string way;
    } cases[] = {
        {{"1/1", "1/1"}, "0,1"},
        {{"1/1/1/1", "#"}, none},  // already won
        {{"1/2/1/2", "2/1/2/1"}, none},
        {{}, ""},
    };
    for (const auto& each : cases) {
        SortArithmetic_T ways;
        ways.WaterInfoToDataDic(each.tubes);
        EXPECT_EQ(ways.CalAllWaysToCom(), each.way) << testing::PrintToString(each.tubes);
    }

    Random random(3);
    const std::vector<Tube> tubes = ShuffledTubes(4, 2, 4, random);
    std::vector<std::string> texts;
    for (const Tube& tube : tubes) texts.push_back(WriteTube(tube));
    SortArithmetic_T ways;
    EXPECT_EQ(ways.WaterInfoToDataDic(texts), 4);
    const std::string text = ways.CalAllWaysToCom();
    const std::vector<std::string_view> numbers = Split(text, ',');
    Way way{true, {}};
    // Reads the numbers in pairs: "0,1,2,0" becomes the pours 0 to 1 and 2 to 0. A number left
    // over at the end is ignored.
    for (size_t i = 0; i + 1 < numbers.size(); i += 2)
        way.moves.push_back({ParseNumber<int>(numbers[i]).value_or(0), ParseNumber<int>(numbers[i + 1]).value_or(0)});
    EXPECT_TRUE(Wins(tubes, way, false)) << text;
    EXPECT_EQ(ways.CalAllWaysToCom(), text) << "the calculation must not change the board";

    // The same board was solved above, so the error text can also mean that the search gave up.
    SortArithmetic_T hurried(4, 0, 3);
    hurried.WaterInfoToDataDic(texts);
    EXPECT_EQ(hurried.CalAllWaysToCom(), none);
}

struct Asker : Tracked {
    void Hear(const Way& way) { answers.push_back(way); }
    std::vector<Way> answers;
};

TEST(WaySearch, OnlyTheNewestQuestionIsAnswered) {
    Random random(5);
    std::vector<Tube> hard;
    Solver solver;
    // Draws boards until one is not finished within the first slice. The comma runs Start before
    // each Continue, whose result alone decides. The board must be winnable too, because its
    // answer is replayed below.
    do hard = ShuffledTubes(14, 2, 4, random);
    while (solver.Start(hard), solver.Continue(2500));  // takes several frames

    Asker asker;
    WaySearch search;
    const auto runFrames = [] {
        for (int i = 0; i < 1000; ++i) {
            Frame::Current().Begin(0.02, 0.02);
            Frame::Current().StepTasks();
            Frame::Current().EndFrame();
        }
    };
    search.Ask(hard, false, Bind<&Asker::Hear>(&asker));
    EXPECT_TRUE(asker.answers.empty());
    // Replaces the hard question, whose answer must not arrive even after all the frames below.
    search.Ask(ReadTubes({"1/1", "1/1"}, {}).value(), false, Bind<&Asker::Hear>(&asker));
    ASSERT_EQ(asker.answers.size(), 1u) << "the answer for an easy board must come immediately";
    EXPECT_THAT(asker.answers[0].moves, testing::ElementsAre(Move{0, 1}));
    runFrames();
    EXPECT_EQ(asker.answers.size(), 1u);

    // Asked alone, the hard board is answered within the same number of frames. This shows that
    // the silence before was not just a matter of too little time.
    search.Ask(hard, false, Bind<&Asker::Hear>(&asker));
    runFrames();
    ASSERT_EQ(asker.answers.size(), 2u);
    EXPECT_TRUE(Wins(hard, asker.answers[1], false));

    WaySearch another;
    another.Ask(hard, false, Bind<&Asker::Hear>(&asker));
    another.Cancel();
    runFrames();
    EXPECT_EQ(asker.answers.size(), 2u);
}

}  // namespace
