#pragma once
#include "common/tables/record.h"
#include "common/tables/table.h"
#include "framework/language/lang_module.h"

#include <string>
#include <vector>

namespace common {

/// A game's settings for activities with daily tasks, mail or a shop with changing goods. A single record.
struct PubActivitySettingConfig {
    std::string dailyTaskResetDate;
    int dailyTaskCountLimit = 0, slotOrignalNumber = 0, mailDuration = 0, RandomStoreRefreshCondition = 0;
    std::string RandomStoreRefreshConditionValue;
    int RandomStoreRefreshTimeLimit = 0;
    std::vector<int> RandomStoreAutoRefreshType;
    int randomStoreShowNumber = 0, randomStorePutBack = 0;
};
DESCRIBE(PubActivitySettingConfig, dailyTaskResetDate, dailyTaskCountLimit, slotOrignalNumber, mailDuration,
         RandomStoreRefreshCondition, RandomStoreRefreshConditionValue, RandomStoreRefreshTimeLimit,
         RandomStoreAutoRefreshType, randomStoreShowNumber, randomStorePutBack)

/// Table row of a shop that belongs to activities.
struct PubStoreConfig {
    int id = 0;
    std::vector<int> groupID;
    std::string icon;
    Lang name;
    int type = 0, param = 0, refreshPeriod = 0;
    std::vector<int> refreshParams;
    int capacity = 0, freeRefreshTimes = 0, extraRefreshTimes = 0, extraCondition = 0;
    std::string extraParams;

    int UniqueID() const { return id; }
};
DESCRIBE(PubStoreConfig, id, groupID, icon, name, type, param, refreshPeriod, refreshParams, capacity, freeRefreshTimes,
         extraRefreshTimes, extraCondition, extraParams)

}  // namespace common
