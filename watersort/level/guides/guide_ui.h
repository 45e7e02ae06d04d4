#pragma once
#include "engine/motion/tween.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

namespace watersort {

/// Darkens the level during a forced step of GuideControl, and shows a hand that points at the target.
class GuideUI : public BaseUI {
public:
    GuideUI() : BaseUI(EUINode::UITip) {}
    void Refresh() override;

private:
    void InitializeComponent() override;
    void OnCreate() override;
    Task<> FollowTarget();
    void Place() const;

    Ref<Object> imgMask, imgCupHand, imgPropHand;
};

}  // namespace watersort
