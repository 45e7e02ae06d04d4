#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace levels {

/// A line of a plan: its values by column name.
using Line = std::map<std::string, std::string, std::less<>>;

std::vector<Line> ReadCsv(const std::filesystem::path& path);

/// Returns the number in a column. Throws if there is none.
int Number(const Line& line, std::string_view column);

}  // namespace levels
