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

    /// Shows or hides a message at the edge of the bar with the props. `isBrief`: hides it again after a second.
    void RefreshLvStateTip(bool isShown, const std::string& text, bool isBrief);
    /// Shows the element named `bubble` at the restart button after `delay` seconds, and again after each pause of
    /// `pause` seconds. With a pause of 0 it is shown only once.
    void ShowRestartTip(std::string_view bubble, float delay, float pause);
    void HideRestartTip();
    void RefreshQuickMask();
    /// Updates the bar that shows how many tubes are completed, and how many the player needs for a gift of coins.
    void ShowComCupPro();
    /// Plays the screen effect of the shuffle prop: a veil that appears for a moment.
    void PlayReRankEff();
    /// Shows or hides the button that skips the level for a video. It is offered after several restarts of a level.
    void ShowSkinBtnShow();

    /// Removes the ring around the settings button, which shows where the quick finish is switched on. It never appears
    /// again.
    void StopQuickPassGuide();

    /// Returns the button of a prop, or nullptr if the level doesn't offer the prop.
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

    /// Shows the time that is left of the tripled pour speed, or the button that offers it for a video. The button
    /// disappears after the first pours.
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
    TaskScope level;  ///< tasks of the current level, cancelled when the next one starts
    TaskScope restartTip;
    int shownStep = 0, shownBoost = -1;
};

}  // namespace watersort
