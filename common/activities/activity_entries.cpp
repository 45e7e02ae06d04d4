/*
 * Keeps the buttons and labels that lead to each activity, listed by activity id. Refresh shows or
 * hides them when a phase changes, RefreshLabels renews the countdown texts, and Sort arranges the
 * buttons within their areas. An activity can have several buttons, each with an optional label.
 */
#include "common/activities/activity_entries.h"

#include "framework/time/time_helper.h"

#include <algorithm>

namespace common {

void ActivityEntries::Bind(int activity, Button& button, Text* label) {
    auto& bound = entries[activity];
    // Binding a button again replaces its entry, and entries whose button no longer exists are
    // dropped along the way.
    std::erase_if(bound, [&](const Entry& each) { return !each.button || each.button.Get() == &button; });
    bound.push_back({&button, label});
}

void ActivityEntries::Unbind(int activity, const Button& button) {
    std::erase_if(entries[activity], [&](const Entry& each) { return each.button.Get() == &button; });
}

void ActivityEntries::Refresh(const ActivityBase& activity) {
    const ActivityState state = activity.State();
    for (const Entry& each : entries[activity.Config().id]) {
        // Buttons show in every phase after Close, but labels only during the announcement.
        if (each.button) each.button->object.SetActive(state > ActivityState::Close);
        if (each.label) each.label->object.SetActive(state == ActivityState::Notice);
    }
    RefreshLabels(activity);
}

void ActivityEntries::RefreshLabels(const ActivityBase& activity) {
    const auto found = entries.find(activity.Config().id);
    if (activity.State() != ActivityState::Notice || found == entries.end()) return;
    const PubActivityConfig& row = activity.Config();
    // A copy, because dates are replaced by a countdown below.
    std::vector<std::string> values = row.noticeParams;
    const std::optional<int> seconds = activity.SecondsToLaunch();
    // Types and parameters have equal length, as ActivityConfigMgr drops other rows. The countdown
    // runs to the launch date, so "20270214080000" becomes the time left, while "5" stays. Without
    // a launch date, the parameter stays as it is.
    for (size_t i = 0; i < values.size(); ++i)
        if (row.noticeType[i] == int(StatisticsEvent::Date) && seconds) values[i] = TimeHelper::ToDDHHMMSS(*seconds);
    const std::string words = row.noticeDes.key.empty() ? "" : LangModule::GetFormat(row.noticeDes.key, values);
    for (const Entry& each : found->second)
        if (each.label) each.label->SetWords(words);
}

void ActivityEntries::Sort(const std::vector<const ActivityBase*>& activities) {
    std::vector<const ActivityBase*> sorted = activities;
    // Stable, so activities with equal area and priority keep the order of the given list.
    std::ranges::stable_sort(sorted, {}, [](const ActivityBase* each) {
        return std::pair(each->Config().areaID, each->Config().btnPriority);
    });
    int place = 0;
    for (size_t i = 0; i < sorted.size(); ++i) {
        // Places start at 0 in each area, so areas 1, 1, 2 give 0, 1, 0. Hidden activities take up
        // a place too, and buttons of the same activity get the same index.
        place = i > 0 && sorted[i]->Config().areaID == sorted[i - 1]->Config().areaID ? place + 1 : 0;
        for (const Entry& each : entries[sorted[i]->Config().id])
            if (each.button) each.button->object.SetSiblingIndex(place);
    }
}

}  // namespace common
