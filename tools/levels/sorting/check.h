#pragma once
#include "tools/levels/sorting/closet.h"

namespace levels::shed {

/// What is wrong with the closets, a line each: tables that say something else, things that come too early, closets
/// that their solution doesn't fill by the game's own rules.
std::vector<std::string> Check(const Closets& closets, const Solutions& solutions);

}  // namespace levels::shed
