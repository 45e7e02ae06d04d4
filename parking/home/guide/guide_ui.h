#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <string>

namespace parking {

/// A gardener says what to do, and a hand points at it. Everything else is dimmed.
class GuideUI : public BaseUI {
public:
    GuideUI() : BaseUI(EUINode::UITip) {}

    void Say(const std::string& text, Vec2 place, bool endsWithAnyTap);
    /// The words make room for what is meant.
    void PointAt(Vec2 screen);
    /// The words are typed; a tap completes them.
    bool IsTyping() const { return typing.IsRunning(); }
    void ShowAll() { typing.Complete(); }

private:
    void InitializeComponent() override;

    Ref<Object> DialogBox, ImgFocus;
    Ref<Text> txtDialog;
    Vec2 usualPlace{0};  ///< of the words
    Tween typing, pointing;
};

}  // namespace parking
