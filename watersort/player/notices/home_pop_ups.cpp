#include "watersort/player/notices/home_pop_ups.h"

#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "watersort/global_event_type.h"

#include <algorithm>

namespace watersort {

HomePopUps::HomePopUps() {
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&HomePopUps::OnScreenClosed>(this));
}

void HomePopUps::AddInPopUI(const PopUIType& type) {
    if (Screens::Find(type.screen))
        waiting.insert(type);
    else
        CLog::Log(type.name, " never comes: its screen isn't registered");
}

void HomePopUps::AddAtOnce(const PopUIType& type) {
    AddInPopUI(type);
    isGreeting = true;
    onGone();
}

void HomePopUps::Greet() {
    onGreet();
    isGreeting = true;
}

void HomePopUps::ShowPopUI() {
    if (isShowing || !IsWaiting() || !UIModule::GetUI("HomeMenuUI")) return;
    isGreeting = false;
    Show(TakeNext());
}

PopUIType HomePopUps::TakeNext() {
    const PopUIType next = *std::ranges::max_element(waiting, {}, &PopUIType::turn);
    waiting.erase(next);
    return next;
}

void HomePopUps::Show(const PopUIType& type) {
    CLog::LogByColor("00FF00", fmt::format("ShowPopUI:{}", type.name));
    shown = UIModule::Open(type.screen, type.args ? type.args() : Args());
    isShowing = true;
}

void HomePopUps::OnScreenClosed(const Args*) {
    if (shown) return;
    isShowing = false;
    onGone();
}

}  // namespace watersort
