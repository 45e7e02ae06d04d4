/*
 * Shows a long list with few tile objects by giving those that scroll out of view to the indexes
 * that come into view. Show sets the count and the height of the content, then Refresh frees all
 * tiles and lets LateStep fill the view again. LateStep works out the visible range from the
 * scroll position and calls `render` only for indexes that have no tile yet.
 */
#include "sorting/base/screens/dynamic_list.h"

#include "engine/scene/object.h"
#include "engine/scene/template.h"

#include <algorithm>
#include <cmath>

namespace sorting {

Vec2 DynamicList::Cell() {
    // Measured once from the template and kept, so a later change of SpacingSize doesn't alter the
    // distance between tiles.
    if (cell == Vec2(0)) cell = Template::Get(prefabItem).Prototype().transform.Size() + SpacingSize;
    return cell;
}

float DynamicList::RowTop(int row) { return (SpaceList.empty() ? 0 : SpaceList[0]) + Cell().y * float(row); }

void DynamicList::Show(int newCount, Render newRender) {
    count = newCount;
    render = std::move(newRender);
    // Rounds up to whole rows: 7 tiles in 3 columns need (7 + 2) / 3 = 3 rows.
    transform.SetHeight(RowTop((count + RowOrColumnCount - 1) / RowOrColumnCount) + SpacingSize.y);
    Refresh();
}

void DynamicList::Refresh() {
    // LateStep skips an index that already has a tile, so without this step changed data wouldn't
    // be rendered.
    for (Tile& tile : tiles) tile.index = -1;
    LateStep(0);
}

void DynamicList::ScrollTo(int index) {
    const float window = mScrollRect->transform.Height(), room = transform.Height() - window;
    if (room <= 0) return;
    const float middle = RowTop(index / RowOrColumnCount) + Cell().y / 2;
    // Position 1 is the top and 0 the bottom. With a content height of 1000, a window of 400 and a
    // row middle at 500, it is 1 - 300 / 600 = 0.5.
    mScrollRect->SetPosition({0, 1 - std::clamp((middle - window / 2) / room, 0.f, 1.f)});
    LateStep(0);
}

void DynamicList::LateStep(float) {
    if (!render || !mScrollRect) return;
    const float window = mScrollRect->transform.Height();
    const float above = std::max(0.f, transform.Height() - window) * (1 - mScrollRect->Position().y);
    const int first = std::max(0, int((above - RowTop(0)) / Cell().y)) * RowOrColumnCount;
    // One row more, since the first may be partly hidden: a window of 400 with rows of 150 can
    // show parts of 4.
    const int rows = int(std::ceil(window / Cell().y)) + 1;
    const int end = std::min(count, first + rows * RowOrColumnCount);
    // Frees tiles before any are placed, so that they are used again instead of new ones being
    // made.
    for (Tile& tile : tiles)
        if (tile.index < first || tile.index >= end) tile.index = -1;
    for (int index = first; index < end; ++index) {
        if (std::ranges::find(tiles, index, &Tile::index) != tiles.end()) continue;
        auto free = std::ranges::find(tiles, -1, &Tile::index);
        if (free == tiles.end()) {
            tiles.push_back({&Template::Get(prefabItem).Instantiate(&object)});
            // Adding a tile can move the vector's content, so the iterator is taken afresh.
            free = tiles.end() - 1;
        }
        Place(*free, index);
    }
    for (const Tile& tile : tiles) tile.object->SetActive(tile.index >= 0);
}

void DynamicList::Place(Tile& tile, int index) {
    tile.index = index;
    Transform& place = tile.object->transform;
    const int row = index / RowOrColumnCount, column = index % RowOrColumnCount;
    const float middle = float(RowOrColumnCount - 1) / 2;
    place.SetAnchor({.5f, 1});
    place.SetPivot({.5f, 1});
    // Centres the columns: with 3 of them, they are at -1, 0 and 1 cell widths from the middle.
    place.SetAnchoredPosition({(float(column) - middle) * Cell().x, -RowTop(row)});
    tile.object->SetActive(true);
    render(*tile.object.Get(), index);
}

}  // namespace sorting
