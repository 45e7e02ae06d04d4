#pragma once
#include "tools/levels/parking/plan.h"

namespace levels::courtyard {

/// Every rule that the yards break, or a place where they are not as planned.
std::vector<std::string> Check(const std::vector<Wish>& wishes);

}  // namespace levels::courtyard
