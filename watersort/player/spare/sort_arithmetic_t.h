#pragma once
#include "watersort/base/board/tube.h"

#include <set>
#include <string>
#include <vector>

namespace watersort {

/// A pour that was tried, with the pours that were tried after it. Tubes are counted from 1. The root is not a pour.
struct StepNode {
    int PushIndex = 0, ReceiveIndex = 0;
    bool isSuc = false;  ///< the board is solved after this pour
    std::vector<StepNode> nextLevelSteps;

    bool StepEqual(int push, int receive) const { return PushIndex == push && ReceiveIndex == receive; }
};

/// Searches for solutions of a board by trying all useful pours in turn. For tools that need all of them; the game uses
/// Solver.
///
///     SortArithmetic_T ways;
///     ways.WaterInfoToDataDic({"1/2", "2/1", "#"});
///     ways.CalAllWaysToCom();  // "0,2,1,0,..."
class SortArithmetic_T {
public:
    /// `pourMode` 1: water flows out at the bottom of tubes. `maxTempNum`: the most pours to try; -1: no limit.
    explicit SortArithmetic_T(int capacity = 4, int pourMode = 0, int maxTempNum = -1, int maxSolutions = 1)
        : capacity(capacity), pourMode(pourMode), maxTempNum(maxTempNum), maxSolutions(maxSolutions) {}

    /// Reads the tubes of a level. Returns the number of units in the fullest one.
    int WaterInfoToDataDic(const std::vector<std::string>& tubeTexts);
    /// Returns the shortest solution found: the source and the target of each pour, counted from 0. If there is none,
    /// returns a line of red text.
    std::string CalAllWaysToCom();

    /// Returns the tree of all pours that were tried until enough solutions were found.
    StepNode CreateStepStack();
    using Path = std::vector<const StepNode*>;
    /// Adds every path from a node to the ends of the tree, without the node itself.
    static void ReadWays(std::vector<Path>& paths, Path& path, const StepNode& node);
    /// Returns a root with the useful pours on the current board.
    StepNode GetCurAllWay() const;
    bool IsSameCup(int a, int b) const { return Cup(a) == Cup(b); }

private:
    const Tube& Cup(int number) const { return tubes.at(size_t(number) - 1); }
    /// Returns a tube in the order of pouring: the last unit flows out first.
    Tube Source(int number) const;
    void Pour(const StepNode& step);
    std::string BoardText() const;
    void Explore(StepNode& node);

    int capacity, pourMode, maxTempNum, maxSolutions;
    int stepCount = 0, solutionCount = 0;
    std::vector<Tube> tubes;
    std::set<std::string> visitedBoards;
};

}  // namespace watersort
