/*
 * Shows rewards one at a time: adding a reward and the closing of a screen both try to open the
 * next pop-up, which has no effect while one is open or the list is empty.
 */
#include "watersort/player/rewards/reward_pops.h"

#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "watersort/global_event_type.h"

namespace watersort {

namespace {
constexpr std::string_view rewardScreen = "GetTaskRewardUI";
}

RewardPops::RewardPops() {
    MsgDispatcher::AddEventListener(GlobalEventType::CloseUI, Bind<&RewardPops::OnScreenClosed>(this));
}

void RewardPops::Add(const RewardGetPop& pop) {
    if (!Screens::Find(rewardScreen)) return;
    waiting.push_back(pop);
    ShowRewardPop();
}

void RewardPops::ShowRewardPop() {
    if (waiting.empty() || UIModule::GetUI(rewardScreen)) return;
    // Copied because pop_back() destroys the element, and removed before the pop-up opens.
    const RewardGetPop pop = waiting.back();
    waiting.pop_back();
    UIModule::Open(rewardScreen, Args(pop.itemType, pop.param01, pop.param02, pop.isNeedFlyAnim));
}

void RewardPops::OnScreenClosed(const Args*) { ShowRewardPop(); }

}  // namespace watersort
