#include "common/widgets/dynamic_list.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace common {

void DynamicList::Created() {
    if (!prefabItem) return;
    itemSize = prefabItem->transform.Size();
    prefabItem->SetActive(false);
}

float DynamicList::Stride() const { return itemSize[Axis()] + SpacingSize[Axis()]; }

/// How far the list has moved on under its window.
float DynamicList::Offset() const {
    const Vec2 place = transform.AnchoredPosition();
    return m_direction == ListDirection::Vertical ? place.y : -place.x;
}

void DynamicList::SetOffset(float offset) {
    transform.SetAnchoredPosition(m_direction == ListDirection::Vertical ? Vec2(0, offset) : Vec2(-offset, 0));
}

float DynamicList::SeenLength() const { return mScrollRect ? mScrollRect->transform.Size()[Axis()] : 1e6f; }

void DynamicList::Begin(int newCount) {
    count = newCount;
    selected = -1;
    gliding.Stop();
    for (Slot& slot : slots)
        if (slot.view->sceneObject) slot.view->sceneObject->Destroy();
    slots.clear();
    const int lines = (count + RowOrColumnCount - 1) / std::max(RowOrColumnCount, 1);
    const float length = std::max(0.f, float(lines) * Stride() - SpacingSize[Axis()]) + endRoom;
    if (m_direction == ListDirection::Vertical)
        transform.SetHeight(length);
    else
        transform.SetWidth(length);
    if (mScrollRect) {
        mScrollRect->Stop();
        transform.SetAnchoredPosition({0, 0});
    }
    ShowSeen();
}

void DynamicList::Refresh() {
    for (Slot& slot : slots)
        if (slot.index >= 0) fill(*slot.view, slot.index);
}

void DynamicList::Refresh(int index) {
    const auto shown = std::ranges::find(slots, index, &Slot::index);
    if (index >= 0 && shown != slots.end()) fill(*shown->view, index);
}

void DynamicList::Select(int index) {
    if (index == selected) return;
    const int before = std::exchange(selected, index);
    Refresh(before);
    Refresh(selected);
}

void DynamicList::CenterOn(int index, float seconds) {
    if (!mScrollRect) return;
    const float seen = SeenLength(), all = transform.Size()[Axis()];
    const float middle = float(index / std::max(RowOrColumnCount, 1)) * Stride() + itemSize[Axis()] / 2;
    const float offset = std::clamp(middle - seen / 2, 0.f, std::max(all - seen, 0.f));
    mScrollRect->Stop();
    gliding.Stop();
    if (seconds > 0) {
        gliding = Change(*this, Offset(), offset, seconds, [this, last = Offset()](float value) mutable {
                      constexpr float byHand = 1;
                      if (std::abs(Offset() - last) > byHand) return gliding.Stop();
                      SetOffset(value);
                      last = Offset();
                  }).Eased(Ease::Linear);
        return;
    }
    SetOffset(offset);
    ShowSeen();
}

void DynamicList::ShowSeen() {
    if (!make || !prefabItem || count == 0) return;
    const int across = std::max(RowOrColumnCount, 1);
    const int first = std::max(0, int(std::floor(Offset() / Stride()))) * across;
    const int last = std::min(count, (int(std::ceil((Offset() + SeenLength()) / Stride())) + 1) * across);
    for (int index = first; index < last; ++index) {
        if (std::ranges::find(slots, index, &Slot::index) != slots.end()) continue;
        Slot& slot = TakeSlot(first, last);
        slot.index = index;
        Place(*slot.view->sceneObject.Get(), index);
        fill(*slot.view, index);
    }
}

/// One that has moved out of sight, or a new one.
DynamicList::Slot& DynamicList::TakeSlot(int first, int last) {
    const auto isFree = [&](const Slot& slot) { return slot.index < first || slot.index >= last; };
    const auto free = std::ranges::find_if(slots, isFree);
    if (free != slots.end()) return *free;
    Slot& slot = slots.emplace_back(Slot{make()});
    slot.view->BindObject(prefabItem->Copy(&object));
    return slot;
}

void DynamicList::Place(Object& item, int index) const {
    const int across = std::max(RowOrColumnCount, 1), line = index / across, place = index % across;
    const bool isVertical = m_direction == ListDirection::Vertical;
    const Vec2 step = itemSize + SpacingSize;
    item.transform.SetPivot({0, 1});
    item.transform.SetAnchor({0, 1});
    item.transform.SetAnchoredPosition(Vec2(isVertical ? place : line, isVertical ? -line : -place) * step);
}

}  // namespace common
