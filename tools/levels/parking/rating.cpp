/*
 * Rates yards by rules without chance, so the same yard gets the same numbers. CarsIn and WayOut
 * answer the basic questions; Search, Depth and FollowHints use them to empty their own copy of a
 * yard until it is clear or stuck. LongestWait replays a given solution among the walkers instead.
 */
#include "tools/levels/parking/rating.h"

#include "parking/base/yard/hint.h"
#include "parking/base/yard/traffic.h"
#include "tools/levels/parking/yard_file.h"

#include <algorithm>

namespace levels::courtyard {

namespace {

/// Whether it might be enough if one car makes room instead of two, because it can stop behind a car that leaves later.
/// Tries every place where that is possible.
bool MightOneMakeRoom(const Yard& yard) {
    Yard stuck = yard;
    std::vector<Swipe> done;
    RemoveFreeCars(stuck, done);
    // True for a cell where a car stood at first that has gone since. Stopping there is possible
    // once that car is away.
    const auto hasLeft = [&](Cell cell) { return yard.At(cell) >= 0 && !stuck.IsIn(yard.At(cell)); };
    for (const int car : CarsIn(stuck))
        for (const int way : {1, -1}) {
            Yard after = stuck;
            // Moves the car forward one cell per round. With room for 5 cells it is tried after 1,
            // 2, 3 and 4 cells, but not at the very end of its lane.
            for (int room = stuck.LookAhead(car, way).room; room > 1; --room) {
                after.OccupyNextCells(car, way);
                after.FreeLastCells(car, way);
                const std::array<Cell, 2> ahead = after.CellsBefore(car, way);
                // RemoveFreeCars changes the yard it gets, while `after` is still needed for the
                // next cell.
                Yard rest = after;
                if ((hasLeft(ahead[0]) || hasLeft(ahead[1])) && RemoveFreeCars(rest, done)) return true;
            }
        }
    return false;
}

/// Whether the car gets past the walkers if it sets off at this moment.
bool Passes(Traffic traffic, Swipe swipe) {
    // The traffic is a copy, so this trial run leaves the caller's walkers where they are.
    traffic.Send(swipe);
    while (traffic.StateOf(swipe.car) == Traffic::State::Driving) traffic.Step(.05f);
    return traffic.StateOf(swipe.car) != Traffic::State::Thrown;
}

}  // namespace

std::vector<int> CarsIn(const Yard& yard) {
    std::vector<int> cars;
    for (int car = 0; car < yard.CarCount(); ++car)
        if (yard.IsIn(car)) cars.push_back(car);
    return cars;
}

int WayOut(const Yard& yard, int car) { return yard.CanLeave(car, 1) ? 1 : yard.CanLeave(car, -1) ? -1 : 0; }

std::vector<Swipe> SolveAsPlanned(const Yard& yard, int makeRoom) {
    std::vector<Swipe> swipes = Solve(yard, makeRoom);
    // Each car needs one swipe to leave and each one that makes room another: 12 cars with 2
    // making room take 14.
    const bool isPlanned = int(swipes.size()) == int(CarsIn(yard).size()) + makeRoom;
    if (!isPlanned || (makeRoom > 1 && MightOneMakeRoom(yard))) return {};
    return swipes;
}

double Search(Yard yard) {
    double looks = 0;
    const auto cars = double(CarsIn(yard).size());
    while (true) {
        const std::vector<int> left = CarsIn(yard);
        std::vector<int> free;
        for (const int car : left)
            if (WayOut(yard, car) != 0) free.push_back(car);
        if (free.empty()) return (looks + 3 * double(left.size())) / cars;
        // The average number of looks in random order until the first hit: with 9 cars of which 4
        // can leave, 10 / 5 = 2. A stuck yard ends the count at 3 looks for each car left.
        looks += double(left.size() + 1) / double(free.size() + 1);
        if (left.size() == 1) return looks / cars;
        yard.TakeOut(free.front());
    }
}

int Depth(Yard yard, int makeRoom) {
    for (int rounds = 0;; ++rounds) {
        const std::vector<int> left = CarsIn(yard);
        if (left.empty()) return rounds;
        // Collects the cars before any is taken out, so that cars set free in this round wait for
        // the next.
        std::vector<int> free;
        for (const int car : left)
            if (WayOut(yard, car) != 0) free.push_back(car);
        // The rest isn't played out. If the yard is stuck after 2 rounds and one car has to make
        // room, the depth is 4.
        if (free.empty()) return rounds + makeRoom + 1;
        for (const int car : free) yard.TakeOut(car);
    }
}

std::optional<int> FollowHints(Yard yard) {
    // The limit ends the loop if hints move cars without emptying the yard; 10 cars get 30 swipes.
    for (int swipes = 0; swipes <= 3 * yard.CarCount(); ++swipes) {
        if (CarsIn(yard).empty()) return swipes;
        const auto hint = FindHint(yard);
        if (!hint) return std::nullopt;
        yard.Drive(*hint);
    }
    return std::nullopt;
}

std::optional<double> LongestWait(const Yard& yard, const std::vector<Walker>& walkers,
                                  const std::vector<Swipe>& swipes) {
    constexpr double moment = .05, longest = 60;
    constexpr double gap = 1;  ///< seconds; people can't hit a shorter gap
    double most = 0;
    Yard rest = yard;
    for (const Swipe swipe : swipes) {
        Traffic traffic(rest, walkers, CarSpeed());
        double waited = 0, clear = gap;
        for (double time = 0; time < longest; time += moment, traffic.Step(moment)) {
            // After a blocked moment the way must stay clear for a whole second before the wait
            // ends. Shorter gaps count as waiting.
            clear = Passes(traffic, swipe) ? clear + moment : 0;
            waited = clear < gap ? waited + moment : 0;
            most = std::max(most, waited);
        }
        if (waited >= longest - moment) return std::nullopt;
        // The next car sets off in the yard that this swipe leaves behind.
        rest.Drive(swipe);
    }
    return most;
}

}  // namespace levels::courtyard
