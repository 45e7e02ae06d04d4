/*
 * Deals boards of one size, rates them and hands them out by difficulty. MakeCandidate derives
 * everything from its seed, so Pool can make candidates in parallel and still get the same ones
 * each time. Boards that differ only in colours or order of tubes have one shape. The shape
 * removes duplicates within a pool and, through the shared set `taken`, keeps a board from being
 * used twice across pools.
 */
#include "tools/levels/watersort/pool.h"

#include "tools/levels/parallel.h"
#include "tools/levels/watersort/rating.h"
#include "tools/levels/watersort/way.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <stdexcept>

namespace levels {

namespace {
/// The % of people who should win a board at the first try, for each grade.
constexpr std::array winners = {100, 90, 75, 50, 33};

// The arguments are not interchangeable, so chained calls depend on the order of the units.
uint64_t Mix(uint64_t a, uint64_t b) {
    PackedTube tube;
    tube.units = a * 0x9e3779b97f4a7c15 + b;
    return tube.Hash();
}

/// Returns the last board from which a player who then gets stuck could still have won, or nullopt if all win.
std::optional<PackedBoard> LastChance(const PackedBoard& start, int capacity, engine::Random& random) {
    // The players are beginners, who see all colours.
    for (int players = 0; players < 50; ++players) {
        Player player({start, capacity}, skills.front(), random);
        // `before` moves on only after the new board has passed the check. If the first pour
        // loses, the start itself is returned, which nothing has checked yet.
        for (PackedBoard before = start; player.Pour(); before = player.Board())
            if (!HasWay(player.Board(), capacity)) return before;
    }
    return std::nullopt;
}
}  // namespace

/// Hashes each tube by its colours, then each colour by the tubes that contain it. After a few rounds different boards
/// have different hashes.
uint64_t ShapeOf(const PackedBoard& board) {
    // All colours start equal, so their numbers never enter the hash.
    std::array<uint64_t, 256> colours{};
    uint64_t shape = 0;
    for (int round = 0; round < 5; ++round) {
        // The round reads the old hashes and adds to the new ones, so the order of the tubes
        // doesn't matter.
        std::array<uint64_t, 256> next = colours;
        shape = 0;
        for (const PackedTube tube : board) {
            uint64_t content = 0;
            for (int slot = 0; slot < tube.Count(); ++slot) content = Mix(content, colours[tube.At(slot)]);
            for (int slot = 0; slot < tube.Count(); ++slot) next[tube.At(slot)] += Mix(content, slot + 1);
            // A sum is the same for any order of tubes, too.
            shape += Mix(content, tube.Count());
        }
        colours = next;
    }
    return shape;
}

PackedBoard Deal(const Size& size, engine::Random& random) {
    PackedBoard board;
    // Deals again until no tube is finished. This needs at least two colours, since a single one
    // always fills its tube.
    do {
        std::vector<int> units;
        for (int colour = 1; colour <= size.colours; ++colour) units.insert(units.end(), size.capacity, colour);
        for (int i = int(units.size()) - 1; i > 0; --i) std::swap(units[i], units[random.Int(0, i)]);
        board.assign(size.colours + size.empty, {});
        // At capacity 4, unit 5 goes to tube 1. The units run out before the last `size.empty`
        // tubes.
        for (size_t i = 0; i < units.size(); ++i) board[i / size.capacity].PushTop(units[i], 1);
    } while (std::ranges::any_of(board, [&](PackedTube tube) { return tube.TopRun() == size.capacity; }));
    return board;
}

std::optional<Candidate> MakeCandidate(const Size& size, uint64_t seed) {
    engine::Random random(seed);
    Candidate candidate;
    candidate.start = candidate.board = Deal(size, random);
    if (size.isLastDrops) {
        const auto late = LastChance(candidate.start, size.capacity, random);
        if (!late) return std::nullopt;
        candidate.board = *late;
    }
    // Last drops need this as well, for a start that LastChance returned unchecked.
    if (!HasWay(candidate.board, size.capacity)) return std::nullopt;
    candidate.winners = CountWinners({candidate.board, size.capacity, size.isHidden}, seed);
    // Uses the board as it is played, since that is the one that must not come twice.
    candidate.shape = ShapeOf(candidate.board);
    return candidate;
}

Pool::Pool(const Size& size, int count, uint64_t seed, std::unordered_set<uint64_t>& taken) : size(size), taken(taken) {
    std::vector<std::optional<Candidate>> made(count);
    // Gives each size its own seeds. Capacity 4 with hidden colours packs to 4 * 4 + 2 = 18, and
    // the two flags can't run into the capacity.
    const uint64_t own =
        Mix(Mix(Mix(seed, size.colours), size.empty), size.capacity * 4 + size.isHidden * 2 + size.isLastDrops);
    ForEachInParallel(count, [&](int i) { made[i] = MakeCandidate(size, Mix(own, i)); });

    std::unordered_set<uint64_t> shapes;
    // Runs in index order after the parallel part, so the first of equal shapes stays whatever
    // thread finished first.
    for (auto& candidate : made)
        if (candidate && shapes.insert(candidate->shape).second) candidates.push_back(std::move(*candidate));
}

Candidate Pool::Take(int grade) {
    // The smallest shape decides between equals. It is as good as random, because it has nothing to do with the
    // difficulty.
    return Take(std::ranges::min_element(candidates, {}, [&](const Candidate& each) {
        // Free boards come before taken ones, then the nearest share of winners counts. Grade 3
        // wants 75, so 70 beats 85. Grades run from 1 to 5, others throw.
        return std::tuple(taken.contains(each.shape), std::abs(each.winners - winners.at(grade - 1)), each.shape);
    }));
}

Candidate Pool::TakeBestWithExtraTube() {
    const auto gain = [&](const Candidate& candidate) {
        PackedBoard wider = candidate.board;
        wider.emplace_back();
        const auto before = CountPours(candidate.board, size.capacity);
        const auto after = CountPours(wider, size.capacity);
        // A board solved in 20 pours, or 14 with the extra tube, gains 6. Taken boards and those
        // without a known solution get -1. Between equal gains the board with fewer winners is
        // chosen.
        return std::pair(before && after && !taken.contains(candidate.shape) ? *before - *after : -1,
                         -candidate.winners);
    };
    return Take(std::ranges::max_element(candidates, {}, gain));
}

Candidate Pool::Take(std::vector<Candidate>::iterator candidate) {
    // Fails if the pool is empty or even the best choice is taken. Otherwise the insertion
    // reserves the shape for all pools that share the set.
    if (candidate == candidates.end() || !taken.insert(candidate->shape).second)
        throw std::runtime_error(fmt::format("there are not enough boards with {} colours", size.colours));
    return *candidate;
}

}  // namespace levels
