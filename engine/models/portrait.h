#pragma once
#include "engine/core/math.h"

#include <optional>

namespace engine {

class Object;

/// How a single model is seen that stands apart: from the front and above, turned about its upright axis.
struct Portrait {
    float pitch = 30, turn = 0;
    bool turns = false;  ///< then it is as large from all sides, and else as large as it can be from this one
    float scale = 1;     ///< of that size
    Vec3 shift{0};       ///< away from the middle, in the model's units
    bool operator==(const Portrait&) const = default;

    Mat4 Spin() const;
    /// The model fills a picture of that ratio of width and height. None when there is nothing to be seen.
    std::optional<Mat4> ViewOf(const Object& model, float ratio) const;
};

}  // namespace engine
