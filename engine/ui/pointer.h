#pragma once
#include "engine/core/session.h"
#include "engine/scene/object.h"

#include <vector>

namespace engine {

enum class PointerKind {
    Enter,
    Exit,
    Down,
    Up,
    Click,
    BeginDrag,
    Drag,
    EndDrag,
    Drop,
    Scroll,
    Select,
    Deselect,
    SelectedStep,  ///< every frame while it is selected
    Move,          ///< an arrow key, for the selected object
};

struct PointerEvent {
    Vec2 position{0};        ///< pixels from the lower left
    Vec2 movement{0};        ///< since the last event, in pixels
    Vec2 canvasMovement{0};  ///< `movement` in units of the canvas, so that content follows the finger exactly
    Vec2 pressPosition{0};
    Vec2 wheel{0};        ///< notches
    Vec2 direction{0};    ///< of an arrow key; 0 1 is up
    Ref<Object> hit;      ///< the topmost widget under the pointer, or the box
    Ref<Object> pressed;  ///< the object that received the Down event
    Ref<Object> dragged;
};

/// Interface for components that react to the pointer. An event goes to the topmost widget under the pointer, or to its
/// nearest parent that handles this kind of event. All components of that object that handle the kind are called.
class PointerHandler {
public:
    virtual ~PointerHandler() = default;
    virtual bool Handles(PointerKind kind) const = 0;
    virtual void OnPointer(PointerKind kind, const PointerEvent& event) = 0;
    /// Called when a finger comes down on the object or something in it. Stops content that is gliding. Returns true if
    /// the content was too fast to aim at. Then the finger does nothing else.
    virtual bool Catch() { return false; }

protected:
    static constexpr float aimable = 300;  ///< units a second; nobody can aim at content that glides faster
};

/// Turns pointer input into events for widgets, and for boxes in a scene that no widget covers. Whatever is drawn on
/// top is hit first. On release the order is Up, Click, Drop, EndDrag. If a drag is handled by another object than the
/// press, it cancels the click.
class PointerEvents : public Single<PointerEvents> {
public:
    /// Sends the events of this frame. Called once per frame, before any component steps.
    void Step();

    /// Returns the topmost widget that takes taps at a point of the screen, also on a canvas in a 3D scene, or nullptr.
    Object* Hit(Vec2 screen) const;
    /// Returns the topmost widget at a point of the screen, or a box that handles the pointer if no widget covers it.
    /// Returns nullptr if there is neither.
    Object* HitInScene(Vec2 screen) const;
    /// Returns all widgets under a point that take taps, the topmost one first.
    std::vector<Object*> HitAll(Vec2 screen) const;
    /// Returns the topmost widget that a tap on the middle of the object would hit, or nullptr.
    Object* HitInTheMiddle(const Object& object) const;
    /// Whether a tap on the middle of the object would hit it or something in it, because nothing else covers it.
    bool Reaches(const Object& object) const;

    /// Returns the object or its nearest parent that handles this kind of event, or nullptr.
    static Object* HandlerOf(Object* object, PointerKind kind);
    /// Sends an event to an object as if it had come from the pointer. Returns true if a component handled it.
    static bool Send(Object& object, PointerKind kind, const PointerEvent& event);

    /// Whether something that appeared at `since` (in real time) is too new for the current press. If the player taps
    /// twice within a moment, the second tap is meant for what was there before the first one. Newer widgets are not
    /// clicked then, and boards call this function for things that they uncover themselves.
    bool IsTooNew(double since) const { return since > pressBefore && lastPress < pressBefore + moment; }
    /// Whether the current press belongs to a double or triple click whose first click removed its widget. It isn't
    /// meant for what lay below, neither for a widget nor for a board.
    bool IsLeftOver() const { return isLeftOver; }
    /// Treats everything on the screen as seen by the player, so that the next press reaches it.
    void Look() { lastPress = lastClick = -moment; }

    /// The widget that receives the keys: a text input, or the last widget pressed.
    Ref<Object> selected;
    void Select(Object* object);

private:
    static constexpr double moment = .35;  ///< seconds; double clicks are faster, and taps on something new are slower
    static constexpr float samePlace = .25f;  ///< inches; repeated taps of a finger are closer together

    void Hover(Object* hit);
    void Press(Object* hit);
    void Move();
    void Release(Object* hit, bool isCancelled);
    void SendKeys();
    void SendTo(const Ref<Object>& target, PointerKind kind);

    PointerEvent event;
    Ref<Object> clickable;  ///< receives the click if the pointer is also released on it
    Ref<Object> lastClicked;
    double pressBefore = -moment, lastPress = -moment;
    double lastClick = -moment;  ///< when the press of the last click came; reset by a press of something else
    bool isDown = false, isDragging = false, isLeftOver = false;
    std::vector<Ref<Object>> hovered;  ///< the object under the pointer and all its parents
};

}  // namespace engine
