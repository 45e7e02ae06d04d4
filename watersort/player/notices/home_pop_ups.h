#pragma once
#include "common/base/single_class.h"
#include "engine/core/args.h"
#include "engine/core/handlers.h"
#include "framework/screens/base_ui.h"
#include "watersort/player/notices/pop_ui_type.h"

#include <set>

namespace watersort {

/// What waits for the player's next visits home: an event has begun, a mode is open, a reward is due. Each visit brings
/// one of them, so that the next level is never further away than a tap. First comes the page from which he went to the
/// level that he has left, then a reward, then the others in their order.
///
///     constexpr PopUIType firstFlag{3, "FirstPassFlagUI", "FirstPassLevelUI"};
///     HomePopUps::Instance().AddInPopUI(firstFlag);
class HomePopUps : public SingleClass<HomePopUps> {
public:
    HomePopUps();

    /// At any time. What waits already isn't added again, and neither is what this build has no screen for.
    void AddInPopUI(const PopUIType& type);
    /// The same for what may happen while the player is home: he sees it as soon as nothing covers home.
    void AddAtOnce(const PopUIType& type);
    /// It is over, or the player has found it by himself.
    void Withdraw(const PopUIType& type) { waiting.erase(type); }
    /// This visit will still bring one.
    bool IsWaiting() const { return isGreeting && !waiting.empty(); }
    /// Also between two of them.
    bool IsShowing() const { return isShowing; }

    /// The one of this visit, if home is open and it hasn't come yet.
    void ShowPopUI();
    /// Home may be free for the next one.
    Handlers<> onGone;
    /// The player comes home.
    void Greet();
    /// He goes on to another screen: what still waits comes with his next visit.
    void EndGreeting() { isGreeting = false; }
    /// He is there: whoever has an offer of the day adds it now.
    Handlers<> onGreet;

private:
    PopUIType TakeNext();
    void Show(const PopUIType& type);
    void OnScreenClosed(const Args* args);

    std::set<PopUIType> waiting;
    Ref<BaseUI> shown;
    bool isShowing = false, isGreeting = false;
};

}  // namespace watersort
