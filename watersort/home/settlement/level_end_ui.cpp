/*
 * Runs the result screen of a won level from booking to closing. OnCreate() prepares the flower
 * and has the result booked by GameSettleUICtrl, and OpenLater() fills the panel from that booking
 * and starts the animation. The multiplier offered for a video moves on until the player taps the
 * button, and the current factor is passed to the booking, which pays. The next button and a
 * watched video both leave through LeaveToHome(), and the closing animation then covers the change
 * to the next screen.
 */
#include "watersort/home/settlement/level_end_ui.h"

#include "common/widgets/banner.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/looks.h"
#include "engine/ui/pointer.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>

namespace watersort {

namespace {
std::string Gain(int amount) { return "+" + std::to_string(amount); }
}  // namespace

void LevelEndUI::InitializeComponent() {
    obj = Get("obj");
    objCoin = Get("objCoin");
    objPig = Get("objPig");
    objbtnRatioCoinAD = Get("objbtnRatioCoinAD");
    objRatioV = Get("objRatioV");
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
    texCoinNum = Get<Text>("texCoinNum");
    texPigCoinNum = Get<Text>("texPigCoinNum");
    texRatio = Get<Text>("texRatio");
    texRatioCoin = Get<Text>("texRatioCoin");
    btnNext = Get<Button>("btnNext");
    btnRatioCoinAD = Get<UIVideoBtn>("btnRatioCoinAD");
}

void LevelEndUI::OnCreate() {
    // Reported while the level index is still that of the won level. GameSettleInit() moves it on.
    GameReports::ReportLevelSucceed();
    AudioCtrl::CloseBgAudio();
    AudioCtrl::PlayAudio(AudioDefine::passLevelSound);

    if (const MainFunUI* level = MainFunUICtrl::Instance().View()) level->PlayEndShow();
    // Hidden until Enter(), because the panel is filled and measured only in OpenLater().
    obj->SetActive(false);
    bloom.emplace(*objBloom.Get(), CupCtrl::Instance().Tubes());
    if (const LevelMode* mode = LevelControl::Instance().CurMode())
        Get<Text>("texBtnNext")->SetWords(LangModule::Get(mode->style.next));
    Settlement().GameSettleInit();
}

// The order is fixed: FitPanel() needs to know which rewards are visible, KeepAboveBanner() needs
// the final height, and Enter() animates towards the layout that the other steps have produced.
void LevelEndUI::OpenLater() {
    RefreshCoinGain();
    RefreshRatioOffer();
    FitPanel();
    KeepAboveBanner();
    objCoin->ArrangeContent();
    Enter();
}

/// Keeps the panel above the banner, and the flower on top of it on the screen. Scales the panel down if there is too
/// little room.
void LevelEndUI::KeepAboveBanner() {
    constexpr float flower = 190, gap = 20;
    const float banner = Banner::Instance().Room(), height = obj->transform.Height();
    // On a screen 1920 high with a banner of 150, 1730 remain. A panel of 1586 needs 1776 with the
    // flower, so it is scaled to about .97; one of 1460 needs 1650 and keeps its size.
    const float scale = std::min(1.f, (UtilityHelper::UIScreenHeight() - banner - 2 * gap) / (height + flower));
    obj->transform.SetScale(scale);
    // The lowest y for the centre of the panel, measured from the middle of the screen. With a
    // height of 1460, a scale of 1 and the numbers above, it is 150 + 20 + 730 - 960 = -60. The
    // panel is only ever raised to it, not lowered.
    const float lowest = banner + gap + scale * height / 2 - UtilityHelper::UIScreenHeight() / 2;
    if (obj->transform.AnchoredPosition().y < lowest) obj->transform.SetAnchoredPosition({0, lowest});
}

// ---- rewards

void LevelEndUI::RefreshCoinGain() {
    const GameSettleUICtrl::Payment& paid = Settlement().Paid();
    objCoin->SetActive(paid.coins > 0);
    texCoinNum->SetWords(Gain(paid.coins));
    // The jar is only shown after it was unlocked.
    objPig->SetActive(SavePort::IsUnlockSavePort());
    SetSprite(imgPig, paid.isJarFull ? "icon-jar-full" : "icon-jar");
    texPigCoinNum->SetWords(paid.isJarFull ? LangModule::Get("GameSettleUI_SavePortFill") : Gain(paid.jarCoins));
}

void LevelEndUI::RefreshRatioOffer() {
    // Without coins there is nothing to multiply. FitPanel() reads the resulting state to close
    // the gap.
    const bool isOffered = Settlement().Paid().coins > 0 && btnRatioCoinAD->object.IsActive();
    objbtnRatioCoinAD->SetActive(isOffered);
    if (isOffered)
        ratio.Start(Setting().ratioAnimV_f, *objRatioV.Get(), imgRatioFlg->object,
                    Bind<&LevelEndUI::OnRatioChanged>(this));
}

void LevelEndUI::OnRatioChanged(int newRatio) {
    // Stored on every change, so that OnRatioVideo() pays by the factor the player saw last.
    Settlement().pickedRatio = newRatio;
    texRatio->SetWords(LangModule::GetFormat("GameSettleUI_Get", {std::to_string(newRatio)}));
    // Shows the whole amount, including the coins already paid: 3 x 40 = 120, of which the video
    // adds 80.
    texRatioCoin->SetWords(Gain(newRatio * Settlement().Paid().coins));
}

// ---- opening animation

/// First the flower opens alone in the middle of the screen. Then it makes room for everything else, which is complete
/// after 1.1 seconds. A tap skips the animation.
void LevelEndUI::Enter() {
    constexpr float rising = .5f, riseSeconds = .3f, growing = .22f;
    constexpr float middle = -640, largeFlower = 1.4f, foldedPanel = .8f;
    obj->SetActive(true);

    Sequence sequence;
    sequence.Append(FadeTo(*imgShade.Get(), 0, .2f).From());
    sequence.Join(ScaleTo(*objShine.Get(), 0, rising).From());
    sequence.Join(bloom->Open().Then(Bind<&LevelEndUI::ThrowPetals>(this)));
    // From() turns the given value into the start of the tween, and the current layout is its end.
    // Each part therefore has to be in its final place and size beforehand.
    const auto arrive = [&](const Tween& tween, float start) { sequence.Join(tween.From().After(start)); };
    // A flower with many petals is still opening when it starts to rise: twelve petals need .755
    // seconds, and rising begins at .5.
    arrive(MoveYTo(*objFlower.Get(), middle, riseSeconds).Eased(Ease::InOutCubic), rising);
    arrive(ScaleTo(*objFlower.Get(), largeFlower, riseSeconds).Eased(Ease::InOutCubic), rising);
    arrive(ScaleTo(*imgTitle.Get(), 0, growing).Eased(Ease::OutBack), .66f);
    arrive(ScaleTo(*objPanel.Get(), foldedPanel, growing).Eased(Ease::OutBack), .7f);
    // Takes half as long as the growing, so the panel is fully visible before it reaches its size.
    arrive(FadeTo(*objPanel.Get(), 0, growing / 2), .7f);
    arrive(ScaleTo(*objbtnRatioCoinAD.Get(), 0, growing).Eased(Ease::OutBack), .82f);
    // The last part to arrive: .88 + .22 gives the 1.1 seconds in total.
    arrive(ScaleTo(btnNext->object, 0, growing).Eased(Ease::OutBack), .88f);
    entrance = sequence.Run(*this).Then(Bind<&LevelEndUI::OnEntered>(this));
    Get<Button>("imgSkip")->clicked.Add(Bind<&LevelEndUI::SkipEntrance>(this));
    PointerEvents::Instance().Look();  // so that a series of quick taps skips the animation too

    AddClick(btnNext, Bind<&LevelEndUI::OnNextClick>(this));
    btnRatioCoinAD->clickEvent.Add(Bind<&LevelEndUI::OnRatioVideoTap>(this));
    // Bound to the settlement and not to this screen, so that the coins are paid even if the
    // screen has been closed meanwhile. The settlement then informs the screen through
    // `onRatioVideoOver`.
    btnRatioCoinAD->playCallbacks.Add(Bind<&GameSettleUICtrl::OnRatioVideo>(&Settlement()));
    Settlement().onRatioVideoOver = Bind<&LevelEndUI::OnRatioVideoOver>(this);
}

void LevelEndUI::ThrowPetals() const { objPetals->SetActive(true); }

void LevelEndUI::SkipEntrance() const { entrance.Complete(); }

void LevelEndUI::OnEntered() {
    imgSkip->SetActive(false);
    if (AdjustToolMono::Instance().IsQuickPassTest()) OnNextClick();
}

// ---- leaving

void LevelEndUI::OnNextClick() {
    if (isLeaving) return;
    LeaveToHome(&btnNext->object);
}

/// Leaves the screen. At home, the coins fly to the counter from the position of `coinSource`.
void LevelEndUI::LeaveToHome(const Ref<Object>& coinSource) {
    // The next button and the end of the video can both lead here. Whichever comes first leaves
    // the level.
    if (std::exchange(isLeaving, true)) return;
    if (Settlement().Paid().coins > 0)
        HomeMenuUICtrl::Instance().wonCoins = {Settlement().Paid().before, coinSource->transform.WorldPosition()};
    LevelControl::Instance().ExitModel(LevelExit::Home, Settlement().HasPassed());
}

void LevelEndUI::OnRatioVideoTap(bool canPlay) {
    // Holds the factor at the moment of the tap. Otherwise it would go on changing `pickedRatio`
    // while the video runs.
    if (canPlay) ratio.Pause();
}

void LevelEndUI::OnRatioVideoOver(bool isPaid) {
    if (isPaid)
        LeaveToHome(&btnRatioCoinAD->object);
    else
        ratio.Resume();
}

// Stops the two things that would otherwise go on calling methods of this screen while it closes.
void LevelEndUI::CloseBefore() {
    ratio.Stop();
    KillTween(entrance);
}

/// The board is already gone, so the screen stays dark until the next one is ready.
Task<> LevelEndUI::CloseAnimCustomize() {
    constexpr float folding = .14f, folded = .9f, lifting = .2f, dark = .92f, longestWait = 1;
    sceneObject->Get<AlphaGroup>()->taps = false;
    ScaleTo(*obj.Get(), folded, folding).Eased(Ease::InQuad);
    FadeTo(*obj.Get(), 0, folding).Eased(Ease::InQuad);
    FadeTo(*imgShade.Get(), dark, folding);
    const auto isNextReady = [] {
        // If home exists, it alone decides. Otherwise any screen that is an instance will do.
        if (const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) return home->IsReady();
        return std::ranges::any_of(UIModule::UIList(), &BaseUI::isInstance);
    };
    const double start = Frame::Current().time;
    // Waits at least until the panel is folded, and at most about a second. If the next screen is
    // ready after .05 seconds, the light returns after .14; if after .4, then at .4; if it doesn't
    // get ready, after 1.
    co_await Until([&] { return Frame::Current().time > start + (isNextReady() ? folding : longestWait); });
    FadeTo(*imgShade.Get(), 0, lifting);
    co_await Seconds(lifting);
}

}  // namespace watersort
