/*
 * Maps each activity type to the member of SettingConfig that holds its report name. Activities
 * register here, and the name is read from the given settings at each lookup.
 */
#include "watersort/player/levels/activity_names.h"

#include "engine/core/game_registrations.h"

#include <map>

namespace watersort {

namespace {
struct ActivityNames : Single<ActivityNames> {
    std::map<ActivityLevelType, std::string SettingConfig::*> names;
};
}  // namespace

std::string ActivityTypeToStr(ActivityLevelType type, const SettingConfig& setting) {
    const auto& names = ActivityNames::Instance().names;
    const auto name = names.find(type);
    return name == names.end() ? "" : setting.*name->second;
}

void NameActivity(ActivityLevelType type, std::string SettingConfig::* name) {
    // A second call for the same type replaces the earlier member.
    ActivityNames::Instance().names[type] = name;
    GameRegistrations::Instance().Add([type] { ActivityNames::Instance().names.erase(type); });
}

}  // namespace watersort
