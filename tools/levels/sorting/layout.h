#pragma once
#include "engine/core/random.h"
#include "tools/levels/sorting/closet.h"
#include "tools/levels/sorting/plan.h"

namespace levels::shed {

/// An empty closet: its compartments, drawn by chance. Without rows when chance drew nothing useful.
Closet LayOut(const Wish& wish, engine::Random& random);

}  // namespace levels::shed
