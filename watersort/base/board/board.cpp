/*
 * Plays a level as a list of steps over a list of tubes, and runs the steps backwards to undo or
 * resume. Pour() changes `tubes` and appends a step. Undo() reverts the newest through SendBack()
 * and then TakeBack(), since the step's water lies in the completed tube that SendBack() restores.
 * Resume() applies the same pair from the newest step to the oldest to derive `origin`, the board
 * that Restart() copies. AddTube() and Hide() change both lists, so that their effect outlasts a
 * restart.
 */
#include "watersort/base/board/board.h"

#include "engine/core/console.h"

#include <algorithm>
#include <ranges>
#include <utility>

namespace watersort {

namespace {
/// Moves the water of a step back to the end of the tube that it came from. Returns false and changes nothing if the
/// step does not fit the tubes.
bool TakeBack(const Step& step, std::vector<Tube>& tubes) {
    Tube& giver = tubes[step.from];
    Tube& taker = tubes[step.to];
    if (step.from == step.to || giver.Room() < step.amount || taker.Top() != step.colour ||
        taker.TopRun() < step.amount)
        return false;
    // Tap water goes back under the rest: a tube with 2 3 that gave two units of 1 becomes 1 1 2
    // 3.
    const auto end = step.type == PushWaterType::TapPush ? giver.units.begin() : giver.units.end();
    giver.units.insert(end, step.amount, Unit{step.colour});
    taker.units.resize(taker.Count() - step.amount);
    return true;
}

/// Restores the completed tube of a step. Returns the tubes that had replaced it.
std::vector<Tube> SendBack(const Step& step, std::vector<Tube>& tubes) {
    std::vector<Tube> sentBack;
    if (step.arrival == Arrival::None) return sentBack;
    const Tube completed{step.capacity, std::vector<Unit>(step.capacity, Unit{step.colour})};
    sentBack.push_back(std::exchange(tubes[step.to], completed));
    const auto second = tubes.begin() + step.to + 1;
    if (step.arrival == Arrival::Two && second != tubes.end()) {
        sentBack.push_back(std::move(*second));
        // Later tubes move down by one, to the indices that this step and older ones use.
        tubes.erase(second);
    }
    return sentBack;
}
}  // namespace

// `origin` copies the member because the parameter is already moved from, so `tubes` must stay
// declared before `origin`.
Board::Board(std::vector<Tube> tubes) : tubes(std::move(tubes)), origin(this->tubes) {}

std::optional<Board> Board::Resume(std::vector<Tube> tubes, const std::vector<std::string>& steps) {
    Board board(std::move(tubes));
    for (const std::string& text : steps) {
        const auto step = ReadStep(text, int(board.tubes.size()));
        if (!step) return std::nullopt;
        board.steps.push_back(*step);
    }
    for (auto step = board.steps.rbegin(); step != board.steps.rend(); ++step) {
        // Tested for each step anew, because SendBack() can shrink `origin`.
        const bool isThere = std::max(step->from, step->to) < int(board.origin.size());
        if (isThere) SendBack(*step, board.origin);
        if (isThere && TakeBack(*step, board.origin)) continue;
        Console::Error("ReadOneCupStep Error：步骤解析出错：{}", WriteStep(*step));
        return std::nullopt;
    }
    return board;
}

std::vector<std::string> Board::WriteSteps() const {
    std::vector<std::string> texts;
    std::ranges::transform(steps, std::back_inserter(texts), WriteStep);
    return texts;
}

std::optional<Step> Board::Pour(Move move) {
    if (move.from == move.to) return std::nullopt;
    Tube& source = tubes[move.from];
    Tube& target = tubes[move.to];
    const auto [amount, colour, type] = ChoosePour(source, target, isTapReady);
    if (amount == 0) return std::nullopt;

    const auto first = type == PushWaterType::TapPush ? source.units.begin() : source.units.end() - amount;
    source.units.erase(first, first + amount);
    source.RevealTop();
    target.units.insert(target.units.end(), amount, Unit{colour});
    isTapReady &= type == PushWaterType::NormalPush;
    return steps.emplace_back(Step{move.from, move.to, amount, colour, type, target.capacity});
}

std::optional<Board::Undone> Board::Undo() {
    if (steps.empty()) return std::nullopt;
    const Step step = steps.back();
    steps.pop_back();
    std::vector<Tube> sentBack = SendBack(step, tubes);
    TakeBack(step, tubes);
    return Undone{step, std::move(sentBack)};
}

void Board::Restart() {
    tubes = origin;
    steps.clear();
    isTapReady = false;
}

void Board::SetStart(std::vector<Tube> start) {
    if (start.size() > tubes.size()) return;  // the tubes of another level
    // With 8 tubes in `start` and 9 on the board, one empty tube is appended, so that an added
    // tube outlasts Restart().
    start.resize(tubes.size(), Tube{tubes.back().capacity, {}});
    origin = std::move(start);
}

void Board::AddTube(int capacity) {
    tubes.push_back({capacity, {}});
    origin.push_back({capacity, {}});
}

void Board::ReplaceCompleted(int index, Tube tube, std::optional<Tube> second) {
    tubes[index] = std::move(tube);
    if (second) tubes.insert(tubes.begin() + index + 1, std::move(*second));
    if (isTapReady) RevealBottoms();
    // Steps store the tube indices of their own time. Second tubes that arrived through later steps have shifted them.
    int place = index;
    // The walk goes from the newest step back and turns `place` into the index that the tube had
    // at each step. The first step found that poured into it is the one that completed it, since a
    // full tube takes no more. If 0 to 2 completed tube 2 and 4 to 5 was poured afterwards, a
    // second tube at index 3 turns the later step into 5 to 6, and the older one gets
    // Arrival::Two.
    for (Step& step : steps | std::views::reverse) {
        place -= step.arrival == Arrival::Two && place > step.to;
        if (step.to == place) {
            step.arrival = second ? Arrival::Two : Arrival::One;
            return;
        }
        if (!second) continue;
        step.from += step.from > place;
        step.to += step.to > place;
    }
}

void Board::Redeal(std::vector<Tube> dealt) {
    // Writes from the front, so `dealt` must not hold more tubes than the board. `origin` stays,
    // and Restart() still returns to the undealt start.
    std::ranges::move(dealt, tubes.begin());
    if (isTapReady) RevealBottoms();
    steps.clear();
}

void Board::Hide() {
    for (std::vector<Tube>* list : {&tubes, &origin})
        for (Tube& tube : *list) {
            for (Unit& unit : tube.units) unit.isHidden = true;
            tube.RevealTop();
        }
}

void Board::RevealBottoms() { std::ranges::for_each(tubes, &Tube::RevealBottom); }

bool IsComplete(const std::vector<Tube>& tubes) {
    return !tubes.empty() && std::ranges::all_of(tubes, &Tube::IsComplete);
}
bool IsDecided(const std::vector<Tube>& tubes) {
    return std::ranges::count_if(tubes, [](const Tube& tube) { return !tube.IsPure(); }) <= 1;
}

std::optional<Move> FirstUsefulMove(const std::vector<Tube>& tubes, bool isTapReady) {
    const int count = int(tubes.size());
    for (int from = 0; from < count; ++from)
        for (int to = 0; to < count; ++to)
            if (from != to && IsUseful(tubes[from], tubes[to], isTapReady)) return Move{from, to};
    return std::nullopt;
}

}  // namespace watersort
