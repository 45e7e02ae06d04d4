#pragma once
#include "common/widgets/single_class.h"
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/notices/pop_ui_type.h"

#include <set>

namespace watersort {

/// What waits for the player's next visit home: an event has begun, a mode is open, a reward is due. There it comes one
/// after the other, each when the one before is really gone. Nobody asks for the next one:
///
///     HomePopUps::Instance().AddInPopUI(PopUIType::FirstPassFlagUI);
class HomePopUps : public SingleClass<HomePopUps> {
public:
    HomePopUps();

    /// At any time. What waits already isn't added again, and neither is what this build has no screen for.
    void AddInPopUI(PopUIType type);
    bool IsWaiting() const { return !waiting.empty(); }
    /// Also between two of them.
    bool IsShowing() const { return isShowing; }

    /// The next one, if home is open and shows none.
    void ShowPopUI();
    /// The one that was shown has gone: home is free for the next.
    Handlers<> onGone;
    /// The player comes home: a reward that is due greets him before everything else.
    void Greet() { isGreeting = true; }

private:
    PopUIType TakeNext();
    void Show(PopUIType type);
    void OnScreenClosed(const Args* args);

    std::set<PopUIType> waiting;
    Ref<BaseUI> shown;
    bool isShowing = false, isGreeting = false;
};

}  // namespace watersort
