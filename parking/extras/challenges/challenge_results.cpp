/*
 * Shows the result of a challenge. The success screen counts up the gold and then lets the player
 * go on. The failure screen picks its texts and its video offer from a table by the reason for the
 * loss. A watched video continues the challenge or starts it anew, while the other button returns
 * to the numbered levels.
 */
#include "parking/extras/challenges/challenge_results.h"

#include "common/widgets/ui_video_btn.h"
#include "common/widgets/watched_videos.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "parking/base/screens/gold_count.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/next_level.h"
#include "parking/player/record/user_data.h"

namespace parking {

namespace {

/// The texts and elements for each reason.
struct Failure {
    // Each reason needs exactly one row in the table below, or the failure screen stays without
    // texts and an offer.
    ChallengeFailReason reason;
    std::string_view face, title, tip, offer, button;
};
constexpr Failure failures[] = {
    {ChallengeFailReason::OutStep, "emj_Fail2", "1059", "Yard_OneMoreTry", "objAdd_stepAD", "btn_add_step"},
    {ChallengeFailReason::HitNPC, "emj_Fail1", "1015", "Yard_FailTip", "objTryAgainAD", "btn_tryAgain"},
    {ChallengeFailReason::OutTime, "emj_Fail4", "1060", "Yard_OneMoreTry", "objAdd_timeAD", "btn_add_time"},
};

/// Returns the tip for a failure. If the player wasn't close to a win, it only tells how many cars are left.
std::string TipFor(const Failure& failure) {
    if (failure.reason == ChallengeFailReason::HitNPC || CurrentChallenge().IsNearlyWon())
        return LangModule::Get(failure.tip);
    return LangModule::GetFormat("Yard_CarsLeft", {std::to_string(GameManager::Instance()->CarsLeft())});
}

/// Returns to the numbered levels. A lent courtyard may have to be given back first.
void LeaveChallenge() { NextLevel::Instance().Leave(NextLevel::From::Challenge); }

}  // namespace

void GameChallengeSuccessUI::OnCreate() {
    const int reward = GetArg<int>(), gold = Player().GetGold();
    Get<Text>("add_gold_Text")->SetWords(fmt::format("+{}", reward));
    Get("btnNext")->SetActive(false);
    // OnWon has already paid the reward, so the count starts below the current gold: with 250 gold
    // and a reward of 50 it runs from 200 to 250. The button appears when it is done.
    CountGold(*this, Get<Text>("gold_Text"), gold - reward, gold,
              Delegate<void()>(this, [this] { Show(Get("btnNext")); }));
    AddClick(Get<Button>("btnNext"), Bind<&GameChallengeSuccessUI::Next>(this));
    petals = EffectModule::Show(5, {.parent = Get("petals").Get(), .order = EffectPlace::asDrawn});
}

// The effect was started through EffectModule, so it is also ended there, by the handle kept in
// OnCreate.
void GameChallengeSuccessUI::CloseBefore() { EffectModule::Close(petals); }

void GameChallengeSuccessUI::Next() {
    CloseSelf();
    LeaveChallenge();
}

void GameChallengeFailUI::OnCreate() {
    const auto reason = GetArg<ChallengeFailReason>();
    Get<Text>("texCoinNum")->SetWords(std::to_string(Player().GetGold()));
    feedAd.Show(Get("InformationFlowRoot"));
    for (const Failure& failure : failures) {
        // This comes before the check of the reason, so that the offers for the other reasons are
        // hidden.
        Get(failure.offer)->SetActive(failure.reason == reason);
        if (failure.reason != reason) continue;
        SetSpriteNow(Get<Image>("emoji"), failure.face, "GameSceneNew");
        Get<Text>("FailTitle")->SetWords(LangModule::Get(failure.title));
        Get<Text>("txtTip")->SetWords(TipFor(failure));
        // More swipes or seconds don't help after a walker was hit, so this video leads to a new
        // start instead of GoOn.
        const bool startsAnew = reason == ChallengeFailReason::HitNPC;
        AddWatched(Get<UIVideoBtn>(failure.button), *this, [startsAnew](const Ref<GameChallengeFailUI>& self) {
            // The video and the leave button share isLeaving, and whichever comes first decides.
            // The other then does nothing, so the challenge isn't both left and continued.
            if (!self || std::exchange(self->isLeaving, true)) return;  // the player has left the challenge
            self->CloseSelf();
            if (startsAnew)
                NextLevel::Instance().Leave(NextLevel::From::LostChallenge);
            else
                CurrentChallenge().GoOn();
        });
    }
    AddClick(Get<Button>("btn_Con"), Bind<&GameChallengeFailUI::Leave>(this));
    // The button to leave appears after two seconds, later than the video offer.
    tasks.Run(ShowLater, Get("btn_Con"), 2.);
}

void GameChallengeFailUI::Leave() {
    if (std::exchange(isLeaving, true)) return;
    CloseSelf();
    LeaveChallenge();
}

}  // namespace parking
