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
    bool isLastDrops = false;  ///< a game that is nearly lost, not one that begins
    bool isHidden = false;     ///< only the colours on top are seen

    auto operator<=>(const Size&) const = default;
};

struct Candidate {
    PackedBoard start;  ///< as it was dealt
    PackedBoard board;  ///< as it is played
    int winners = 0;    ///< of a hundred people so many win at the first try
    uint64_t shape = 0;
};

/// The same for all boards that differ only in the order of their tubes or in their colours.
uint64_t ShapeOf(const PackedBoard& board);

/// Colours 1, 2, ... shuffled into tubes, none of which is finished; the empty ones come last.
PackedBoard Deal(const Size& size, engine::Random& random);

/// One solvable board; none when this seed gives none.
std::optional<Candidate> MakeCandidate(const Size& size, uint64_t seed);

/// Boards of one size. What was taken from any pool does not come again.
class Pool {
public:
    Pool(const Size& size, int count, uint64_t seed, std::unordered_set<uint64_t>& taken);

    /// A grade is equally hard at every size: the board comes nearest to the number of people who are to win.
    Candidate Take(int grade);
    /// The board that gains most from one more tube.
    Candidate TakeOneTubeShort();

private:
    Candidate Take(std::vector<Candidate>::iterator candidate);

    Size size;
    std::vector<Candidate> candidates;
    std::unordered_set<uint64_t>& taken;
};

}  // namespace levels
