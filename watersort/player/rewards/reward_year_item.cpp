/*
 * Builds the cells of one year in a grid, one after another, and then fits its own height to the
 * grid.
 */
#include "watersort/player/rewards/reward_year_item.h"

#include "common/widgets/grid_layout.h"
#include "engine/ui/text.h"

#include <fmt/format.h>

#include <cmath>

namespace watersort {

Task<> RewardYearItem::Fill(CollectedYear year, bool arePictures) {
    Get<Text>("texYear")->SetWords(fmt::format("——  {}  ——", year.year));
    const Ref<GridLayout_M> grid = Get<GridLayout_M>("objContent");
    grid->itemRowNum = arePictures ? 2 : 3;
    grid->perItemW = arePictures ? 358 : 180;
    grid->perItemH = arePictures ? 456 : 222;
    grid->itemGapW = arePictures ? 40 : 80;
    grid->itemGapH = arePictures ? 20 : 100;
    for (const CollectedThing& thing : year.things) {
        Owned<PooledItem> cell(new PooledItem());
        // If a cell can't be spawned, filling ends here: the earlier cells stay and the height
        // isn't updated.
        if (!co_await cell->Spawn("prefabs/objRewardMvPuzzle", &grid->object)) co_return;
        // The new cell isn't in the list yet, so the list's size is the cell's index: with three
        // in a row, 0, 3 and 6 begin one.
        const bool isFirstInRow = things.size() % grid->itemRowNum == 0;
        cell->sceneObject->MoveToFront();
        cell->sceneObject->Get<RewardMvPuzzleShow>()->SetData(thing, !arePictures && isFirstInRow);
        things.push_back(std::move(cell));
        grid->RefreshChildsLayout();
    }
    const Transform& shelf = grid->transform;
    sceneObject->transform.SetHeight(shelf.Height() + std::abs(shelf.AnchoredPosition().y));
}

}  // namespace watersort
