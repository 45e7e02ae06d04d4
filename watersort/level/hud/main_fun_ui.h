#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/resources/resources_info.h"
#include "framework/screens/base_ui.h"
#include "watersort/base/tools/normal_time_helper.h"
#include "watersort/level/props/main_fun_prop_item.h"

#include <string>
#include <vector>

namespace watersort {

/// The screen on which levels are played: captions and buttons at the top, the board, and the bench with the props.
/// MainFunUICtrl decides what they do.
class MainFunUI : public BaseUI {
public:
    MainFunUI() : BaseUI(EUINode::UIMain) {}

    /// Loads and shows the level that the running mode has chosen.
    void Refresh() override;
    void OnRestarted();
    /// Moves the bars away and fades the board out, when the level is won.
    void PlayEndShow() const;

    /// Shows or hides a text at the edge of the bench. `isBrief`: it disappears after a moment.
    void RefreshLvStateTip(bool isShown, const std::string& text, bool isBrief);
    /// Shows a bubble at the restart button after `delay` seconds, and again after each `pause`. With a pause of 0 it
    /// is shown only once.
    void ShowRestartTip(std::string_view bubble, float delay, float pause);
    void HideRestartTip();
    void RefreshQuickMask();
    /// Updates the progress towards the gift for completed tubes.
    void ShowComCupPro();
    /// Plays the effect of a shuffle.
    void PlayReRankEff();
    /// Shows the button that skips the level, which is offered after several restarts.
    void ShowSkinBtnShow();

    /// Hides the hint to the quick finish for good, since the player has found it.
    void StopQuickPassGuide();

    /// Returns nullptr if the level has no such prop.
    Object* PropButton(ItemType prop) const;

protected:
    void CloseBefore() override;
    virtual void ShowBackground();

    Ref<RawImage> imgBg;

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void FitBars();
    void ShowProps();
    void ShowCaptions();
    void PlayStartShow();
    Task<> StartShow();
    /// Updates props, captions and covers in every frame.
    Task<> Follow();

    void RefreshInitComCupShow();
    Task<> PointAtRestart(std::string bubble, float delay, float pause);

    /// Shows the offer to pour faster for a video, or the time that is left of it. The offer disappears after the first
    /// pours.
    void RefreshThreeRatioShow();
    void btnThreeRatio_Click();

    // A ring around the settings button, since the quick finish is switched on in the settings.
    void StartQuickPassGuide();

    void btnRestart_Click();
    void btnSetting_Click();
    void btnExit_Click();

    Ref<Object> objTop, objMid, objBottom, objDownTempRect, btnSetting, btnExit, objSkip, objStateTip, texPushTip;
    Ref<Object> imgFullMask, imgQuickPassMask, texQutoPass, imgReRankMask, objSettingGuide, objThreeRatio, objComPro,
        imgComProV;
    Ref<Image> imgInsertCupNumLig, imgAllCupNumLig;
    Ref<Button> btnRestart;
    Ref<Text> texLevel, texDownStep, texStateTip;
    Ref<Animation> entrance;

    std::vector<Owned<MainFunPropItem>> props;
    NormalTimeHelper tipShowTime{TimeType::SecTimeCount, 1};
    Tween tipMoving, filling, pointing;
    TaskScope level;  ///< ends with the level
    TaskScope restartTip;
    int shownStep = 0, shownBoost = -1;
};

}  // namespace watersort
