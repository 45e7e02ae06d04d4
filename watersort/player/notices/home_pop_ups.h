#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/notices/pop_ui_type.h"

#include <algorithm>
#include <functional>
#include <set>

namespace watersort {

/// What waits for the player at home: an event has begun, a mode is open, a reward is due. One comes after the other,
/// each when the one before is closed.
///
///     constexpr PopUIType firstFlag{3, "FirstPassFlagUI", "FirstPassLevelUI"};
///     HomePopUps::Instance().AddInPopUI(firstFlag);
class HomePopUps : public SingleClass<HomePopUps> {
public:
    HomePopUps();

    /// At any time. What waits already or is being read isn't added again, and neither is what this build has no screen
    /// for.
    void AddInPopUI(const PopUIType& type);
    /// The same for what may happen while the player is home: he sees it as soon as nothing covers home.
    void AddAtOnce(const PopUIType& type);
    /// It is over, or the player has found it by himself.
    void Withdraw(const PopUIType& type) { waiting.erase(type); }
    bool IsWaiting() const { return !waiting.empty(); }
    /// More waits than what opens the visit.
    bool IsCrowded() const { return std::ranges::any_of(waiting, std::logical_not<>(), &PopUIType::opensVisit); }
    /// Also between two of them.
    bool IsShowing() const { return isShowing; }

    /// The next one, if home is open.
    void ShowPopUI();
    /// It waits no longer.
    PopUIType TakeNext();
    /// Home may be free for the next one.
    Handlers<> onGone;
    /// The player comes home.
    void Greet();
    /// He is there: whoever has an offer of the day adds it now.
    Handlers<> onGreet;

private:
    void Show(const PopUIType& type);
    void OnScreenOpened(const Args* screen);
    Task<> PutAway();
    void OnScreenClosed(const Args* args);

    std::set<PopUIType> waiting;
    Ref<BaseUI> shown;
    std::string_view shownName;
    bool isShowing = false, hasJustCome = false;
    TaskScope tasks;
};

}  // namespace watersort
