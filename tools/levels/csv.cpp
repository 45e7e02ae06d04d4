/*
 * Reads a CSV file into lines whose values are found by column name. The first line gives the
 * names, and a file that can't be opened or a line of another length throws.
 */
#include "tools/levels/csv.h"

#include "engine/core/strings.h"

#include <fstream>
#include <stdexcept>

namespace levels {

namespace {
/// Commas within quotes belong to the text.
std::vector<std::string> SplitValues(std::string_view line) {
    // Starts with one empty value, so "a,,b" gives three values and an empty line gives one.
    std::vector<std::string> values(1);
    bool isQuoted = false;
    for (const char letter : line) {
        // The quotes themselves are dropped: "x,y",z becomes x,y and z.
        if (letter == '"')
            isQuoted = !isQuoted;
        else if (letter == ',' && !isQuoted)
            values.emplace_back();
        else
            values.back() += letter;
    }
    return values;
}
}  // namespace

std::vector<Line> ReadCsv(const std::filesystem::path& path) {
    std::ifstream file(path);
    if (!file) throw std::runtime_error("can't read " + path.string());
    std::string text;
    std::getline(file, text);
    const std::vector<std::string> names = SplitValues(text);
    std::vector<Line> lines;
    while (std::getline(file, text)) {
        const std::vector<std::string> values = SplitValues(text);
        if (names.size() != values.size()) throw std::runtime_error(path.string() + ": " + text);
        Line& line = lines.emplace_back();
        for (size_t i = 0; i < names.size(); ++i) line.emplace(names[i], values[i]);
    }
    return lines;
}

int Number(const Line& line, std::string_view column) {
    const auto found = line.find(column);
    // A missing column and a value that isn't a number both end up empty and share one error.
    const auto number = found == line.end() ? std::nullopt : engine::ParseNumber<int>(found->second);
    if (!number) throw std::runtime_error("the plan must have a number in column " + std::string(column));
    return *number;
}

}  // namespace levels
