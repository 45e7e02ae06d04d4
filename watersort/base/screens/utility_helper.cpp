/*
 * Calculates layouts from plain numbers, and looks up or changes objects of open screens.
 * GetMidLayoutPosHor() only finds the distance between elements and leaves their centres to
 * GetMidLayoutPos().
 */
#include "watersort/base/screens/utility_helper.h"

#include "engine/core/strings.h"
#include "engine/platform/window.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/adjust_tool.h"

#include <algorithm>

namespace watersort {

float UtilityHelper::UIScreenHeight() {
    const Ref<Object>& root = GameFrameEntry::GetModule<UIModule>().UIRoot;
    // Without a root object, the height of the window stands in for that of the canvas.
    return root ? root->transform.Height() : float(Window::Instance().Height());
}

std::vector<float> UtilityHelper::GetMidLayoutPosHor(int count, float width, float room) {
    // Three elements of width 100 in a room of 400 get gaps of 50, and so the centres 50, 200 and
    // 350. A single element has no gap, which also avoids a division by zero.
    const float gap = count > 1 ? std::max((room - float(count) * width) / float(count - 1), 0.f) : 0;
    return GetMidLayoutPos(count, gap + width, room);
}

std::vector<float> UtilityHelper::GetMidLayoutPos(int count, float distance, float room) {
    std::vector<float> middles;
    for (int i = 0; i < count; ++i) middles.push_back(room / 2 + (float(i) - float(count - 1) / 2) * distance);
    return middles;
}

void UtilityHelper::AdaptiveMidRect(Transform& middle, float topHeight, float bottomHeight) {
    middle.SetHeight(UIScreenHeight() - topHeight - bottomHeight);
    // Half the difference of the bars moves the centre: with 200 at the top and 100 at the bottom,
    // the position is -50.
    middle.SetAnchoredPosition({0, (bottomHeight - topHeight) / 2});
}

BaseUI* UtilityHelper::LevelScreen() {
    const std::vector<BaseUI*> open = UIModule::UIList();
    const auto found = std::ranges::find(open, EUINode::UIMain, &BaseUI::UINode);
    return found == open.end() ? nullptr : *found;
}

void UtilityHelper::ChangeFont(const Ref<Object>& root) {
    using enum ELangType;
    const ELangType language = LangModule::LangType();
    if (!root || language == ZH_CN || language == EN || language == Th) return;
    const std::string& font = AdjustToolMono::Instance().defaultFont;
    for (Text* text : root->GetAll<Text>()) {
        TextStyle style = text->Style();
        // A single plus sign keeps its font like the numbers do. Texts that already have the font
        // are skipped, so repeated calls change nothing.
        if (style.font == font || text->Words() == "+" || ParseNumber<int>(text->Words())) continue;
        style.font = font;
        text->SetStyle(style);
    }
}

}  // namespace watersort
