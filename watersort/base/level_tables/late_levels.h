#pragma once
#include "engine/content/content.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/level_tables/level_tables.h"

namespace watersort {

/// A table of levels that is read when it is first asked, so that a mode costs nothing until it is played.
class LateLevels {
public:
    explicit LateLevels(LevelConfigType type) : type(type) {}

    const LevelTable& Rows() const {
        if (!std::exchange(isRead, true)) {
            const std::string path = PathOf(type);
            ReadLevelTable(Content::Instance().Read(path).value_or(""), path, rows);
        }
        return rows;
    }
    /// None when there is no such row.
    const LevelConfig* Find(int id) const {
        const auto found = Rows().find(id);
        return found == rows.end() ? nullptr : &found->second;
    }

private:
    LevelConfigType type;
    mutable bool isRead = false;
    mutable LevelTable rows;
};

}  // namespace watersort
