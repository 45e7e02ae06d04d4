/*
 * Plays the first levels in order, then runs out of pours twice, is ended by a signal and resumes
 * from the same folder. PlayLevel checks the lessons through Learn, wins and leaves the next level
 * ready, which the next call relies on. WastePours brings about the losses. A failed ASSERT leaves
 * only the function it stands in, so callers wrap these helpers in ASSERT_NO_FATAL_FAILURE.
 */
#include "engine/platform/temporary_folder.h"
#include "framework/screens/ui_module.h"
#include "tests/watersort/game.h"
#include "watersort/base/board/redeal.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_table.h"

#include <csignal>

namespace watersort {
namespace {

/// Returns whether the board can still be won after any pours.
bool CannotBeLost(const std::vector<Tube>& start) {
    // The list is both the queue and the record of positions seen. It grows during the loop, hence
    // the index instead of iterators, and the search ends because each position is added once. The
    // number of positions rises quickly, so this suits only small boards.
    std::vector<std::vector<Tube>> positions{start};
    for (size_t i = 0; i < positions.size(); ++i) {
        Solver solver;
        solver.Start(positions[i]);
        if (!solver.Continue(INT_MAX) || !solver.Answer().isFound) return false;
        for (int from = 0; from < int(start.size()); ++from)
            for (int to = 0; to < int(start.size()); ++to) {
                Board board(positions[i]);
                if (board.Pour({from, to}) && !std::ranges::count(positions, board.Tubes()))
                    positions.push_back(board.Tubes());
            }
    }
    return true;
}

/// Plays the path like a new player, by taps alone.
class Road : public testing::Test {
protected:
    bool Shows(std::string_view name) {
        return game->driver.RunUntil([&] { return game->driver.IsShown(name); }, 20);
    }

    /// Checks what the game teaches a new player at that level.
    void Learn(int level) {
        MainFunUICtrl& props = MainFunUICtrl::Instance();
        // Levels 1 and 2 have no props, 3 to 6 have one and 7 has two.
        if (level < 8) ASSERT_EQ(props.PropsOnBar().size(), level < 3 ? 0u : level < 7 ? 1u : 2u);
        if (level < 3)
            EXPECT_TRUE(CannotBeLost(game->Board().Tubes())) << "levels without props must be impossible to lose";
        if (level == 1) {
            ASSERT_TRUE(Shows("imgCupHand"));
            // The hand points to another tube, so this tap must select nothing.
            game->Tap(1);
            EXPECT_FALSE(game->Board().CurSelectCupItem()) << "only the tube to which the hand points can be tapped";
        }
        if (level == 3) {
            // Copied, because the pour changes the board and the undo is compared with this state.
            const std::vector<Tube> before = game->Board().Tubes();
            game->Pour(*FirstUsefulMove(before));
            ASSERT_TRUE(game->Rest());
            EXPECT_NE(game->Board().Tubes(), before);
            game->driver.Tap("Revoca");
            EXPECT_EQ(game->Board().Tubes(), before);
            EXPECT_EQ(props.revoItemControl.CurHaveNum(), 19);
        }
        if (level == 7) {
            ASSERT_TRUE(Shows("imgPropHand"));
            const size_t tubes = game->Board().Tubes().size();
            game->driver.Tap("AddCup");
            EXPECT_EQ(game->Board().Tubes().size(), tubes + 1);
            EXPECT_EQ(props.addCupItemControl.CurHaveNum(), 3) << "the use that the guide asks for must be free";
            // The guide has to be gone before the level is played on.
            ASSERT_TRUE(game->driver.RunUntil([] { return !UIModule::GetUI("GuideUI"); }));
        }
    }

    void PlayLevel(int level) {
        ASSERT_EQ(Levels().CurLevelIndex(), level);
        // Read before the lessons, so the check after the win also shows that using props there
        // cost no coins.
        const int coins = Coins();
        ASSERT_NO_FATAL_FAILURE(Learn(level));
        ASSERT_TRUE(game->Win());
        ASSERT_TRUE(Shows("GameSettleUI"));
        EXPECT_EQ(Coins(), coins + Levels().CurPassLvCoin());
        // The first tap leads home and the second into the next level, where the following call
        // begins.
        ASSERT_TRUE(game->TapUntil("btnNext", [&] { return game->driver.IsShown("HomeMenuUI/btnStart"); }));
        ASSERT_TRUE(game->TapUntil("btnStart", [&] { return game->IsReady(); }));
    }

