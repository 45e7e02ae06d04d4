/*
 * Runs the level's screen: bars, captions, props, tips and covers. Refresh sets up a level in a
 * fixed order, from ending the old one and loading tubes to the controls that depend on them, and
 * then PlayStartShow launches StartShow. That task announces the level as ready after the
 * entrance, which is when guides may begin. Follow polls the shared state of MainFunUICtrl and
 * LevelControl each frame, so changes there appear without a call to this class.
 */
#include "watersort/level/hud/main_fun_ui.h"

#include "common/widgets/banner.h"
#include "common/widgets/watched_videos.h"
#include "engine/ui/looks.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/normal_effect.h"
#include "watersort/base/screens/ui_name.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/skins/bg_skin_control.h"

#include <algorithm>

namespace watersort {

namespace {
MainFunUICtrl& Rules() { return MainFunUICtrl::Instance(); }
}  // namespace

void MainFunUI::InitializeComponent() {
    objTop = Get("objTop");
    objMid = Get("objMid");
    objBottom = Get("objBottom");
    objDownTempRect = Get("objDownTempRect");
    btnSetting = Get("btnSetting");
    btnExit = Get("btnExit");
    btnRestart = Get<Button>("btnRestart");
    objSkip = Get("objSkip");
    objStateTip = Get("objStateTip");
    texStateTip = Get<Text>("texStateTip");
    texPushTip = Get("texPushTip");
    texLevel = Get<Text>("texLevel");
    texDownStep = Get<Text>("texDownStep");
    imgBg = Get<RawImage>("imgBg");
    imgFullMask = Get("imgFullMask");
    imgQuickPassMask = Get("imgQuickPassMask");
    texQutoPass = Get("texQutoPass");
    imgReRankMask = Get("imgReRankMask");
    objThreeRatio = Get("objThreeRatio");
    objSettingGuide = Get("objSettingGuide");
    objComPro = Get("objComPro_timeInsert");
    imgComProV = Get("imgComProV");
    imgInsertCupNumLig = Get<Image>("imgInsertCupNumLig");
    imgAllCupNumLig = Get<Image>("imgAllCupNumLig");
    // May be missing; StartShow and PlayEndShow test for that.
    entrance = sceneObject->Get<Animation>();
}

void MainFunUI::OnCreate() {
    SetSprite(Get<Image>("imgRestartIcon"), ProcessControl::Instance().RestartIconName(), "MainFunUI");

    AddClick(btnRestart, Bind<&MainFunUI::btnRestart_Click>(this));
    AddClick(Get<Button>("btnSetting"), Bind<&MainFunUI::btnSetting_Click>(this));
    AddClick(Get<Button>("btnThreeRatio"), Bind<&MainFunUI::btnThreeRatio_Click>(this));
    AddClick(Get<Button>("btnExit"), Bind<&MainFunUI::btnExit_Click>(this));
    // While a cover is active it takes the taps, and a tap on it hurries along what the player is
    // waiting for.
    AddClick(imgFullMask, Bind<&CupCtrl::HurryEnd>(&CupCtrl::Instance()));
    AddClick(imgQuickPassMask, Bind<&QuickPass::HurryQuickPass>(&QuickPass::Instance()));

    ShowBackground();
    tasks.Run(&MainFunUI::Follow, this);
}

void MainFunUI::ShowBackground() { BgSkinControl::Instance().ShowOn(*imgBg.Get(), *sceneObject.Get()); }

void MainFunUI::FitBars() {
    constexpr float aboveScreenEdge = 80;
    const float bottom = Banner::Instance().Room() + aboveScreenEdge;
    objBottom->transform.SetAnchoredPosition({0, bottom});
    // With 150 of room for the banner and a bottom bar 200 high, the bar sits at 230 and the
    // middle part is told to leave 430 free below.
    UtilityHelper::AdaptiveMidRect(objMid->transform, objTop->transform.Height(),
                                   bottom + objBottom->transform.Height());
}

void MainFunUI::CloseBefore() {
    // Ends the start show, so that it can't announce a level as ready after the screen has closed.
    level.Close();
    restartTip.Close();
    tipShowTime.RemoveTimeCount();
    Rules().CloseMainFunUIBefore();
}

// ---- start of a level

void MainFunUI::Refresh() {
    LevelControl& levels = LevelControl::Instance();
    Rules().isStartRestart = Rules().startAnimaCom = false;
    QuickPass::Instance().StopQuickPass();
    // Comes before the new tubes are loaded, so that GuideControl ends its step and lowers the
    // objects it raised.
    Rules().onLevelOver();
    Banner::Instance().ShowWith(sceneObject);
    AudioCtrl::PlayBgAudio();  // the end of the previous level may have stopped it
    // The tubes are loaded into objMid, so its size must be settled first.
    FitBars();
    // Without tubes there is no level to show, and none of the steps below may run.
    if (!CupCtrl::Instance().LoadLevelCups(*objMid.Get())) return levels.ExitModel(LevelExit::Home);
    // Tubes that are already complete at the start are included in the count.
    levels.SetCurLevelcomCupNum(CupCtrl::Instance().CompletedCups());
    CupCtrl::Instance().isShowPutTip = Rules().IsShowPutTip();
    Rules().InitMainFunProItem();
    AdControl::Instance().CountLevelStart();
    RefreshLvStateTip(false, "", false);
    RefreshInitComCupShow();
    RefreshQuickMask();
    ShowCaptions();
    ShowSkinBtnShow();
    ShowProps();
    HideRestartTip();
    if (EndlessBoard* endless = levels.Endless()) endless->OnShown(*sceneObject.Get());
    PlayStartShow();
    levels.SaveCurLevelCups();
    // Comes before onLevelReady, because StartShow waits for at least one frame.
    Rules().onLevelShown();
}

// Keeps the props and the background and skips the entrance. The tubes appear one after another
// instead: the one with index 10 gets a delay of 0.15.
void MainFunUI::OnRestarted() {
    constexpr float apart = .015f;
    for (const auto& cup : CupCtrl::Instance().Cups()) cup->View().Appear(apart * float(cup->Index()));
    AudioCtrl::PlayAudio(AudioDefine::cupLayDownSound);
    RefreshLvStateTip(false, "", false);
    RefreshInitComCupShow();
    ShowCaptions();
    ShowSkinBtnShow();
}

void MainFunUI::ShowProps() {
    const std::vector<MainFunPropControl*> onBar = Rules().PropsOnBar();
    // Old items are disposed of even if the new level has no bar.
    for (const auto& old : props) old->Dispose();
    props.clear();
    if (!LevelControl::Instance().CurMode()->style.hasProps || onBar.empty()) return;
    // The bar is only as wide as its props need, so that two props don't end up in the corners.
    constexpr float width = 200, apart = 266, widest = 1000;
    // One prop needs 200, two 466, three 732 and four 998; five would need 1264 and are held to
    // 1000.
    objDownTempRect->transform.SetWidth(std::min(widest, width + apart * float(onBar.size() - 1)));
    const std::vector<float> places =
        UtilityHelper::GetMidLayoutPosHor(int(onBar.size()), width, objDownTempRect->transform.Width());
    for (size_t i = 0; i < onBar.size(); ++i) {
        const auto& item = props.emplace_back(new MainFunPropItem(*onBar[i], *objDownTempRect.Get()));
        item->sceneObject->transform.SetAnchoredPosition({places[i], 0});
    }
}

// GuideControl uses this to find the target of a forced step, and skips the step if the prop isn't
// on the bar.
Object* MainFunUI::PropButton(ItemType prop) const {
    const auto found = std::ranges::find_if(props, [&](const auto& item) { return item->Prop().propType == prop; });
    return found == props.end() ? nullptr : (*found)->sceneObject.Get();
}

void MainFunUI::ShowCaptions() {
    const LevelControl& levels = LevelControl::Instance();
    const LevelMode* mode = levels.CurMode();
    if (!mode) return;
    // Follow compares this with curStep to notice a change. Without a mode it isn't updated, so
    // Follow tries again in the next frame.
    shownStep = levels.curStep;
    constexpr int few = 5;
    constexpr Color coral(.98f, .51f, .44f), white, pale(.89f, .96f, .96f);
    const auto show = [&](Text& line, std::string words, Color color) {
        // Title or subtitle may hold the step text, depending on the mode; just the line equal to
        // it turns coral, from 5 down. The comparison must precede the move of `words` below.
        const bool isRunningOut = shownStep <= few && words == levels.GetStepTexShow();
        line.SetColor(isRunningOut ? coral : color);
        line.SetWords(std::move(words));
    };
    show(*texLevel.Get(), mode->Title(), white);
    show(*texDownStep.Get(), mode->Subtitle(), pale);
    constexpr float line = 75, twoLines = 124;
    texLevel->transform.SetHeight(texLevel->Words().find('\n') == std::string::npos ? line : twoLines);
    texDownStep->object.SetActive(!texDownStep->Words().empty());
    btnExit->SetActive(mode->style.hasExitButton);
    btnSetting->SetActive(!mode->style.hasExitButton);
    // The hint goes once a step is recorded. It's never switched on here; PlayStartShow does that.
    if (!CupCtrl::Instance().Record().Steps().empty()) texPushTip->SetActive(false);
}

void MainFunUI::PlayStartShow() {
    texPushTip->SetActive(Rules().IsShowPutTipText());
    // A start show still running from an earlier Refresh would otherwise announce the level a
    // second time.
    level.Cancel();
    level.Run(&MainFunUI::StartShow, this);
}

Task<> MainFunUI::StartShow() {
    if (entrance) {
        entrance->Play();
        co_await Seconds(entrance->Length());
    }
    co_await NextFrame();
    Rules().startAnimaCom = true;
    // The game may have been closed right after the last pour.
    if (CupCtrl::Instance().IsLevelCom()) co_return CupCtrl::Instance().CheckLevelCom();
    Rules().onLevelReady();
    if (QuickPass::Instance().CheckQuickPassLvGuide()) StartQuickPassGuide();
    Rules().CheckCurLevelIsHaveWay();
    if (AdjustToolMono::Instance().IsQuickPassTest()) LevelControl::Instance().ShowSettlement();
}

void MainFunUI::PlayEndShow() const {
    texPushTip->SetActive(false);
    if (entrance) entrance->Play("level-end");
}

Task<> MainFunUI::Follow() {
    for (;;) {
        for (const auto& prop : props) prop->Refresh();
        imgFullMask->SetActive(Rules().IsFullMask());
        if (shownStep != LevelControl::Instance().curStep) ShowCaptions();
        RefreshThreeRatioShow();
        co_await NextFrame();
    }
}

// ---- texts and covers

void MainFunUI::RefreshLvStateTip(bool isShown, const std::string& text, bool isBrief) {
    // While a brief text is up, calls that hide it or repeat it are dropped, but a different text
    // replaces it and its timer.
    if (tipShowTime.IsStarted() && (!isShown || texStateTip->Words() == text)) return;  // a brief text isn't cut short
    tipShowTime.RemoveTimeCount();
    // Unfolds only from the hidden state; a change of text in a visible tip doesn't replay the
    // motion.
    if (isShown && !objStateTip->IsActive()) {
        constexpr float seconds = .18f;
        objStateTip->transform.SetScale({1, 0, 1});
        tipMoving = ScaleTo(*objStateTip.Get(), 1, seconds).Eased(Ease::OutBack).OnRealTime();
    }
    if (isShown) texStateTip->SetWords(text);
    objStateTip->SetActive(isShown);
    if (isBrief)
        tipShowTime.AddTimeCount(TimeModule::CompleteHandler(this, [this](auto&&...) {
            // The timer must be removed first, or the call below would take the brief text as
            // still running and return early.
            tipShowTime.RemoveTimeCount();
            RefreshLvStateTip(false, "", false);
            Rules().CheckCurLevelIsHaveWay();
        }));
}

// During a quick finish the player can't restart, skip or use props; the cover takes taps to hurry
// it. Refresh calls this after StopQuickPass, which brings the controls back for a new level.
void MainFunUI::RefreshQuickMask() {
    const bool isFinishing = QuickPass::Instance().startQuickPass;
    btnRestart->SetUsable(!isFinishing);
    Get<UIVideoBtn>("btnSkip")->SetUsable(!isFinishing);
    imgQuickPassMask->SetActive(isFinishing);
    texQutoPass->SetActive(isFinishing);
    objDownTempRect->SetActive(!isFinishing);
}

void MainFunUI::PlayReRankEff() {
    constexpr float comes = .12f, stays = .38f, goes = .3f;
    // The veil is active for 0.8 seconds in all (0.12 + 0.38 + 0.3), and is switched off
    // afterwards instead of staying there fully transparent.
    imgReRankMask->SetActive(true);
    Sequence veil;
    veil.Append(FadeTo(*imgReRankMask.Get(), .8f, comes)).Wait(stays).Append(FadeTo(*imgReRankMask.Get(), 0, goes));
    veil.Run(*this).Then({this, [this] { imgReRankMask->SetActive(false); }});
}

// Shows or hides the button that skips the level for a video, as CheckIsShowSkip decides.
void MainFunUI::ShowSkinBtnShow() {
    const bool isOffered = LevelControl::Instance().CheckIsShowSkip();
    objSkip->SetActive(isOffered);
    if (!isOffered) return;
    const Ref<UIVideoBtn> button = Get<UIVideoBtn>("btnSkip");
    // This method runs on each Refresh and restart, so without the removal one video would trigger
    // several listeners.
    button->RemoveVideoBtnListeners();
    AddWatched(button, *this, [number = LevelControl::Instance().CurLevelIndex()](const Ref<MainFunUI>&) {
        LevelControl& levels = LevelControl::Instance();
        // The player may have moved on by the time the video is rewarded. The level noted when the
        // button was set up must still be the current one, or a different level would be skipped.
        if (levels.CurLevelModelType == LevelModelType::NormalModel && levels.CurLevelIndex() == number)
            levels.SkipLevel();
    });
}

// ---- clicks

void MainFunUI::btnRestart_Click() {
    HideRestartTip();
    // An endless run handles the press itself, so neither the pop-up nor the choice of an effect
    // below applies to it.
    if (EndlessBoard* endless = LevelControl::Instance().Endless()) return endless->OnRestartPressed();
    LevelControl::Instance().curComEffectId = GetRandomComEffectId();
    const bool hasPopUp = Features().isOpenRestartPop;
    // The pop-up needs both the feature and the ad setting. With the feature on but the setting
    // off, the level restarts at once with `false` as the second argument; with the feature off,
    // with `true`.
    if (hasPopUp && AdControl::Instance().LevelEnd().isOpenRestart)
        UIModule::Open("GameRestartUI");
    else
        Rules().RestartLevel({}, !hasPopUp);
}

void MainFunUI::btnSetting_Click() {
    StopQuickPassGuide();
    UIModule::Open("SettingUI", Args(UI_Name::MainFun_2UI));
}

// ShowCaptions shows this button only in modes with hasExitButton, in place of the settings
// button.
void MainFunUI::btnExit_Click() { LevelControl::Instance().ExitModel(LevelExit::Home); }

}  // namespace watersort
