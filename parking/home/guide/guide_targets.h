#pragma once
#include "common/base/single_class.h"
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/scene/object.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

/// Gives an object a number by which the tutorial can point at it. While it does, the object is drawn above the dark
/// background.
class GuideTarget : public Component {
public:
    int id = 0;  ///< number by which the tutorial finds the target; below 1: it isn't used
    Ref<Object> target;
    Ref<Object> foucsPos;  ///< where the hand points, if not at the middle of the target

    Object& Target() const { return target ? *target.Get() : object; }
    /// Returns the point of the screen at which the hand points.
    virtual Vec2 OnScreen() const;
    /// Whether the hand is shown with a ring around the target. The ring only fits small targets.
    virtual bool HasRing() const { return true; }
    /// Draws the target above the dark background of the tutorial, or in its usual place if `isLifted` is false.
    virtual void Lift(bool isLifted) { this->isLifted = isLifted; }
    bool IsLifted() const { return isLifted; }

protected:
    void Enabled() override;
    void Disabled() override;

private:
    bool isLifted = false;
};

/// A target of the tutorial on a screen, such as a button.
class GuideArrowTargetUI : public GuideTarget {
public:
    void Lift(bool isLifted) override;

private:
    void Blink();
    Ref<Object> outline;
};
DESCRIBE(GuideArrowTargetUI, id, target, foucsPos)

/// A target of the tutorial in the 3D scene. While it is lifted, a second camera draws it above the user interface.
class GuideTargetInScene : public GuideTarget {
public:
    void Lift(bool isLifted) override;

private:
    int usualLayer = 0;
};

/// A target of the tutorial on a sign in the village. The whole sign is drawn above the dark background.
class GuideArrowTarget3DUI : public GuideTargetInScene {
public:
    Ref<Object> fingerObj;
};
DESCRIBE(GuideArrowTarget3DUI, id, target, foucsPos, fingerObj)

/// A target of the tutorial that is a place of the village, with everything that stands there.
class GuideArrowTarget3DArea : public GuideTargetInScene {
public:
    Vec2 OnScreen() const override;
    bool HasRing() const override { return false; }
};
DESCRIBE(GuideArrowTarget3DArea, id, target, foucsPos)

class GuideTargets : public SingleClass<GuideTargets> {
public:
    /// The layer of lifted targets. A second camera draws it above the user interface.
    static constexpr int liftedLayer = 19;
    bool IsAnyLifted() const;

    GuideTarget* Find(int id) const;
    /// Reports a tap on an object that may be a target of the tutorial. Not needed for buttons, whose clicks are
    /// reported anyway.
    static void Tapped(Object& object) { Instance().onTapped(&object); }
    Handlers<Object*> onTapped;
    /// Called when a target of the tutorial has appeared or disappeared.
    Handlers<> onChanged;

private:
    friend class GuideTarget;
    std::vector<GuideTarget*> targets;
};

}  // namespace parking
