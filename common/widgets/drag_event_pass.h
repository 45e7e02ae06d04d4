#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/ui/pointer.h"

namespace common {

enum class Direction { Horizontal, Vertical };
constexpr NameTable<Direction, 2> NamesOf(Direction) {
    return {{{Direction::Horizontal, "Horizontal"}, {Direction::Vertical, "Vertical"}}};
}

/// The main direction of the drag that begins; the given one when there is none.
Direction DirectionOf(const PointerEvent& event, Direction otherwise);
/// Gives a drag to the object, or to the nearest one above it that takes drags.
void PassDrag(const Ref<Object>& outer, PointerKind kind, const PointerEvent& event);

/// On a list that lies in another one of the other direction: drags across the list go to the outer one.
class UIDragEventPass : public Component, public PointerHandler {
public:
    Ref<Object> parentScroll;
    Direction m_direction = Direction::Vertical;  ///< of this list

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    void Disabled() override;
    /// Meanwhile the list itself stands still.
    void HoldList(bool isHeld);
    bool* ListSwitch() const;

    bool isPassing = false, couldScroll = true;
};
DESCRIBE(UIDragEventPass, parentScroll, m_direction)

}  // namespace common
