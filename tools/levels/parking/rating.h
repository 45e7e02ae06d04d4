#pragma once
#include "parking/base/yard/solver.h"
#include "parking/base/yard/walker.h"

#include <optional>
#include <vector>

namespace levels::courtyard {
using namespace parking;

std::vector<int> CarsIn(const Yard& yard);
/// 0 when it can't leave.
int WayOut(const Yard& yard, int car);

/// The shortest way to the end, if exactly so many cars have to make room for it; otherwise empty.
std::vector<Swipe> SolveAsPlanned(const Yard& yard, int makeRoom);

/// Cars that must be looked at, on average, before one is found that can leave.
double Search(Yard yard);

/// How many rounds it takes when everybody who can leave does so at once: the longest "first you, then I". Cars that
/// make room count.
int Depth(Yard yard, int makeRoom);

/// Swipes of somebody who only follows the finger; none when it falls silent.
std::optional<int> FollowHints(Yard yard);

/// The longest time, in seconds, that a car may have to wait until it gets past the walkers; none when one never does.
std::optional<double> LongestWait(const Yard& yard, const std::vector<Walker>& walkers,
                                  const std::vector<Swipe>& swipes);

}  // namespace levels::courtyard
