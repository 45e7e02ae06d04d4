#pragma once
#include "engine/core/math.h"

#include <optional>

namespace engine {

class Object;

/// How a model is shown in an image of its own: from the front and above, rotated about its vertical axis.
struct Portrait {
    float pitch = 30, turn = 0;
    bool turns = false;  ///< equally large from all sides; otherwise as large as fits from this side
    float scale = 1;     ///< factor for the size; 1 fills the image
    Vec3 shift{0};       ///< away from the middle, in the model's units
    bool operator==(const Portrait&) const = default;

    Mat4 Spin() const;
    /// Returns the view in which the model fills an image of that width/height ratio, or nullopt if nothing is visible.
    std::optional<Mat4> ViewOf(const Object& model, float ratio) const;
};

}  // namespace engine
