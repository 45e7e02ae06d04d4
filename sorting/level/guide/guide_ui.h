#pragma once
#include "framework/screens/base_ui.h"
#include "sorting/sorting.h"

namespace sorting {

/// Shows a hand that points at what the player should touch in the current step of the tutorial.
class GuideUI : public BaseUI {
public:
    GuideUI() : BaseUI(EUINode::UIWindow) {}

private:
    void InitializeComponent() override;
    void OnCreate() override;

    void OnStep();
    Task<> Point();
    void Press(Vec2 screen, float angle = 0);
    void Slide(Vec2 from, Vec2 to);

    Ref<Object> imgFinger, txtClickToStart;
};

}  // namespace sorting
