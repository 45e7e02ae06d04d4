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

/// The screen on which levels are played: captions and buttons above, the board, the bench with the props. What they do
/// is decided by MainFunUICtrl.
class MainFunUI : public BaseUI {
public:
    MainFunUI() : BaseUI(EUINode::UIMain) {}

    /// Brings in the level that its mode has chosen.
    void Refresh() override;
    void OnRestarted();
    /// The level is won: the bars make room.
    void PlayEndShow() const;

    /// A line on the edge of the bench. `isBrief`: it goes by itself after a moment.
    void RefreshLvStateTip(bool isShown, const std::string& text, bool isBrief);
    /// A bubble at the restart button, after so many seconds and again after each pause. Without a pause it comes once.
    void ShowRestartTip(std::string_view bubble, float delay, float pause);
    void HideRestartTip();
    void RefreshQuickMask();
    /// How far the player is on the way to the gift for completed tubes.
    void ShowComCupPro();
    /// The tubes are being shuffled.
    void PlayReRankEff();
    /// The button that skips the level after some failures.
    void ShowSkinBtnShow();

    /// The player knows where the quick finish is switched on.
    void StopQuickPassGuide();

    /// None when the level has no such prop.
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
    /// Takes over, frame by frame, what rules and props have changed.
    Task<> Follow();

    void RefreshInitComCupShow();
    Task<> PointAtRestart(std::string bubble, float delay, float pause);

    /// The offer to pour faster for a video, or the time that is left of it. Who plays on without it sees it go.
    void RefreshThreeRatioShow();
    void btnThreeRatio_Click();

    // A ring around the settings, where the quick finish is switched on.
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
