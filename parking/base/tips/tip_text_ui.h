#pragma once
#include "framework/screens/screen.h"
#include "parking/parking.h"

#include <deque>
#include <string>

namespace parking {

/// Shows a few short messages above everything else, the newest at the bottom. Each disappears after a moment.
class TipTextUI : public BaseUI {
public:
    TipTextUI() : BaseUI(EUINode::UITip) {}

    /// Shows a message, which must already be translated.
    static void Say(std::string text);

private:
    void InitializeComponent() override { model = Get("objTip"); }
    void OnCreate() override { Push(GetArg<std::string>()); }
    void Push(const std::string& text);
    Task<> ShowLine(Ref<Object> line);
    void Hide(Ref<Object> line);

    Ref<Object> model;
    std::deque<Ref<Object>> lines;  ///< visible messages, the oldest first
};

}  // namespace parking
