#pragma once
#include "tools/levels/sorting/people.h"

#include <optional>

namespace levels::shed {

/// Fills the closet tap by tap. Empty when everything finds its place, otherwise what went wrong.
std::string Follow(const Closet& closet, const std::vector<Tap>& taps);

/// The taps after which all lies as it does in these rooms; none when fingers can't do that.
std::optional<std::vector<Tap>> FindTaps(const Closet& closet, const std::vector<Room>& filled);

/// One way through a closet that somebody has set by hand: careful people try it. None when all of them get stuck.
std::optional<std::vector<Tap>> Solve(const Closet& closet);

}  // namespace levels::shed
