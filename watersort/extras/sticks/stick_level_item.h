#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_item.h"
#include "watersort/watersort.h"

namespace watersort {

/// A level of the bead garden, as an item on the track.
class StickLevelItem : public BaseItem {
public:
    /// Numbers below 1 are no levels, and hide the item.
    void ShowLevel(int level);
    int LevelIndex() const { return levelIndex; }
    void RefreshSelectState();
    void SetPos(Vec2 place);

private:
    void InitializeComponent() override;

    int levelIndex = 0;
    Ref<Image> Img_LevelBG, objSelectFlag;
    Ref<Text> txt_LevelNum;
    Ref<Object> imgIcon;
    Ref<RawImage> icon;
};

}  // namespace watersort
