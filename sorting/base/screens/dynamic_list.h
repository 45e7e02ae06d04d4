#pragma once
#include "engine/core/describe.h"
#include "engine/scene/component.h"
#include "engine/ui/scroll.h"
#include "sorting/sorting.h"

#include <functional>
#include <string>
#include <vector>

namespace sorting {

/// The content of a scroll area that shows any number of alike tiles. Only as many are made as can be seen.
class DynamicList : public Component {
public:
    Ref<Scroll> mScrollRect;
    std::string prefabItem;  ///< template of a tile
    int RowOrColumnCount = 1;
    Vec2 SpacingSize{0};
    std::vector<float> SpaceList;  ///< above the first row

    /// Called for each tile that comes into view, also when it is used again for another index.
    using Render = std::function<void(Object& tile, int index)>;
    void Show(int count, Render render);
    /// All that are in view once more.
    void Refresh();
    /// As near to the middle as it can be.
    void ScrollTo(int index);

private:
    void LateStep(float seconds) override;
    struct Tile {
        Ref<Object> object;
        int index = -1;
    };
    Vec2 Cell();
    float RowTop(int row);
    void Place(Tile& tile, int index);

    std::vector<Tile> tiles;
    Vec2 cell{0};
    Render render;
    int count = 0;
};
DESCRIBE(DynamicList, mScrollRect, prefabItem, RowOrColumnCount, SpacingSize, SpaceList)

}  // namespace sorting
