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

/// Passes drags across its own list to an outer list, which scrolls in the other direction.
class UIDragEventPass : public Component, public PointerHandler {
public:
    Ref<Object> parentScroll;
    Direction m_direction = Direction::Vertical;  ///< of this list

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
