/*
 * Rewrites the standard path in place, so levels keep their numbers and ids. One pass adjusts
 * difficulty and pours, and D3 meets both conditions in it. For DS, a second step puts bead boards
 * in place of plain levels.
 */
#include "watersort/base/level_tables/path_editions.h"

#include "watersort/base/level_tables/lazy_level_table.h"

#include <ranges>
#include <utility>

namespace watersort {

namespace {

/// Replaces plain levels of the path by all boards with beads, evenly distributed after the first levels.
void LayBeads(LevelTable& path) {
    constexpr int without = 30;
    std::vector<LevelConfig*> plain;
    for (auto& [number, level] : path)
        if (number > without && level.Difficult == int(DiffType::Plain)) plain.push_back(&level);
    const LazyLevelTable beads(LevelConfigType::StickLevelConfig);
    size_t laid = 0;
    for (LevelConfig board : beads.Rows() | std::views::values) {
        if (plain.empty()) return;
        // Spreads the boards by index: with 100 plain levels and 40 boards, they go to the plain
        // levels 0, 2, 5 and so on up to 97. With more boards than levels, later boards overwrite
        // earlier ones.
        LevelConfig& level = *plain[laid++ * plain.size() / beads.Rows().size()];
        // The board takes over the id of the level it replaces, and must do so before the move
        // overwrites that level.
        board.id = level.id;
        board.Difficult = int(DiffType::Stick);
        level = std::move(board);
    }
}

}  // namespace

bool ApplyEdition(LevelConfigType edition, LevelTable& path) {
    using enum LevelConfigType;
    const bool hidesNothing = edition == LevelD1Config || edition == LevelD3Config;
    const bool isEasier = edition == LevelD2Config || edition == LevelD3Config;
    for (LevelConfig& level : path | std::views::values) {
        if (hidesNothing && level.Difficult == int(DiffType::Mask)) level.Difficult = level.diffType = 0;
        if (isEasier) level.comStepNum += level.greatStepNum;
    }
    if (edition == LevelDSConfig) LayBeads(path);
    return hidesNothing || isEasier || edition == LevelDSConfig;
}

}  // namespace watersort
