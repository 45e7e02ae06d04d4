/*
 * Searches a board depth first for ways to solve it. WaterInfoToDataDic fills the tubes;
 * CalAllWaysToCom then clears the counters and visited boards, has Explore grow a tree of pours,
 * and writes out the shortest path in it that ends in a solved board. Explore changes the shared
 * board with Pour and puts it back after each branch. Boards seen before are skipped, so a shorter
 * solution than the one returned may exist.
 */
#include "watersort/player/spare/sort_arithmetic_t.h"

#include "engine/core/strings.h"
#include "watersort/base/board/board.h"
#include "watersort/base/board/pour.h"
#include "watersort/base/board/tube_text.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <ranges>

namespace watersort {

int SortArithmetic_T::WaterInfoToDataDic(const std::vector<std::string>& tubeTexts) {
    tubes.clear();
    int most = 0;
    for (const std::string& text : tubeTexts) {
        Tube& tube = tubes.emplace_back(capacity);
        if (Trim(text) == "#") continue;
        // Units keep the order of the text, so in "1/2" colour 2 is the last unit and, with the
        // default pourMode, flows out first. Text that is no number becomes colour 0.
        for (const std::string_view unit : Split(text, '/'))
            tube.units.push_back({.colour = ParseNumber<int>(Trim(unit)).value_or(0)});
        most = std::max(most, tube.Count());
    }
    return most;
}

// ---- pours

Tube SortArithmetic_T::Source(int number) const {
    Tube tube = Cup(number);
    if (pourMode == 1) std::ranges::reverse(tube.units);
    return tube;
}

StepNode SortArithmetic_T::GetCurAllWay() const {
    StepNode root;
    std::vector<StepNode>& steps = root.nextLevelSteps;
    const int count = int(tubes.size());
    for (int push = 1; push <= count; ++push)
        for (int receive = 1; receive <= count; ++receive) {
            if (push == receive || !IsUseful(Source(push), Cup(receive), false)) continue;
            // If a pour and its reverse lead to equivalent boards, one is enough: for equal tubes
            // 1 and 2, 1 to 2 is kept and 2 to 1 is dropped.
            const bool isEven = (Cup(push).IsPure() && Cup(receive).IsPure()) || IsSameCup(push, receive);
            const auto isReverse = [=](const StepNode& step) { return step.StepEqual(receive, push); };
            if (!isEven || std::ranges::none_of(steps, isReverse)) steps.push_back({push, receive});
        }
    return root;
}

void SortArithmetic_T::Pour(const StepNode& step) {
    // The source is a copy, reversed if pourMode is 1, so it must be turned back and written to
    // the board at the end.
    Tube from = Source(step.PushIndex);
    Tube& to = tubes[size_t(step.ReceiveIndex) - 1];
    for (int amount = PourAmount(from, to); amount > 0; --amount) {
        to.units.push_back(from.units.back());
        from.units.pop_back();
    }
    if (pourMode == 1) std::ranges::reverse(from.units);
    tubes[size_t(step.PushIndex) - 1] = from;
}

// ---- solutions

std::string SortArithmetic_T::BoardText() const {
    return fmt::format("{}", fmt::join(tubes | std::views::transform(WriteTube), ";"));
}

StepNode SortArithmetic_T::CreateStepStack() {
    StepNode root;
    Explore(root);
    return root;
}

void SortArithmetic_T::Explore(StepNode& node) {
    const std::string board = BoardText();
    if (visitedBoards.contains(board)) return;
    node.nextLevelSteps = GetCurAllWay().nextLevelSteps;
    if (node.nextLevelSteps.empty()) {
        node.isSuc = IsComplete(tubes);
        solutionCount += node.isSuc;
        return;
    }
    // Boards without pours are not recorded, so a solved board that is reached by another way
    // counts as another solution.
    visitedBoards.insert(board);
    for (StepNode& next : node.nextLevelSteps | std::views::reverse) {
        // stepCount is never negative, so a maxTempNum of -1 doesn't stop the search.
        if (solutionCount >= maxSolutions || stepCount == maxTempNum) return;
        ++stepCount;
        const std::vector<Tube> before = tubes;
        Pour(next);
        Explore(next);
        tubes = before;
    }
}

// The paths point into the tree, so it must outlive them and stay unchanged.
void SortArithmetic_T::ReadWays(std::vector<Path>& paths, Path& path, const StepNode& node) {
    if (node.nextLevelSteps.empty()) return paths.push_back(path);
    for (const StepNode& next : node.nextLevelSteps) {
        path.push_back(&next);
        ReadWays(paths, path, next);
        path.pop_back();
    }
}

std::string SortArithmetic_T::CalAllWaysToCom() {
    if (tubes.empty()) return "";
    stepCount = solutionCount = 0;
    visitedBoards.clear();
    const StepNode root = CreateStepStack();

    std::vector<Path> paths;
    Path path;
    ReadWays(paths, path, root);
    const Path* shortest = nullptr;
    for (const Path& each : paths)
        if (!each.empty() && each.back()->isSuc && (!shortest || each.size() < shortest->size())) shortest = &each;
    if (!shortest) return R"(<Color="#ff0000">【error】:无解ヽ(ー_ー)ノ</Color>)";

    std::vector<int> numbers;
    for (const StepNode* step : *shortest) numbers.insert(numbers.end(), {step->PushIndex - 1, step->ReceiveIndex - 1});
    return fmt::format("{}", fmt::join(numbers, ","));
}

}  // namespace watersort
