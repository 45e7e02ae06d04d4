#include "tools/levels/shortest.h"

#include <algorithm>
#include <bitset>
#include <unordered_map>
#include <utility>

namespace levels {

namespace {
/// Never more than the pours that are really needed: each joins two runs at best, and a colour that lies at the bottom
/// of no tube has to be poured into an empty one.
int PoursAtLeast(const PackedBoard& board) {
    std::bitset<256> colours, bottoms;
    int runs = 0;
    for (const PackedTube tube : board) {
        const int count = tube.Count();
        if (count == 0) continue;
        bottoms.set(tube.Bottom());
        for (int slot = 0; slot < count; ++slot) {
            colours.set(tube.At(slot));
            runs += slot == 0 || tube.At(slot) != tube.At(slot - 1);
        }
    }
    return runs - int(colours.count()) + int(colours.count() - bottoms.count());
}

uint64_t KeyOf(const PackedBoard& board) {
    uint64_t key = 0;
    for (const PackedTube tube : board) key += tube.Hash();
    return key;
}

struct Node {
    PackedBoard board;
    int pours;
};
}  // namespace

std::optional<int> ShortestWay(const PackedBoard& start, int capacity, size_t maxBoards) {
    // Boards wait in shelves by the least total length they can lead to; the newest of a shelf, mostly the deepest,
    // goes first.
    std::vector<std::vector<Node>> shelves;
    std::unordered_map<uint64_t, int> reached;
    const auto add = [&](PackedBoard board, int pours) {
        const auto [known, isNew] = reached.try_emplace(KeyOf(board), pours);
        if (!isNew && known->second <= pours) return;
        known->second = pours;
        const size_t total = size_t(pours + PoursAtLeast(board));
        if (shelves.size() <= total) shelves.resize(total + 1);
        shelves[total].push_back({std::move(board), pours});
    };

    add(start, 0);
    for (size_t total = 0; total < shelves.size(); ++total) {
        while (!shelves[total].empty()) {
            if (reached.size() > maxBoards) return std::nullopt;
            const Node node = std::move(shelves[total].back());
            shelves[total].pop_back();
            if (reached[KeyOf(node.board)] < node.pours) continue;
            if (PoursAtLeast(node.board) == 0) return node.pours;

            for (size_t from = 0; from < node.board.size(); ++from) {
                const PackedTube source = node.board[from];
                const int run = source.TopRun();
                if (run == 0 || run == capacity) continue;
                bool isEmptySeen = false;
                for (size_t to = 0; to < node.board.size(); ++to) {
                    const PackedTube target = node.board[to];
                    const int amount = std::min(run, capacity - target.Count());
                    if (from == to || amount == 0 || (target.units && target.Top() != source.Top())) continue;
                    if (!target.units && (run == source.Count() || std::exchange(isEmptySeen, true))) continue;
                    PackedBoard next = node.board;
                    next[from].PopTop(amount);
                    next[to].PushTop(source.Top(), amount);
                    add(std::move(next), node.pours + 1);
                }
            }
        }
    }
    return std::nullopt;
}

}  // namespace levels
