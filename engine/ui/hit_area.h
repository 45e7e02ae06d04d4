#pragma once
#include "engine/core/describe.h"
#include "engine/ui/graphic.h"

#include <vector>

namespace engine {

/// An invisible area that takes taps.
class HitArea : public Graphic {
public:
    HitArea() { takesTaps = true; }

protected:
    void BuildShape(Shape&) override {}
};
DESCRIBE(HitArea, takesTaps)

/// A hit area that is not a rectangle.
class PolygonArea : public HitArea {
public:
    std::vector<float> corners;  ///< x and y of each, in units of the object, relative to its pivot
    bool IsHit(Vec2 point) const override;
};
DESCRIBE(PolygonArea, takesTaps, corners)

}  // namespace engine