    /// Pours a colour to and fro until no pour is left.
    void WastePours() {
        // Moving a tube of one colour into an empty one only swaps their places, so the level is
        // never won and an empty tube remains for the next turn. If no such tube exists, the first
        // one gives its top colour, which then makes one; this needs a second empty tube. The
        // check of the step count stops the loop from running forever on a refused pour.
        while (Levels().curStep > 0) {
            ASSERT_TRUE(game->Rest());
            const std::vector<Tube>& tubes = game->Board().Tubes();
            const auto empty = std::ranges::find_if(tubes, &Tube::IsEmpty);
            auto full = std::ranges::find_if(tubes, [](const Tube& tube) { return tube.IsPure() && !tube.IsEmpty(); });
            if (full == tubes.end()) full = tubes.begin();
            const int steps = Levels().curStep;
            game->Pour({int(full - tubes.begin()), int(empty - tubes.begin())});
            ASSERT_EQ(Levels().curStep, steps - 1);
        }
    }
    static LevelControl& Levels() { return LevelControl::Instance(); }
    static int Coins() { return Levels().Data().coinNum; }

    // Declared before the game, so the folder outlives it and serves both starts.
    const TemporaryFolder device;
    std::optional<Game> game;
};

TEST_F(Road, LeadsFromTheFirstStartThroughALossAndATermination) {
    game.emplace(0, device.path);
    for (int level = 1; level <= 12; ++level) {
        SCOPED_TRACE(level);
        ASSERT_NO_FATAL_FAILURE(PlayLevel(level));
    }
    const int rank = RankControl::Instance().CurPlayerRank();
    // A smaller number is a better rank.
    EXPECT_LT(rank, PlayerInitRank());

    ASSERT_NO_FATAL_FAILURE(WastePours());
    ASSERT_TRUE(Shows("GameReliveUI/btnReliveAD"));
    game->driver.Run(.5);
    game->driver.Tap("btnReliveAD");
    ASSERT_TRUE(Shows("HostVideo/btnCollect"));
    game->driver.Tap("HostVideo/btnCollect");
    game->driver.Run(1);
    // No pours were left, so the count equals exactly what the video adds.
    EXPECT_EQ(Levels().curStep, Setting().reliveAddStep);

    ASSERT_NO_FATAL_FAILURE(WastePours());
    ASSERT_TRUE(game->TapUntil("GameReliveUI/btnExit", [&] { return game->driver.IsShown("GameFailUI"); }));
    ASSERT_TRUE(game->TapUntil("GameFailUI/btnRestart", [&] { return !game->driver.IsShown("GameFailUI"); }));
    ASSERT_TRUE(game->driver.RunUntil([&] { return game->IsReady(); }));
    // Unlike the revival, a restart gives the full budget of the level.
    EXPECT_EQ(Levels().curStep, Levels().curLevelConfig.StepBudget());

    // Some pours are made first, so that a resumed board can be told from a freshly dealt one.
    for (int pours = 0; pours < 3; ++pours) {
        game->Pour(*FirstUsefulMove(game->Board().Tubes()));
        ASSERT_TRUE(game->Rest());
    }
    // Copies are taken now, because the game they come from is destroyed before the comparison.
    const std::vector<Tube> tubes = game->Board().Tubes();
    const int coins = Coins(), steps = Levels().curStep;
    std::raise(SIGTERM);
    game->driver.Run(1);
    EXPECT_EQ(game->driver.log.Count("ended by a signal", Severity::Warning), 1)
        << "the log must say why no more frames run";
    game.reset();

    game.emplace(0, device.path);
    EXPECT_EQ(Levels().CurLevelIndex(), 13);
    EXPECT_EQ(game->Board().Tubes(), tubes);
    EXPECT_EQ(Levels().curStep, steps);
    EXPECT_EQ(Coins(), coins);
    EXPECT_EQ(RankControl::Instance().CurPlayerRank(), rank);
    EXPECT_TRUE(game->Win());
}

}  // namespace
}  // namespace watersort
