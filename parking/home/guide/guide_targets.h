#pragma once
#include "common/base/single_class.h"
#include "engine/core/describe.h"
#include "engine/core/handlers.h"
#include "engine/scene/object.h"
#include "parking/parking.h"

#include <vector>

namespace parking {

/// Something that a lesson can point at, by its number. While it does, the thing lies above the dark.
class GuideTarget : public Component {
public:
    int id = 0;  ///< below 1: no lesson means it
    Ref<Object> target;
    Ref<Object> foucsPos;  ///< where the hand points, if not at the middle of the target

    Object& Target() const { return target ? *target.Get() : object; }
    /// Where the hand points, on the screen.
    virtual Vec2 OnScreen() const;
    /// It is small enough for the ring.
    virtual bool HasRing() const { return true; }
    /// Above the dark and back.
    virtual void Lift(bool isLifted) { this->isLifted = isLifted; }
    bool IsLifted() const { return isLifted; }

protected:
    void Enabled() override;
    void Disabled() override;

private:
    bool isLifted = false;
};

/// Of a screen.
class GuideArrowTargetUI : public GuideTarget {
public:
    void Lift(bool isLifted) override;

private:
    void Blink();
    Ref<Object> outline;
};
DESCRIBE(GuideArrowTargetUI, id, target, foucsPos)

/// In the scene. A camera above the interface sees it meanwhile.
class GuideTargetInScene : public GuideTarget {
public:
    void Lift(bool isLifted) override;

private:
    int usualLayer = 0;
};

/// On a sign, which is lifted as a whole.
class GuideArrowTarget3DUI : public GuideTargetInScene {
public:
    Ref<Object> fingerObj;
};
DESCRIBE(GuideArrowTarget3DUI, id, target, foucsPos, fingerObj)

/// A place with all that stands there.
class GuideArrowTarget3DArea : public GuideTargetInScene {
public:
    Vec2 OnScreen() const override;
    bool HasRing() const override { return false; }
};
DESCRIBE(GuideArrowTarget3DArea, id, target, foucsPos)

class GuideTargets : public SingleClass<GuideTargets> {
public:
    /// What the camera above the interface sees.
    static constexpr int liftedLayer = 19;
    bool IsAnyLifted() const;

    GuideTarget* Find(int id) const;
    /// The player has used what a lesson may mean. Buttons tell by themselves that they were tapped.
    static void Tapped(Object& object) { Instance().onTapped(&object); }
    Handlers<Object*> onTapped;
    /// A target has come or gone.
    Handlers<> onChanged;

private:
    friend class GuideTarget;
    std::vector<GuideTarget*> targets;
};

}  // namespace parking
