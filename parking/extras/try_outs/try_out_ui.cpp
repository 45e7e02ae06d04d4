/*
 * Handles the start and the end of a loan of a courtyard skin. Each button leads to
 * NextLevel::GoOn with the argument that the screen was opened with, so the game continues
 * whatever the player decides. The way out without a video appears after a delay.
 */
#include "parking/extras/try_outs/try_out_ui.h"

#include "common/widgets/watched_videos.h"
#include "parking/extras/try_outs/new_env_skin_ui.h"
#include "parking/extras/try_outs/try_outs.h"
#include "parking/level/play/next_level.h"
#include "parking/player/skins/skin_gain.h"

namespace parking {

namespace {
constexpr double untilWayOn = 1.5;
}

void TryOutUI::OnCreate() {
    SetTexturesSprite(Get<Image>("skinIcon"), CourtyardPicture(GetArg<int>()), true);
    AddClick(Get<Button>("btnTryOut"), Bind<&TryOutUI::Try>(this));
    AddClick(Get<Button>("btnCancel"), Bind<&TryOutUI::GoOn>(this));
    tasks.Run(ShowLater, Get("btnCancel"), untilWayOn);
}

void TryOutUI::Try() {
    TryOuts::Begin(GetArg<int>());
    GoOn();
}

void TryOutUI::GoOn() {
    NextLevel::Instance().GoOn(GetArg<NextLevel::From>());
    CloseSelf();
}

void TryOutOverUI::OnCreate() {
    SetTexturesSprite(Get<Image>("skinIcon"), CourtyardPicture(GetArg<int>()), true);
    AddClick(Get<Button>("btnCancel"), Bind<&TryOutOverUI::GiveBack>(this));
    if (const Ref<UIVideoBtn> video = Get<UIVideoBtn>("btnTryGet")) {
        video->playCallbacks.Add(Bind<&TryOutOverUI::OnVideo>(this));
        AddWatched(video, *this, [skin = GetArg<int>()](const Ref<TryOutOverUI>& self) {
            // The skin is given even if the screen is gone, and just the step to the next level
            // needs it.
            GainSkin(skin);
            if (self) self->Leave();
        });
    }
    tasks.Run(ShowLater, Get("btnCancel"), untilWayOn);
}

void TryOutOverUI::OnVideo(bool isWatched) {
    // A video that was not watched to the end counts as a refusal, so the skin goes back.
    if (!isWatched) GiveBack();
}

void TryOutOverUI::GiveBack() {
    // Once the screen is leaving, a late tap must not take back a skin that the player has just
    // gained.
    if (isLeaving) return;
    TryOuts::GiveBack();
    Leave();
}

void TryOutOverUI::Leave() {
    if (std::exchange(isLeaving, true)) return;
    NextLevel::Instance().GoOn(GetArg<NextLevel::From>());
    CloseSelf();
}

}  // namespace parking
