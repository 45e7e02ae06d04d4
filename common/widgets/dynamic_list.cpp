/*
 * Lays out items in lines of Across() along one axis and keeps views just for those in the window.
 * UpdateList() computes the list's length and hides all slots. ShowSeen() then derives the visible
 * range from the transform's position, frees slots outside it and fills slots for items that came
 * in. LateStep() calls ShowSeen() too, so it doesn't matter who moved the list. A free slot
 * remembers its last item, and no two slots have the same index.
 */
#include "common/widgets/dynamic_list.h"

#include <algorithm>
#include <cmath>
#include <iterator>
#include <numeric>
#include <ranges>
#include <utility>

namespace common {

void DynamicList::Created() {
    if (!prefabItem) return Console::Error("DynamicList组件prefabItem为空");
    prefabItem->SetActive(false);
}

int DynamicList::Across() const { return std::max(RowOrColumnCount, 1); }

// Rounds up, so that a last line that isn't full counts: 7 items with 3 across give (7 + 2) / 3 =
// 3 lines.
int DynamicList::Lines() const { return (count + Across() - 1) / Across(); }

float DynamicList::PlaceOf(int line) const {
    const float space = spaces.empty() ? 0 : spaces[std::min(size_t(line), spaces.size() - 1)];
    return float(line) * (itemSize[Axis()] + SpacingSize[Axis()]) + space;
}

int DynamicList::LineAt(float place) const {
    const auto lines = std::views::iota(0, Lines());
    const auto next = std::ranges::partition_point(lines, [&](int line) { return PlaceOf(line) <= place; });
    return std::max(int(next - lines.begin()) - 1, 0);
}

/// How far the list has been scrolled.
float DynamicList::Offset() const {
    const Vec2 place = transform.AnchoredPosition();
    return m_direction == ListDirection::Vertical ? place.y : -place.x;
}

void DynamicList::SetOffset(float offset) {
    transform.SetAnchoredPosition(m_direction == ListDirection::Vertical ? Vec2(0, offset) : Vec2(-offset, 0));
}

// Without a scroll area the window counts as practically endless, so that all items are created.
float DynamicList::SeenLength() const { return mScrollRect ? mScrollRect->transform.Size()[Axis()] : 1e6f; }

void DynamicList::Begin(int newCount) {
    // Also drops the selection, and no item is filled here, although `fill` already belongs to the
    // new class.
    UpdateList(0);  // deletes the old rows, which may be of another class
    if (prefabItem) itemSize = prefabItem->transform.Size();
    gliding.Stop();
    if (mScrollRect) mScrollRect->Stop();
    UpdateList(newCount);
}

void DynamicList::UpdateList(int newCount) {
    count = newCount;
    if (selected >= count) selected = -1;
    // Marks all slots as free, so that ShowSeen() fills even those items again that stay in view.
    for (Slot& slot : slots) Hide(slot);
    const auto gone = std::ranges::partition(slots, [this](const Slot& slot) { return slot.index < count; });
    for (const Slot& slot : gone)
        if (slot.view->sceneObject) slot.view->sceneObject->Destroy();
    slots.erase(gone.begin(), gone.end());

    spaces.clear();
    std::partial_sum(SpaceList.begin(), SpaceList.end(), std::back_inserter(spaces));
    Vec2 size = transform.Size();
    // PlaceOf() counts a gap behind the last line too, which is taken off here: 3 lines of 100
    // with gaps of 10 end at 330 - 10 = 320.
    size[Axis()] = std::max(0.f, PlaceOf(Lines()) - SpacingSize[Axis()]);
    transform.SetSize(size);
    // Hide() leaves an object where it is. Free rows must follow the new layout as well, or they
    // could stand in the window.
    for (const Slot& slot : slots) Place(*slot.view->sceneObject.Get(), slot.index);
    if (mScrollRect) SetOffset(Reachable(Offset()));
    ShowSeen();
}

void DynamicList::Refresh() {
    for (const Slot& slot : slots)
        if (slot.isSeen) fill(*slot.view, slot.index);
}

void DynamicList::UpdateItemData(int index) {
    if (UIObject* item = ItemAt(index)) fill(*item, index);
}

UIObject* DynamicList::ItemAt(int index) const {
    const auto slot = std::ranges::find(slots, index, &Slot::index);
    // A free slot still has its old index, so the index alone doesn't prove that the item is
    // visible.
    return slot != slots.end() && slot->isSeen ? slot->view.get() : nullptr;
}

void DynamicList::Select(int index) {
    if (index == selected) return;
    // Changed before the items are filled, so that `fill` already gets the new value from
    // Selected().
    const int before = std::exchange(selected, index);
    UpdateItemData(before);
    UpdateItemData(selected);
}

float DynamicList::OffsetOf(int index) const {
    // A line at 300 with size 100 in a window of 500 gives 300 - 200 = 100. The window then spans
    // 100 to 600, with the line's middle at 350. The result can lie outside the list until
    // Reachable() limits it.
    return PlaceOf(index / Across()) + (itemSize[Axis()] - SeenLength()) / 2;
}

void DynamicList::CenteredWithIndex(int index, float seconds) {
    if (index < 0 || index >= count) Console::Warning("Locate Index Error {}", index);
    if (count > 0) GlideTo(OffsetOf(std::clamp(index, 0, count - 1)), seconds);
}

void DynamicList::CenteredWithTwoIndex(int first, int second, float seconds) {
    for (const int index : {first, second})
        if (index < 0 || index >= count) return Console::Error("Locate Index Error {}", index);
    // A window of 500 with steps of 110 holds ceil(4.55) = 5 lines, so half is 2.5. Items 1 and 4
    // then show the beginning, items 3 and 6 their midpoint.
    const float half = std::ceil(SeenLength() / (itemSize[Axis()] + SpacingSize[Axis()])) / 2;
    const bool isAtStart = half > float(first) && half < float(second);
    GlideTo(isAtStart ? 0 : std::midpoint(OffsetOf(first), OffsetOf(second)), seconds);
}

float DynamicList::Reachable(float offset) const {
    return std::clamp(offset, 0.f, std::max(transform.Size()[Axis()] - SeenLength(), 0.f));
}

void DynamicList::GlideTo(float offset, float seconds) {
    if (!mScrollRect) return;
    offset = Reachable(offset);
    mScrollRect->Stop();
    gliding.Stop();
    if (seconds > 0) {
        // `last` is the offset that the glide itself has set, read back after limiting. If the
        // list is found more than one unit away from it, something else has moved the list and the
        // glide gives way.
        gliding = Change(*this, Offset(), offset, seconds, [this, last = Offset()](float value) mutable {
                      constexpr float byHand = 1;
                      if (std::abs(Offset() - last) > byHand) return gliding.Stop();
                      SetOffset(Reachable(value));
                      last = Offset();
                  }).Eased(Ease::Linear);
        return;
    }
    SetOffset(offset);
    // Creates the items at once, so that GetItem() finds them right after a jump.
    ShowSeen();
}

/// Switches scrolling off while all items are visible.
void DynamicList::FitScroll() {
    // The exchange below lets the scroll switch and the offset be touched just when the answer
    // changes.
    const bool fits = !keepScroll && transform.Size()[Axis()] <= SeenLength();
    if (!mScrollRect || std::exchange(isAllSeen, fits) == fits) return;
    (m_direction == ListDirection::Vertical ? mScrollRect->vertical : mScrollRect->horizontal) = !fits;
    if (fits) SetOffset(0);
}

std::pair<int, int> DynamicList::Seen() const {
    const int last = (LineAt(Offset() + SeenLength()) + 1) * Across();
    return {LineAt(Offset()) * Across(), std::min(count, last)};
}

void DynamicList::ShowSeen() {
    // Comes first because it may set the offset to 0, from which Seen() computes the range.
    FitScroll();
    if (!make || !prefabItem) return;
    const auto [first, last] = Seen();
    // Hiding before the loop below frees slots that the new items can take over.
    for (Slot& slot : slots)
        if (slot.index < first || slot.index >= last) Hide(slot);
    for (int index = first; index < last; ++index) {
        Slot& slot = SlotFor(index);
        // A slot that was already seen shows this very item, so it is neither placed nor filled
        // again.
        if (std::exchange(slot.isSeen, true)) continue;
        slot.index = index;
        Place(*slot.view->sceneObject.Get(), index);
        fill(*slot.view, index);
    }
}

void DynamicList::Hide(Slot& slot) const {
    if (std::exchange(slot.isSeen, false)) onHidden(*slot.view);
}

/// Returns the slot that had this item before, else a free one, else a new one.
DynamicList::Slot& DynamicList::SlotFor(int index) {
    // The search by index must come first, or an item could end up in two slots.
    auto slot = std::ranges::find(slots, index, &Slot::index);
    if (slot == slots.end()) slot = std::ranges::find(slots, false, &Slot::isSeen);
    if (slot != slots.end()) return *slot;
    slots.push_back({make()});
    slots.back().view->BindObject(prefabItem->Copy(&object));
    return slots.back();
}

void DynamicList::Place(Object& item, int index) const {
    const int across = Across(), line = index / across, place = index % across;
    const bool isVertical = m_direction == ListDirection::Vertical;
    const Vec2 aside = float(place) * (itemSize + SpacingSize);
    item.transform.SetPivot({0, 1});
    item.transform.SetAnchor({0, 1});
    item.transform.SetAnchoredPosition(isVertical ? Vec2(aside.x, -PlaceOf(line)) : Vec2(PlaceOf(line), -aside.y));
}

}  // namespace common
