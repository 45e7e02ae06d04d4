#pragma once
#include "tools/levels/sorting/people.h"

#include <optional>

namespace levels::shed {

/// Fills the closet tap by tap. Returns an empty string if everything finds its place, otherwise what went wrong.
std::string Follow(const Closet& closet, const std::vector<Tap>& taps);

/// Returns the taps that put everything where it lies in these rooms, or nullopt if fingers can't do that.
std::optional<std::vector<Tap>> FindTaps(const Closet& closet, const std::vector<Room>& filled);

/// Lets careful people try a closet that was set by hand. Returns the taps of the first who fills it, or nullopt if all
/// get stuck.
std::optional<std::vector<Tap>> Solve(const Closet& closet);

}  // namespace levels::shed
