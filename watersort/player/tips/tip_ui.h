#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// A short message that floats up above everything and disappears by itself. A new message replaces the previous one.
class TipUI : public BaseUI {
public:
    TipUI() : BaseUI(EUINode::UIMessage) {}
    void ShowText(const std::string& newText);
    /// Lets the message disappear immediately, with its animation.
    void Leave();

private:
    void InitializeComponent() override;
    void OnCreate() override;
    void UI_FadeOutShow();

    Ref<Object> obj;
    Ref<Text> texTipContent;
    std::string text;
    Vec2 start{0};
    Tween floating;
};

void ShowTips(const std::string& text);
void HideTips();

}  // namespace watersort
