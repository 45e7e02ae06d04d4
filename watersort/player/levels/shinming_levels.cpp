/*
 * Lets a random share of a level's colours glitter, at intervals counted in passed levels of the
 * path. The choice is kept in memory until the level is passed, whereas the unlock and the gap are
 * stored in LevelData.
 */
#include "watersort/player/levels/shinming_levels.h"

#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>
#include <utility>

namespace watersort {

namespace {
bool IsOnPath() { return LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel; }
}  // namespace

void ShinmingLevels::CheckShinmingIsUnlock() const {
    LevelData& data = LevelControl::Instance().Data();
    if (data.isAlreadyShinming || data.curleveIndex < Setting().shinmingShowS) return;
    data.isAlreadyShinming = true;
    // The gap starts full, so the first suitable level can glitter without waiting.
    data.curShinmingLevelGap = Setting().shinmingShowGap;
}

std::vector<Colour> ShinmingLevels::CurShinmingColorIds() const {
    return IsOnPath() ? curShinmingColorIds : std::vector<Colour>();
}

void ShinmingLevels::ChooseShinmingColors(const std::vector<Tube>& tubes) {
    // The flag stays set until the level is passed, so a restart keeps its colours. Other modes
    // return before the list is cleared.
    if (isCurShinmingLevel || !IsOnPath()) return;
    curShinmingColorIds.clear();
    if (!IsDue()) return;

    std::vector<Colour> colours;
    for (const Tube& tube : tubes)
        for (const Unit& unit : tube.units) AddOnce(colours, unit.colour);
    const int share = std::clamp(Setting().shnimingShowN, 0, 100);
    // Rounds down: 7 colours at 40 percent give 280 / 100 = 2. The clamp to 100 keeps the loop
    // from drawing out of an empty list.
    for (size_t left = colours.size() * size_t(share) / 100; left > 0; --left) {
        const int place = RandomHelper::Random(0, int(colours.size()) - 1);
        curShinmingColorIds.push_back(colours[place]);
        // Removed so that no colour is drawn twice.
        colours.erase(colours.begin() + place);
    }
    // Set even if the share came to no colour, as with 3 colours at 30 percent; the level still
    // restarts the gap.
    isCurShinmingLevel = true;
}

bool ShinmingLevels::IsDue() const {
    const LevelControl& levels = LevelControl::Instance();
    const LevelConfig& level = levels.curLevelConfig;
    // Levels with 5 units per tube count as kind 5, whatever their diffType.
    const int kind = level.cupWaterNum == 5 ? 5 : level.diffType;
    return IsOpen() && levels.Data().curShinmingLevelGap >= Setting().shinmingShowGap &&
           Has(Setting().shnimingShowL, kind);
}

void ShinmingLevels::AddShinmingLevelGap() {
    if (!IsOpen()) return;
    int& gap = LevelControl::Instance().Data().curShinmingLevelGap;
    // The glittering level itself counts as 1. With shinmingShowGap at 3, two more passes are
    // needed, so the third level after it is due.
    if (std::exchange(isCurShinmingLevel, false)) gap = 0;
    ++gap;
}

/// Returns whether the current level is one of those that can glitter.
bool ShinmingLevels::IsOpen() const {
    return Features().isOpenShinmingLevel && LevelControl::Instance().Data().isAlreadyShinming && IsOnPath();
}

}  // namespace watersort
