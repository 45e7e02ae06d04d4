#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace levels {

/// A line of a plan: values by the names of their columns.
using Line = std::map<std::string, std::string, std::less<>>;

std::vector<Line> ReadCsv(const std::filesystem::path& path);

/// Throws when there is none in that column.
int Number(const Line& line, std::string_view column);

}  // namespace levels
