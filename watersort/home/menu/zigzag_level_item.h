#pragma once
#include "engine/motion/tween.h"
#include "watersort/home/menu/home_level_item.h"

#include <array>

namespace watersort {

/// A flower of the second layout: two stand on the left, two on the right, and a pipe leads to each from the one below.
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
