#pragma once
#include "engine/core/random.h"
#include "watersort/base/board/board.h"
#include "watersort/base/board/packed_tube.h"

#include <array>
#include <string_view>
#include <unordered_set>
#include <vector>

namespace levels {

using watersort::PackedTube;
using PackedBoard = std::vector<PackedTube>;

/// A board as it is given to the player.
struct Puzzle {
    PackedBoard board;
    int capacity = 4;
    bool isHidden = false;  ///< only the colours on top are visible
};

/// The skill of a simulated player.
struct Skill {
    std::string_view name;
    int sight;   ///< number of pours the player thinks ahead
    int ideas;   ///< number of boards the player considers meanwhile
    float whim;  ///< largest random error in judging a board
};
constexpr std::array<Skill, 3> skills = {{{"beginners", 2, 3, 6}, {"regulars", 3, 4, 2}, {"experts", 4, 6, 1}}};

/// Plays one board as people do: prefers finished tubes, empty tubes and colours that lie together, looks a few pours
/// ahead, errs, and does not make the same mistake twice.
class Player {
public:
    Player(const Puzzle& puzzle, const Skill& skill, engine::Random& random);

    /// Makes the pour that looks best. Returns false if none is worth making.
    bool Pour();
    /// Takes back the last pour and avoids its board from then on. Returns false if there was no pour.
    bool TakeBack();
    void Restart();

    const PackedBoard& Board() const { return board; }
    int Pours() const { return int(earlier.size()); }

private:
    PackedBoard Seen() const;
    void LookAtTops();

    PackedBoard board;
    std::vector<PackedBoard> earlier;  ///< before each pour
    std::vector<int> hidden;  ///< number of units at the bottom of each tube whose colours the player has not seen yet
    std::unordered_set<uint64_t> regretted;
    int capacity;
    Skill skill;
    engine::Random& random;
};

}  // namespace levels
