#pragma once
#include "watersort/base/level_tables/level_config.h"

#include <filesystem>

namespace levels {

/// Empty when the file is missing or damaged, which is said.
watersort::LevelTable LoadTable(const std::filesystem::path& path);

/// One row a line, without the members that have their usual value.
void SaveTable(const std::filesystem::path& path, const watersort::LevelTable& table);

/// The tubes as they are played.
std::vector<watersort::Tube> ReadBoard(const watersort::LevelConfig& row);

}  // namespace levels
