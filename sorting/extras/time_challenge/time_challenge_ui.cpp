/*
 * Fills two small screens and connects their buttons: one shows a number of coins, the other
 * closes after a watched video or a click on btnLose.
 */
#include "sorting/extras/time_challenge/time_challenge_ui.h"

#include "common/widgets/ui_video_btn.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"

namespace sorting {

void TimeChallengeUI::OnCreate() {
    Get<Text>("textRewardGold")->SetWords("+" + std::to_string(GetArg<int>()));
    AddClick(Get<Button>("btnClose"), Bind<&TimeChallengeUI::CloseSelf>(this));
}

void ReviveUI::OnCreate() {
    Get<UIVideoBtn>("btnGetTimeByAD")->playCallbacks.Add(Bind<&ReviveUI::OnVideoResult>(this));
    AddClick(Get<Button>("btnLose"), Bind<&ReviveUI::CloseSelf>(this));
}

void ReviveUI::OnVideoResult(bool isWatched) {
    // Without a watched video the screen stays open, and the player can still press either button.
    if (isWatched) CloseSelf();
}

}  // namespace sorting
