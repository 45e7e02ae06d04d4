#include "watersort/home/settlement/game_settle_ui.h"

#include "common/widgets/utility_ways.h"
#include "engine/ui/alpha_group.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "sdk/services/app_user_manager.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/banner/banner.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/tips/tip_ui.h"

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
    objFlower = Get("objFlower");
    objShine = Get("objShine");
    objPetals = Get("objPetals");
    objBloom = Get("objBloom");
    objPanel = Get("objPanel");
    imgTitle = Get("imgTitle");
    imgSkip = Get("imgSkip");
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
    GameReports::ReportLevelSucceed();
    asksForRating = AdControl::Instance().IsEvaluateLevel();
    AudioCtrl::CloseBgAudio();
    AudioCtrl::PlayAudio(AudioDefine::passLevelSound);

    if (const MainFunUI* level = MainFunUICtrl::Instance().View()) level->PlayEndShow();
    obj->SetActive(false);
    bloom.emplace(*objBloom.Get(), CupCtrl::Instance().Tubes());
    Settlement().GameSettleInit();
    ChoosePanel();
    banner.onGotoTask = Bind<&GameSettleUI::OnGotoTaskClick>(this);
    banner.BindObject(*sceneObject.Get());
}

/// With the ranks, or with the finished tubes in their place.
void GameSettleUI::ChoosePanel() {
    constexpr float withRanks = 1586, withoutRanks = 1460;
    const bool isRankShown = Settlement().IsRankShown();
    objRankScroll->SetActive(isRankShown);
    objCatEff->SetActive(!isRankShown);
    obj->transform.SetHeight(isRankShown ? withRanks : withoutRanks);
    if (Settlement().WasSkipped()) Get<Text>("texTitle")->SetWords(LangModule::Get("GameSettle_Skipped"));
    if (imgFrameBg) imgFrameBg->object.SetActive(!isRankShown && Settlement().HasPassed());
    if (isRankShown) climb.InitRankList(*objRankContent.Get(), Settlement().RankClimb());
}

void GameSettleUI::Refresh() {
    HideTips();
    ShowChampionGain();
}

/// Both the whole flower above the panel and a gap below it stay clear, if need be a little smaller.
void GameSettleUI::KeepAboveBanner() {
    constexpr float flower = 190, gap = 20;
    const float banner = Banner::Instance().Room(), height = obj->transform.Height();
    const float scale = std::min(1.f, (UtilityHelper::UIScreenHeight() - banner - 2 * gap) / (height + flower));
    obj->transform.SetScale(scale);
    const float lowest = banner + gap + scale * height / 2 - UtilityHelper::UIScreenHeight() / 2;
    if (obj->transform.AnchoredPosition().y < lowest) obj->transform.SetAnchoredPosition({0, lowest});
}

void GameSettleUI::ShowChampionGain() {
    const bool isShown = LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel &&
                         Settlement().HasPassed() &&
                         ActivityLevelFactory::Instance().IsRunning(ActivityLevelType::ChampionshipLevel);
    texChampionGetNum->SetWords(Gain(CupCtrl::Instance().NeededCups()));
    objChampionshipGet->SetActive(isShown);
}

void GameSettleUI::OpenLater() {
    RefreshCoinGain();
    RefreshRatioOffer();
    CloseGaps();
    KeepAboveBanner();
    objCoin->ArrangeContent();
    Enter();
}

// ---- what was won

void GameSettleUI::RefreshCoinGain() {
    const GameSettleUICtrl::Payment& paid = Settlement().Paid();
    objCoin->SetActive(paid.coins > 0);
    texCoinNum->SetWords(Gain(paid.coins));
    // Who has no jar yet isn't told of it.
    objPig->SetActive(SavePort::IsUnlockSavePort());
    SetSprite(imgPig, paid.isJarFull ? "icon-jar-full" : "icon-jar");
    texPigCoinNum->SetWords(paid.isJarFull ? LangModule::Get("GameSettleUI_SavePortFill") : Gain(paid.jarCoins));
}

void GameSettleUI::RefreshRatioOffer() {
    const bool isOffered = Settlement().Paid().coins > 0 && btnRatioCoinAD->object.IsActive();
    objbtnRatioCoinAD->SetActive(isOffered);
    if (isOffered)
        ratio.Start(Setting().ratioAnimV_f, *objRatioV.Get(), imgRatioFlg->object,
                    Bind<&GameSettleUI::OnRatioChanged>(this));
}

/// An old level pays nothing: then the panel is as high as what is left in it.
void GameSettleUI::CloseGaps() const {
    constexpr float title = 190, buttons = 510, coinsHeight = 178, offerHeight = 280;
    const float coins = objCoin->IsActive() ? 0 : coinsHeight;
    const float offer = objbtnRatioCoinAD->IsActive() ? 0 : offerHeight;
    obj->transform.SetHeight(obj->transform.Height() - coins - offer);
    objPanel->transform.SetOffsets({0, buttons - offer}, {0, -title});
}

void GameSettleUI::OnRatioChanged(int newRatio) {
    Settlement().pickedRatio = newRatio;
    texRatio->SetWords(LangModule::GetFormat("GameSettleUI_Get", {std::to_string(newRatio)}));
    texRatioCoin->SetWords(Gain(newRatio * Settlement().Paid().coins));
}

