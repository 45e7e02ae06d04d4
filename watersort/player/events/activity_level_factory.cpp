/*
 * Keeps the events sorted by type and passes the moments of the game on to them: a level starts, a
 * level is passed, the player comes home, a second goes by. A level start stops at the first event
 * that claims it, while the other moments reach every event in turn. Lookups by type find open
 * events only.
 */
#include "watersort/player/events/activity_level_factory.h"

#include "sdk/report/report_manager.h"

#include <algorithm>

namespace watersort {

void ActivityLevelFactory::Add(Owned<ActivityLevelCtrl> event) {
    const auto place = std::ranges::upper_bound(events, event->activityLevelType, {},
                                                [](const auto& each) { return each->activityLevelType; });
    // upper_bound puts an event behind those of the same type, so equal types keep the order in
    // which they were added.
    events.insert(place, std::move(event));
    seconds.AddTimeCount({}, TimeModule::EveryHandle(this, [this](auto&&...) { OnSecond(); }));
}

ActivityLevelCtrl* ActivityLevelFactory::Event(ActivityLevelType type) const {
    const auto found = std::ranges::find_if(
        events, [&](const auto& event) { return event->activityLevelType == type && event->IsOpen(); });
    return found == events.end() ? nullptr : found->get();
}

void ActivityLevelFactory::StartActivityLevel() {
    // none_of stops at the first event that returns true, so later events are not asked about this
    // level.
    if (std::ranges::none_of(events, [](const auto& event) { return event->StartActivityLevel(); }))
        ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
}

void ActivityLevelFactory::CheckEndActivityLevel() {
    for (const auto& event : events) event->CheckEndActivityLevel();
}

void ActivityLevelFactory::CheckStartActivityLevel() {
    for (const auto& event : events) event->CheckStartActivityLevel();
}

std::set<int> ActivityLevelFactory::NoticeLevelsBeside(const ActivityLevelCtrl& event) const {
    std::set<int> levels;
    for (const auto& other : events)
        if (other.get() != &event && other->IsOpen())
            for (const int level : other->NoticeLevels()) levels.insert(level);
    return levels;
}

void ActivityLevelFactory::OnSecond() {
    for (const auto& event : events) event->OnSecond();
}

}  // namespace watersort
