#pragma once
#include "engine/scene/object.h"
#include "watersort/base/board/tube.h"
#include "watersort/level/tubes/cup_layout.h"

namespace watersort {

class Vessel;

/// The interface through which tubes use the board they stand on.
class TubeBoard {
public:
    virtual ~TubeBoard() = default;

    virtual const Tube& TubeOf(const Vessel& cup) const = 0;
    virtual Object* Area() const = 0;
    virtual const CupLayout& Layout() const = 0;
    /// Returns a drawing order above that of all tubes lifted before.
    virtual int NextOrder() = 0;
    /// Returns the id of the effect that a completed tube plays.
    virtual int ComEffectId() const = 0;
    /// Returns the pitch of the sound of a completed tube, from 0 to 1. It rises until the last tube of the level.
    virtual float ComSoundHeight() const { return 0; }

    /// Whether completed tubes are replaced by new ones.
    virtual bool IsEndless() const { return false; }

    /// Makes the device vibrate briefly.
    virtual void Vibrate() {}
    virtual void OnCupRested(Vessel& cup) {}
    virtual void OnCupCompleted(Vessel& cup) {}

    /// Speed of lifting and pouring, as a factor.
    float cupCurOperateSpRatio = 1;
};

}  // namespace watersort
