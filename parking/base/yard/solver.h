#pragma once
#include "parking/base/yard/yard.h"

namespace parking {

/// Lets out every car that can leave, again and again, which never does harm. True when the yard is empty.
bool LetOut(Yard& yard, std::vector<Swipe>& done);

/// Swipes that empty a yard, one for each car and one more for each that has to make room first. Empty when more than
/// so many would have to.
std::vector<Swipe> Solve(const Yard& yard, int makeRoom = 2);

}  // namespace parking
