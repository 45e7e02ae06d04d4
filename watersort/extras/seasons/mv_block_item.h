#pragma once
#include "engine/ui/image.h"
#include "framework/screens/base_item.h"
#include "watersort/extras/seasons/block_texture.h"

namespace watersort {

/// A piece that still covers its part of a season's picture.
class MVBlockItem : public BaseItem {
public:
    /// The picture's side has that length and so many pieces.
    void SetData(int level, const TextureType& form, int column, int row, int gridSize, float side);
    int LevelIndex() const { return levelIndex; }
    /// The chosen one has its outline, and lies over the others.
    void RefreshSelect(int level);
    /// Its level is won: it shows what lies below.
    void FlyOff();

private:
    void InitializeComponent() override;

    int levelIndex = 0;
    Ref<Image> imgBlock;
    Ref<Object> imgClickRect;
    Ref<RawImage> imgSelect;
};

}  // namespace watersort
