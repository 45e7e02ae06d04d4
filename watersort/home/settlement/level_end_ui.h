#pragma once
#include "common/widgets/ui_video_btn.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "watersort/home/settlement/bloom.h"
#include "watersort/home/settlement/ratio_picker.h"

#include <optional>

namespace watersort {

/// The result screen of a won level: a flower opens, and a panel shows the coins and a button to go on. All rewards are
/// paid before they are shown. Derived classes add more to the panel.
class LevelEndUI : public BaseUI {
protected:
    LevelEndUI() : BaseUI(EUINode::UIAlert) { CloseAnim = EUIAnim::Customize; }

    void InitializeComponent() override;
    void OnCreate() override;
    void OpenLater() override;
    void CloseBefore() override;
    Task<> CloseAnimCustomize() override;

    /// Called before the opening animation. Derived classes can reduce the height of the panel here.
    virtual void FitPanel() {}
    /// Called when the opening animation has ended.
    virtual void OnEntered();
    void LeaveToHome(const Ref<Object>& coinSource);

    Ref<Object> obj, objCoin, objPanel, objbtnRatioCoinAD;
    bool isLeaving = false;

private:
    void RefreshCoinGain();
    void RefreshRatioOffer();
    void KeepAboveBanner();

    void Enter();
    void ThrowPetals() const;
    void SkipEntrance() const;

    void OnRatioChanged(int ratio);
    void OnRatioVideoTap(bool canPlay);
    void OnRatioVideoOver(bool isPaid);
    void OnNextClick();

    Ref<Object> objPig, objRatioV, imgShade, objFlower, objShine, objPetals, objBloom, imgTitle, imgSkip;
    Ref<Image> imgPig, imgRatioFlg;
    Ref<Text> texCoinNum, texPigCoinNum, texRatio, texRatioCoin;
    Ref<Button> btnNext;
    Ref<UIVideoBtn> btnRatioCoinAD;

    std::optional<Bloom> bloom;
    RatioPicker ratio;
    Tween entrance;
};

}  // namespace watersort
