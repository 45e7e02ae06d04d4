#pragma once
#include "watersort/base/board/board.h"
#include "watersort/base/board/shortest_way.h"

#include <array>
#include <unordered_set>

namespace watersort {

/// Finds a solution of a level, trying the most promising pours first. The search can be interrupted and continued at
/// any time. It remembers boards without a solution, so that the search after the next pour is faster.
///
/// At first only whole runs are poured, which finds nearly every solution. If there is none, ShortestWay also tries
/// parts of runs, before the player is told that the level is lost.
class Solver {
public:
    /// Starts the search for a board, whose tubes must all have the same capacity. If the bottom tap is open, one pour
    /// of the solution may use it. Boards with more than `maxTubes` tubes, which no level has, count as solvable, so
    /// that the player is never told that they are lost.
    void Start(const std::vector<Tube>& tubes, bool isTapReady = false);

    /// Tries at most this many pours. Returns true when the search has ended.
    bool Continue(int tests);

    /// Returns the solution. If there is none, `moves` contains the last pour that was tried on the original board, if
    /// any.
    const Way& Answer() const { return way; }
    /// Returns the number of pours that were tried since Start().
    int64_t Tests() const { return tests; }

private:
    static constexpr int maxTubes = 32;
    using Order = std::array<uint8_t, maxTubes>;

    /// A board on the current path of the search: the pour that led to it, and which of its own pours were tried.
    struct Level {
        Move move;
        int amount = 0;
        bool isTap = false;
        uint64_t key = 0;
        int source = 0, target = 0;
        Order sources, targets;
    };

    struct Choice {
        int amount = 0;
        bool isTap = false;
    };

    void Enter(Move move, Choice choice);
    void Leave();
    void SetOrder(Level& level) const;
    Choice Choose(int source, int target);

    std::vector<PackedTube> tubes;
    std::vector<Level> levels;
    std::unordered_set<uint64_t> hopeless;
    ShortestWay thorough;
    Way way;
    int capacity = 0;
    bool isTapReady = false, isTapUsed = false, isOver = true;
    int64_t tests = 0;
};

}  // namespace watersort
