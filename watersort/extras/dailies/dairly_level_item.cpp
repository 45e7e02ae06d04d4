/*
 * Draws one reward box and handles taps on it. What is reached, waiting or inside is asked from a
 * StageTrack, so the box works for any mode that implements it. SetData has to come before Refresh
 * or a tap, because there is no track until then. Showing the contents is reported through
 * onContentsShown, which lets the owner close other bubbles.
 */
#include "watersort/extras/dailies/dairly_level_item.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/rewards/reward_shower.h"

#include <fmt/format.h>

#include <array>

namespace watersort {

namespace {
// The bubble has room for three rewards; further ones aren't shown.
constexpr std::array<std::string_view, 3> showers = {"objRewardIcon01", "objRewardIcon02", "objRewardIcon03"};
}

void DairlyLevelItem::OnCreate() { AddClick(Get("imgGiftCloseIcon"), Bind<&DairlyLevelItem::OnTap>(this)); }

void DairlyLevelItem::SetData(StageTrack& newTrack, int newStage, int box) {
    track = &newTrack;
    stage = newStage;
    SetSprite(Get<Image>("imgGiftCloseIcon"), fmt::format("box-{}", box));
    SetSprite(Get<Image>("imgGiftOpenIcon"), fmt::format("box-{}-open", box));
    Get<Text>("texIndex")->SetWords(std::to_string(stage));
    ShowRewardInfo(false);
    Refresh();
}

void DairlyLevelItem::Refresh() {
    constexpr Color reachedInk{.996f, .584f, .278f}, ink{.353f, .380f, .502f};
    const bool isReached = track->IsReached(stage), isWaiting = track->IsWaiting(stage);
    // A stage that is reached but has nothing waiting counts as opened.
    const bool isOpen = isReached && !isWaiting;
    Get("LigEffObj")->SetActive(isWaiting);
    Get("imgGiftCloseIcon")->SetActive(!isOpen);
    Get("imgGiftOpenIcon")->SetActive(isOpen);
    Get("imgSelect")->SetActive(isReached);
    Get<Text>("texIndex")->SetColor(isReached ? reachedInk : ink);
}

void DairlyLevelItem::OnTap() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    // Without a waiting box, a tap only toggles the bubble.
    if (!track->IsWaiting(stage)) return ShowRewardInfo(!Get("objReward")->IsActive());
    track->OpenBox(stage);
    ShowRewardInfo(false);
    Refresh();
}

/// Shows or hides the bubble with the contents. It is as wide as they need.
void DairlyLevelItem::ShowRewardInfo(bool isShown) const {
    const Ref<Object> bubble = Get("objReward");
    bubble->SetActive(isShown);
    if (!isShown) return;
    constexpr float edge = 20, gap = 18;
    const std::vector<ComRewardData> rewards = track->RewardsOf(stage);
    float width = edge;
    for (size_t i = 0; i < showers.size(); ++i) {
        Object& shower = *Get(showers[i]).Get();
        shower.SetActive(i < rewards.size());
        if (i >= rewards.size()) continue;
        shower.transform.SetAnchoredPosition({width, shower.transform.AnchoredPosition().y});
        width += shower.Get<RewardShower>()->ShowReward(rewards[i]) + gap;
    }
    // Replaces the last gap with the edge. Rewards 60 and 80 wide start at 20 and 98 and leave
    // `width` at 196, so the bubble becomes 196 - 18 + 20 = 198 wide.
    bubble->transform.SetWidth(width - gap + edge);
    onContentsShown(stage);
}

}  // namespace watersort
