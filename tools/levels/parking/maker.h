#pragma once
#include "tools/levels/parking/layout.h"

namespace levels::courtyard {

/// The yard that answers the wish best, with its colours. The same seed gives the same yard. None when there is none.
std::optional<Layout> Make(const Wish& wish, int seed);

}  // namespace levels::courtyard
