#include "watersort/base/screens/utility_helper.h"

#include "engine/core/text.h"
#include "engine/ui/text.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/tips/tip_ui.h"

#include <algorithm>

namespace watersort {

void UtilityHelper::ShowTips(const std::string& text) {
    if (TipUI* tip = UIModule::GetUI<TipUI>())
        tip->ShowText(text);
    else
        UIModule::Show<TipUI>(text);
}
void UtilityHelper::HideTips() {
    if (TipUI* tip = UIModule::GetUI<TipUI>()) tip->Leave();
}

std::vector<float> UtilityHelper::GetMidLayoutPosHor(int count, float width, float room) {
    const float gap = count > 1 ? std::max((room - float(count) * width) / float(count - 1), 0.f) : 0;
    return GetMidLayoutPos(count, gap + width, room);
}

std::vector<float> UtilityHelper::GetMidLayoutPos(int count, float distance, float room) {
    std::vector<float> middles;
    for (int i = 0; i < count; ++i) middles.push_back(room / 2 + (float(i) - float(count - 1) / 2) * distance);
    return middles;
}

float UtilityHelper::PutAboveBanner(Transform& bar, float offset) {
    const float banner = AdControl::Instance().HasBanner() ? LevelControl::Instance().bannerH : 0;
    const float height = banner + offset;
    bar.SetAnchoredPosition({0, height});
    return height;
}

void UtilityHelper::AdaptiveMidRect(Transform& middle, float topHeight, float bottomHeight) {
    middle.SetHeight(LevelControl::Instance().UIScreenHeight() - topHeight - bottomHeight);
    middle.SetAnchoredPosition({0, (bottomHeight - topHeight) / 2});
}

void UtilityHelper::ChangeFont(const Ref<Object>& root) {
    if (!root) return;
    const std::string& font = AdjustToolMono::Instance().defaultFont;
    for (Text* text : root->GetAll<Text>()) {
        TextStyle style = text->Style();
        if (style.font == font || text->Words() == "+" || ParseNumber<int>(text->Words())) continue;
        style.font = font;
        text->SetStyle(style);
    }
}

}  // namespace watersort
