/*
 * Fills one shop tile from a table row and the player's record of that skin, and reports a tap on
 * an owned skin through onChosen. Show has to run first, because OnClick, Progress and Row
 * dereference the row that it stores. It runs again once a video has unlocked the skin.
 */
#include "parking/extras/mall/skin_mall_item.h"

#include "common/widgets/state_component.h"
#include "common/widgets/ui_video_btn.h"
#include "common/widgets/watched_videos.h"
#include "parking/player/progress/challenge_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/skins/skin_gain.h"

namespace parking {

void SkinMallItem::OnCreate() { AddClick(Get<Button>("btn_click"), Bind<&SkinMallItem::OnClick>(this)); }

std::optional<int> SkinMallItem::Progress() const {
    // The current level is still to be won, so a player at level 8 has 7 done.
    if (row->Way() == SkinWay::Level) return CurrentLevel() - 1;
    if (row->Way() == SkinWay::Challenges) return Challenges().SuccessCount();
    return std::nullopt;
}

void SkinMallItem::Show(const SkinMallConfig& newRow) {
    row = &newRow;
    OfferVideo();
    const GameSkinData record = Skins().Get(row->skin_id);
    const bool isOwned = Skins().IsOwned(row->skin_id);
    const bool isReady = record.Status() == SkinStatus::ReadyForVideo;
    const std::optional<int> progress = isOwned ? std::nullopt : Progress();
    SetSpriteNow(Get<Image>("Icon"), row->skin_icon, row->skin_iconAtlas);
    Get("unlock_progress_di")->SetActive(progress.has_value());
    if (progress) Get<Text>("unlock_progress")->SetWords(fmt::format("{}/{}", *progress, row->skin_unlock_condition));
    Get("lockImg")->SetActive(!isOwned && !isReady);
    Get<StateComponent>("lockImg")->SetState(progress ? "lock1" : "lock2");
    Get("objVideoBtn")->SetActive(isReady);
    Get("RP")->SetActive(
        isReady || (isOwned && record.RP_status == 0 && row->Way() != SkinWay::Shares && row->Way() != SkinWay::Free));
    ShowChosen(false);
}

void SkinMallItem::ShowChosen(bool isChosen) {
    Get("sel_img")->SetActive(isChosen);
    if (isChosen) Get("RP")->SetActive(false);
}

void SkinMallItem::OnClick() {
    if (Skins().IsOwned(row->skin_id)) onChosen(row->skin_id);
}

void SkinMallItem::OfferVideo() {
    const Ref<UIVideoBtn> video = Get<UIVideoBtn>("btn_video");
    if (!video) return;
    // Show can run more than once on a tile, so the callbacks of an earlier call are dropped
    // first.
    video->playCallbacks.Clear();
    // The number is captured by value, since the tile may be gone when the video ends. The skin is
    // given even then, and just the redraw needs the tile.
    AddWatched(video, *this, [skin = row->skin_id](const Ref<SkinMallItem>& self) {
        if (Skins().StatusOf(skin) != SkinStatus::ReadyForVideo) return;
        GainSkin(skin);
        if (!self) return;
        self->Show(*self->row);
        // Show has removed the highlight, and the shop sets it again when it handles the choice.
        self->onChosen(skin);
    });
}

void SkinMallItem::Dispose() {
    if (sceneObject) sceneObject->Destroy();
    UIObject::Dispose();
}

}  // namespace parking
