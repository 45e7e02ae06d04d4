/*
 * Queues pop-ups and shows them one at a time over the home screen. ShowPopUI() takes one entry
 * from the queue and blocks further ones through isShowing until the pop-up has closed. Then
 * onGone tells the listeners, who can ask for the next.
 */
#include "watersort/player/notices/home_pop_ups.h"

#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/global_event_type.h"

#include <utility>

namespace watersort {

HomePopUps::HomePopUps() {
    MsgDispatcher::AddEventListener(GlobalEventType::OpenUI, Bind<&HomePopUps::OnScreenOpened>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&HomePopUps::OnScreenClosed>(this));
}

void HomePopUps::AddInPopUI(const PopUIType& type) {
    // The visible pop-up has already left the queue, so the set alone would not notice this
    // duplicate.
    if (shown && type.name == shownName) return;
    if (Screens::Find(type.screen))
        waiting.insert(type);
    else
        CLog::Log(type.name, " will not be shown, because its screen is not registered");
}

void HomePopUps::AddAndShow(const PopUIType& type) {
    AddInPopUI(type);
    // Nothing has closed here; the same signal is used to prompt the listeners.
    onGone();
}

void HomePopUps::Greet() {
    onGreet();
    hasJustCome = true;
}

void HomePopUps::ShowPopUI() {
    if (!isShowing && IsWaiting() && UIModule::GetUI("HomeMenuUI")) Show(TakeNext());
}

PopUIType HomePopUps::TakeNext() {
    // Only the first pop-up taken after Greet() prefers one with opensVisit; the flag is used up
    // even if none is found. Otherwise the first in the set's order is taken. The queue must not
    // be empty, which ShowPopUI() checks.
    const auto greeting =
        std::exchange(hasJustCome, false) ? std::ranges::find_if(waiting, &PopUIType::opensVisit) : waiting.end();
    return waiting.extract(greeting == waiting.end() ? waiting.begin() : greeting).value();
}

void HomePopUps::Show(const PopUIType& type) {
    CLog::LogByColor("00FF00", fmt::format("ShowPopUI:{}", type.name));
    shown = UIModule::Open(type.screen, type.args ? type.args() : Args());
    shownName = type.name;
    isShowing = true;
}

void HomePopUps::OnScreenOpened(const Args* screen) {
    if (AdjustToolMono::Instance().IsQuickPassTest() && shown == screen->Get<BaseUI*>())
        tasks.Run(&HomePopUps::PutAway, this);
}

/// Closes the pop-up when the game plays by itself, since nobody reads it.
Task<> HomePopUps::PutAway() {
    co_await NextFrame();  // so that the other listeners find the screen open
    if (shown) UIModule::Close(*shown.Get());
}

void HomePopUps::OnScreenClosed(const Args*) {
    // While the pop-up still exists, the event belongs to another screen. If none is open, the
    // closing of any screen calls onGone too.
    if (shown) return;
    isShowing = false;
    onGone();
}

}  // namespace watersort
