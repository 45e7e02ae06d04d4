/*
 * Connects packed boards to the two searches: a quick one for any solution and a costlier one for
 * the shortest. Both have a limit, so a negative answer can also mean that the search gave up.
 */
#include "tools/levels/watersort/way.h"

#include "watersort/base/board/shortest_way.h"
#include "watersort/base/board/solver.h"

namespace levels {

using watersort::Tube;

Tube Unpack(PackedTube packed, int capacity) {
    // A packed tube doesn't carry its capacity, so the caller supplies it.
    Tube tube{capacity, {}};
    for (int slot = 0; slot < packed.Count(); ++slot) tube.units.push_back({packed.At(slot)});
    return tube;
}

std::vector<Tube> Unpack(const PackedBoard& board, int capacity) {
    std::vector<Tube> tubes;
    for (const PackedTube tube : board) tubes.push_back(Unpack(tube, capacity));
    return tubes;
}

bool HasWay(const PackedBoard& board, int capacity) {
    watersort::Solver solver;
    solver.Start(Unpack(board, capacity));
    // A search that isn't done within the limit counts as no way.
    return solver.Continue(100'000) && solver.Answer().isFound;
}

std::optional<int> CountPours(const PackedBoard& board, int capacity) {
    watersort::ShortestWay shortest;
    shortest.Start(board, capacity);
    if (!shortest.Continue(1'000'000) || !shortest.Answer().isFound) return std::nullopt;
    // Each move is one pour, however many units it carries.
    return int(shortest.Answer().moves.size());
}

}  // namespace levels
