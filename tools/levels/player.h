#pragma once
#include "engine/core/random.h"
#include "watersort/board/board.h"
#include "watersort/board/packed_tube.h"

#include <compare>
#include <optional>
#include <vector>

namespace levels {

using watersort::PackedTube;
using PackedBoard = std::vector<PackedTube>;

/// Careful players look at the board but not far ahead: they pour colour on colour where the whole run fits, and open
/// an empty tube only when there is nothing else, best where another pour follows. Careless ones do either as it comes.
enum class Care { Careful, Careless };

/// Chooses at random among the pours that seem equally good.
class Player {
public:
    Player(PackedBoard board, int capacity, engine::Random& random, Care care = Care::Careful)
        : board(std::move(board)), capacity(capacity), random(random), care(care) {}

    /// One pour; false when there is none worth making.
    bool Pour();
    int UnfinishedTubes() const;

    const PackedBoard& Board() const { return board; }

private:
    std::vector<watersort::Move> MatchingPours() const;
    std::vector<watersort::Move> OpeningPours() const;

    PackedBoard board;
    int capacity;
    engine::Random& random;
    Care care;
};

/// The top run of one tube goes onto another, as much as fits.
void PourInto(PackedBoard& board, watersort::Move move, int capacity);

/// Length of the shortest way to the end. None when there is no way, or it would take too long to find.
std::optional<int> CountPours(const PackedBoard& board, int capacity);

/// How hard a board is. Small boards, which every careful player wins, differ by how the careless fare.
struct Rating {
    int failures = 0;    ///< of a hundred careful players so many get stuck,
    int unfinished = 0;  ///< with so many tubes unfinished in all
    int careless = 0;    ///< of a hundred careless players so many get stuck

    auto operator<=>(const Rating&) const = default;
};
Rating Rate(const PackedBoard& board, int capacity, uint64_t seed);

}  // namespace levels
