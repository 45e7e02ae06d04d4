#pragma once
#include "common/activities/activity_base.h"
#include "engine/core/handlers.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/base_ui.h"

#include <map>

namespace common {

/// The screens of activities that come up by themselves: one when an activity is announced, one when it has begun. They
/// wait for each other, the most important first.
class ActivityPopUps : public Tracked {
public:
    struct Screens {
        std::string notice, launch;  ///< names; empty when there is none
    };
    void Bind(int activity, Screens names) { screens[activity] = std::move(names); }
    const Screens& Of(int activity) { return screens[activity]; }

    void Begin();
    /// An activity is in a phase whose screen hasn't come up yet.
    void Add(const ActivityBase& activity);
    void Remove(const ActivityBase& activity);
    /// The first announcement that may come up by itself.
    void ShowNotice();
    /// The first of those that wait for this moment.
    void ShowLaunch(ActivityPopType moment);

    /// The screen of that phase has come up, whoever opened it.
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
