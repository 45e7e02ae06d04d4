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

/// What a level should be: its row, as yet without water, and the board to look for.
struct Wish {
    watersort::LevelConfig row;
    std::string kind;
    Size size;
    int palette = 0;           ///< the colours are drawn from the first so many
    bool isTubeShort = false;  ///< one more tube makes it much easier
};

/// The wishes for every table, by its name. level-plan.csv lists the numbered levels one by one, mode-plan.csv all
/// others by kind.
std::map<std::string, std::vector<Wish>> ReadPlan(const std::filesystem::path& folder);

/// Deals, rates and chooses the boards for the whole plan. The same seed gives the same levels.
std::map<std::string, watersort::LevelTable> Fill(const std::map<std::string, std::vector<Wish>>& plan, uint64_t seed);

}  // namespace levels
