/*
 * Shows the settings, from the home screens as well as during a level, and applies each change at
 * once. Refresh decides which rows are visible from the opener, the level mode and the feature
 * switches, and then fits the panel to them. The switches change shared or saved state and call
 * ShowMarks, which reads that state back, so the marks don't keep a state of their own. The
 * remaining buttons go on with the level, leave it, start a new run or open other screens.
 */
#include "watersort/home/settings/setting_ui.h"

#include "common/base/player_switches.h"
#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/pause_hold.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "framework/sound/audio_manager.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/app_info_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/sdk_extension.h"
#include "watersort/base/screens/ui_name.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/level/guides/item_use_guide_ui.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/levels/setbacks.h"

#include <algorithm>

namespace watersort {

namespace {

/// A button of the platform, and the group that is only shown with it.
struct PlatformButton {
    std::string_view group, button;
    SDKOpenFunction function;
};
constexpr PlatformButton platformButtons[] = {
    {"objFeedback", "btnFeedback", SDKOpenFunction::ShowFeedback},
    {"objShare", "btnShare", SDKOpenFunction::ShowShare},
    {"objRevoPrivacy", "btnRevoPrivacy", SDKOpenFunction::PrivacyRecall},
};

/// Whether the player can withdraw consent. Only one store asks for this.
bool OffersPrivacyRecall() {
    constexpr int shop = 3;
    // Needs both the store and the switch; either one alone keeps the row hidden.
    return ProcessControl::Instance().channelInfo.first == shop && AdjustToolMono::Instance().isUseApplicationGame;
}

// Switches for only the sounds or only the music.
bool IsHeard(VoiceType kind) {
    constexpr float audible = .01f;
    // Anything below .01 counts as off, which avoids comparing a float with exactly 0.
    return AudioManager::VolumeOf(kind) >= audible;
}
void Turn(VoiceType kind) {
    // Knows only silence and full volume: a volume of .4 is turned to 0, and the next turn sets it
    // to 1, not back to .4.
    AudioManager::SetMusicGameVolume(kind, IsHeard(kind) ? 0 : 1);
    DataManagerPool::Instance().SaveSoon();
}

}  // namespace

void SettingUI::InitializeComponent() {
    obj = Get("obj");
    objBtn = Get<VerticalLayout_M>("objBtn");
    pourSpeed = Get<Slider>("ThreeRatioSlider");
}

void SettingUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    // Kept for Refresh, where it decides about the quick pass row and the home button.
    opener = GetArg<UI_Name>(0);
    // Stays null outside a level. Then, as with a mode that has no exit text of its own, the
    // button gets the general name from ProcessControl.
    const LevelMode* mode = IsInLevel() ? LevelControl::Instance().CurMode() : nullptr;
    Get<Text>("texExitGame")
        ->SetWords(mode && !mode->style.exit.empty() ? LangModule::Get(mode->style.exit)
                                                     : ProcessControl::Instance().ExitGameBtnNameInSet());
}

// ---- visible elements

void SettingUI::Refresh() {
    const LevelControl& levels = LevelControl::Instance();
    const bool hasQuickPass = Features().openQuickPassLv && levels.Data().isAlreadyUnlockPassLv;

    Show("objMusic", Features().isAddMusicCtrl);
    Show("objVibration", SDKExtension::IsOpen(SDKOpenFunction::Vibration));
    Show("objThreeRatio", IsInLevel() && Features().isOpenThreeRatioInSet);
    pourSpeed->SetValue(float(ThreeRatioUIControl::Instance().CurRatio()));
    // Reads the slider, so the value has to be set before.
    ShowPourSpeed();
    Show("objQuickPassLv", hasQuickPass && opener != UI_Name::HomeUI);
    Show("btnHome", opener == UI_Name::HomeMenuUI && AppUserManager::Instance().IsShowGameCollection());
    // Without a current mode the button is still shown in a level. It is hidden only if the mode
    // brings its own exit.
    Show("btnExitGame", IsInLevel() && !(levels.CurMode() && levels.CurMode()->style.hasOwnExit));
    Show("btnReplay", IsInLevel() && levels.Endless() && levels.Endless()->OffersNewRun());
    for (const std::string_view group : {"objPricy", "objUserPro", "objGDPR"}) Show(group, false);
    BindPlatformButtons();
    ShowMarks();
    // Comes last because it measures the rows that the steps above have shown or hidden.
    FitPanel();
}

