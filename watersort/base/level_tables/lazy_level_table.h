#pragma once
#include "engine/content/content.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_tables.h"

#include <string>
#include <string_view>
#include <utility>

namespace watersort {

/// A level table that is read on first access, so that a mode costs nothing until it is played:
///
///     const LazyLevelTable levels{"FestivalLevelConfig"};  // content/watersort/tables/levels/FestivalLevelConfig.json
class LazyLevelTable {
public:
    explicit LazyLevelTable(std::string_view table) : path("tables/levels/" + std::string(table)) {}
    explicit LazyLevelTable(LevelConfigType type) : path(PathOf(type)) {}

    const LevelTable& Rows() const {
        if (!std::exchange(isRead, true)) ReadLevelTable(Content::Instance().Read(path).value_or(""), path, rows);
        return rows;
    }
    /// Returns a level. If the table has no such row any more, returns its first one, so that a player in the middle of
    /// a series can finish it. Returns nullptr if the table is empty.
    const LevelConfig* Find(int id) const {
        if (Rows().empty()) return nullptr;
        const auto found = rows.find(id);
        return &(found == rows.end() ? rows.begin() : found)->second;
    }

private:
    std::string path;
    mutable bool isRead = false;
    mutable LevelTable rows;
};

}  // namespace watersort
