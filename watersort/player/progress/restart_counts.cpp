/*
 * Looks up and changes the restart counts in dataDir, and rewrites dataStr from it after each
 * change.
 */
#include "watersort/player/progress/restart_counts.h"

#include "engine/core/strings.h"

#include <fmt/format.h>

namespace watersort {

int RestartCounts::Of(int level) const {
    const auto known = dataDir.find(level);
    return known == dataDir.end() ? 0 : known->second;
}

void RestartCounts::Add(int level) {
    ++dataDir[level];
    SaveDataInfos();
}

void RestartCounts::Forget(int level) {
    dataDir.erase(level);
    SaveDataInfos();
}

void RestartCounts::ReadDataInfos() {
    for (const std::string& text : dataStr) {
        const std::vector<std::string_view> parts = Split(text, '_');
        // "12_3" means three restarts of level 12. Texts without exactly two parts are skipped, so
        // the next save drops them. If a level occurs twice, emplace() keeps the first count.
        if (parts.size() == 2)
            dataDir.emplace(ParseNumber<int>(parts[0]).value_or(0), ParseNumber<int>(parts[1]).value_or(0));
    }
}

void RestartCounts::SaveDataInfos() {
    dataStr.clear();
    for (const auto& [level, count] : dataDir) dataStr.push_back(fmt::format("{}_{}", level, count));
}

}  // namespace watersort
