#pragma once
#include "engine/scene/object.h"
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// A line of health advice that runs through a strip over the screens.
class IAntiAddiction {
public:
    virtual ~IAntiAddiction() = default;
    /// Takes its place at the top or bottom of a screen of that rectangle.
    virtual void InitAntiAddiction(Object& parent, Rect screen, bool isTop, float offsetY) = 0;
    /// An empty text keeps its own.
    virtual void ShowAntiAddiction(std::string_view color, std::string_view text) = 0;
    virtual void CloseAntiAddiction() = 0;
};

}  // namespace sdk
