/*
 * Shows a short text that moves in, stays long enough to be read, moves out and closes its own
 * screen.
 */
#include "watersort/tips/tip_ui.h"

#include "watersort/tools/utility_helper.h"

#include <algorithm>

namespace watersort {

void TipUI::InitializeComponent() {
    obj = Get("obj");
    texTipContent = Get<Text>("texTipContent");
}

void TipUI::OnCreate() {
    UtilityHelper::ChangeFont(sceneObject);
    start = obj->transform.AnchoredPosition();
    // A text set through ShowText before creation wins over the screen's argument.
    if (text.empty()) text = GetArg<std::string>(0);
    UI_FadeOutShow();
}

void TipUI::ShowText(const std::string& newText) {
    text = newText;
    if (obj) UI_FadeOutShow();
}

/// Also while the level stands still.
void TipUI::UI_FadeOutShow() {
    constexpr float half = .5f, end = 80;
    // Counts bytes at .02 seconds each: 10 give .3, 50 give 1, and 80 or more give 1.6.
    const float read = std::clamp(float(text.size()) * .02f, .3f, 1.6f);  // long lines take longer
    texTipContent->SetWords(text);
    // Otherwise the earlier run would still close the screen under the new text.
    KillTween(floating);
    obj->transform.SetAnchoredPosition(start);
    FadeTo(*obj.Get(), 0, 0).Complete();
    Sequence way;
    way.Append(MoveTo(*obj.Get(), {0, 0}, half)).Join(FadeTo(*obj.Get(), 1, half / 2)).Wait(read);
    way.Append(MoveTo(*obj.Get(), {0, end}, half)).Join(FadeTo(*obj.Get(), 0, half));
    floating = way.Run(*this).OnRealTime().Then(Bind<&TipUI::CloseSelf>(this));
}

}  // namespace watersort
