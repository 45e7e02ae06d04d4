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

/// The queue of pop-ups that are shown at home: an event has begun, a mode was unlocked, a reward is due. Each one
/// opens when the previous one was closed.
///
///     constexpr PopUIType firstFlag{3, "FirstPassFlagUI", "FirstPassLevelUI"};
///     HomePopUps::Instance().AddInPopUI(firstFlag);
class HomePopUps : public SingleClass<HomePopUps> {
public:
    HomePopUps();

    /// Adds a pop-up to the queue, at any time. Ignores those that are already waiting or open, and those whose screen
    /// is not part of this build.
    void AddInPopUI(const PopUIType& type);
    /// Like AddInPopUI(), for news that can come while the player is at home: the pop-up opens as soon as nothing
    /// covers home.
    void AddAndShow(const PopUIType& type);
    /// Removes a pop-up that is no longer needed, because it is outdated or the player has already seen its content.
    void Withdraw(const PopUIType& type) { waiting.erase(type); }
    bool IsWaiting() const { return !waiting.empty(); }
    /// Whether other pop-ups are waiting than those that open a visit.
    bool HasOtherPopUps() const { return std::ranges::any_of(waiting, std::logical_not<>(), &PopUIType::opensVisit); }
    /// Whether a pop-up is open. Stays true until its closing animation has ended.
    bool IsShowing() const { return isShowing; }

    /// Opens the next pop-up if the home screen is open.
    void ShowPopUI();
    /// Removes the next pop-up from the queue and returns it.
    PopUIType TakeNext();
    /// Called when home may be free for the next pop-up.
    Handlers<> onGone;
    /// Begins a visit. Called when the player comes home, and when a new day begins there.
    void Greet();
    /// Called when a visit begins, so that features can add their daily offers.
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
