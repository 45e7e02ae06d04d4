/*
 * Reads and writes level tables as JSON and turns a row into tubes. SaveTable leaves out usual
 * values through WriteRow, so a loaded row relies on the defaults of LevelConfig for them.
 */
#include "tools/levels/watersort/table_file.h"

#include "engine/core/json.h"

#include <fstream>
#include <stdexcept>

namespace levels {

using engine::Json;
using watersort::LevelConfig;
using watersort::LevelTable;

namespace {
Json WriteRow(const LevelConfig& row) {
    Json json = engine::ToJson(row);
    // The capacity is set to 0 here so that a real one always differs and is written.
    const Json usual = engine::ToJson(LevelConfig{.cupWaterNum = 0});
    for (const auto& [name, value] : usual.items())
        if (json[name] == value) json.erase(name);
    return json;
}
}  // namespace

LevelTable LoadTable(const std::filesystem::path& path) {
    std::ifstream file(path);
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    LevelTable table;
    ReadLevelTable(text, path.string(), table);
    return table;
}

void SaveTable(const std::filesystem::path& path, const LevelTable& table) {
    std::filesystem::create_directories(path.parent_path());
    std::ofstream file(path);
    // The first separator opens the list and later ones are commas, so none follows the last row.
    std::string_view separator = "{\"Datas\":[\n";
    for (const auto& [id, row] : table) {
        file << separator << WriteRow(row).dump();
        separator = ",\n";
    }
    file << "\n]}\n";
    // Flushing first brings out errors of buffered writes, and a file that didn't open fails here
    // too.
    if (!file.flush()) throw std::runtime_error("can't write " + path.string());
}

std::vector<watersort::Tube> ReadBoard(const LevelConfig& row) {
    auto tubes = watersort::ReadTubes(row.Board(), {.capacity = row.cupWaterNum});
    if (!tubes) throw std::runtime_error("can't read the board");
    return std::move(*tubes);
}

}  // namespace levels
