#pragma once
#include "engine/core/handlers.h"
#include "engine/ui/pointer.h"

namespace engine {

/// A window onto larger content, its first child. The content moves with the finger, glides on when it is released, and
/// can be pulled a little beyond its ends.
class Scroll : public Component, public PointerHandler {
public:
    bool horizontal = false, vertical = true;
    bool inertia = true;
    bool softEdges = true;

    Vec2 velocity{0};  ///< of the content, in its units a second

    /// Called with the new Position() if the content has moved or changed its size, at most once per frame.
    Handlers<Vec2> changed;

    Object* Content() const { return object.ChildCount() > 0 ? &object.Child(0) : nullptr; }

    /// Returns which part of the content is shown: 0 0 is its lower left end, 1 1 its upper right end.
    Vec2 Position() const;
    void SetPosition(Vec2 shares);
    void Stop();

    bool Handles(PointerKind kind) const override;
    void OnPointer(PointerKind kind, const PointerEvent& event) override;
    bool Catch() override;

protected:
    virtual void BeginDrag(const PointerEvent& event);
    virtual void Drag(const PointerEvent& event);
    virtual void EndDrag(const PointerEvent& event);

    void Started() override;
    void Step(float seconds) override;
    void LateStep(float seconds) override;
    void Disabled() override;

private:
    /// The lower left corner of the content, relative to that of the window.
    Vec2 Corner() const;
    void MoveTo(Vec2 corner);
    /// How much larger the window is than the content. The content can move along an axis where this is below 0.
    Vec2 Room() const;
    /// Returns how far the content would be pulled beyond its ends if its lower left corner were there.
    Vec2 Excess(Vec2 corner) const;
    bool Moves(int axis) const { return axis == 0 ? horizontal : vertical; }
    void StepFreely(float seconds);

    Vec2 dragCorner{0}, dragPoint{0};
    Vec2 wheelRest{0};  ///< how far the wheel still has to move the content
    Vec2 lastCorner{0}, lastRoom{0}, steppedCorner{0};
    double lastTime = 0;
    bool isDragged = false;
};
DESCRIBE(Scroll, horizontal, vertical, inertia, softEdges)

}  // namespace engine
