/*
 * Shows the player's gold and an ad after a lost level, and offers two ways on: starting the level
 * again, or skipping it after a video. Both share isLeaving, so only the first one counts.
 */
#include "parking/home/results/game_level_fail_ui.h"

#include "common/widgets/watched_videos.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/next_level.h"
#include "parking/player/record/user_data.h"

namespace parking {

void GameLevelFailUI::OnCreate() {
    Get<Text>("texCoinNum")->SetWords(std::to_string(Player().GetGold()));
    feedAd.Show(Get("InformationFlowRoot"));
    AddClick(Get<Button>("btn_tryAgain"), Bind<&GameLevelFailUI::TryAgain>(this));
    AddWatched(Get<UIVideoBtn>("btn_skipLevel"), *this, [](const Ref<GameLevelFailUI>& self) {
        // The reference is empty if the screen is gone by the time the video ends.
        if (!self || std::exchange(self->isLeaving, true)) return;  // the player has already tried again
        self->CloseSelf();
        NextLevel::Instance().Leave(NextLevel::From::Skip);
    });
}

void GameLevelFailUI::TryAgain() {
    if (std::exchange(isLeaving, true)) return;
    CloseSelf();
    LevelControl::Instance().StartCurrentLevel();
}

}  // namespace parking
