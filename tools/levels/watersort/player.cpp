/*
 * Simulates a person who plays one board. Pour searches a few pours ahead on the board as the
 * player sees it, keeps only the most promising ideas at each step, and makes the first pour of
 * the best one on the real board. Each pour saves the board before it, which TakeBack and Restart
 * use to go back. What the player has learnt, the units seen and the boards regretted, outlasts
 * both.
 */
#include "tools/levels/watersort/player.h"

#include <algorithm>
#include <functional>
#include <utility>

namespace levels {

using watersort::Move;

namespace {
/// A board that the player imagines, and the pour that leads towards it.
struct Idea {
    PackedBoard board;
    // Stays the same while the idea grows, since only this pour is made in the end.
    Move first;
    uint64_t key = 0;
    float worth = 0;
};

/// Pours the top run of one tube onto another, as much as fits.
void PourInto(PackedBoard& board, Move move, int capacity) {
    PackedTube& source = board[move.from];
    PackedTube& target = board[move.to];
    const int amount = std::min(source.TopRun(), capacity - target.Count());
    // Must be read before PopTop, which can uncover another colour.
    const int colour = source.Top();
    source.PopTop(amount);
    target.PushTop(colour, amount);
}

std::vector<Move> UsefulPours(const PackedBoard& board, int capacity) {
    std::vector<Move> moves;
    const int count = int(board.size());
    // Equals `count` if no tube is empty, which no index matches.
    const int firstEmpty = int(std::ranges::find(board, PackedTube()) - board.begin());
    for (int from = 0; from < count; ++from) {
        const PackedTube source = board[from];
        const int run = source.TopRun();
        // Skips empty and finished tubes.
        if (run == 0 || run == capacity) continue;
        for (int to = 0; to < count; ++to) {
            const PackedTube target = board[to];
            const int room = capacity - target.Count();
            // Empty tubes are all alike, so only the first is tried, and moving a tube of one
            // colour there would change nothing. Onto other tubes the whole run must fit, unless
            // the target is pure: two units go onto three of four only if those three have one
            // colour, and then one unit stays behind.
            const bool isUseful = target.units == 0
                                      ? to == firstEmpty && !source.IsPure()
                                      : room > 0 && target.Top() == source.Top() && (run <= room || target.IsPure());
            if (from != to && isUseful) moves.push_back({from, to});
        }
    }
    return moves;
}

// An empty tube counts 3, a finished one 1, and each run of one colour costs 1. So a finished tube
// comes to 0, and a tube with 1/1/2 to -2.
float Worth(const PackedBoard& board, int capacity) {
    float worth = 0;
    for (const PackedTube tube : board) {
        const int count = tube.Count();
        if (count == 0) worth += 3;
        if (tube.TopRun() == capacity) worth += 1;
        for (int slot = 0; slot < count; ++slot) worth -= slot == 0 || tube.At(slot) != tube.At(slot - 1);
    }
    return worth;
}
}  // namespace

Player::Player(const Puzzle& puzzle, const Skill& skill, engine::Random& random)
    : board(puzzle.board),
      hidden(board.size(), puzzle.isHidden ? puzzle.capacity : 0),
      capacity(puzzle.capacity),
      skill(skill),
      random(random) {
    // Until here `hidden` holds the whole capacity for hidden boards. This lowers it to what lies
    // below the top runs.
    LookAtTops();
}

void Player::LookAtTops() {
    // The minimum lets the number only fall, so a unit once seen stays known when the board goes
    // back. A tube of four with a top run of one hides 3. If that unit leaves and two equal ones
    // appear, it hides 1.
    for (size_t i = 0; i < board.size(); ++i) hidden[i] = std::min(hidden[i], board[i].Count() - board[i].TopRun());
}

/// Returns the board as the player sees it: each hidden unit is a colour of its own, which fits nowhere.
PackedBoard Player::Seen() const {
    // Tube 2, slot 1 at capacity 4 becomes 64 + 8 + 1 = 73. Real colours must stay below 64, or
    // they could match an unknown one.
    constexpr int firstUnknown = 64;
    PackedBoard seen = board;
    for (size_t i = 0; i < board.size(); ++i) {
        seen[i].PopBottom(hidden[i]);
        // Goes downwards, because each PushBottom puts its unit below the one before.
        for (int slot = hidden[i] - 1; slot >= 0; --slot)
            seen[i].PushBottom(firstUnknown + int(i) * capacity + slot, 1);
    }
    return seen;
}

bool Player::Pour() {
    if (IsComplete(board, capacity)) return false;
    std::vector<Idea> ideas = {{Seen()}};
    for (int pours = 0; pours < skill.sight && !IsComplete(ideas.front().board, capacity); ++pours) {
        std::vector<Idea> next;
        for (const Idea& idea : ideas) {
            for (const Move move : UsefulPours(idea.board, capacity)) {
                Idea further{idea.board, pours == 0 ? move : idea.first};
                PourInto(further.board, move, capacity);
                further.key = BoardKey(further.board);
                const bool isKnown = std::ranges::find(next, further.key, &Idea::key) != next.end();
                // Different orders of pours often lead to one board, which would otherwise take
                // several of the few places.
                if (isKnown || regretted.contains(further.key)) continue;
                further.worth = Worth(further.board, capacity) + random.Float(0, skill.whim);
                next.push_back(std::move(further));
            }
        }
        if (next.empty()) {
            // Without any first pour the player is stuck. Further ahead, the ideas of the step
            // before still serve.
            if (pours == 0) return false;
            break;
        }
        // The sort also brings the best idea to the front, where the loop condition and the final
        // pour expect it.
        const auto kept = next.begin() + std::min(next.size(), size_t(skill.ideas));
        std::ranges::partial_sort(next, kept, std::greater(), &Idea::worth);
        next.erase(kept, next.end());
        ideas = std::move(next);
    }
    earlier.push_back(board);
    PourInto(board, ideas.front().first, capacity);
    LookAtTops();
    return true;
}

bool Player::TakeBack() {
    if (earlier.empty()) return false;
    // Must come before the board is replaced. It stores the key of the seen board, because Pour
    // compares such keys.
    regretted.insert(BoardKey(Seen()));
    board = std::move(earlier.back());
    earlier.pop_back();
    return true;
}

void Player::Restart() {
    if (earlier.empty()) return;
    // The first saved board is the one from the start, as each pour appends.
    board = std::move(earlier.front());
    earlier.clear();
}

}  // namespace levels
