/*
 * Runs the screen that follows a level: what was won, a climb through the ranks or the finished
 * tubes, and an offer of more coins for a video. OnCreate() lets GameSettleUICtrl settle the level
 * before it chooses the panel, because the choice and the amounts are read from there. OpenLater()
 * fills in the amounts and starts the entrance, and the end of that sets the climb and the task
 * banner going. The ways out share `isLeaving`, so that only the first one calls ExitModel().
 */
#include "watersort/settlement/game_settle_ui.h"

#include "common/widgets/utility_ways.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "watersort/ads/ad_control.h"
#include "watersort/config/config_mgr.h"
#include "watersort/events/activity_level_factory.h"
#include "watersort/flow/adjust_tool.h"
#include "watersort/flow/process_control.h"
#include "watersort/home/home_menu_ui_ctrl.h"
#include "watersort/levels/level_control.h"
#include "watersort/sound/audio_ctrl.h"
#include "watersort/tools/utility_helper.h"
#include "watersort/tubes/cup_ctrl.h"

#include <algorithm>

namespace watersort {

namespace {
std::string Gain(int amount) { return "+" + std::to_string(amount); }
GameSettleUICtrl& Settlement() { return GameSettleUICtrl::Instance(); }
}  // namespace

void GameSettleUI::InitializeComponent() {
    obj = Get("obj");
    objCoin = Get("objCoin");
    objPig = Get("objPig");
    objbtnRatioCoinAD = Get("objbtnRatioCoinAD");
    objRatioV = Get("objRatioV");
    objRankScroll = Get("objRankScroll");
    objCatEff = Get("objCatEff");
    objChampionshipGet = Get("objChampionshipGet");
    imgShade = Get("imgShade");
    objShine = Get("objShine");
    objBloom = Get("objBloom");
    imgTitle = Get("imgTitle");
    imgPig = Get<Image>("imgPig");
    imgRatioFlg = Get<Image>("imgRatioFlg");
    imgFrameBg = Get<Image>("imgFrameBg");
    texCoinNum = Get<Text>("texCoinNum");
    texPigCoinNum = Get<Text>("texPigCoinNum");
    texRatio = Get<Text>("texRatio");
    texRatioCoin = Get<Text>("texRatioCoin");
    texChampionGetNum = Get<Text>("texChampionGetNum");
    btnNext = Get<Button>("btnNext");
    btnRatioCoinAD = Get<UIVideoBtn>("btnRatioCoinAD");
    objRankContent = Get<CircleListCtrlMono>("objRankContent");
}

void GameSettleUI::OnCreate() {
    UtilityHelper::ChangeFont(sceneObject);
    AdControl::Instance().ReportLevelSucceed();
    AdControl::Instance().ShowEvaluate();
    LevelControl::Instance().CloseBgAudio();
    AudioCtrl::PlayAudio(AudioDefine::passLevelSound);

    obj->SetActive(false);
    // Has to exist before OpenLater(), since Enter() uses it without a check.
    bloom.emplace(*objBloom.Get(), CupCtrl::Instance().Tubes());
    Settlement().GameSettleInit();
    ChoosePanel();
    banner.onGotoTask = Bind<&GameSettleUI::OnGotoTaskClick>(this);
    banner.BindObject(*sceneObject.Get());
}

/// With the ranks, or with the finished tubes in their place.
void GameSettleUI::ChoosePanel() {
    // The height set from these also decides where KeepAboveBanner() puts the panel and how much
    // room OnEntered() finds above it.
    constexpr float withRanks = 1586, withoutRanks = 1460;
    const bool isRankShown = Settlement().IsRankShown();
    objRankScroll->SetActive(isRankShown);
    objCatEff->SetActive(!isRankShown);
    obj->transform.SetHeight(isRankShown ? withRanks : withoutRanks);
    if (imgFrameBg) imgFrameBg->object.SetActive(!isRankShown && Settlement().HasPassed());
    // Only fills the list; the climb itself waits for OnEntered(), when the panel is in place.
    if (isRankShown) climb.InitRankList(*objRankContent.Get(), Settlement().RankClimb());
}

void GameSettleUI::Refresh() {
    UtilityHelper::HideTips();
    KeepAboveBanner();
    ShowChampionGain();
}

// Moves the panel up if its lower edge would be behind the banner, and never down. Positions count
// from the middle of the screen: with a screen of 1920, a banner of 150 and a panel of 1586, the
// lowest position is 150 + 793 - 960 = -17. A panel at -60 moves to -17, one at 0 stays.
void GameSettleUI::KeepAboveBanner() {
    const LevelControl& levels = LevelControl::Instance();
    const float banner = AdControl::Instance().HasBanner() ? levels.bannerH : 0;
    const float lowest = banner + obj->transform.Height() / 2 - levels.UIScreenHeight() / 2;
    if (obj->transform.AnchoredPosition().y < lowest) obj->transform.SetAnchoredPosition({0, lowest});
}

// The gain is the number of completed tubes. It appears only for a passed level of the normal mode
// while the championship is running; the words are set in any case.
void GameSettleUI::ShowChampionGain() {
    const bool isShown = LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel &&
                         Settlement().HasPassed() && ActivityLevelFactory::Instance().chanpionshipTCtrl->IsInActivity();
    texChampionGetNum->SetWords(Gain(CupCtrl::Instance().CompletedCups()));
    objChampionshipGet->SetActive(isShown);
}

void GameSettleUI::OpenLater() {
    RefreshCoinGain();
    RefreshRatioOffer();
    // Comes after both refreshes, so that the content is arranged with its final texts and visible
    // parts.
    objCoin->ArrangeContent();
    Enter();
}

// ---- what was won

void GameSettleUI::RefreshCoinGain() {
    const GameSettleUICtrl::Payment& paid = Settlement().Paid();
    objCoin->SetActive(paid.coins > 0);
    texCoinNum->SetWords(Gain(paid.coins));
    // Who has no jar yet isn't told of it.
    objPig->SetActive(LevelControl::Instance().Data().isUnlockSavePort);
    SetSprite(imgPig, paid.isJarFull ? "icon-jar-full" : "icon-jar");
    // A full jar shows words in place of an amount.
    texPigCoinNum->SetWords(paid.isJarFull ? LangModule::Get("GameSettleUI_SavePortFill") : Gain(paid.jarCoins));
}

void GameSettleUI::RefreshRatioOffer() {
    // Without coins there is nothing to multiply. A video button that is itself switched off also
    // takes the whole offer away.
    const bool isOffered = Settlement().Paid().coins > 0 && btnRatioCoinAD->object.IsActive();
    objbtnRatioCoinAD->SetActive(isOffered);
    if (isOffered)
        ratio.Start(ConfigMgr::Instance().settingConfig.ratioAnimV_f, *objRatioV.Get(), imgRatioFlg->object,
                    Bind<&GameSettleUI::OnRatioChanged>(this));
}

// Runs at each change of the ratio. Storing it at once means that the controller holds the ratio
// on display when the player taps. Ratio 3 with 20 coins won shows +60.
void GameSettleUI::OnRatioChanged(int newRatio) {
    Settlement().pickedRatio = newRatio;
    texRatio->SetWords(LangModule::GetFormat("GameSettleUI_Get", {std::to_string(newRatio)}));
    texRatioCoin->SetWords(Gain(newRatio * Settlement().Paid().coins));
}

// ---- how it comes in

/// The bloom opens first; all that can be pressed is there after a second. A tap shows everything at once.
void GameSettleUI::Enter() {
    struct Part {
        Ref<Object> object;
        float start;
    };
    // Start times are in seconds from the beginning of the entrance. The last part, the next
    // button, starts at .78 and grows for .24, so it is complete at 1.02.
    const Part parts[] = {
        {imgTitle, .42f},  {objCoin, .56f},           {objRankScroll, .66f},
        {objCatEff, .66f}, {objbtnRatioCoinAD, .66f}, {&btnNext->object, .78f},
    };
    constexpr float growing = .24f, turnSeconds = 24;

    Sequence sequence;
    sequence.Append(UtilityWays::UI_scaleShow(*obj.Get(), {}, true));
    sequence.Join(bloom->Open().After(.12f));
    for (const Part& part : parts) {
        // Without this a part would be visible at full size until its own start time.
        part.object->transform.SetScale(0);
        sequence.Join(ScaleTo(*part.object.Get(), 1, growing).Eased(Ease::OutBack).After(part.start));
    }
    entrance = sequence.Run(*this).Then(Bind<&GameSettleUI::OnEntered>(this));
    TurnTo(*objShine.Get(), {0, 0, 360}, turnSeconds).Eased(Ease::Linear).Restart();
    // Added after `entrance` is set, because the tap completes that animation.
    AddClick(imgShade, Bind<&GameSettleUI::SkipEntrance>(this));

    AddClick(btnNext, Bind<&GameSettleUI::OnNextClick>(this));
    // The tap pauses the ratio, the result of the video goes to the controller, and its
    // onRatioVideoOver leads back here, where the screen closes or the ratio runs on.
    btnRatioCoinAD->clickEvent.Add(Bind<&GameSettleUI::OnRatioVideoTap>(this));
    btnRatioCoinAD->playCallbacks.Add(Bind<&GameSettleUICtrl::OnRatioVideo>(&Settlement()));
    Settlement().onRatioVideoOver = Bind<&GameSettleUI::OnRatioVideoOver>(this);
}

void GameSettleUI::SkipEntrance() const { entrance.Complete(); }

void GameSettleUI::OnEntered() {
    climb.StartMove();
    const Transform& panel = obj->transform;
    // The room between the panel's upper edge and the top of the screen. With a screen of 1920 and
    // a panel of 1586 in the middle it is 960 - 0 - 793 = 167, so the banner gets 567.
    const float above = LevelControl::Instance().UIScreenHeight() / 2 - panel.AnchoredPosition().y - panel.Height() / 2;
    constexpr float ownHeight = 400;
    if (ProcessControl::Instance().curProcessData.isOpenArchieve &&
        LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel)
        banner.ShowTaskBanner(above + ownHeight);
    // In this mode the screen moves on by itself, the same way as after a tap.
    if (AdjustToolMono::Instance().IsQuickPassTest()) OnNextClick();
}

// ---- ways on

void GameSettleUI::OnNextClick() {
    // LeaveToHome() has its own check; this one keeps a second tap from playing the sound again.
    if (isLeaving) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    LeaveToHome(&btnNext->object);
}

/// The coins fly home from there.
void GameSettleUI::LeaveToHome(const Ref<Object>& coinSource) {
    if (std::exchange(isLeaving, true)) return;
    // Handed over before ExitModel() leaves the level: the coins the player had before the
    // payment, and where the new ones start. If none were won, `wonCoins` stays untouched.
    if (Settlement().Paid().coins > 0)
        HomeMenuUICtrl::Instance().wonCoins = {Settlement().Paid().before, coinSource->transform.WorldPosition()};
    LevelControl::Instance().ExitModel(true, Settlement().HasPassed(), false);
}

// If no video can play, the ratio keeps moving. Otherwise it stops at the value the player tapped
// on.
void GameSettleUI::OnRatioVideoTap(bool canPlay) {
    if (!canPlay) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    ratio.Pause();
}

// After an unpaid video the offer stays open and the ratio continues, so the player can try again
// or go on without it.
void GameSettleUI::OnRatioVideoOver(bool isPaid) {
    if (isPaid)
        LeaveToHome(&btnRatioCoinAD->object);
    else
        ratio.Resume();
}

void GameSettleUI::OnGotoTaskClick() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    if (std::exchange(isLeaving, true)) return;
    // Unlike LeaveToHome(), this passes true as the last argument and leaves `wonCoins` alone, so
    // no flight of coins is prepared.
    LevelControl::Instance().ExitModel(true, Settlement().HasPassed(), true);
}

// The ratio calls back into this screen and the climb holds list rows, so both have to end before
// the screen is gone.
void GameSettleUI::CloseBefore() {
    ratio.Stop();
    banner.HideTaskBanner();
    climb.Recycle();
}

}  // namespace watersort
