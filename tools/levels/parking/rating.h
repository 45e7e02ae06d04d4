#pragma once
#include "parking/base/yard/solver.h"
#include "parking/base/yard/walker.h"

#include <optional>
#include <vector>

namespace levels::courtyard {
using namespace parking;

std::vector<int> CarsIn(const Yard& yard);
/// Returns the direction in which the car can leave, or 0 if it can't.
int WayOut(const Yard& yard, int car);

/// Returns the shortest solution if exactly `makeRoom` cars have to make room in it, otherwise an empty list.
std::vector<Swipe> SolveAsPlanned(const Yard& yard, int makeRoom);

/// Returns how many cars a player looks at, on average, before finding one that can leave.
double Search(Yard yard);

/// Returns how many rounds it takes if all cars that can leave do so at once: the length of the longest chain of cars
/// that block each other. Cars that make room count too.
int Depth(Yard yard, int makeRoom);

/// Returns the swipes of a player who only follows the hints, or nullopt if the hints don't empty the yard.
std::optional<int> FollowHints(Yard yard);

/// Returns the longest time, in seconds, that a car may have to wait for walkers, or nullopt if a car never gets past
/// them.
std::optional<double> LongestWait(const Yard& yard, const std::vector<Walker>& walkers,
                                  const std::vector<Swipe>& swipes);

}  // namespace levels::courtyard