void SettingUI::BindPlatformButtons() const {
    for (const PlatformButton& each : platformButtons) {
        const Ref<Button> button = Get<Button>(each.button);
        SDKExtension::BindFunctionBtn(each.function, *button.Get());
        // The binding comes first, since the active state of the button afterwards decides whether
        // its group is shown. During a level these groups are all hidden.
        Show(each.group, button->object.IsActive() && !IsInLevel());
    }
    // Overrides what the loop has just set for this group, so it must stay behind the loop. The
    // next line then follows the result.
    if (!OffersPrivacyRecall()) Show("objRevoPrivacy", false);
    Show("objSetPrivacy", Get("objRevoPrivacy")->IsActive());
}

void SettingUI::ShowMarks() const {
    ShowSwitch("imgSoundOff", SoundSwitch::IsOn());
    ShowSwitch("imgMusicOff", IsHeard(VoiceType::Music));
    ShowSwitch("imgVibraOff", VibrationSwitch::IsOn());
    ShowSwitch("imgQuickPassLvOff", LevelControl::Instance().Data().isOpenQuickPassLv);
    Get<Button>("btnQuickPassLvIntro")->SetUsable(!QuickPass::Instance().startQuickPass);
}

void SettingUI::ShowSwitch(std::string_view offMark, bool isOn) const {
    constexpr float side = 38, seconds = .16f;
    Show(offMark, !isOn);
    // Relies on the layout: the off mark is a child of the button, and the knob is the button's
    // last child. Adding another child behind the knob would make that one move instead.
    const Object& button = *Get(offMark)->Parent();
    Object& knob = button.Child(button.ChildCount() - 1);
    // After quick taps an older tween could still be pulling the knob to the other side.
    StopTweensOf(knob);
    // On is at 38 and off at -38. Real time keeps the knob moving while the level is paused.
    MoveXTo(knob, isOn ? side : -side, seconds).Eased(Ease::InOutSine).OnRealTime();
}

/// The panel is as high as what is shown in it.
void SettingUI::FitPanel() const {
    const float gap = objBtn->itemGapH, switches = Get("objTopSwift")->transform.Height();
    // Leaves room for the block of switches above the rows.
    objBtn->topGap = switches + gap;
    // The heights read below are only right after the layout has placed the visible rows.
    objBtn->RefreshChildsLayout();
    // With a gap of 20, switches 100 high and a title of 80, the bottom part is 100 + 80 + 20 =
    // 200 high if no row is visible. If rows make the layout 400 high, it is 500, as that height
    // includes the switches through the top gap. A continue button of 90 then makes the whole
    // panel 590.
    const bool hasButtons = std::ranges::any_of(objBtn->object.Children(), &Object::IsActive);
    const float rows = hasButtons ? objBtn->transform.Height() : switches;
    const float height = rows + Get("imgTitle")->transform.Height() + gap;
    Get("objBottom")->transform.SetHeight(height);
    obj->transform.SetHeight(height + Get("btnContinue")->transform.Height());
}

// ---- opening and closing

void SettingUI::OpenLater() {
    // Outside a level there is nothing to pause.
    if (IsInLevel()) WhileOpen<PauseHold>();
    UtilityPopUIBase::OpenLater();
}