// ---- how it comes in

/// The bloom opens alone in the middle of the screen. Then it makes room for all the rest, which is there after 1.1
/// seconds. A tap shows everything at once.
void GameSettleUI::Enter() {
    constexpr float rising = .5f, riseSeconds = .3f, growing = .22f;
    constexpr float middle = -640, largeFlower = 1.4f, foldedPanel = .8f;
    obj->SetActive(true);

    Sequence sequence;
    sequence.Append(FadeTo(*imgShade.Get(), 0, .2f).From());
    sequence.Join(ScaleTo(*objShine.Get(), 0, rising).From());
    sequence.Join(bloom->Open().Then(Bind<&GameSettleUI::ThrowPetals>(this)));
    const auto arrive = [&](const Tween& tween, float start) { sequence.Join(tween.From().After(start)); };
    arrive(MoveYTo(*objFlower.Get(), middle, riseSeconds).Eased(Ease::InOutCubic), rising);
    arrive(ScaleTo(*objFlower.Get(), largeFlower, riseSeconds).Eased(Ease::InOutCubic), rising);
    arrive(ScaleTo(*imgTitle.Get(), 0, growing).Eased(Ease::OutBack), .66f);
    arrive(ScaleTo(*objPanel.Get(), foldedPanel, growing).Eased(Ease::OutBack), .7f);
    arrive(FadeTo(*objPanel.Get(), 0, growing / 2), .7f);
    arrive(ScaleTo(*objbtnRatioCoinAD.Get(), 0, growing).Eased(Ease::OutBack), .82f);
    arrive(ScaleTo(btnNext->object, 0, growing).Eased(Ease::OutBack), .88f);
    entrance = sequence.Run(*this).Then(Bind<&GameSettleUI::OnEntered>(this));
    AddClick(Get<Button>("imgSkip"), Bind<&GameSettleUI::SkipEntrance>(this));

    AddClick(btnNext, Bind<&GameSettleUI::OnNextClick>(this));
    btnRatioCoinAD->clickEvent.Add(Bind<&GameSettleUI::OnRatioVideoTap>(this));
    btnRatioCoinAD->playCallbacks.Add(Bind<&GameSettleUICtrl::OnRatioVideo>(&Settlement()));
    Settlement().onRatioVideoOver = Bind<&GameSettleUI::OnRatioVideoOver>(this);
}

void GameSettleUI::ThrowPetals() const { objPetals->SetActive(true); }

void GameSettleUI::SkipEntrance() const { entrance.Complete(); }

void GameSettleUI::OnEntered() {
    imgSkip->SetActive(false);
    climb.StartMove();
    if (asksForRating) AppUserManager::Instance().ShowEvaluate_M();
    const Transform& panel = obj->transform;
    const float above = UtilityHelper::UIScreenHeight() / 2 - panel.AnchoredPosition().y - panel.Height() / 2;
    constexpr float ownHeight = 400;
    if (Features().isOpenArchieve && LevelControl::Instance().CurLevelModelType == LevelModelType::NormalModel)
        banner.ShowTaskBanner(above + ownHeight);
    if (AdjustToolMono::Instance().IsQuickPassTest()) OnNextClick();
}

// ---- ways on

void GameSettleUI::OnNextClick() {
    if (isLeaving) return;
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    LeaveToHome(&btnNext->object);
}

/// The coins fly home from there.
void GameSettleUI::LeaveToHome(const Ref<Object>& coinSource) {
    if (std::exchange(isLeaving, true)) return;
    if (Settlement().Paid().coins > 0)
        HomeMenuUICtrl::Instance().wonCoins = {Settlement().Paid().before, coinSource->transform.WorldPosition()};
    LevelControl::Instance().ExitModel(LevelExit::Home, Settlement().HasPassed());
}

void GameSettleUI::OnRatioVideoTap(bool canPlay) {
    if (canPlay) ratio.Pause();
}

void GameSettleUI::OnRatioVideoOver(bool isPaid) {
    if (isPaid)
        LeaveToHome(&btnRatioCoinAD->object);
    else
        ratio.Resume();
}

void GameSettleUI::OnGotoTaskClick() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    if (std::exchange(isLeaving, true)) return;
    LevelControl::Instance().ExitModel(LevelExit::Ranks, Settlement().HasPassed());
}

void GameSettleUI::CloseBefore() {
    ratio.Stop();
    banner.HideTaskBanner();
    KillTween(entrance);
}

/// The board has gone by then: it stays dark until home is there.
Task<> GameSettleUI::CloseAnimCustomize() {
    constexpr float folding = .14f, folded = .9f, lifting = .2f, dark = .92f, longestWait = 1;
    sceneObject->Get<AlphaGroup>()->taps = false;
    ScaleTo(*obj.Get(), folded, folding).Eased(Ease::InQuad);
    FadeTo(*obj.Get(), 0, folding).Eased(Ease::InQuad);
    FadeTo(*imgShade.Get(), dark, folding);
    const auto isHomeReady = [] {
        const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
        return home && home->IsReady();
    };
    const double start = Frame::Current().time;
    co_await Until([&] { return Frame::Current().time > start + (isHomeReady() ? folding : longestWait); });
    FadeTo(*imgShade.Get(), 0, lifting);
    co_await Seconds(lifting);
    climb.Recycle();
}

}  // namespace watersort
