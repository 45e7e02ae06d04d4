#pragma once
#include "common/activities/activity_base.h"
#include "engine/core/handlers.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/base_ui.h"

#include <map>

namespace common {

/// The screens of activities that open by themselves: one when the activity is announced, and one when it is running.
/// They open one after the other, the one with the highest priority first.
class ActivityPopUps : public Tracked {
public:
    struct Screens {
        std::string notice, launch;  ///< names of the screens; empty: none opens
    };
    void Bind(int activity, Screens names) { screens[activity] = std::move(names); }
    const Screens& Of(int activity) { return screens[activity]; }

    void Begin();
    /// Queues the screen of the activity's current phase.
    void Add(const ActivityBase& activity);
    void Remove(const ActivityBase& activity);
    /// Opens the first queued announcement that may open by itself.
    void ShowNotice();
    /// Opens the first queued screen of a running activity that waits for this moment.
    void ShowLaunch(ActivityPopType moment);

    /// Called when the screen for an activity's phase has opened, whether by itself or by the player.
    Handlers<const ActivityBase&, ActivityState> onShown;

private:
    struct PopEvent {
        const ActivityBase* activity;
        ActivityState phase;
        std::string screen;
    };
    template <class Condition>
    void ShowFirst(Condition condition);
    void OnOpenUI(const Args* args);

    std::map<int, Screens> screens;
    std::vector<PopEvent> waiting;
    Ref<BaseUI> shown;
};

}  // namespace common
