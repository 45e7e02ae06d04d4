/*
 * Empties a yard on a copy: Solve takes out whatever can leave, then tries moves that only make
 * room and calls itself on the result of each.
 */
#include "parking/base/yard/solver.h"

namespace parking {

bool RemoveFreeCars(Yard& yard, std::vector<Swipe>& done) {
    bool isEmpty = false;
    // A car that leaves may free one already looked at, so passes repeat until one removes
    // nothing.
    for (bool hasLeft = true; hasLeft && !isEmpty;) {
        hasLeft = false;
        isEmpty = true;
        for (int car = 0; car < yard.CarCount(); ++car) {
            for (const int way : {1, -1}) {
                if (!yard.IsIn(car) || !yard.CanLeave(car, way)) continue;
                yard.TakeOut(car);
                done.push_back({car, way});
                hasLeft = true;
            }
            isEmpty = isEmpty && !yard.IsIn(car);
        }
    }
    return isEmpty;
}

std::vector<Swipe> Solve(const Yard& yard, int makeRoom) {
    Yard rest = yard;
    std::vector<Swipe> done;
    if (RemoveFreeCars(rest, done)) return done;
    // Tries fewer extra moves first: with makeRoom 2, solutions with one such move are searched
    // before those with two.
    for (int fewer = 0; fewer < makeRoom; ++fewer)
        for (int car = 0; car < rest.CarCount(); ++car)
            for (const int way : {1, -1}) {
                if (!rest.IsIn(car) || rest.LookAhead(car, way).room == 0) continue;
                Yard after = rest;
                after.Drive({car, way});
                const std::vector<Swipe> further = Solve(after, fewer);
                // At least one car is left in `after`, so an empty list can only mean failure
                // here.
                if (further.empty()) continue;
                done.push_back({car, way});
                done.insert(done.end(), further.begin(), further.end());
                return done;
            }
    return {};
}

}  // namespace parking
