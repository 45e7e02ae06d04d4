/*
 * Searches depth-first for pours that complete the board, keeping the path in `levels` instead of
 * recursing, so that it can stop between two pours. Enter() makes a pour on the shared `tubes` and
 * Leave() takes it back, so the two must mirror each other exactly. Once every pour of the start
 * board has failed, the tubes are as they were at the start and go to `thorough`.
 */
#include "watersort/base/board/solver.h"

#include <algorithm>

namespace watersort {

namespace {
/// Maximum number of remembered boards. When it is reached, the next search starts without any. Only the widest
/// searches need so many.
constexpr size_t maxRemembered = 2'000'000;
/// A board that the thorough search examines counts as this many tried pours.
constexpr int testsPerBoard = 20;

/// Weighs each colour: a unit counts more, the fewer runs are above it in its tube.
std::array<int, 256> WeighColours(const std::vector<PackedTube>& tubes, int capacity) {
    std::array<int, 256> weights{};
    for (const PackedTube& tube : tubes) {
        const int count = tube.Count();
        if (count == capacity && tube.IsPure()) continue;
        int reach = capacity;
        for (int slot = count - 1; slot >= 0; --slot) {
            weights[tube.At(slot)] += reach;
            // The reach drops after a run's uppermost unit is counted. With capacity 4, the tube
            // 1/1/2/3 gives 4 to colour 3, 3 to colour 2 and 2 + 1 to colour 1.
            if (slot == count - 1 || tube.At(slot) != tube.At(slot + 1)) --reach;
        }
    }
    return weights;
}

// Higher weights are tried earlier.
struct TubeWeight {
    int asSource, asTarget;
};

TubeWeight Weigh(PackedTube tube, int capacity, const std::array<int, 256>& colours) {
    constexpr int last = -65535;
    const int count = tube.Count();
    if (count == 0) return {last, 5000};
    const bool isFull = count == capacity;
    if (tube.IsPure()) return isFull ? TubeWeight{last, last} : TubeWeight{count * 1000, count * 9999};

    int sum = 0, sumOfSums = 0;
    // Adds up the running sums, so units near the top count repeatedly: weights 4, 3, 2 from the
    // top give sums 4, 7, 9. The tube then weighs 520 as source and 9 as target.
    for (int slot = count - 1; slot >= 0; --slot) sumOfSums += sum += colours[tube.At(slot)];
    return isFull ? TubeWeight{sum, last} : TubeWeight{500 + sumOfSums, sum};
}
}  // namespace

void Solver::Start(const std::vector<Tube>& board, bool tapReady) {
    levels.clear();
    tests = 0;
    isOver = board.size() > maxTubes;
    way = {isOver, {}};
    if (isOver) return;
    const int size = board.empty() ? 0 : board.front().capacity;
    // Remembered boards stay valid for the next search only if the capacity is the same, because
    // the key is made from the tubes without it.
    if (size != capacity || hopeless.size() >= maxRemembered) hopeless.clear();
    capacity = size;
    tubes = std::vector<PackedTube>(board.begin(), board.end());
    isTapReady = tapReady;
    isTapUsed = false;
    // Enters the start board without a pour. This level stays at the bottom of `levels` and has no
    // move of its own.
    Enter({}, {});
}

bool Solver::Continue(int most) {
    const int64_t end = tests + most;
    while (!isOver && !levels.empty() && tests < end) {
        Level& level = levels.back();
        if (level.source == int(tubes.size())) {
            // Reached only after all pairs of tubes were tried in vain, so the board has no
            // solution by the pours that Choose() allows.
            if (hopeless.size() < maxRemembered) hopeless.insert(level.key);
            Leave();
            continue;
        }
        const Move move{level.sources[level.source], level.targets[level.target]};
        // Moves on to the next pair before Enter(), which may reallocate `levels` and leave
        // `level` dangling.
        if (++level.target == int(tubes.size())) level.target = 0, ++level.source;
        if (const Choice choice = Choose(move.from, move.to); choice.amount > 0) Enter(move, choice);
    }
    // Gets a turn only when `levels` is empty; otherwise the loop above has used up the tests or
    // ended the search.
    for (; !isOver && tests < end; tests += testsPerBoard) {
        isOver = thorough.Continue(1);
        if (thorough.Answer().isFound) way = thorough.Answer();
    }
    return isOver;
}

void Solver::Enter(Move move, Choice choice) {
    if (choice.amount > 0) {
        PackedTube& source = tubes[move.from];
        const int colour = choice.isTap ? source.Bottom() : source.Top();
        choice.isTap ? source.PopBottom(choice.amount) : source.PopTop(choice.amount);
        tubes[move.to].PushTop(colour, choice.amount);
        isTapUsed |= choice.isTap;
        // With one level, the pour starts from the original board. It is kept as the answer in
        // case no solution is found.
        if (levels.size() == 1) way.moves = {move};
    }
    // The key differs by one while the tap can still be used, since the same tubes may be solvable
    // with it and hopeless without.
    Level& level =
        levels.emplace_back(Level{move, choice.amount, choice.isTap, BoardKey(tubes) + (isTapReady && !isTapUsed)});
    if (hopeless.contains(level.key)) return Leave();
    if (!IsComplete(tubes, capacity)) return SetOrder(level);

    isOver = true;
    way = {true, {}};
    std::transform(levels.begin() + 1, levels.end(), std::back_inserter(way.moves),
                   [](const Level& each) { return each.move; });
}

void Solver::Leave() {
    // Copied, because pop_back() destroys the level that describes the pour to undo.
    const Level level = levels.back();
    levels.pop_back();
    if (levels.empty()) return thorough.Start(tubes, capacity, isTapReady);
    PackedTube& source = tubes[level.move.from];
    PackedTube& target = tubes[level.move.to];
    // The poured units lie on top of the target, even after a tap pour, so its top colour is the
    // one to give back.
    const int colour = target.Top();
    target.PopTop(level.amount);
    level.isTap ? source.PushBottom(colour, level.amount) : source.PushTop(colour, level.amount);
    isTapUsed &= !level.isTap;
}

void Solver::SetOrder(Level& level) const {
    const std::array<int, 256> colours = WeighColours(tubes, capacity);
    std::array<TubeWeight, maxTubes> weights;
    std::ranges::transform(tubes, weights.begin(), [&](PackedTube tube) { return Weigh(tube, capacity, colours); });

    const auto sort = [&](Order& order, int TubeWeight::* weight) {
        for (size_t i = 0; i < tubes.size(); ++i) {
            size_t place = i;
            // Insertion sort in descending order. Equal weights keep the order of the tubes: 5, 9,
            // 5 gives 1, 0, 2.
            for (; place > 0 && weights[order[place - 1]].*weight < weights[i].*weight; --place)
                order[place] = order[place - 1];
            order[place] = uint8_t(i);
        }
    };
    sort(level.sources, &TubeWeight::asSource);
    sort(level.targets, &TubeWeight::asTarget);
}

/// Returns an amount of 0 for pours that are not tried. A part of a run is poured only between two tubes of a single
/// colour.
Solver::Choice Solver::Choose(int from, int to) {
    const PackedTube source = tubes[from], target = tubes[to];
    const int room = capacity - target.Count();
    if (from == to || source.units == 0 || room == 0) return {};

    const int run = source.TopRun();
    const bool isPure = run == source.Count();
    if (target.units == 0) {
        // Moving a pure tube into an empty one would only swap the two, so it is neither tried nor
        // counted.
        tests += !isPure;
        return {isPure ? 0 : run, false};
    }
    if (source.Top() == target.Top()) {
        ++tests;
        // With capacity 4, three units poured onto two of the same colour move 2 and leave 1. If
        // either tube held another colour, the amount would be 0.
        const bool mayDivide = run < capacity && isPure && target.IsPure();
        return {run <= room || mayDivide ? std::min(run, room) : 0, false};
    }
    if (!isTapReady || isTapUsed || source.Bottom() != target.Top()) return {};
    ++tests;
    const int tapRun = source.BottomRun();
    return {tapRun <= room ? tapRun : 0, true};
}

}  // namespace watersort
