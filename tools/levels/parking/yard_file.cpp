/*
 * Reads the tables and yard files and writes yards in the same row format. SaveYard turns a layout
 * into rows through Writer, which takes the model numbers from Models; LoadYard turns such rows
 * back into a plan with the same table. Tables are loaded at first use and kept, so later changes
 * on disk go unnoticed until the next start.
 */
#include "tools/levels/parking/yard_file.h"

#include "engine/core/json.h"
#include "parking/base/tables/constant_config.h"

#include <fmt/format.h>

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace levels::courtyard {

namespace {

// The type of the row decides the file name. A missing file yields empty text and so ends in the
// same exception as a damaged one.
template <class Row>
ConfigTable<Row> LoadTable() {
    const auto path = tableFolder / fmt::format("{}.json", NameOf(engine::RecordType<Row>()));
    const auto json = engine::ParseJson(ReadText(path));
    std::vector<Row> rows;
    if (!json || !json->contains("Datas") || !FromJson((*json)["Datas"], rows))
        throw std::runtime_error("can't read " + path.string());
    ConfigTable<Row> table;
    for (Row& row : rows) table.Add(std::move(row));
    return table;
}

// File numbers start at 0: level 1 is in LevelGenerateRule0Config.json.
std::filesystem::path FileOf(int level) {
    return yardFolder / fmt::format("LevelGenerateRule{}Config.json", level - 1);
}

/// Writes the rows of a yard, one per line. Members that a row leaves out are 0 or empty.
class Writer {
public:
    using Json = nlohmann::ordered_json;

    explicit Writer(int level) : level(level) {}

    /// Adds a row for the model of this kind whose name begins with `name`. Some models of a kind differ only in their
    /// looks.
    void Add(ModelKind kind, const std::string& name, Cell at, Json more = Json::object()) {
        // Takes the first match in the order of the table. An empty name fits every model of the
        // kind, which is how walkers are added.
        const SceneModelConfig* model = Models().First([&](const SceneModelConfig& each) {
            return ModelKind(each.model_tp) == kind && each.model_name.starts_with(name);
        });
        if (!model)
            throw std::runtime_error(
                fmt::format("SceneModelConfig has no model of kind {} with a name like '{}'", int(kind), name));
        // Numbers and positions in the file start at 1, cells in the code at 0: cell (0, 2) is
        // written as [1, 3].
        rows.push_back({{"id", rows.size() + 1},
                        {"level_id", level},
                        {"model_id", model->model_id},
                        {"pos", {at.x + 1, at.y + 1}}});
        rows.back().update(more);
    }
    /// Adds pieces of a wall, with one row for all that stand in a line.
    void AddWalls(const std::string& name, std::vector<Cell> cells) {
        // Puts the leftmost cell first, and among those the one with the smallest y. No remaining
        // piece can then lie before it in its row or column, so counting forward finds the whole
        // line.
        std::ranges::sort(cells, {}, [](Cell cell) { return std::pair(cell.x, cell.y); });
        const auto countFrom = [&](Cell cell, int x, int y) {
            int count = 0;
            while (std::ranges::find(cells, Cell{cell.x + count * x, cell.y + count * y}) != cells.end()) ++count;
            return count;
        };
        while (!cells.empty()) {
            // A copy, because erasing below changes the vector while the cell is still needed.
            const Cell first = cells.front();
            const int across = countFrom(first, 1, 0), down = countFrom(first, 0, 1);
            // A single piece has length 1 both ways and lies across. For (0,0), (1,0), (2,0) and
            // (0,1) there are two rows: one of length 3, then one of length 1 for the last cell.
            const bool liesAcross = across >= down;
            Add(liesAcross ? ModelKind::WallAcross : ModelKind::WallDown, name, first,
                {{"wall_length", std::max(across, down)}});
            std::erase_if(cells, [&](Cell cell) {
                return liesAcross ? cell.y == first.y && cell.x < first.x + across
                                  : cell.x == first.x && cell.y < first.y + down;
            });
        }
    }
    void Save(int width, int height) {
        // The size of the yard is stored in the first row, so something must have been added
        // before.
        rows.front().update({{"scene_excel_width", width}, {"scene_excel_height", height}});
        std::ofstream file(FileOf(level));
        std::string_view separator = "{\"Datas\":[\n";
        for (const Json& row : rows) {
            file << separator << row.dump();
            separator = ",\n";
        }
        file << "\n]}\n";
        // Flushing here brings out write errors that would otherwise be lost when the file closes.
        // A file that couldn't be opened fails here too.
        if (!file.flush()) throw std::runtime_error("can't write " + FileOf(level).string());
    }

private:
    int level;
    std::vector<Json> rows;
};

}  // namespace

std::string ReadText(const std::filesystem::path& path) {
    std::ifstream file(path);
    return {std::istreambuf_iterator<char>(file), {}};
}

// A static local is set up once even if several threads arrive together, which matters because
// Measure loads yards in parallel.
const ConfigTable<SceneModelConfig>& Models() {
    static const ConfigTable<SceneModelConfig> models = LoadTable<SceneModelConfig>();
    return models;
}

const ConfigTable<SceneModelRandomConfig>& Decorations() {
    static const ConfigTable<SceneModelRandomConfig> decorations = LoadTable<SceneModelRandomConfig>();
    return decorations;
}

float CarSpeed() {
    static const ConfigTable<ConstantConfig> constants = LoadTable<ConstantConfig>();
    return float(constants.Find(int(Constant::CarSpeed))->value);
}

std::vector<LevelGenerateRuleConfig> LoadRows(int level) { return ReadYardRows(ReadText(FileOf(level))); }

YardPlan LoadYard(int level) {
    auto plan = PlanYard(LoadRows(level), Models());
    if (!plan) throw std::runtime_error(fmt::format("can't read the yard of level {}", level));
    return std::move(*plan);
}

void SaveYard(int level, const Layout& layout, const std::string& edge) {
    Writer writer(level);
    // Lengths 3, 4 and 5 become S, M and L, and colours count from 1 in the names: a car of 4
    // cells with colour 0 is "car_M1". Cars need their colours before they are saved.
    for (const auto& [car, colour] : layout.cars)
        writer.Add(ModelKind::Car, fmt::format("car_{}{}", "SML"[car.length - 3], colour + 1), car.at,
                   {{"dir", car.liesAcross ? "right" : "up"}, {"inverse", int(car.isTurned)}});
    for (const auto& [size, at] : layout.things) writer.Add(ModelKind::Place, fmt::format("place_{}", size), at);
    writer.AddWalls(edge, layout.edge);
    writer.AddWalls("stone", layout.stones);
    // The row stands at the start of the walk and lists both ends: from (0, 2) to (4, 2) gives
    // "1;3|5;3".
    for (const auto& [from, to] : layout.walks)
        writer.Add(ModelKind::Walker, "", from,
                   {{"npc_pos_list", fmt::format("{};{}|{};{}", from.x + 1, from.y + 1, to.x + 1, to.y + 1)}});
    writer.Save(layout.Walls().Width(), layout.Walls().Height());
}

}  // namespace levels::courtyard