void SettingUI::AfterOpenAnim() {
    const auto bind = [this](std::string_view button, Delegate<void()> action) {
        AddClick(Get<Button>(button), std::move(action));
    };
    AddClick(Get("imgMask"), Bind<&SettingUI::GoOn>(this));
    bind("btnContinue", Bind<&SettingUI::GoOn>(this));
    bind("btnSoundSwift", Bind<&SettingUI::SwitchSound>(this));
    bind("btnMusicSwift", Bind<&SettingUI::SwitchMusic>(this));
    bind("btnVibraSwift", Bind<&SettingUI::SwitchVibration>(this));
    bind("btnQuickPassLv", Bind<&SettingUI::SwitchQuickPass>(this));
    pourSpeed->changed.Add(Bind<&SettingUI::ChoosePourSpeed>(this));
    bind("btnQuickPassLvIntro", {this, [] { UIModule::Show<QuickPassPopUI>(); }});
    bind("btnShare", Bind<&SettingUI::ShareGame>(this));
    bind("btnHome", Bind<&SettingUI::GoToAllGames>(this));
    bind("btnExitGame", Bind<&SettingUI::LeaveLevel>(this));
    bind("btnReplay", Bind<&SettingUI::BeginNewRun>(this));
    bind("btnSetPrivacy", Bind<&SettingUI::OpenPermissions>(this));
}

void SettingUI::GoOn() {
    CloseSelf();
    // The quick pass switch may have been changed here, so the level checks again whether it can
    // be passed.
    if (IsInLevel()) QuickPass::Instance().CheckCanPassLevelCom();
}

// ---- the switches

void SettingUI::SwitchSound() {
    // With a separate music switch this one changes only the volume of sounds. Otherwise it turns
    // the general sound switch.
    Features().isAddMusicCtrl ? Turn(VoiceType::Sound) : SoundSwitch::Turn();
    ShowMarks();
}

void SettingUI::SwitchMusic() {
    Turn(VoiceType::Music);
    ShowMarks();
}

void SettingUI::SwitchVibration() {
    VibrationSwitch::Turn();
    ShowMarks();
}

void SettingUI::ChoosePourSpeed(float factor) {
    // The fraction is cut off, so 2.9 gives speed 2. ShowPourSpeed cuts it in the same way, so the
    // label matches the speed in use.
    ThreeRatioUIControl::Instance().OpenThreeRatio(int(factor));
    ShowPourSpeed();
}

void SettingUI::ShowPourSpeed() const {
    Get<Text>("texRatio")->SetWords("X" + std::to_string(int(pourSpeed->Value())));
}

void SettingUI::SwitchQuickPass() {
    LevelControl& levels = LevelControl::Instance();
    // A reference into the player's data, so flipping it changes what SaveSoon will store.
    bool& isOn = levels.Data().isOpenQuickPassLv;
    isOn = !isOn;
    DataManagerPool::Instance().SaveSoon();
    // The flag has its new value here: the first branch runs when quick pass was just turned on,
    // the second when it was turned off.
    isOn ? CupCtrl::Instance().PutDown() : QuickPass::Instance().StopQuickPass();
    ShowMarks();
}

// ---- leaving

void SettingUI::ShareGame() const {
    AppUserManager::Instance().ShowShareApp(0, LangModule::Get("SettingUI_Share"), LangModule::Get("ShareContent_Tip"));
}

void SettingUI::OpenPermissions() const { AppInfoManager::JumpToPermissionSettingStatic(); }

void SettingUI::GoToAllGames() {
    // Clears the game model in the reports before the menu of all games takes over.
    ReportManager::Instance().StartGameModel(MineGameModel::None);
    GameFrameEntry::BackToGameGameMenu();
}

/// Leaves the level. If it was won while the settings opened, or the time of the run was up, it ends normally instead.
void SettingUI::LeaveLevel() {
    LevelControl& levels = LevelControl::Instance();
    // GoOn only closes the settings, so in this case no quit is reported and no setback counted.
    if (levels.IsLevelCom() || (levels.Endless() && levels.Endless()->IsOver())) return GoOn();
    GameReports::ReportGameQuit();
    // Other level modes leave this flag as it is.
    if (levels.CurLevelModelType == LevelModelType::NormalModel) levels.Data().isOncePassLv = false;
    Setbacks::Instance().onSetback();
    levels.ExitModel(LevelExit::Home);
}

void SettingUI::BeginNewRun() {
    GameReports::ReportGameQuit();
    CloseSelf();
    // Endless() isn't checked for null here. Refresh shows btnReplay only if there is an endless
    // run that offers a new one, and any other caller has to make sure of that too.
    LevelControl::Instance().Endless()->RestartRun();
}

}  // namespace watersort
