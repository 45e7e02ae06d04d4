/*
 * Presents LevelControl::LastResult() and leads on to the next level. InitializeComponent()
 * fetches the widgets that the other methods use, OnCreate() chooses the layout, and OpenLater()
 * starts the animations and connects the buttons. Claiming the coins or finishing a video goes
 * through FlyGold() to Leave(), while a level without coins goes from OnNext() to Leave(). These
 * paths share isLeaving, so only the first of them takes effect.
 */
#include "sorting/home/settlement/settle_ui.h"

#include "common/tables/table.h"
#include "common/widgets/watched_videos.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "sdk/ads/ads_manager.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/home/title/fly_ui.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/coins/item_manager.h"

#include <fmt/format.h>

#include <cmath>

namespace sorting {

namespace {

constexpr int full = 100;
constexpr int raysEffect = 1002, petalsEffect = 1003;

const LevelControl::Result& Result() { return LevelControl::Instance().LastResult(); }

}  // namespace

void SettleUI::InitializeComponent() {
    state = Get<StateComponent>("State");
    meter = Get<SwingMono>("imgRate");
    txtProgress = Get<Text>("txtProgress");
    textRateGold = Get<Text>("textRateGold");
    ImgReward = Get<Image>("ImgReward");
    imgProgressFill = Get<Image>("imgProgressFill");
    ranks = Get<RankClimb>("ranks");
}

void SettleUI::OnCreate() {
    const bool hasGold = Result().gold > 0;
    const bool hasVideo = hasGold && AdsManager::Instance().isVideoReady();
    Get<Text>("textCommonGold")->SetWords(fmt::format("+{}", Result().gold));
    // Without gold there is only the way on; with gold, the video offer appears only if a video is
    // ready at this moment.
    state->SetState(!hasGold ? "noReward" : hasVideo ? "reward" : "rewardNoAD");
    // The delay applies only if there is a video to choose instead of the plain claim.
    if (hasVideo && ProcessControl::Instance().IsNextBtnDelay()) DelayClaim();
    if (!Result().score.IsFull()) Get<Text>("txtTitle")->SetWords(LangModule::Get("Shed_Done"));
    RevealStars();
    ranks->Show(Result().rise);
    // With an EvaluateLevel of 5, this asks when CurrentLevel is 6.
    if (Progress().CurrentLevel == Setting().EvaluateLevel + 1) LevelControl::Instance().AskForRating();
}

void SettleUI::DelayClaim() {
    constexpr float wait = 1.5f, seconds = .25f;
    const Ref<AlphaGroup> claim = Get<AlphaGroup>("btnCommonGold");
    claim->alpha = 0;
    claim->usable = false;
    // The button becomes usable when the fade ends, 1.5 + 0.25 = 1.75 seconds after the call.
    FadeTo(claim->object, 1, seconds).After(wait).Then({this, [claim] { claim->usable = true; }});
}

void SettleUI::RevealStars() {
    constexpr float popSeconds = 1.1f, gap = .4f;
    const char* stars[] = {"imgFirstStar", "imgSecondStar", "imgThirdStar"};
    for (int i = 0; i < 3; ++i) {
        Object& star = *Get(stars[i]).Get();
        star.SetActive(i < Result().score.Stars());
        star.transform.SetScale(0);
        // The stars start at 0, 0.4 and 0.8 seconds, so the third one settles after 1.9 seconds.
        ScaleTo(star, 1, popSeconds).Eased(Ease::OutElastic).After(gap * float(i));
    }
}

void SettleUI::OpenLater() {
    EffectModule::Show(raysEffect, *Get("effectParent").Get());
    ShowRewardProgress();
    constexpr float untilStarsShine = 1;
    Sequence().Wait(untilStarsShine).Call(Bind<&RankClimb::Move>(ranks.Get())).Run(*this);
    AddClick(Get<Button>("btnCommonGold"), Bind<&SettleUI::OnClaimGold>(this));
    AddClick(Get<Button>("BtnNoGoldNext"), Bind<&SettleUI::OnNext>(this));
    if (const auto video = Get<UIVideoBtn>("btnGetGoldByAD")) {
        video->clickEvent.Add(Bind<&SettleUI::OnVideoButton>(this));
        video->playCallbacks.Add(Bind<&SettleUI::OnVideoResult>(this));
        // PayVideo() runs even if the screen is gone by the time the video ends. Only the flight
        // of the coins needs the screen, hence the test of self.
        AddWatched(video, *this, [](const Ref<SettleUI>& self) {
            LevelControl::Instance().PayVideo();
            if (self) self->FlyGold("imgCommonGold");
        });
    }
    // The value of this tween is ignored. It only serves to call ShowVideoGold() again and again
    // while the pointer swings.
    if (Result().gold > 0) Change(*this, 0, 1, 1, [this](float) { ShowVideoGold(); }).Restart();
}

void SettleUI::ShowVideoGold() {
    // Writes the text only when the factor changes. The pointer's factor starts at 1 and
    // shownRatio at 0, so the first call gets through. With 50 coins and a factor of 3 the text is
    // +150.
    if (!meter || meter->GetRatio() == shownRatio) return;
    shownRatio = meter->GetRatio();
    textRateGold->SetWords(fmt::format("+{}", shownRatio * Result().gold));
}

// ---- the next dress

void SettleUI::ShowRewardProgress() {
    // If the result names no dress from the table, the bar shows the score of the level instead,
    // starting from 0.
    const SceneSkinConfig* dress = TableOf<SceneSkinConfig>().Find(Result().dress);
    if (!dress) {
        ImgReward->SetColor({1, 1, 1, 1});
        return AnimateProgress(0, Result().score.Percent(), false);
    }
    SetSprite(ImgReward, dress->ImgPath, dress->AtlasName);
    AnimateProgress(Result().reachedBefore, Result().reached, true);
}

void SettleUI::AnimateProgress(int from, int to, bool isReward) {
    state->SetState(isReward ? "RewardProgress" : "LevelProgress");
    // Kept in a member so that CloseBefore() can end the tween before the screen closes.
    progress = Change(*this, float(from), float(to), isReward ? 1 : 2, [this](float value) {
        txtProgress->SetWords(fmt::format("{} %", int(std::lround(value))));
        imgProgressFill->SetFill(value / full);
    });
    // Only progress towards a dress can win one: going from 60 to 100 calls OnDressWon(), but a
    // level score of 100 does not.
    if (isReward && to == full) progress.Then(Bind<&SettleUI::OnDressWon>(this));
}

void SettleUI::OnDressWon() {
    state->SetState("RewardWon");
    ImgReward->SetColor({1, 1, 1, 1});
    PunchScale(ImgReward->object, .25f, .6f, 2);
    EffectModule::Show(petalsEffect, *ImgReward->object.Parent());
}

// ---- coins, and on to the next level

void SettleUI::OnVideoButton(bool isReady) {
    // A ready video holds the pointer at the factor the player pressed on; otherwise it swings on.
    // The next line passes that factor to LevelControl.
    meter->isStopped = isReady;
    LevelControl::Instance().offeredRatio = meter->GetRatio();
}

void SettleUI::OnVideoResult(bool isWatched) {
    // After an abandoned video the pointer swings again, so the player can try for another factor.
    // After a watched one it stays.
    if (!isWatched) meter->isStopped = false;
}

void SettleUI::OnClaimGold() {
    meter->isStopped = true;
    FlyGold("imgGoldAD");
}

void SettleUI::FlyGold(const char* from) {
    if (std::exchange(isLeaving, true)) return;
    Get<UIVideoBtn>("btnGetGoldByAD")->SetEnabled(false);  // or a video could start while the coins fly
    TitleUI* title = UIModule::GetUI<TitleUI>();
    FlyUI* coins = UIModule::GetUI<FlyUI>();
    // Without a title screen the coins have no target, so the screen leaves at once. Otherwise
    // Leave() waits for the end of the flight.
    if (!title || !coins || !title->isInstance) return Leave();
    coins->FlyCoins(*Get(from).Get(), title->GoldIcon(), Bind<&SettleUI::Leave>(this));
}

void SettleUI::OnNext() {
    // Shares the flag with FlyGold(), so a second click cannot start the next level twice.
    if (std::exchange(isLeaving, true)) return;
    Leave();
}

void SettleUI::Leave() {
    LevelControl::Instance().StartGameCheckSkinUI();
    CloseSelf();
}

void SettleUI::CloseBefore() { KillTween(progress, true); }

}  // namespace sorting
