#pragma once
#include "tools/levels/watersort/pool.h"
#include "watersort/base/level_tables/level_config.h"

#include <filesystem>
#include <map>
#include <string>
#include <vector>

namespace levels {

/// The table of the numbered levels.
inline const std::string pathTable = "LevelDConfig";

/// The plan for a level: its row without the water, and the board to look for.
struct LevelPlan {
    watersort::LevelConfig row;
    std::string kind;
    Size size;
    int palette = 0;           ///< number of colours to pick from
    bool isTubeShort = false;  ///< one more tube would make it much easier
};

/// Returns the plans of the levels of every table, by the name of the table. level-plan.csv lists the numbered levels
/// one by one, mode-plan.csv all others by kind.
std::map<std::string, std::vector<LevelPlan>> ReadPlan(const std::filesystem::path& folder);

/// Deals, rates and chooses the boards for the whole plan. The same seed gives the same levels.
std::map<std::string, watersort::LevelTable> Fill(const std::map<std::string, std::vector<LevelPlan>>& plan,
                                                  uint64_t seed);

}  // namespace levels
