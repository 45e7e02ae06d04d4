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

/// Returns the main direction in which a drag begins, or `otherwise` if it has none.
Direction DirectionOf(const PointerEvent& event, Direction otherwise);
/// Passes a drag to the object, or to the nearest one above it that handles drags.
void PassDrag(const Ref<Object>& outer, PointerKind kind, const PointerEvent& event);

/// For a list inside another one that scrolls in the other direction: passes drags in that direction to the outer list,
/// `parentScroll`.
class UIDragEventPass : public Component, public PointerHandler {
public:
    Ref<Object> parentScroll;
    Direction m_direction = Direction::Vertical;  ///< direction in which this list scrolls

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;

private:
    void Disabled() override;
    /// Stops the list from scrolling while a drag is passed on.
    void HoldList(bool isHeld);
    bool* ListSwitch() const;

    bool isPassing = false, couldScroll = true;
};
DESCRIBE(UIDragEventPass, parentScroll, m_direction)

}  // namespace common
