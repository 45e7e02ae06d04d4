#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/motion/tween.h"
#include "engine/ui/scroll.h"
#include "framework/screens/ui_object.h"

#include <functional>
#include <utility>
#include <vector>

namespace common {

enum class ListDirection { Vertical, Horizontal };
constexpr NameTable<ListDirection, 2> NamesOf(ListDirection) {
    return {{{ListDirection::Vertical, "Vertical"}, {ListDirection::Horizontal, "Horizontal"}}};
}

/// A list of any number of rows or tiles, which are copies of one object. In a scroll area only as many are created as
/// can be seen. They are reused and filled again as they move into view:
///
///     list->Show<ChallengeItem>(200, [this](ChallengeItem& row, int index) { row.Show(challenges[index]); });
class DynamicList : public Component {
public:
    ListDirection m_direction = ListDirection::Vertical;
    Ref<Scroll> mScrollRect;
    Ref<Object> prefabItem;
    int RowOrColumnCount = 1;  ///< number of items side by side
    Vec2 SpacingSize{0};

    bool keepScroll = false;  ///< can be dragged even if all items are visible
    /// Additional space before each line, and behind the last one. Lines without an entry have none. Takes effect with
    /// the next Show() or UpdateList().
    std::vector<float> SpaceList;

    /// Shows a list of `newCount` items from its beginning. `newFill` is called for each item that becomes visible.
    template <class Item>
    void Show(int newCount, std::function<void(Item&, int index)> newFill) {
        make = [] { return Owned<UIObject>(new Item()); };
        fill = [newFill = std::move(newFill)](UIObject& item, int index) { newFill(static_cast<Item&>(item), index); };
        Begin(newCount);
    }
    /// Changes the number of items. The list keeps its position, and all visible items are filled again.
    void UpdateList(int newCount);
    /// Fills all visible items again. UpdateItemData() fills only the given one, if it is visible.
    void Refresh();
    void UpdateItemData(int index);

    /// Returns the index of the first visible item, and the index after the last one.
    std::pair<int, int> Seen() const;
    /// Returns nullptr if the item isn't visible.
    template <class Item = UIObject>
    Item* GetItem(int index) const {
        return static_cast<Item*>(ItemAt(index));
    }
    /// Called when an item is no longer visible. It is filled again when it comes back.
    Delegate<void(UIObject&)> onHidden;

    /// Scrolls the item into the middle within `seconds`, unless something else moves the list. If there is no such
    /// item, logs a warning and scrolls to the nearest one.
    void CenteredWithIndex(int index, float seconds = 0);
    /// Scrolls until the point between two items is in the middle. Shows the beginning of the list instead if only the
    /// first item is in the upper half there. Logs an error and doesn't move if one of the items doesn't exist.
    void CenteredWithTwoIndex(int first, int second, float seconds = 0);

    /// Selects an item, or none with -1. Items whose selection changes are filled again.
    void Select(int index);
    int Selected() const { return selected; }

protected:
    void Created() override;
    void LateStep(float) override { ShowSeen(); }

private:
    struct Slot {
        Owned<UIObject> view;
        int index = -1;       ///< the item that it shows, or has shown last
        bool isSeen = false;  ///< if false, the slot is free
    };
    void Begin(int newCount);
    void ShowSeen();
    void Hide(Slot& slot) const;
    Slot& SlotFor(int index);
    UIObject* ItemAt(int index) const;
    int Across() const;
    int Lines() const;
    /// Position of a line along the list. The position after the last line is the end of the list.
    float PlaceOf(int line) const;
    /// Returns the line at this position along the list.
    int LineAt(float place) const;
    void FitScroll();
    float Offset() const;
    void SetOffset(float offset);
    /// Returns the nearest offset at which the list still fills its window.
    float Reachable(float offset) const;
    void GlideTo(float offset, float seconds);
    float SeenLength() const;
    /// The offset at which the item's line is in the middle of the window.
    float OffsetOf(int index) const;
    void Place(Object& item, int index) const;

    int Axis() const { return m_direction == ListDirection::Vertical ? 1 : 0; }

    std::function<Owned<UIObject>()> make;
    std::function<void(UIObject&, int)> fill;
    std::vector<Slot> slots;
    std::vector<float> spaces;  ///< total additional space up to each line
    Vec2 itemSize{1};
    int count = 0, selected = -1;
    bool isAllSeen = false;
    Tween gliding;
};
DESCRIBE(DynamicList, m_direction, mScrollRect, prefabItem, RowOrColumnCount, SpacingSize, keepScroll, SpaceList)

}  // namespace common
