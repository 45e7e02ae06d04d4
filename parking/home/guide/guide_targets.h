#pragma once
#include "common/base/single_class.h"
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/scene/object.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

/// Marks an object at which lessons can point, by a number. While a lesson does, the object is drawn above the dark
/// background.
class GuideTarget : public Component {
public:
    int id = 0;  ///< below 1: no lesson uses it
    Ref<Object> target;
    Ref<Object> foucsPos;  ///< where the hand points, if not at the middle of the target

    Object& Target() const { return target ? *target.Get() : object; }
    /// Returns the point of the screen at which the hand points.
    virtual Vec2 OnScreen() const;
    /// Whether the target is small enough for the ring.
    virtual bool HasRing() const { return true; }
    /// Draws the target above the dark background, or in its usual place again.
    virtual void Lift(bool isLifted) { this->isLifted = isLifted; }
    bool IsLifted() const { return isLifted; }

protected:
    void Enabled() override;
    void Disabled() override;

private:
    bool isLifted = false;
};

/// A target on a screen.
class GuideArrowTargetUI : public GuideTarget {
public:
    void Lift(bool isLifted) override;

private:
    void Blink();
    Ref<Object> outline;
};
DESCRIBE(GuideArrowTargetUI, id, target, foucsPos)

/// A target in the scene. While it is lifted, a camera above the user interface draws it.
class GuideTargetInScene : public GuideTarget {
public:
    void Lift(bool isLifted) override;

private:
    int usualLayer = 0;
};

/// A target on a sign. The whole sign is lifted.
class GuideArrowTarget3DUI : public GuideTargetInScene {
public:
    Ref<Object> fingerObj;
};
DESCRIBE(GuideArrowTarget3DUI, id, target, foucsPos, fingerObj)

/// A place of the village with everything that stands there.
class GuideArrowTarget3DArea : public GuideTargetInScene {
public:
    Vec2 OnScreen() const override;
    bool HasRing() const override { return false; }
};
DESCRIBE(GuideArrowTarget3DArea, id, target, foucsPos)

class GuideTargets : public SingleClass<GuideTargets> {
public:
    /// The layer that is drawn by the camera above the user interface.
    static constexpr int liftedLayer = 19;
    bool IsAnyLifted() const;

    GuideTarget* Find(int id) const;
    /// Reports that the player has used a possible target. Not needed for buttons, whose clicks are reported anyway.
    static void Tapped(Object& object) { Instance().onTapped(&object); }
    Handlers<Object*> onTapped;
    /// Called when a target has appeared or disappeared.
    Handlers<> onChanged;

private:
    friend class GuideTarget;
    std::vector<GuideTarget*> targets;
};

}  // namespace parking
