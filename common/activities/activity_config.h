#pragma once
#include "common/activities/activity_settings.h"
#include "engine/core/enum_names.h"

#include <string>
#include <vector>

namespace common {

/// When the screen of a running activity opens by itself.
enum class ActivityPopType { None, MainPanel, Settle };
constexpr NameTable<ActivityPopType, 3> NamesOf(ActivityPopType) {
    return {{{ActivityPopType::None, "None"},
             {ActivityPopType::MainPanel, "MainPanel"},
             {ActivityPopType::Settle, "Settle"}}};
}

/// Table row of an activity, which runs for a limited time. It is announced, launched, over and closed as soon as all
/// conditions for that phase hold. A condition consists of a StatisticsEvent and the value that it has to reach: "5",
/// "1101001_3" for 3 of the item or activity 1101001, or "20270214080000" for a date.
struct PubActivityConfig {
    int id = 0;
    std::string module;
    std::string uniqueId;  ///< identifies the current run; a new id starts another run
    std::vector<int> parentActivityID;
    Lang activityName;
    int open = 0;
    int areaID = 0, btnPriority = 0;  ///< position of its buttons, with the lowest priority first
    int popPriority = 0;              ///< the screen with the highest priority opens first
    int noticeAutoPop = 0;
    ActivityPopType launchPopType = ActivityPopType::None;
    std::vector<int> noticeType;
    std::vector<std::string> noticeParams;
    Lang noticeDes;
    std::vector<int> launchType;
    std::vector<std::string> launchParams;
    std::vector<int> overType;
    std::vector<std::string> overParams;
    std::vector<int> closeType;
    std::vector<std::string> closeParams;

    int UniqueID() const { return id; }
};
DESCRIBE(PubActivityConfig, id, module, uniqueId, parentActivityID, activityName, open, areaID, btnPriority,
         popPriority, noticeAutoPop, launchPopType, noticeType, noticeParams, noticeDes, launchType, launchParams,
         overType, overParams, closeType, closeParams)

/// The activities of the running game. They come from the online parameter "common_ActivityConfig" if all of it is
/// valid, otherwise from the game's table.
class ActivityConfigMgr : public SingleClass<ActivityConfigMgr> {
public:
    ActivityConfigMgr();

    /// Returns nullptr if there is no such activity.
    const PubActivityConfig* GetActivityConfig(int id) const { return activities.Find(id); }
    const ConfigTable<PubActivityConfig>& Activities() const { return activities; }
    static const PubActivitySettingConfig& Settings() { return RecordOf<PubActivitySettingConfig>(); }
    /// Replaces all activities. Demos use it in place of the table.
    void SetActivities(std::vector<PubActivityConfig> rows);
    /// Returns the names of the activity's parents, joined by "_", for the statistics.
    std::string GetParentReportStr(const PubActivityConfig& activity) const;

private:
    ConfigTable<PubActivityConfig> activities;
};

}  // namespace common
