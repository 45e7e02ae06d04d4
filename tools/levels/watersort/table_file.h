#pragma once
#include "watersort/base/level_tables/level_config.h"

#include <filesystem>

namespace levels {

/// Returns an empty table and logs an error if the file is missing or damaged.
watersort::LevelTable LoadTable(const std::filesystem::path& path);

/// Writes one row per line, without the members that have their default value.
void SaveTable(const std::filesystem::path& path, const watersort::LevelTable& table);

/// Returns the tubes with which the level is played. Throws if they can't be read.
std::vector<watersort::Tube> ReadBoard(const watersort::LevelConfig& row);

}  // namespace levels
