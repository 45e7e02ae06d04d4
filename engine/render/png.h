#pragma once
#include "engine/render/pixels.h"

#include <optional>
#include <string>

namespace engine {

/// Writes a picture file for tools and tests. False, with a line naming the file, when that fails.
bool SavePng(const Pixels& pixels, const std::string& path);

/// None, with a line naming the file, when it is missing or damaged.
std::optional<Pixels> LoadPng(const std::string& path);

}  // namespace engine
