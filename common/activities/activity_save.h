#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"

#include <cstdint>
#include <string>
#include <vector>

namespace common {

enum class ActivityState { None, Close, Notice, Launch, Over };
constexpr NameTable<ActivityState, 5> NamesOf(ActivityState) {
    return {{{ActivityState::None, "None"},
             {ActivityState::Close, "Close"},
             {ActivityState::Notice, "Notice"},
             {ActivityState::Launch, "Launch"},
             {ActivityState::Over, "Over"}}};
}

/// The saved state of an activity.
struct ActivityItemData {
    int id = 0;
    ActivityState state = ActivityState::Close;
    bool noticePop = false, launchPop = false;  ///< whether the screen of the phase has already opened
    std::string uniqueId;
    int64_t LaunchTimeStamp = 0, WarmTimeStamp = 0;  ///< when the phase began, in milliseconds; 0 outside of it
};
DESCRIBE(ActivityItemData, id, state, noticePop, launchPop, uniqueId, LaunchTimeStamp, WarmTimeStamp)

struct ActivityData {
    int firstLoginDay = 0, offLineTime = 0;  ///< time of the first start and of the last save, in seconds
    int64_t lastRefreshTimeStamp = 0;
    std::vector<ActivityItemData> datas;
};
DESCRIBE(ActivityData, firstLoginDay, offLineTime, lastRefreshTimeStamp, datas)

}  // namespace common
