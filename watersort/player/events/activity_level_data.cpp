/*
 * Places the next treasure event behind the last one, away from the levels of the gift and the
 * race. The start is set first, because the end is counted from it.
 */
#include "watersort/player/events/activity_level_data.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/events/activity_level_ctrl.h"

namespace watersort {

void TreasureLevelManager::ScheduleNextEvent() {
    const SettingConfig& setting = Setting();
    const int gift = DataManagerPool::Of<GiftLevelManager>().data.startLevelIndex;
    const auto& race = DataManagerPool::Of<RaceLevelManager>().data;
    data.startLevelIndex = SkipBlockedLevels(data.endLevelIndex + setting.CompleteNextBox,
                                             {gift + 1, race.startLevelIndex, race.endLevelIndex + 1});
    // These levels are one lower than those for the start, because the closing message comes one
    // level after the end. If the race starts at 30, an end at 29 would put both messages on 30.
    data.endLevelIndex = SkipBlockedLevels(data.startLevelIndex + setting.BoxStartToKey,
                                           {gift, race.startLevelIndex - 1, race.endLevelIndex});
}

}  // namespace watersort
