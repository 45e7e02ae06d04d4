#pragma once
#include "watersort/base/board/board.h"
#include "watersort/base/board/packed_tube.h"

#include <unordered_map>

namespace watersort {

/// Finds the shortest solution of a board, trying every pour that the game allows. The search can be interrupted and
/// continued at any time.
class ShortestWay {
public:
    /// Starts the search for a board, whose tubes must all have the same capacity. If the bottom tap is open, one pour
    /// of the solution may use it.
    void Start(std::vector<PackedTube> tubes, int capacity, bool isTapReady = false);

    /// Examines at most this many boards. Returns true when the search has ended.
    bool Continue(int boards);
    const Way& Answer() const { return way; }

private:
    struct Node {
        std::vector<PackedTube> tubes;  ///< cleared once all pours of the board are known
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
    std::unordered_map<uint64_t, int> reached;  ///< fewest pours that lead to a board, by its key
    std::vector<std::vector<int>> shelves;      ///< boards to examine, by the least possible length of a solution
    size_t shelf = 0;
    Way way;
};

}  // namespace watersort
