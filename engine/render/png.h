#pragma once
#include "engine/render/pixels.h"

#include <climits>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// Writes a PNG file, for tools and tests. Returns false and logs an error if that fails.
bool SavePng(const Pixels& pixels, const std::string& path);

/// Reads a PNG file. Returns nullopt and logs an error if the file is missing or damaged.
std::optional<Pixels> LoadPng(const std::string& path);
/// Reads a PNG file from memory. Returns nullopt and sets `reason` if that fails, without logging. Limit `largestSide`
/// for files from elsewhere: a small file can contain an image that fills the memory.
std::optional<Pixels> ReadPng(std::string_view bytes, std::string& reason, int largestSide = INT_MAX);

}  // namespace engine
