#pragma once
#include "watersort/base/board/tube.h"

#include <set>
#include <string>
#include <vector>

namespace watersort {

/// A pour that was tried, and those that were tried after it. Tubes are counted from 1; the root is no pour.
struct StepNode {
    int PushIndex = 0, ReceiveIndex = 0;
    bool isSuc = false;  ///< everything is sorted by then
    std::vector<StepNode> nextLevelSteps;

    bool StepEqual(int push, int receive) const { return PushIndex == push && ReceiveIndex == receive; }
};

/// Lists ways to play a board one after the other, for those who want to see them all. The game asks the Solver.
///
///     SortArithmetic_T ways;
///     ways.WaterInfoToDataDic({"1/2", "2/1", "#"});
///     ways.CalAllWaysToCom();  // "0,2,1,0,..."
class SortArithmetic_T {
public:
    /// `pourMode` 1: tubes are poured out at the foot. `maxTempNum`: so many pours are tried; -1: all.
    explicit SortArithmetic_T(int capacity = 4, int pourMode = 0, int maxTempNum = -1, int maxSolutions = 1)
        : capacity(capacity), pourMode(pourMode), maxTempNum(maxTempNum), maxSolutions(maxSolutions) {}

    /// Takes the tubes of a level. Gives how much the fullest one holds.
    int WaterInfoToDataDic(const std::vector<std::string>& tubeTexts);
    /// The shortest of the ways found: for each pour from where and to where, counted from 0. A red line without one.
    std::string CalAllWaysToCom();

    /// Everything that is tried until there are enough ways.
    StepNode CreateStepStack();
    using Path = std::vector<const StepNode*>;
    /// Adds each way from a node to an end, without the node itself.
    static void ReadWays(std::vector<Path>& paths, Path& path, const StepNode& node);
    /// The pours that make sense now, below a root.
    StepNode GetCurAllWay() const;
    bool IsSameCup(int a, int b) const { return Cup(a) == Cup(b); }

private:
    const Tube& Cup(int number) const { return tubes.at(size_t(number) - 1); }
    /// As it is poured: the end from which it flows is the last one.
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
