#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/screens/base_item.h"
#include "watersort/watersort.h"

namespace watersort {

/// A level in the list of the bead garden's levels.
class StickLevelItem : public BaseItem {
public:
    /// Shows the level with this number. Hides the item if the number is below 1.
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
