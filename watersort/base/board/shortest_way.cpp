/*
 * Searches for a short list of pours that completes a board, in portions, so that the caller can
 * spread the work. Start() files the first board; Continue() is then called until it returns true.
 * Boards wait on shelves numbered by the pours made plus PoursAtLeast(), and the lowest shelf is
 * emptied first. Expand() makes the next boards, Add() drops those already reached in as few
 * pours, and TracePath() follows the parents back once a board is complete.
 */
#include "watersort/base/board/shortest_way.h"

#include <algorithm>
#include <bitset>
#include <utility>

namespace watersort {

namespace {
/// Returns a lower bound for the number of pours still needed. A pour joins two runs at best, and a colour that is at
/// the bottom of no tube must be poured into an empty one. Only a pour through the bottom tap can do both at once.
int PoursAtLeast(const std::vector<PackedTube>& tubes, bool isTapReady) {
    std::bitset<256> colours, bottoms;
    int runs = 0;
    for (const PackedTube tube : tubes) {
        const int count = tube.Count();
        if (count == 0) continue;
        bottoms.set(tube.Bottom());
        for (int slot = 0; slot < count; ++slot) {
            colours.set(tube.At(slot));
            runs += slot == 0 || tube.At(slot) != tube.At(slot - 1);
        }
    }
    // Units 1 2 1 and 2 1 2 make six runs over two bottom colours, so 4 pours, or 3 with the tap
    // open.
    return std::max(runs - int(bottoms.count()) - int(isTapReady), 0);
}
}  // namespace

void ShortestWay::Start(std::vector<PackedTube> tubes, int size, bool isTapReady) {
    capacity = size;
    nodes.clear();
    reached.clear();
    shelves.clear();
    shelf = 0;
    way = {};
    Add({std::move(tubes), isTapReady});
}

/// Takes the newest board of a shelf first, which is usually the deepest.
bool ShortestWay::Continue(int boards) {
    for (; boards > 0 && !way.isFound && shelf < shelves.size(); --boards) {
        if (shelves[shelf].empty()) {
            ++shelf;
            continue;
        }
        const int index = shelves[shelf].back();
        shelves[shelf].pop_back();
        if (IsComplete(nodes[index].tubes, capacity)) {
            TracePath(index);
        } else if (reached[BoardKey(nodes[index].tubes) + nodes[index].isTapReady] == nodes[index].pours) {
            // A board found again with fewer pours was filed a second time; its older entry no
            // longer matches and is skipped.
            Expand(index);
        }
    }
    // True without a way found means that nothing is left to try.
    return way.isFound || shelf == shelves.size();
}

void ShortestWay::Add(Node node) {
    // The key ignores the order of tubes, so boards that differ only in it count as one; the tap
    // state is added to keep open and closed apart.
    const auto [known, isNew] = reached.try_emplace(BoardKey(node.tubes) + node.isTapReady, node.pours);
    if (!isNew && known->second <= node.pours) return;
    known->second = node.pours;
    const size_t least = size_t(node.pours + PoursAtLeast(node.tubes, node.isTapReady));
    if (shelves.size() <= least) shelves.resize(least + 1);
    shelves[least].push_back(int(nodes.size()));
    nodes.push_back(std::move(node));
}

void ShortestWay::Expand(int index) {
    // Taken out rather than referenced, since Add() may reallocate `nodes`. What stays is enough
    // for TracePath().
    const Node node =
        std::exchange(nodes[index], {{}, false, nodes[index].pours, nodes[index].parent, nodes[index].move});
    const int count = int(node.tubes.size());
    const int firstEmpty = int(std::ranges::find(node.tubes, PackedTube()) - node.tubes.begin());
    for (int from = 0; from < count; ++from) {
        const PackedTube source = node.tubes[from];
        if (source.units == 0 || source.TopRun() == capacity) continue;
        for (int to = 0; to < count; ++to) {
            const PackedTube target = node.tubes[to];
            const int room = capacity - target.Count();
            // Empty tubes are interchangeable, so only the first is filled, and moving a
            // single-coloured tube into it gains nothing.
            if (from == to || room == 0 || (target.units == 0 && (to != firstEmpty || source.IsPure()))) continue;

            const bool isTap = target.units != 0 && target.Top() != source.Top();
            if (isTap && (!node.isTapReady || target.Top() != source.Bottom())) continue;
            Node next{node.tubes, node.isTapReady && !isTap, node.pours + 1, index, {from, to}};
            if (isTap) {
                const int amount = std::min(source.BottomRun(), room);
                next.tubes[from].PopBottom(amount);
                next.tubes[to].PushTop(source.Bottom(), amount);
            } else {
                const int amount = std::min(source.TopRun(), room);
                next.tubes[from].PopTop(amount);
                next.tubes[to].PushTop(source.Top(), amount);
            }
            Add(std::move(next));
        }
    }
}

void ShortestWay::TracePath(int index) {
    way = {true, {}};
    for (; nodes[index].parent >= 0; index = nodes[index].parent) way.moves.push_back(nodes[index].move);
    std::ranges::reverse(way.moves);
}

}  // namespace watersort
