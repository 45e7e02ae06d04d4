#include "watersort/player/tips/tip_ui.h"

#include "common/widgets/banner.h"
#include "engine/ui/looks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/screens/utility_helper.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr float half = .5f;  ///< seconds to appear, and to disappear
}

void TipUI::InitializeComponent() {
    obj = Get("obj");
    texTipContent = Get<Text>("texTipContent");
}

void TipUI::OnCreate() {
    Transform& place = Get("objPlace")->transform;
    // At home the message is higher, above the buttons of the pages.
    const float aboveButtons = UtilityHelper::LevelScreen() ? 0 : 170;
    place.SetAnchoredPosition({0, Banner::Instance().Room() + place.AnchoredPosition().y + aboveButtons});
    start = obj->transform.AnchoredPosition();
    if (text.empty()) text = GetArg<std::string>(0);
    UI_FadeOutShow();
}

void TipUI::ShowText(const std::string& newText) {
    text = newText;
    if (obj) UI_FadeOutShow();
}

// These animations also run while the game is paused.

void TipUI::UI_FadeOutShow() {
    const float read = std::clamp(float(text.size()) * .02f, .3f, 1.6f);  // longer texts stay longer
    texTipContent->SetWords(text);
    KillTween(floating);
    obj->transform.SetAnchoredPosition(start);
    FadeTo(*obj.Get(), 0, 0).Complete();
    Sequence way;
    way.Append(MoveTo(*obj.Get(), {0, 0}, half)).Join(FadeTo(*obj.Get(), 1, half / 2)).Wait(read);
    floating = way.Run(*this).OnRealTime().Then(Bind<&TipUI::Leave>(this));
}

void TipUI::Leave() {
    if (!obj) return CloseSelf();  // the template is still being loaded
    constexpr float end = 80;
    KillTween(floating);
    Sequence way;
    way.Append(MoveTo(*obj.Get(), {0, end}, half)).Join(FadeTo(*obj.Get(), 0, half));
    floating = way.Run(*this).OnRealTime().Then(Bind<&TipUI::CloseSelf>(this));
}

void ShowTips(const std::string& text) {
    if (TipUI* tip = UIModule::GetUI<TipUI>())
        tip->ShowText(text);
    else
        UIModule::Show<TipUI>(text);
}
void HideTips() {
    if (TipUI* tip = UIModule::GetUI<TipUI>()) tip->Leave();
}

}  // namespace watersort
