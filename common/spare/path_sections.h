#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// A piece of a path in the world. `weight` determines its share of the whole path.
class BaseScript : public Component {
public:
    float weight = 1;
    float start = 0, end = 0;  ///< where the piece begins and ends on the whole path, from 0 to 1

    /// Returns the point at `t`, from 0 at the beginning to 1 at the end.
    virtual Vec3 GetPoint(float t) const = 0;
};

class LineScript : public BaseScript {
public:
    Vec3 startPoint{0}, endPoint{0};
    Vec3 GetPoint(float t) const override;
};
DESCRIBE(LineScript, weight, startPoint, endPoint)

/// A curve that bends towards a third point.
class CircleScript : public BaseScript {
public:
    Vec3 startPoint{0}, endPoint{0}, controlPoint{0};
    Vec3 GetPoint(float t) const override;
};
DESCRIBE(CircleScript, weight, startPoint, endPoint, controlPoint)

/// Joins pieces to one path, and moves copies of an object along it, one behind the other.
class HandleSection : public Component {
public:
    std::vector<Ref<BaseScript>> baseScripts;  ///< in order of the path
    Ref<Object> go;

    Vec3 GetPoint(float process) const;

private:
    void Created() override;
};
DESCRIBE(HandleSection, baseScripts, go)

/// Moves its object along a path again and again, in five seconds each time.
class TestItem : public Component {
public:
    Ref<HandleSection> section;
    float process = 0;  ///< position on the path, from 0 to 1

private:
    void Step(float seconds) override;
};

}  // namespace common
