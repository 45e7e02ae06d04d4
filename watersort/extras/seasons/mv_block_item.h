#pragma once
#include "engine/ui/image.h"
#include "framework/screens/base_item.h"
#include "watersort/extras/seasons/block_texture.h"

namespace watersort {

/// A puzzle piece that covers its part of a season's picture until its level is won.
class MVBlockItem : public BaseItem {
public:
    /// Places the piece of a level on the picture. `side` is the length of each side of the picture, and `gridSize` the
    /// number of pieces on it.
    void SetData(int level, const TextureType& form, int column, int row, int gridSize, float side);
    int LevelIndex() const { return levelIndex; }
    /// Highlights the piece if `level`, the selected level, is its own: it gets an outline and is drawn over the
    /// others.
    void RefreshSelect(int level);
    /// Removes the piece from the picture, after its level was won.
    void FlyOff();

private:
    void InitializeComponent() override;

    int levelIndex = 0;
    Ref<Image> imgBlock;
    Ref<Object> imgClickRect;
    Ref<RawImage> imgSelect;
};

}  // namespace watersort
