#include "parking/base/yard/hint.h"

#include <algorithm>

namespace parking {

namespace {

/// What stands in one of the two lanes between a car and the edge of the yard: any wall, and the nearest car.
struct Lane {
    bool hasWall = false;
    int firstCar = Yard::Free;
};
std::array<Lane, 2> LanesOf(const Yard& yard, int car, int way) {
    std::array<Lane, 2> lanes;
    for (int ahead = 1;; ++ahead) {
        const std::array<int, 2> found = yard.Before(car, way, ahead);
        if (found[0] == Yard::Outside) return lanes;
        for (size_t side = 0; side < 2; ++side) {
            if (found[side] == Yard::Wall) lanes[side].hasWall = true;
            if (found[side] >= 0 && lanes[side].firstCar < 0) lanes[side].firstCar = found[side];
        }
    }
}

/// Finds a car in these lanes that lets this one out if it is moved as far as it can go.
std::optional<Swipe> MakeRoom(const Yard& yard, int car, const std::array<Lane, 2>& lanes) {
    for (const Lane& lane : lanes) {
        if (lane.firstCar < 0) continue;
        const int forwards = yard.Forwards(lane.firstCar);
        for (const int push : {forwards, -forwards}) {
            if (yard.LookAhead(lane.firstCar, push).room == 0) continue;
            Yard after = yard;
            after.Drive({lane.firstCar, push});
            if (after.CanLeave(car, 1) || after.CanLeave(car, -1)) return Swipe{lane.firstCar, push};
        }
    }
    return std::nullopt;
}

}  // namespace

std::optional<Swipe> FindHint(const Yard& yard) {
    for (int car = 0; car < yard.CarCount(); ++car) {
        if (!yard.IsIn(car)) continue;
        const int forwards = yard.Forwards(car);
        for (const int way : {forwards, -forwards})
            if (yard.CanLeave(car, way)) return Swipe{car, way};
    }
    for (int car = 0; car < yard.CarCount(); ++car) {
        if (!yard.IsIn(car)) continue;
        const int forwards = yard.Forwards(car);
        for (const int way : {forwards, -forwards}) {
            const std::array<Lane, 2> lanes = LanesOf(yard, car, way);
            if (std::ranges::any_of(lanes, &Lane::hasWall)) continue;
            if (const auto found = MakeRoom(yard, car, lanes)) return found;
        }
    }
    return std::nullopt;
}

}  // namespace parking
