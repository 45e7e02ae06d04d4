/*
 * Shows the result of a won level and leads the player on. OnCreate fills the screen from its
 * Result, then two things run side by side: the gold is counted up, and the bar of the courtyard
 * fills. If the courtyard is complete, the end of the bar opens the offer, which answers through
 * global messages. The way on appears when the gold is counted or, if there is an offer, when that
 * has closed. Continue then hands over to NextLevel, and the village button to VillageDoor.
 */
#include "parking/home/results/game_complete_ui.h"

#include "engine/ui/alpha_group.h"
#include "framework/effects/effect_module.h"
#include "framework/language/lang_module.h"
#include "framework/tools/random_helper.h"
#include "parking/base/screens/gold_count.h"
#include "parking/base/screens/overlays.h"
#include "parking/global_event_type.h"
#include "parking/level/play/next_level.h"
#include "parking/level/play/village_door.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"

#include <cmath>

namespace parking {

namespace {
constexpr const char* offer = "NewEnvSkinUI";  ///< the screen that offers an earned courtyard
}

void GameCompleteUI::InitializeComponent() {
    btnContinue = Get("btn_continue");
    addGold = Get("add_gold");
    envGo = Get("envGo");
    unlockVillage = Get("objUnlockKelpBtn");
    norBanner = Get("imgNorBanner");
    villageBanner = Get("imgKelpBanner");
    villageIcon = Get("imgKelpIcon");
    title = Get<Text>("title_txt");
    goldText = Get<Text>("gold_Text");
    shareText = Get<Text>("env_slider_text");
    envImage = Get<Image>("envImage");
    shareBar = Get<Slider>("env_Slider");
}

void GameCompleteUI::OnCreate() {
    result = GetArg<Result>();
    // The player's gold already contains the reward, so the count starts without it: 500 gold with
    // a reward of 50 is first shown as 450.
    goldText->SetWords(std::to_string(Player().GetGold() - result.reward));
    Get<Text>("add_gold_Text")->SetWords(fmt::format("+{}", result.reward));
    title->SetWords(LangModule::Get(std::to_string(RandomHelper::Random(2010, 2013))));
    btnContinue->SetActive(false);
    effect = EffectModule::Show(5, {.parent = Get("petals").Get(), .order = EffectPlace::asDrawn});

    const SkinMallConfig* earned = TableOf<SkinMallConfig>().Find(result.earned);
    if (earned) ShowEarned(*earned);
    const bool isVillageNew = OpensVillage();
    if (isVillageNew) ShowVillage();
    // The ad is shown only if there is neither a courtyard to earn nor a village to announce.
    if (!earned && !isVillageNew) {
        envGo->SetActive(false);
        feedAd.Show(Get("InformationFlowRoot"));
    }
    AddClick(Get<Button>("btn_continue"), Bind<&GameCompleteUI::Continue>(this));
    AddClick(Get<Button>("btn_continue01"), Bind<&GameCompleteUI::Continue>(this));
    AddClick(Get<Button>("btnEnterKelp"), Bind<&GameCompleteUI::EnterVillage>(this));

    const auto listen = [](std::string_view message, auto handler) {
        MsgDispatcher::AddEventListener(message, std::move(handler));
    };
    listen(GlobalEventType::GameCompleteUI_Hide, Bind<&GameCompleteUI::OnOfferShown>(this));
    listen(GlobalEventType::GameCompleteUI_SetNewSkinGet, Bind<&GameCompleteUI::OnSkinTaken>(this));
    listen(GlobalEventType::GameCompleteUI_SetLostGet, Bind<&GameCompleteUI::OnSkinDeclined>(this));
    listen(GlobalEventType::GameCompleteUI_OnCloseNewEnvSkinWin, Bind<&GameCompleteUI::OnOfferClosed>(this));
    // Lets a message do the same as the button; its arguments are ignored.
    listen(GlobalEventType::GameCompleteUI_ContinueClick,
           Delegate<void(const Args*)>(this, [this](const Args*) { Continue(); }));
    tasks.Run(&GameCompleteUI::PayOut, this);
}

Task<> GameCompleteUI::PayOut() {
    co_await Seconds(.667f);  // game time, which stands still during an ad
    // The button to go on is still hidden here and depends on ShowWayOn being called when the
    // count ends.
    CountGold(*this, goldText, Player().GetGold() - result.reward, Player().GetGold(),
              Bind<&GameCompleteUI::ShowWayOn>(this));
    FlyGold(Get("flyGold"), Get("gold_fly_end_Img"));
}

void GameCompleteUI::ShowWayOn() {
    // If the courtyard is offered, the buttons appear after the offer has closed.
    const bool isOffered = result.earned && Skins().StatusOf(result.earned) == SkinStatus::ReadyForVideo;
    // OnOfferClosed shows the button after an offer. If the offer's screen doesn't exist, that
    // message wouldn't come, so the button has to appear here.
    if (!(isOffered && Screens::Find(offer))) Show(WayOn());
}

// ShowVillage activates the icon, so the icon's state also records which of the two ways applies.
// OnCreate has settled this before anything asks.
const Ref<Object>& GameCompleteUI::WayOn() const { return villageIcon->IsActive() ? unlockVillage : btnContinue; }

// ---- the courtyard that is being earned

void GameCompleteUI::ShowShare(float share) {
    shareBar->SetValue(share);
    shareText->SetWords(fmt::format("{}%", int(std::round(share * 100))));
}

void GameCompleteUI::ShowEarned(const SkinMallConfig& skin) {
    constexpr float seconds = 1;
    const bool isReady = Skins().StatusOf(skin.skin_id) == SkinStatus::ReadyForVideo;
    const int picture = skin.skin_showResId;
    // At least 1, since the shares below are divided by it.
    const float whole = float(std::max(skin.skin_unlock_condition, 1));
    // With a condition of 20, a counter of 8 and a level worth 2, the bar runs from 0.3 to 0.4. A
    // courtyard that is ready counts as full, whatever the counter says.
    const float now = isReady ? 1 : float(Levels().data.CumulativeFinish) / whole;
    const float before = std::max(now - float(ConfigOfLevel(result.level).skin_value) / whole, 0.f);
    SetSpriteNow(envImage, fmt::format("env_{}_gray", picture), "Icon");
    ShowShare(before);
    const Tween filling = Change(*shareBar.Get(), before, now, seconds, [this](float share) { ShowShare(share); });
    filling.After(.3f).OnRealTime();
    if (!isReady) return;
    // Opens the offer only after the bar has visibly reached its end. The message handlers below
    // take over from there.
    filling.Then(Delegate<void()>(this, [this, picture] {
        shareText->SetWords(LangModule::Get("1032"));
        SetSpriteNow(envImage, fmt::format("env_{}_unlock", picture), "Icon");
        PunchScale(envImage->object, .1f, .5f, 5).OnRealTime();
        if (Screens::Find(offer)) UIModule::Open(offer, Args(result.earned));
    }));
}

// The screen only becomes transparent instead of closing, since it still has to receive the
// answers of the offer and show the way on afterwards.
void GameCompleteUI::OnOfferShown(const Args*) { sceneObject->GetOrAdd<AlphaGroup>().alpha = 0; }
void GameCompleteUI::OnSkinTaken(const Args*) { shareText->SetWords(LangModule::Get("2007")); }
void GameCompleteUI::OnSkinDeclined(const Args*) {
    // Continue reads this later to tell NextLevel that the skin was declined.
    isDeclined = true;
    shareText->SetWords(LangModule::Get("2022"));
}
void GameCompleteUI::OnOfferClosed(const Args*) {
    sceneObject->GetOrAdd<AlphaGroup>().alpha = 1;
    // This is the button that ShowWayOn has held back because of the offer.
    WayOn()->SetActive(true);
}

// ---- the village

/// Returns true once, for the last level before the village opens.
bool GameCompleteUI::OpensVillage() const {
    UserData& player = Player().data;
    // If the village opens at level 10, only the result of level 9 gets past this check.
    if (player.isUnlockKelp || VillageDoor::IsOpenAt(result.level) || !VillageDoor::IsOpenAt(result.level + 1))
        return false;
    // Set when the village is announced, not when it is entered, so that winning the same level
    // again doesn't announce it twice. Calling this method therefore changes the player's record.
    player.isUnlockKelp = true;
    DataManagerPool::Instance().SaveSoon();
    return true;
}

void GameCompleteUI::ShowVillage() {
    title->SetWords(LangModule::Get("4005"));
    norBanner->SetActive(false);
    villageBanner->SetActive(true);
    envGo->SetActive(false);
    villageIcon->SetActive(true);
    villageEffect = EffectModule::Show(16, *villageIcon.Get());
}

void GameCompleteUI::EnterVillage() { VillageDoor::Instance().Enter(); }

// ---- leaving

void GameCompleteUI::Continue() {
    // Two buttons and a message lead here. Only the first call passes, so the next level isn't
    // requested twice.
    if (std::exchange(isLeaving, true)) return;
    NextLevel::Instance().Leave(isDeclined ? NextLevel::From::Declined : NextLevel::From::Win, result.earned);
    CloseSelf();
}

void GameCompleteUI::CloseBefore() {
    // These effects are closed by number; villageEffect is still 0 unless ShowVillage has run.
    EffectModule::Close(effect);
    EffectModule::Close(villageEffect);
    feedAd.Remove();
}

}  // namespace parking
