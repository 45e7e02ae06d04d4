#pragma once
#include "engine/ui/image.h"
#include "framework/screens/base_item.h"
#include "watersort/extras/seasons/block_texture.h"

namespace watersort {

/// A piece that still covers its part of a season's picture.
class MVBlockItem : public BaseItem {
public:
    /// `side` is the length of each side of the picture, and `gridSize` the number of pieces on it.
    void SetData(int level, const TextureType& form, int column, int row, int gridSize, float side);
    int LevelIndex() const { return levelIndex; }
    /// Shows whether this piece is the selected level. If so, it has an outline and is drawn over the others.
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
