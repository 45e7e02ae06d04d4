#pragma once
#include "parking/base/yard/yard.h"

namespace parking {

/// Removes cars that can leave until none can, which never makes a yard harder, and appends their swipes to `done`.
/// Returns true if the yard is then empty.
bool RemoveFreeCars(Yard& yard, std::vector<Swipe>& done);

/// Returns the swipes that empty a yard: one for each car, and up to `makeRoom` more with which cars make room first.
/// Returns an empty list if there is no such solution.
std::vector<Swipe> Solve(const Yard& yard, int makeRoom = 2);

}  // namespace parking
