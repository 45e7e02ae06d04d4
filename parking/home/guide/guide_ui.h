#pragma once
#include "framework/screens/screen.h"
#include "parking/player/lessons/guide_data.h"

namespace parking {

/// The screen of the tutorial: a gardener says what to do, a hand points at the target, and everything else is dimmed.
class GuideUI : public BaseUI {
public:
    GuideUI() : BaseUI(EUINode::UITip) {}

    /// Shows a tutorial step. The screen is only dimmed if the step has a target or ends with any tap; otherwise the
    /// player can continue as usual.
    void Begin(const GuideConfig& step, bool hasTarget);
    /// Points the hand at this point, and moves the text box if it would cover the target.
    void PointAt(Vec2 screen, bool hasRing = true);
    /// Whether the text is still appearing letter by letter. ShowAll completes it.
    bool IsTyping() const { return typing.IsRunning(); }
    void ShowAll() { typing.Complete(); }

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Say(const std::string& text);

    Ref<Object> DialogBox, ImgFocus, hand, clickEveryWhere;
    Ref<Text> txtDialog;
    Vec2 usualPlace{0};  ///< position of the text box if it doesn't cover the target
    Tween typing, pointing;
};

}  // namespace parking
