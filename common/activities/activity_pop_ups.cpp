/*
 * Keeps a queue of screens for activities, sorted by priority, and opens the first one that suits
 * the moment. Opening a screen doesn't remove its entry: that happens in OnOpenUI(), when the
 * OpenUI event arrives, so Begin() has to be called first.
 */
#include "common/activities/activity_pop_ups.h"

#include "framework/messages/global_event_type.h"
#include "framework/screens/ui_module.h"

#include <algorithm>

namespace common {

void ActivityPopUps::Begin() {
    MsgDispatcher::AddEventListener(GlobalEventType::OpenUI, Bind<&ActivityPopUps::OnOpenUI>(this));
}

void ActivityPopUps::Add(const ActivityBase& activity) {
    // An activity has at most one entry, and a new phase replaces the screen of the previous one.
    Remove(activity);
    const ActivityState phase = activity.State();
    const Screens& names = screens[activity.Config().id];
    const std::string& screen = phase == ActivityState::Notice ? names.notice : names.launch;
    if (screen.empty()) return;
    waiting.push_back({&activity, phase, screen});
    // Highest priority first. The stable sort keeps activities of equal priority in the order in
    // which they were added.
    std::ranges::stable_sort(waiting, std::greater(),
                             [](const PopEvent& each) { return each.activity->Config().popPriority; });
}

void ActivityPopUps::Remove(const ActivityBase& activity) {
    std::erase_if(waiting, [&](const PopEvent& each) { return each.activity == &activity; });
}

template <class Condition>
void ActivityPopUps::ShowFirst(Condition condition) {
    // While this still refers to a screen that was opened here, no other one opens.
    if (shown) return;
    const auto first = std::ranges::find_if(waiting, condition);
    if (first != waiting.end()) shown = UIModule::Open(std::string(first->screen));
}

void ActivityPopUps::ShowNotice() {
    ShowFirst([](const PopEvent& each) {
        return each.phase == ActivityState::Notice && each.activity->Config().noticeAutoPop == 1;
    });
}

void ActivityPopUps::ShowLaunch(ActivityPopType moment) {
    ShowFirst([moment](const PopEvent& each) {
        return each.phase == ActivityState::Launch && each.activity->Config().launchPopType == moment;
    });
}

void ActivityPopUps::OnOpenUI(const Args* args) {
    const auto* screen = args->Get<BaseUI*>();
    if (!screen) return;
    std::erase_if(waiting, [&](const PopEvent& each) {
        // Compares paths, so a screen that the player opened also counts as shown.
        const ScreenKind* kind = framework::Screens::Find(each.screen);
        if (!kind || kind->path != screen->UIPath()) return false;
        // Handlers run while the queue is being filtered, so they must not call Add() or Remove().
        onShown(*each.activity, each.phase);
        return true;
    });
}

}  // namespace common
