/*
 * Measures how hard a board is by letting simulated people play it. Rate gives each person a
 * Player and up to `patience` tries, and Try plays one of them, taking back pours when the Adviser
 * warns or no pour is left. All people of one call share a random generator and the Adviser, whose
 * cached answers save repeated searches.
 */
#include "tools/levels/watersort/rating.h"

#include "tools/levels/watersort/way.h"

#include <unordered_map>

namespace levels {

namespace {
/// Number of pours that can be taken back for free in each try.
constexpr int takenBackAtMost = 2;

/// Like the game, warns a player without an empty tube that the level can't be won any more. Caches its answers.
class Adviser {
public:
    explicit Adviser(int capacity) : capacity(capacity) {}

    bool Warns(const PackedBoard& board) {
        // Also spares the solver these boards.
        if (std::ranges::find(board, PackedTube()) != board.end()) return false;
        // The new entry starts as false and is filled in just below.
        const auto [answer, isNew] = answers.try_emplace(BoardKey(board));
        if (isNew) answer->second = !HasWay(board, capacity);
        return answer->second;
    }

private:
    int capacity;
    std::unordered_map<uint64_t, bool> answers;
};

bool Try(Player& player, int capacity, Adviser& adviser) {
    int takenBack = 0;
    while (!IsComplete(player.Board(), capacity)) {
        if (!adviser.Warns(player.Board()) && player.Pour()) continue;
        // The first two times the player is stuck a pour is taken back, the third time the try is
        // lost.
        if (takenBack++ == takenBackAtMost || !player.TakeBack()) return false;
    }
    return true;
}
}  // namespace

Rating& Rating::operator+=(const Rating& other) {
    people += other.people;
    firstTries += other.firstTries;
    winners += other.winners;
    tries += other.tries;
    pours += other.pours;
    return *this;
}

Rating Rate(const Puzzle& puzzle, const Skill& skill, int people, int patience, uint64_t seed) {
    engine::Random random(seed);
    Adviser adviser(puzzle.capacity);
    Rating rating{people};
    for (int i = 0; i < people; ++i) {
        Player player(puzzle, skill, random);
        // Restart keeps the same player, who still avoids regretted boards in the next try.
        for (int tries = 1; tries <= patience; ++tries, player.Restart()) {
            ++rating.tries;
            if (!Try(player, puzzle.capacity, adviser)) continue;
            ++rating.winners;
            rating.firstTries += tries == 1;
            // Pours that were taken back are not included.
            rating.pours += player.Pours();
            break;
        }
    }
    return rating;
}

int CountWinners(const Puzzle& puzzle, uint64_t seed) {
    Rating rating;
    // Three skills with 30 people each make 90. If 61 of them win, the result is 6100 / 90 = 67,
    // rounded down.
    for (const Skill& skill : skills) rating += Rate(puzzle, skill, 30, 1, seed);
    return rating.firstTries * 100 / rating.people;
}

}  // namespace levels
