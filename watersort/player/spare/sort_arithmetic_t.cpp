#include "watersort/player/spare/sort_arithmetic_t.h"

#include "engine/core/strings.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <utility>

namespace watersort {

namespace {
enum class Stage { Enter, Explore, Leave };

struct StepStackItem {
    int num = 0;  ///< units that the pour has moved
    Stage stage = Stage::Enter;
    StepNode* node = nullptr;
};

bool IsPure(const std::vector<int>& cup) {
    return std::ranges::all_of(cup, [&](int colour) { return colour == cup.front(); });
}
}  // namespace

int SortArithmetic_T::WaterInfoToDataDic(const std::vector<std::string>& tubeTexts) {
    tubes.clear();
    size_t most = 0;
    for (std::string text : tubeTexts) {
        std::erase_if(text, [](char each) { return each == '\n' || each == '\t' || each == ' '; });
        Cups& cup = tubes.emplace_back();
        if (text == "#") continue;
        for (const std::string_view unit : Split(text, '/')) cup.push_back(ParseNumber<int>(unit).value_or(0));
        most = std::max(most, cup.size());
    }
    return int(most);
}

// ---- pours

int SortArithmetic_T::SourceRun(const Cups& cup) const {
    const auto isOther = [&](int colour) { return colour != SourceEnd(cup); };
    return IsFromFoot() ? int(std::ranges::find_if(cup, isOther) - cup.begin())
                        : int(std::find_if(cup.rbegin(), cup.rend(), isOther) - cup.rbegin());
}

bool SortArithmetic_T::IsFinished(const Cups& cup) const { return int(cup.size()) == capacity && IsPure(cup); }

/// A part of a run is only poured onto its own colour, and a tube of one colour not into an empty one.
bool SortArithmetic_T::CanFit(int push, int receive) const {
    const Cups &from = Cup(push), &to = Cup(receive);
    if (capacity - int(to.size()) < SourceRun(from)) return IsPure(to);
    return !to.empty() || !IsPure(from);
}

StepNode SortArithmetic_T::GetCurAllWay() const {
    StepNode root;
    std::vector<StepNode>& steps = root.nextLevelSteps;
    const int count = int(tubes.size());
    for (int push = 1; push <= count; ++push) {
        const Cups& from = Cup(push);
        if (from.empty() || IsFinished(from)) continue;
        for (int receive = 1; receive <= count; ++receive) {
            const Cups& to = Cup(receive);
            if (push == receive || int(to.size()) >= capacity) continue;
            if ((!to.empty() && to.back() != SourceEnd(from)) || !CanFit(push, receive)) continue;
            const bool isEven = (IsPure(from) && IsPure(to)) || IsSameCup(push, receive);
            const auto isReverse = [=](const StepNode& step) { return step.StepEqual(receive, push); };
            if (!isEven || std::ranges::none_of(steps, isReverse)) steps.push_back({push, receive});
        }
    }
    return root;
}

int SortArithmetic_T::MoveRun(const StepNode& step) {
    Cups &from = Cup(step.PushIndex), &to = Cup(step.ReceiveIndex);
    int moved = 0;
    for (; !from.empty() && int(to.size()) < capacity && (to.empty() || to.back() == SourceEnd(from)); ++moved) {
        to.push_back(SourceEnd(from));
        from.erase(IsFromFoot() ? from.begin() : from.end() - 1);
    }
    return moved;
}

void SortArithmetic_T::MoveBack(const StepNode& step, int amount) {
    for (; amount > 0; --amount) {
        Cups &from = Cup(step.PushIndex), &to = Cup(step.ReceiveIndex);
        from.insert(IsFromFoot() ? from.begin() : from.end(), to.back());
        to.pop_back();
    }
}

// ---- ways

std::string SortArithmetic_T::BoardText() const {
    std::string text;
    for (const Cups& cup : tubes) text += fmt::format("{};", fmt::join(cup.rbegin(), cup.rend(), "/"));
    return text;
}

StepNode SortArithmetic_T::CreateStepStack() {
    StepNode root;
    std::vector<StepStackItem> stack{{.node = &root}};
    while (!stack.empty() && solutionCount < maxSolutions && (++stepCount <= maxTempNum || maxTempNum == -1)) {
        auto [moved, stage, node] = stack.back();
        stack.pop_back();
        if (stage == Stage::Explore) {
            if (node != &root) stack.push_back({moved, Stage::Leave, node});
            for (StepNode& next : node->nextLevelSteps) stack.push_back({.node = &next});
            continue;
        }
        if (stage == Stage::Enter) {
            if (node != &root) moved = MoveRun(*node);
            if (!visitedBoards.contains(BoardText())) {
                node->nextLevelSteps = GetCurAllWay().nextLevelSteps;
                if (!node->nextLevelSteps.empty()) {
                    stack.push_back({moved, Stage::Explore, node});
                    continue;
                }
                node->isSuc =
                    std::ranges::all_of(tubes, [&](const Cups& cup) { return cup.empty() || IsFinished(cup); });
                solutionCount += node->isSuc;
            }
        } else {
            visitedBoards.insert(BoardText());
        }
        MoveBack(*node, moved);
    }
    return root;
}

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
    const std::vector<Cups> start = tubes;
    const StepNode root = CreateStepStack();
    tubes = start;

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
