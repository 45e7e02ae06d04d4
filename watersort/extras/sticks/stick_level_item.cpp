/*
 * Draws one level in the list, with a look for done, current or locked and a mark if it is
 * selected. The list reuses its items for other numbers, so ShowLevel redraws only for a new
 * number, and the mark can be refreshed by itself.
 */
#include "watersort/extras/sticks/stick_level_item.h"

#include "framework/screens/pictures.h"
#include "watersort/extras/sticks/stick_level_control.h"

#include <cmath>

namespace watersort {

namespace {
struct Look {
    std::string_view background, icon;
    Color number;
};
constexpr Look done{"mvx_gkll_gk1", "mvx_xg_ccsk2", Color()};
constexpr Look current{"mvx_gkll_gk3", "mvx_js_ccsk", Color()};
constexpr Look locked{"mvx_gkll_gk2", "mvx_js_ccsk", Color(.373f, .380f, .455f)};
}  // namespace

void StickLevelItem::InitializeComponent() {
    Img_LevelBG = Get<Image>("Img_LevelBG");
    objSelectFlag = Get<Image>("objSelectFlag");
    txt_LevelNum = Get<Text>("txt_LevelNum");
    imgIcon = Get("imgIcon");
    icon = imgIcon->GetFirst<RawImage>();
}

void StickLevelItem::ShowLevel(int level) {
    sceneObject->SetActive(level > 0);
    if (std::exchange(levelIndex, level) == level) return;
    const int newest = StickLevelControl::Instance().CurMaxLevelIndex();
    // With 8 as the highest level reached, 7 is done, 8 current and 9 locked.
    const Look& look = level < newest ? done : level == newest ? current : locked;
    txt_LevelNum->SetWords(std::to_string(level));
    txt_LevelNum->SetColor(look.number);
    SetSpriteNow(Img_LevelBG, look.background, "HomeLevelItem");
    SetTextures(icon, look.icon);
    RefreshSelectState();
}

void StickLevelItem::RefreshSelectState() {
    objSelectFlag->SetAlpha(levelIndex == StickLevelControl::Instance().CurSelectLevelIndex() ? 1 : 0);
}

/// Also shifts the icon of the stick towards the inside of the track.
void StickLevelItem::SetPos(Vec2 place) {
    constexpr float side = 300;
    sceneObject->transform.SetAnchoredPosition(place);
    const float inward = (side - std::abs(place.x)) / side;
    // Both sides meet at -20 in the middle, so the icon doesn't jump when an item crosses it. At
    // 150, inward is .5 and x is -12; at -150, x is -21; at the edges, it is -4 and -22.
    const float x = place.x > 0 ? -16 * inward - 4 : place.x < 0 ? 2 * inward - 22 : -20;
    imgIcon->transform.SetAnchoredPosition({x, 30});
}

}  // namespace watersort
