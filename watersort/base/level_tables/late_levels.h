#pragma once
#include "engine/content/content.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_tables.h"

#include <string>
#include <string_view>
#include <utility>

namespace watersort {

/// A table of levels that is read when it is first asked, so that a mode costs nothing until it is played:
///
///     const LateLevels levels{"FestivalLevelConfig"};  // content/watersort/tables/levels/FestivalLevelConfig.json
class LateLevels {
public:
    explicit LateLevels(std::string_view table) : path("tables/levels/" + std::string(table)) {}
    explicit LateLevels(LevelConfigType type) : path(PathOf(type)) {}

    const LevelTable& Rows() const {
        if (!std::exchange(isRead, true)) ReadLevelTable(Content::Instance().Read(path).value_or(""), path, rows);
        return rows;
    }
    /// None when there is no such row.
    const LevelConfig* Find(int id) const {
        const auto found = Rows().find(id);
        return found == rows.end() ? nullptr : &found->second;
    }

private:
    std::string path;
    mutable bool isRead = false;
    mutable LevelTable rows;
};

}  // namespace watersort
