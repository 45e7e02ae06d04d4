#pragma once
#include "common/activities/activity_settings.h"
#include "engine/core/enum_names.h"

#include <string>
#include <vector>

namespace common {

/// When the screen of a running activity comes up by itself.
enum class ActivityPopType { None, MainPanel, Settle };
constexpr NameTable<ActivityPopType, 3> NamesOf(ActivityPopType) {
    return {{{ActivityPopType::None, "None"},
             {ActivityPopType::MainPanel, "MainPanel"},
             {ActivityPopType::Settle, "Settle"}}};
}

/// Something that is on for a time: announced, running, over and closed as soon as all conditions of that kind hold.
/// Each condition is the number of a statistic and what it has to reach: "5", "1101001_3" for the one with that id, or
/// "20270214080000" for the time.
struct PubActivityConfig {
    int id = 0;
    std::string module;
    std::string uniqueId;  ///< of the present run; another one begins anew
    std::vector<int> parentActivityID;
    Lang activityName;
    int open = 0;
    int areaID = 0, btnPriority = 0;  ///< where its buttons stand, the lowest first
    int popPriority = 0;              ///< the highest comes up first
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

/// The activities of the running game: of its table, or of the online parameter "common_ActivityConfig" when that is
/// sound as a whole.
class ActivityConfigMgr : public SingleClass<ActivityConfigMgr> {
public:
    ActivityConfigMgr();

    /// None when there is no such activity.
    const PubActivityConfig* GetActivityConfig(int id) const { return activities.Find(id); }
    const ConfigTable<PubActivityConfig>& Activities() const { return activities; }
    static const PubActivitySettingConfig& Settings() { return RecordOf<PubActivitySettingConfig>(); }
    /// For a demo: in place of those of the table.
    void SetActivities(std::vector<PubActivityConfig> rows);
    /// The names of the activities that it is part of, for the statistics.
    std::string GetParentReportStr(const PubActivityConfig& activity) const;

private:
    ConfigTable<PubActivityConfig> activities;
};

}  // namespace common
