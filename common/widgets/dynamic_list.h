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

/// Any number of rows or tiles of one model. In a scroll area only those are made that can be seen; they are filled
/// anew as they move in:
///
///     list->Show<ChallengeItem>(200, [this](ChallengeItem& row, int index) { row.Show(challenges[index]); });
class DynamicList : public Component {
public:
    ListDirection m_direction = ListDirection::Vertical;
    Ref<Scroll> mScrollRect;
    Ref<Object> prefabItem;
    int RowOrColumnCount = 1;  ///< side by side
    Vec2 SpacingSize{0};

    bool keepScroll = false;  ///< moves under the finger also when all of it is seen
    /// More room before each line, and behind the last one; lines beyond these have none. For the next Show.
    std::vector<float> SpaceList;

    /// From the first one on.
    template <class Item>
    void Show(int newCount, std::function<void(Item&, int index)> newFill) {
        make = [] { return Owned<UIObject>(new Item()); };
        fill = [newFill = std::move(newFill)](UIObject& item, int index) { newFill(static_cast<Item&>(item), index); };
        Begin(newCount);
    }
    /// There are more or fewer of them now. The list stays where it is, and all that are seen are filled anew.
    void UpdateList(int newCount);
    /// Fills those that are seen once more, or only that one if it is seen.
    void Refresh();
    void UpdateItemData(int index);

    /// Those that are seen: from the first up to before the second.
    std::pair<int, int> Seen() const;
    /// None out of sight.
    template <class Item = UIObject>
    Item* GetItem(int index) const {
        return static_cast<Item*>(ItemAt(index));
    }
    /// One goes out of sight. It is filled anew when it comes back.
    Delegate<void(UIObject&)> onHidden;

    /// Scrolls to where that one lies in the middle, until somebody else moves the list. The nearest one stands for one
    /// that there is not, with a line.
    void CenteredWithIndex(int index, float seconds = 0);
    /// The same with the place between two. The list shows its beginning if only the first of them lies in the upper
    /// half of that. Nothing moves if there isn't one of them.
    void CenteredWithTwoIndex(int first, int second, float seconds = 0);

    /// One at a time is chosen; -1: none. What changes by that is filled anew.
    void Select(int index);
    int Selected() const { return selected; }

protected:
    void Created() override;
    void LateStep(float) override { ShowSeen(); }

private:
    struct Slot {
        Owned<UIObject> view;
        int index = -1;       ///< what it shows, or has shown
        bool isSeen = false;  ///< else it is free
    };
    void Begin(int newCount);
    void ShowSeen();
    void Hide(Slot& slot) const;
    Slot& SlotFor(int index);
    UIObject* ItemAt(int index) const;
    int Across() const;
    int Lines() const;
    /// Where a line begins along the direction. That behind the last one ends the list.
    float PlaceOf(int line) const;
    /// The line that lies there.
    int LineAt(float place) const;
    void FitScroll();
    float Offset() const;
    void SetOffset(float offset);
    /// The nearest to that at which the list doesn't end within its window.
    float Reachable(float offset) const;
    void GlideTo(float offset, float seconds);
    float SeenLength() const;
    /// That with which a line lies in the middle of the window.
    float OffsetOf(int index) const;
    void Place(Object& item, int index) const;

    int Axis() const { return m_direction == ListDirection::Vertical ? 1 : 0; }

    std::function<Owned<UIObject>()> make;
    std::function<void(UIObject&, int)> fill;
    std::vector<Slot> slots;
    std::vector<float> spaces;  ///< all up to each line
    Vec2 itemSize{1};
    int count = 0, selected = -1;
    bool isAllSeen = false;
    Tween gliding;
};
DESCRIBE(DynamicList, m_direction, mScrollRect, prefabItem, RowOrColumnCount, SpacingSize, keepScroll, SpaceList)

}  // namespace common
