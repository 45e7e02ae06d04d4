#pragma once
#include "engine/motion/tween.h"
#include "watersort/home/menu/home_level_item.h"

#include <array>

namespace watersort {

/// A flower on the path in the second layout, where two levels on the left alternate with two on the right. A pipe
/// leads to each from the level below.
class ZigzagLevelItem : public HomeLevelItem {
public:
    void Refresh() override;
    void RefreshShowIndex(int newLevel) override;
    float GetItemPosX() const override;
    void ShowOnceFlg(bool show) const override;
    void FillLine() override;
    void FinishLine() override;

private:
    void InitializeComponent() override;

    struct Line {
        Ref<Object> pipe;
        Ref<Image> water;
    };
    std::array<Line, 5> lines;
    Ref<Image> curLineFill;
    Tween lineFillAnim;
};

}  // namespace watersort
