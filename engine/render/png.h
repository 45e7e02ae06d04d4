#pragma once
#include "engine/render/pixels.h"

#include <climits>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// Writes a picture file for tools and tests. False, with a line naming the file, when that fails.
bool SavePng(const Pixels& pixels, const std::string& path);

/// None, with a line naming the file, when it is missing or damaged.
std::optional<Pixels> LoadPng(const std::string& path);
/// The same for a file in memory. It says nothing itself: the reason is why there is none. A small file from elsewhere
/// may claim to be a picture that fills the memory: then say how large it may be.
std::optional<Pixels> ReadPng(std::string_view bytes, std::string& reason, int largestSide = INT_MAX);

}  // namespace engine
