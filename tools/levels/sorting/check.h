#pragma once
#include "tools/levels/sorting/closet.h"

namespace levels::shed {

/// Returns one line per problem: tables that differ from the closets, things that appear too early, and closets that
/// their solution doesn't fill under the game's own rules.
std::vector<std::string> Check(const Closets& closets, const Solutions& solutions);

}  // namespace levels::shed
