#pragma once
#include "common/common.h"
#include "engine/core/describe.h"
#include "engine/scene/object.h"

#include <vector>

namespace common {

/// A piece of a path in the world. Its weight is its share of the whole.
class BaseScript : public Component {
public:
    float weight = 1;
    float start = 0, end = 0;  ///< where it lies on the whole path, of 1

    /// From 0 at its beginning to 1 at its end.
    virtual Vec3 GetPoint(float t) const = 0;
};

class LineScript : public BaseScript {
public:
    Vec3 startPoint{0}, endPoint{0};
    Vec3 GetPoint(float t) const override;
};
DESCRIBE(LineScript, weight, startPoint, endPoint)

/// A bow towards a third point.
class CircleScript : public BaseScript {
public:
    Vec3 startPoint{0}, endPoint{0}, controlPoint{0};
    Vec3 GetPoint(float t) const override;
};
DESCRIBE(CircleScript, weight, startPoint, endPoint, controlPoint)

/// Joins pieces to one path, and sends copies of an object along it, one behind the other.
class HandleSection : public Component {
public:
    std::vector<Ref<BaseScript>> baseScripts;  ///< in order of the path
    Ref<Object> go;

    Vec3 GetPoint(float process) const;

private:
    void Created() override;
};
DESCRIBE(HandleSection, baseScripts, go)

/// Goes round and round on a path, in five seconds each time.
class TestItem : public Component {
public:
    Ref<HandleSection> section;
    float process = 0;  ///< of 1

private:
    void Step(float seconds) override;
};

}  // namespace common
