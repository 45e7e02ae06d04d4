#pragma once
#include "watersort/base/board/board.h"
#include "watersort/base/board/shortest_way.h"

#include <array>
#include <unordered_set>

namespace watersort {

/// Finds a way to the end of a level, most promising pours first. It can stop at any moment and go on later, and
/// remembers boards that lead nowhere, so that the question after the next pour is answered sooner.
///
/// At first only whole runs are poured, which finds nearly every way. When there is none, the shortest way with parts
/// of runs is looked for before the player is told that the level is lost.
class Solver {
public:
    /// The tubes are all of one size. With a tap ready, one pour of the way may use it. A board with more tubes than
    /// any level has counts as won: nobody shall be told that it is lost.
    void Start(const std::vector<Tube>& tubes, bool isTapReady = false);

    /// Tries up to so many pours. True once the answer stands.
    bool Continue(int tests);

    /// Without a way, its moves are the last first pour that was tried, if there was any.
    const Way& Answer() const { return way; }
    /// Pours tried since the start.
    int64_t Tests() const { return tests; }

private:
    static constexpr int maxTubes = 32;
    using Order = std::array<uint8_t, maxTubes>;

    /// A board on the way: the pour that led to it, and how far its own pours have been tried.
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
