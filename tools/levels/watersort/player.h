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

/// A board as the player meets it.
struct Puzzle {
    PackedBoard board;
    int capacity = 4;
    bool isHidden = false;  ///< only the colours on top are seen
};

/// How well somebody plays.
struct Skill {
    std::string_view name;
    int sight;   ///< pours that he thinks ahead
    int ideas;   ///< boards that he keeps in mind meanwhile
    float whim;  ///< how far his judgement of a board goes astray
};
constexpr std::array<Skill, 3> skills = {{{"beginners", 2, 3, 6}, {"regulars", 3, 4, 2}, {"experts", 4, 6, 1}}};

/// Plays one board as people do: likes finished tubes, empty tubes and colours that lie together, sees a few pours
/// ahead, errs, and does not make the same mistake twice.
class Player {
public:
    Player(const Puzzle& puzzle, const Skill& skill, engine::Random& random);

    /// The pour that looks best; false when there is none worth making.
    bool Pour();
    /// Regrets his last pour; false when there is none.
    bool TakeBack();
    void Restart();

    const PackedBoard& Board() const { return board; }
    int Pours() const { return int(earlier.size()); }

private:
    PackedBoard Seen() const;
    void LookAtTops();

    PackedBoard board;
    std::vector<PackedBoard> earlier;  ///< before each pour
    std::vector<int> hidden;           ///< units at the bottom of each tube whose colours he has not seen yet
    std::unordered_set<uint64_t> regretted;
    int capacity;
    Skill skill;
    engine::Random& random;
};

}  // namespace levels
