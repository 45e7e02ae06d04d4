/*
 * Turns touches, the mouse pointer, wheel and keys into events for the handlers of objects. Step
 * runs once a frame: it finds the object at the pointer, then lets Hover, Press, Move and Release
 * act on it, and finally sends wheel and keys. Hits go from the last camera to the first and from
 * the topmost widget down, and HandlerOf then climbs from the object hit to the nearest parent
 * that handles the event. What is pressed, dragged, clickable or selected is kept in references
 * between the steps, because handlers may destroy objects at any time.
 */
#include "engine/ui/pointer.h"

#include "engine/core/guarded.h"
#include "engine/physics/box.h"
#include "engine/platform/input.h"
#include "engine/platform/window.h"
#include "engine/ui/draw_list.h"
#include "engine/ui/foreign_page.h"

#include <SDL_keycode.h>

#include <algorithm>
#include <array>

namespace engine {

namespace {
bool LetsTapsThrough(const DrawList& list, const DrawList::Entry& entry) {
    const Canvas* canvas = entry.graphic->object.GetAbove<Canvas>();
    if (canvas && !canvas->taps) return true;
    // Scopes are nested, so a group further out that takes no taps also switches off what is
    // inside inner groups.
    for (int i = entry.clipScope; i >= 0; i = list.ClipScopes()[i].outer)
        if (const AlphaGroup* group = list.ClipScopes()[i].group; group && !group->taps) return true;
    return false;
}

bool IsHit(const DrawList& list, const DrawList::Entry& entry, const Camera& camera, const Ray& ray) {
    const Graphic& graphic = *entry.graphic;
    const auto distance = ray.DistanceTo(graphic.transform);
    // An orthographic camera accepts negative distances, so widgets behind its position can be hit
    // as well.
    if (!distance || (*distance < 0 && !camera.orthographic)) return false;  // behind the camera
    const Vec3 point = ray.At(*distance);
    // The shape is tested in the widget's own coordinates, the masks with the point in the world.
    // Searching the parents comes last, after the other tests have ruled out most widgets.
    return graphic.IsHit(graphic.transform.ToLocal(point)) && !list.IsCutOff(entry, point) &&
           !LetsTapsThrough(list, entry);
}

/// Returns the topmost widget that this camera shows on the ray, that takes taps, and for which `isWanted` is true.
template <class Function>
Object* FindWidget(const Camera& camera, const Ray& ray, const Function& isWanted) {
    const DrawList& list = DrawList::Instance();
    int sortedGroup = -1;
    bool isSeen = false;
    // What is listed last is drawn on top, so the search runs backwards.
    for (const DrawList::Entry& entry : std::views::reverse(list.Entries())) {
        const Graphic* graphic = entry.graphic;
        if (!graphic || !graphic->takesTaps) continue;
        // Neighbouring entries often share a sorted group, so the camera is asked again only when
        // the group changes. Starting at -1 makes the first entry ask.
        if (std::exchange(sortedGroup, entry.sortedGroup) != entry.sortedGroup)
            isSeen = list.SortedGroupOf(entry).IsSeenBy(camera);
        if (!isSeen || !IsHit(list, entry, camera, ray)) continue;
        // If `isWanted` declines, the search goes on below. HitAll uses that to collect widgets.
        if (isWanted(graphic->object)) return &graphic->object;
    }
    return nullptr;
}

/// Returns the nearest box that this camera shows on the ray and that handles the pointer.
Object* FindBox(const Camera& camera, const Ray& ray) {
    // At most 16 boxes on the ray are considered.
    std::array<BoxHit, 16> hits;
    const size_t count = Boxes::Instance().AllHits(ray, hits, camera.farPlane, camera.SeenLayers());
    // The handler may belong to a parent, but the box's own object is returned; callers climb from
    // there with HandlerOf.
    for (size_t i = 0; i < count; ++i)
        if (hits[i].box->object.GetAbove<PointerHandler>()) return &hits[i].box->object;
    return nullptr;
}

/// Calls `find` for one camera after the other, the topmost one first, and returns the first result. Later cameras draw
/// above earlier ones.
template <class Function>
Object* FindByCamera(Vec2 screen, const Function& find) {
    // Brings the list up to date before anything is looked up in it.
    DrawList::Instance().Refresh();
    for (const Camera* camera : std::views::reverse(Camera::ByDepth()))
        if (Object* found = find(*camera, camera->RayThrough(screen))) return found;
    return nullptr;
}

constexpr auto isAny = [](Object&) { return true; };

/// Whether the list consists of the object and all its parents.
bool IsWayUp(const std::vector<Ref<Object>>& way, Object* object) {
    for (const Ref<Object>& each : way) {
        // For a button in a panel without parent, the list must be button, panel. It fails if the
        // list is longer than the chain, and the last line fails if it is shorter. An empty list
        // matches a null object.
        if (!object || each.Get() != object) return false;
        object = object->Parent();
    }
    return !object;
}

const Component* HandlerIn(const Object& object, PointerKind kind) {
    for (const auto& component : object.Components())
        if (const auto* handler = component->IsRunning() ? dynamic_cast<PointerHandler*>(component.get()) : nullptr)
            if (handler->Handles(kind)) return component.get();
    return nullptr;
}

/// Stops content that glides under the finger. Returns true if the finger does nothing else.
bool HasCaught(const Object* hit) {
    bool isCaught = false;
    for (; hit; hit = hit->Parent())
        for (const auto& component : hit->Components())
            if (auto* handler = component->IsRunning() ? dynamic_cast<PointerHandler*>(component.get()) : nullptr)
                isCaught |= handler->Catch();
    return isCaught;
}
}  // namespace

// ---- hit tests

Object* PointerEvents::Hit(Vec2 screen) const {
    return FindByCamera(screen, [](const Camera& camera, const Ray& ray) { return FindWidget(camera, ray, isAny); });
}

Object* PointerEvents::HitInScene(Vec2 screen) const {
    // Within one camera widgets go before boxes, but a box of a later camera still wins over a
    // widget of an earlier one.
    return FindByCamera(screen, [](const Camera& camera, const Ray& ray) {
        Object* widget = FindWidget(camera, ray, isAny);
        return widget ? widget : FindBox(camera, ray);
    });
}

std::vector<Object*> PointerEvents::HitAll(Vec2 screen) const {
    std::vector<Object*> hits;
    // Declining each widget keeps FindByCamera going through all cameras, so the hits are ordered
    // from top to bottom.
    const auto keep = [&](Object& object) {
        hits.push_back(&object);
        return false;
    };
    FindByCamera(screen, [&](const Camera& camera, const Ray& ray) { return FindWidget(camera, ray, keep); });
    return hits;
}

Object* PointerEvents::HitInTheMiddle(const Object& object) const {
    const Window& window = Window::Instance();
    const Vec2 middle = Canvas::ToScreen(object, object.transform.Rect().Center());
    const bool isOnScreen = Rect{.size = window.Size()}.Contains(middle);
    return isOnScreen ? Hit(middle) : nullptr;
}

bool PointerEvents::Reaches(const Object& object) const {
    const Object* hit = HitInTheMiddle(object);
    // A hit on something inside the object counts, too, such as the label of a button.
    return hit && (hit == &object || hit->IsBelow(object));
}

Object* PointerEvents::HandlerOf(Object* object, PointerKind kind) {
    while (object && !HandlerIn(*object, kind)) object = object->Parent();
    return object;
}

bool PointerEvents::Send(Object& object, PointerKind kind, const PointerEvent& event) {
    // A handler may destroy itself or the others.
    std::vector<Ref<Component>> receivers;
    // The receivers are noted before the first call, since a handler may change the list of
    // components. Whether each still exists and runs is checked right before its turn.
    for (const auto& component : object.Components())
        if (const auto* handler = dynamic_cast<PointerHandler*>(component.get()); handler && handler->Handles(kind))
            receivers.push_back(component.get());
    bool isTaken = false;
    for (const Ref<Component>& receiver : receivers) {
        if (!receiver || !receiver->IsRunning()) continue;
        isTaken = true;
        Guarded([&] { dynamic_cast<PointerHandler&>(*receiver.Get()).OnPointer(kind, event); }, "a tap");
    }
    return isTaken;
}

void PointerEvents::SendTo(const Ref<Object>& target, PointerKind kind) {
    // Callers can pass on the result of HandlerOf as it is, even if nobody handles the event.
    if (!target) return;
    const PointerEvent sent = event;  // a handler may cause further events
    Send(*target.Get(), kind, sent);
}

// ---- one frame

void PointerEvents::Step() {
    const Input& input = Input::Instance();
    const Touch* touch = input.touches.empty() ? nullptr : &input.touches[0];
    // Relies on the order of the phases: Ended and whatever follows it count as released.
    const bool isReleased = touch && touch->phase >= TouchPhase::Ended;
    const Vec2 position = touch ? touch->position : input.pointer;
    event.movement = position - event.position;
    event.position = position;
    event.wheel = input.wheel;

    const bool isBlocked = IsInputBlocked();
    // While input is blocked nothing is hit. Hovered objects then get their Exit, and a release
    // causes no click.
    const Ref<Object> hit = isBlocked ? nullptr : HitInScene(position);
    event.hit = hit;
    event.canvasMovement = Vec2(0);
    // During a drag the canvas of the dragged object is the measure, even if the pointer has moved
    // on to something else.
    const Ref<Object> measured = isDown && event.dragged ? event.dragged : hit;
    if (Canvas* root = measured ? Canvas::RootOf(*measured.Get()) : nullptr; root && event.movement != Vec2(0))
        event.canvasMovement =
            Canvas::ToRect(root->object, position) - Canvas::ToRect(root->object, position - event.movement);

    // The order matters: Enter arrives before Down, and the last movement is delivered before the
    // release. A touch that disappears without an end is treated as cancelled.
    Hover(hit.Get());
    if (touch && !isDown && touch->phase == TouchPhase::Began)
        Press(hit.Get());
    else if (isDown)
        Move();
    if (isDown && (isReleased || !touch)) Release(hit.Get(), !touch || touch->phase == TouchPhase::Cancelled);
    if (input.wheel != Vec2(0)) SendTo(HandlerOf(hit.Get(), PointerKind::Scroll), PointerKind::Scroll);
    if (!isBlocked) SendKeys();
}

void PointerEvents::Hover(Object* hit) {
    if (IsWayUp(hovered, hit)) return;
    std::vector<Ref<Object>> now;
    for (Object* each = hit; each; each = each->Parent()) now.push_back(each);
    // The new way is stored before any event is sent, so a handler that looks at it or causes more
    // events finds the new state. Going from a button to its panel sends Exit to the button only,
    // as the panel is on both ways.
    const std::vector<Ref<Object>> before = std::exchange(hovered, now);
    for (const Ref<Object>& each : before)
        if (std::ranges::count(now, each) == 0) SendTo(each, PointerKind::Exit);
    for (const Ref<Object>& each : now)
        if (std::ranges::count(before, each) == 0) SendTo(each, PointerKind::Enter);
}

void PointerEvents::Press(Object* hit) {
    isDown = true;
    isDragging = false;
    pressBefore = std::exchange(lastPress, Frame::Current().realTime);
    const Vec2 before = std::exchange(event.pressPosition, event.position);
    event.dragged = HandlerOf(hit, PointerKind::Drag);
    clickable = HandlerOf(hit, PointerKind::Click);
    // Recognises a tap meant for something that has just gone: it follows a click closely in time
    // and place, and the spot of that press no longer leads to the object clicked then. Without
    // this, a double tap on a button that closes a page would also press what appears beneath it.
    isLeftOver = lastPress < lastClick + moment &&
                 distance(before, event.position) < samePlace * Window::Instance().Dpi() &&
                 lastClicked != Ref<Object>(HandlerOf(HitInScene(before), PointerKind::Click));
    // After an ordinary press the old click no longer counts. A left-over press keeps its time, so
    // further quick taps can be ignored as well.
    if (!isLeftOver) lastClick = -moment;
    const bool isNew = clickable && IsTooNew(HandlerIn(*clickable.Get(), PointerKind::Click)->RunningSince());
    // HasCaught stands first so that it runs in any case and stops gliding content.
    // `event.dragged` stays set: the finger can't click or press here, but it can still drag. With
    // `hit` empty, Select removes the current selection.
    if (HasCaught(hit) || isLeftOver || isNew) clickable = hit = nullptr;
    event.pressed = HandlerOf(hit, PointerKind::Down);
    // Move compares this with the dragged object, so something clickable must be entered even if
    // it doesn't handle Down.
    if (!event.pressed) event.pressed = clickable;
    Select(HandlerOf(hit, PointerKind::Select));
    SendTo(event.pressed, PointerKind::Down);
}

void PointerEvents::Move() {
    // A drag needs some movement to begin, however small.
    if (!event.dragged || (!isDragging && event.movement == Vec2(0))) return;
    if (!isDragging) {
        isDragging = true;
        SendTo(event.dragged, PointerKind::BeginDrag);
        // In a list that scrolls, the button under the finger gets Up and loses its click once the
        // list is dragged. If one object handles both, it stays pressed and can still be clicked.
        if (event.pressed != event.dragged) {
            SendTo(event.pressed, PointerKind::Up);
            event.pressed = clickable = nullptr;
        }
    }
    if (event.movement != Vec2(0)) SendTo(event.dragged, PointerKind::Drag);
}

void PointerEvents::Release(Object* hit, bool isCancelled) {
    isDown = false;
    const bool wasDragging = std::exchange(isDragging, false);
    const Ref<Object> clicked = isCancelled ? nullptr : std::exchange(clickable, nullptr);
    // Kept as a reference, because a handler of Up or Click may destroy the object before Drop
    // needs it.
    const Ref<Object> below = hit;
    SendTo(event.pressed, PointerKind::Up);
    // A click counts only if the finger is lifted above the same handler that it was pressed on.
    if (clicked && clicked == Ref<Object>(HandlerOf(below.Get(), PointerKind::Click))) {
        lastClicked = clicked;
        // Stores the time of the press, not of the release; Press measures the next tap from
        // there.
        lastClick = lastPress;
        SendTo(clicked, PointerKind::Click);
    }
    // Drop comes before EndDrag, and `event.dragged` is cleared last, so the receiver of the drop
    // can still see what was dragged.
    if (wasDragging && !isCancelled) SendTo(HandlerOf(below.Get(), PointerKind::Drop), PointerKind::Drop);
    if (wasDragging) SendTo(event.dragged, PointerKind::EndDrag);
    event.pressed = event.dragged = clickable = nullptr;
}

// ---- selection and keys

void PointerEvents::Select(Object* object) {
    if (selected == Ref<Object>(object)) return;
    // Replaced before Deselect is sent. If a handler of that selects something else, the check
    // below notices it and leaves out the outdated Select.
    const Ref<Object> before = std::exchange(selected, object);
    SendTo(before, PointerKind::Deselect);
    if (selected == Ref<Object>(object)) SendTo(selected, PointerKind::Select);
}

void PointerEvents::SendKeys() {
    if (!selected) return;
    SendTo(selected, PointerKind::SelectedStep);
    for (const KeyEvent& key : Input::Instance().keys) {
        if (!key.isDown) continue;
        // Left gives (-1, 0) and up gives (0, 1); other keys give zero and send nothing.
        // `selected` is read anew for each key, so after a handler has moved the selection, the
        // next key goes to the new object.
        event.direction = {(key.key == SDLK_RIGHT) - (key.key == SDLK_LEFT),
                           (key.key == SDLK_UP) - (key.key == SDLK_DOWN)};
        if (event.direction != Vec2(0)) SendTo(selected, PointerKind::Move);
    }
    // Cleared so that later events don't carry the direction of an old key.
    event.direction = Vec2(0);
}

}  // namespace engine
