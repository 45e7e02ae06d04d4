#pragma once
#include "engine/motion/tween.h"
#include "engine/ui/text.h"
#include "framework/screens/base_ui.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// A line that floats up over everything and goes by itself. There is one at a time: the latest.
class TipUI : public BaseUI {
public:
    TipUI() : BaseUI(EUINode::UIMessage) {}
    void ShowText(const std::string& newText);
    /// At once, but without a jerk.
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
