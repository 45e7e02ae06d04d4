#pragma once
#include "parking/base/yard/yard.h"

#include <algorithm>
#include <vector>

namespace parking {

/// Lets out every car that can leave, again and again. True when the yard is empty.
inline bool Clear(Yard& yard, std::vector<Swipe>& done) {
    for (bool hasLeft = true; hasLeft;) {
        hasLeft = false;
        for (int car = 0; car < yard.CarCount(); ++car)
            for (const int way : {1, -1})
                if (yard.IsIn(car) && yard.LookAhead(car, way).end == Yard::Outside) {
                    yard.Drive({car, way});
                    done.push_back({car, way});
                    hasLeft = true;
                }
    }
    for (int car = 0; car < yard.CarCount(); ++car)
        if (yard.IsIn(car)) return false;
    return true;
}

/// Swipes that empty a yard in which at most that many cars have to make room first; none when there are none.
inline std::vector<Swipe> Solve(const Yard& yard, int makeRoom = 2) {
    Yard rest = yard;
    std::vector<Swipe> done;
    if (Clear(rest, done)) return done;
    if (makeRoom == 0) return {};
    for (int fewer = 0; fewer < makeRoom; ++fewer)
        for (int car = 0; car < rest.CarCount(); ++car)
            for (const int way : {1, -1}) {
                if (!rest.IsIn(car) || rest.LookAhead(car, way).room == 0) continue;
                Yard after = rest;
                after.Drive({car, way});
                const std::vector<Swipe> further = Solve(after, fewer);
                if (further.empty()) continue;
                done.push_back({car, way});
                done.insert(done.end(), further.begin(), further.end());
                return done;
            }
    return {};
}

}  // namespace parking
