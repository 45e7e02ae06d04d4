#pragma once
#include "engine/scene/object.h"
#include "watersort/base/board/tube.h"
#include "watersort/level/tubes/cup_layout.h"

namespace watersort {

class Vessel;

/// The board on which a tube stands, as far as the tube has to know it.
class CupTable {
public:
    virtual ~CupTable() = default;

    virtual const Tube& TubeOf(const Vessel& cup) const = 0;
    virtual Object* Area() const = 0;
    virtual const CupLayout& Layout() const = 0;
    /// Above all that were lifted before.
    virtual int NextOrder() = 0;
    /// What a completed tube plays.
    virtual int ComEffectId() const = 0;
    /// How high that sounds, from 0 to 1: it climbs to the last tube of the level.
    virtual float ComSoundHeight() const { return 0; }

    /// Completed tubes go, and others come in their places.
    virtual bool IsEndless() const { return false; }

    /// A tick in the player's hand.
    virtual void Vibrate() {}
    virtual void OnCupRested(Vessel& cup) {}
    virtual void OnCupCompleted(Vessel& cup) {}

    /// How fast everything goes, as a factor.
    float cupCurOperateSpRatio = 1;
};

}  // namespace watersort
