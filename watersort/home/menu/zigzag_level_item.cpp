#include "watersort/home/menu/zigzag_level_item.h"

#include "watersort/base/screens/utility_helper.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"

#include <fmt/format.h>

namespace watersort {

namespace {
/// `level` is below 1 in the hidden rows before the beginning of the path.
size_t PlaceInZigzag(int level) { return unsigned(level) % 4; }
}  // namespace

void ZigzagLevelItem::InitializeComponent() {
    HomeLevelItem::InitializeComponent();
    for (size_t i = 0; i < lines.size(); ++i)
        lines[i] = {Get(fmt::format("imgLine0{}", i + 1)), Get<Image>(fmt::format("imgLineFill0{}", i + 1))};
    lines[0].pipe->transform.SetHeight(UtilityHelper::UIScreenHeight());  // reaches beyond the screen
}

float ZigzagLevelItem::GetItemPosX() const {
    const size_t place = PlaceInZigzag(ShowIndex());
    return place == 1 || place == 2 ? -Height() / 2 : Height() / 2;
}

void ZigzagLevelItem::RefreshShowIndex(int newLevel) {
    // The pipe of the first level comes from below. That of all others depends on the place of the flower.
    constexpr std::array byPlace = {3, 4, 1, 2};
    const size_t shown = newLevel == 1 ? 0 : size_t(byPlace[PlaceInZigzag(newLevel)]);
    KillTween(lineFillAnim);
    for (size_t i = 0; i < lines.size(); ++i) lines[i].pipe->SetActive(i == shown);
    curLineFill = lines[shown].water;
    HomeLevelItem::RefreshShowIndex(newLevel);

    const float x = GetItemPosX();
    const Vec3 outward(x < 0 ? -1 : 1, 1, 1);
    for (const std::string_view mirrored : {"BoxAndGift", "Img_Key", "Img_box", "Img_gift"})
        Get(mirrored)->transform.SetScale(outward);
    FlagPlace()->transform.SetAnchoredPosition({-x, 0});
}

void ZigzagLevelItem::Refresh() {
    HomeLevelItem::Refresh();
    if (!lineFillAnim.IsRunning()) curLineFill->SetFill(ShowIndex() <= HomeMenuUICtrl::Instance().shownMaxLevel);
}

void ZigzagLevelItem::ShowOnceFlg(bool show) const { Get("objOnceComEff_ios")->SetActive(show); }

void ZigzagLevelItem::FillLine() {
    constexpr float seconds = 1;
    if (curLineFill->Fill() == 0)
        lineFillAnim = Change(*this, 0, 1, seconds, [this](float share) { curLineFill->SetFill(share); });
}

void ZigzagLevelItem::FinishLine() { lineFillAnim.Complete(); }

}  // namespace watersort
