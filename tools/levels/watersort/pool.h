#pragma once
#include "tools/levels/watersort/player.h"

#include <compare>
#include <optional>
#include <string>
#include <unordered_set>
#include <vector>

namespace levels {

struct Size {
    int colours = 0;
    int empty = 2;
    int capacity = 4;
    bool isLastDrops = false;  ///< the board is from a game that is nearly lost, not from its beginning
    bool isHidden = false;     ///< only the colours on top are visible

    auto operator<=>(const Size&) const = default;
};

struct Candidate {
    PackedBoard start;  ///< as it was dealt
    PackedBoard board;  ///< as it is played
    int winners = 0;    ///< % of people who win at the first try
    uint64_t shape = 0;
};

/// Returns a hash that is the same for boards that differ only in the order of their tubes or in their colours.
uint64_t ShapeOf(const PackedBoard& board);

/// Shuffles the colours 1, 2, ... into tubes, none of which is finished. The empty tubes come last.
PackedBoard Deal(const Size& size, engine::Random& random);

/// Returns a solvable board, or nullopt if this seed gives none.
std::optional<Candidate> MakeCandidate(const Size& size, uint64_t seed);

/// Boards of one size. A board that was taken from any pool is not returned again.
class Pool {
public:
    Pool(const Size& size, int count, uint64_t seed, std::unordered_set<uint64_t>& taken);

    /// Returns the board whose winners come nearest to the number planned for the grade, so that a grade is equally
    /// hard at every size.
    Candidate Take(int grade);
    /// Returns the board that gains most from one more tube.
    Candidate TakeBestWithExtraTube();

private:
    Candidate Take(std::vector<Candidate>::iterator candidate);

    Size size;
    std::vector<Candidate> candidates;
    std::unordered_set<uint64_t>& taken;
};

}  // namespace levels
