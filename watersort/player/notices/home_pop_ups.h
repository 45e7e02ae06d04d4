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
    /// Adds a pop-up that may come while the player is already at home. It opens as soon as no other screen covers the
    /// home screen.
    void AddAndShow(const PopUIType& type);
    /// Removes a pop-up that is no longer needed, because it is outdated or the player has already seen its content.
    void Withdraw(const PopUIType& type) { waiting.erase(type); }
    bool IsWaiting() const { return !waiting.empty(); }
    /// Whether any pop-ups are waiting, not counting those that open first when the player comes home.
    bool HasOtherPopUps() const { return std::ranges::any_of(waiting, std::logical_not<>(), &PopUIType::opensVisit); }
    /// Whether a pop-up is open. Stays true until its closing animation has ended.
    bool IsShowing() const { return isShowing; }

    /// Opens the next pop-up, if the home screen is open and shows no other one.
    void ShowPopUI();
    /// Removes the next pop-up from the queue and returns it.
    PopUIType TakeNext();
    /// Called when a screen has closed or AddAndShow() has added a pop-up, so that the home screen can open the next
    /// one.
    Handlers<> onGone;
    /// Lets features add their daily offers. Called when the player comes home, and when a new day begins there.
    void Greet();
    /// Called when the player comes home, and when a new day begins there, so that features can add their daily offers.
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
