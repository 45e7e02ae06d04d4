#pragma once
#include "engine/core/describe.h"
#include "engine/ui/graphic.h"

#include <vector>

namespace engine {

/// Takes taps where nothing is drawn.
class HitArea : public Graphic {
public:
    HitArea() { takesTaps = true; }

protected:
    void BuildShape(Shape&) override {}
};
DESCRIBE(HitArea, takesTaps)

/// One that is not a rectangle.
class PolygonArea : public HitArea {
public:
    std::vector<float> corners;  ///< x and y of each, in the units of the object, seen from its pivot
    bool IsHit(Vec2 point) const override;
};
DESCRIBE(PolygonArea, takesTaps, corners)

}  // namespace engine
