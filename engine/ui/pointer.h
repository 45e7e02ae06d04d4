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
    Move,          ///< an arrow key for the selected one
};

struct PointerEvent {
    Vec2 position{0};        ///< pixels from the lower left
    Vec2 movement{0};        ///< since the last event, in pixels
    Vec2 canvasMovement{0};  ///< the same in units of the canvas, so that content follows the finger exactly
    Vec2 pressPosition{0};
    Vec2 wheel{0};        ///< notches
    Vec2 direction{0};    ///< of an arrow key
    Ref<Object> hit;      ///< the topmost widget under the pointer, or the box
    Ref<Object> pressed;  ///< whose Down began this press
    Ref<Object> dragged;
};

/// A component that answers to the pointer. An event goes to the topmost widget under the pointer, or the nearest
/// object above it that handles its kind; every handling component of that object is told.
class PointerHandler {
public:
    virtual ~PointerHandler() = default;
    virtual bool Handles(PointerKind kind) const = 0;
    virtual void OnPointer(PointerKind kind, const PointerEvent& event) = 0;
    /// A finger has come down on it or on what lies in it: what glides there stops. True if it went too fast to aim at;
    /// then the finger means nothing else.
    virtual bool Catch() { return false; }

protected:
    static constexpr float aimable = 300;  ///< units a second; nobody aims at what glides faster
};

/// Turns the movements of the mouse into events of widgets, and of boxes in a scene that no widget covers. Whatever is
/// drawn on top is hit first. On release the order is up, click, drop, end of drag. A drag cancels the click of what
/// lies under it.
class PointerEvents : public Single<PointerEvents> {
public:
    /// Called once a frame before anything steps.
    void Step();

    /// The topmost widget under a point of the screen that takes taps, also on a canvas that stands in a scene.
    Object* Hit(Vec2 screen) const;
    /// The same, or a box that listens to the pointer and has no widget above it.
    Object* HitInScene(Vec2 screen) const;
    /// All of them, topmost first.
    std::vector<Object*> HitAll(Vec2 screen) const;
    /// The topmost thing that a tap on the middle of the object would hit.
    Object* HitInTheMiddle(const Object& object) const;
    /// Such a tap would hit the object itself or what lies in it.
    bool Reaches(const Object& object) const;

    /// The object itself or the nearest one above it that handles the kind.
    static Object* HandlerOf(Object* object, PointerKind kind);
    /// Hands an event to an object as if it had come from the pointer. True if somebody took it.
    static bool Send(Object& object, PointerKind kind, const PointerEvent& event);

    /// A finger that comes down again within a moment hasn't seen yet what its last press has brought: it means what
    /// was there before. No such newcomer is clicked, and a board asks here for what it has uncovered by itself.
    /// `since` is real time.
    bool IsNews(double since) const { return since > pressBefore && lastPress < pressBefore + moment; }
    /// The rest of a double or triple click whose first one took its widget away: it isn't for what lay below, neither
    /// for a widget nor for a board.
    bool IsLeftOver() const { return isLeftOver; }
    /// The player has looked, and nothing is news to him.
    void Look() { lastPress = lastClick = -moment; }

    /// The widget that has the keys: a text input, or the last one pressed.
    Ref<Object> selected;
    void Select(Object* object);

private:
    static constexpr double moment = .35;     ///< seconds; a double click is quicker, and who has looked is slower
    static constexpr float samePlace = .25f;  ///< inches; a finger that taps on strays less

    void Hover(Object* hit);
    void Press(Object* hit);
    void Move();
    void Release(Object* hit, bool isCancelled);
    void SendKeys();
    void SendTo(const Ref<Object>& target, PointerKind kind);

    PointerEvent event;
    Ref<Object> clickable;  ///< who gets the click if the release falls on him too
    Ref<Object> lastClicked;
    double pressBefore = -moment, lastPress = -moment;
    double lastClick = -moment;  ///< when its press came, until another one is for something else
    bool isDown = false, isDragging = false, isLeftOver = false;
    std::vector<Ref<Object>> hovered;  ///< what lies under the pointer, with all above it in the tree
};

}  // namespace engine
