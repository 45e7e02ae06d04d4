#pragma once
#include "watersort/base/board/board.h"
#include "watersort/base/board/packed_tube.h"

#include <unordered_map>

namespace watersort {

/// Finds the shortest way to the end, counting every pour that the game allows. It can stop at any moment and go on
/// later.
class ShortestWay {
public:
    /// The tubes are all of one size. With a tap ready, one pour of the way may use it.
    void Start(std::vector<PackedTube> tubes, int capacity, bool isTapReady = false);

    /// Looks at up to so many boards. True once the answer stands.
    bool Continue(int boards);
    const Way& Answer() const { return way; }

private:
    struct Node {
        std::vector<PackedTube> tubes;  ///< let go once its pours are known
        bool isTapReady = false;
        int pours = 0;
        int parent = -1;
        Move move;
    };

    void Add(Node node);
    void Expand(int index);
    void TracePath(int index);

    int capacity = 0;
    std::vector<Node> nodes;
    std::unordered_map<uint64_t, int> reached;  ///< after how many pours, by board
    std::vector<std::vector<int>> shelves;      ///< waiting boards, by the least length of a way through them
    size_t shelf = 0;
    Way way;
};

}  // namespace watersort
