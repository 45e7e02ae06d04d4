#pragma once
#include "framework/screens/screen.h"
#include "parking/player/lessons/guide_data.h"

namespace parking {

/// A gardener says what to do, and a hand points at it. Everything else is dimmed.
class GuideUI : public BaseUI {
public:
    GuideUI() : BaseUI(EUINode::UITip) {}

    /// Where no target is above the dark and no tap ends the step, it stays light: the player goes on.
    void Begin(const GuideConfig& step, bool hasTarget);
    /// The words make room for what is meant.
    void PointAt(Vec2 screen, bool hasRing = true);
    /// The words are typed; a tap completes them.
    bool IsTyping() const { return typing.IsRunning(); }
    void ShowAll() { typing.Complete(); }

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void Say(const std::string& text);

    Ref<Object> DialogBox, ImgFocus, hand, clickEveryWhere;
    Ref<Text> txtDialog;
    Vec2 usualPlace{0};  ///< of the words
    Tween typing, pointing;
};

}  // namespace parking
