/*
 * Finds the door leaves in a closet's model and moves them between shut and open. Created records
 * where each leaf stands when shut, and the later movements aim at targets derived from that, so
 * it must run before the others. OpenDoor and CloseDoor animate with a sound, while Refresh jumps
 * straight to the shut state.
 */
#include "sorting/level/cupboard/door_ani.h"

#include "engine/models/solid.h"
#include "engine/motion/tween.h"
#include "engine/scene/object.h"
#include "sorting/base/sound/audio_help.h"

namespace sorting {

namespace {
struct Leaf {
    const char* name;
    Vec3 move, turn;
};
constexpr float aside = 7.3f;  ///< how far sliding doors move to the side, as if on the closet's rail
// The names are looked up in the model exactly as spelled here. A leaf either moves or turns, and
// the other vector stays zero.
constexpr Leaf leaves[] = {
    {"FridgeLeftDoor", {0, 0, 0}, {0, 120, 0}},
    {"FridegRightDoor", {0, 0, 0}, {0, -120, 0}},
    {"leftDoor", {-aside, 0, 0}, {0, 0, 0}},
    {"rightDoor", {aside, 0, 0}, {0, 0, 0}},
};
}  // namespace

void DoorAni::Created() {
    for (const Leaf& kind : leaves) {
        Object* leaf = object.FindBelow(kind.name);
        if (!leaf) continue;
        doors.push_back({leaf, leaf->transform.Position(), kind.move, kind.turn});
        // One flag serves the whole closet and the last leaf found decides it, so the leaves of a
        // model must all be of the same kind.
        slides = kind.move != Vec3(0);
        for (Solid* solid : leaf->GetAll<Solid>()) solid->throwsShadow = false;
    }
}

void DoorAni::OpenDoor() {
    const float seconds = slides ? 1.3f : 1;
    // Set when the movement starts, not when it ends, so IsOpen is already true while the doors
    // are still opening.
    isOpen = true;
    AudioHelp::Play(slides ? Sound::SlidingOpen : Sound::DoorOpen);
    for (const Door& door : doors) {
        StopTweensOf(*door.leaf.Get());
        // The target is counted from the shut position, so a door reversed halfway doesn't drift:
        // one shut at x = -2 ends at -9.3 from wherever it was.
        if (slides) MoveLocalTo(*door.leaf.Get(), door.shut + door.openMove, seconds).Eased(Ease::InOutSine);
        if (!slides) TurnTo(*door.leaf.Get(), door.openTurn, seconds).Eased(Ease::OutBack);
    }
}

void DoorAni::CloseDoor() {
    const float seconds = slides ? 1 : 1.5f;  // in time with their sounds
    isOpen = false;
    AudioHelp::Play(slides ? Sound::SlidingShut : Sound::DoorShut);
    for (const Door& door : doors) {
        StopTweensOf(*door.leaf.Get());
        if (slides) MoveLocalTo(*door.leaf.Get(), door.shut, seconds).Eased(Ease::InSine);
        // Turning doors are shut at angle 0, while sliding ones return to their recorded position.
        if (!slides) TurnTo(*door.leaf.Get(), Vec3(0), seconds).Eased(Ease::InCubic);
    }
}

void DoorAni::Refresh() {
    isOpen = false;
    for (const Door& door : doors) {
        StopTweensOf(*door.leaf.Get());
        // Resets position and angle alike, so it works for both kinds of doors, even in the middle
        // of a movement.
        door.leaf->transform.SetPosition(door.shut);
        door.leaf->transform.SetAngles(Vec3(0));
    }
}

}  // namespace sorting
