#pragma once
#include "framework/screens/screen.h"
#include "parking/player/lessons/guide_data.h"

namespace parking {

/// A gardener says what to do, and a hand points at it. Everything else is dimmed.
class GuideUI : public BaseUI {
public:
    GuideUI() : BaseUI(EUINode::UITip) {}

    /// Shows a step. The screen is only dimmed if there is a target or any tap ends the step. Otherwise the player
    /// continues as usual.
    void Begin(const GuideConfig& step, bool hasTarget);
    /// Points the hand at this point, and moves the text box if it would cover the target.
    void PointAt(Vec2 screen, bool hasRing = true);
    /// The text appears as if it were typed. ShowAll completes it.
    bool IsTyping() const { return typing.IsRunning(); }
    void ShowAll() { typing.Complete(); }

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Say(const std::string& text);

    Ref<Object> DialogBox, ImgFocus, hand, clickEveryWhere;
    Ref<Text> txtDialog;
    Vec2 usualPlace{0};  ///< of the text box
    Tween typing, pointing;
};

}  // namespace parking
