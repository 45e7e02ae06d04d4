#pragma once
#include "engine/scene/object.h"
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// Interface of the health notice, a line of text that runs through a strip above the screens.
class IAntiAddiction {
public:
    virtual ~IAntiAddiction() = default;
    /// Places the strip at the top or bottom of the rectangle `screen`.
    virtual void InitAntiAddiction(Object& parent, Rect screen, bool isTop, float offsetY) = 0;
    /// Shows a text in the strip, or the usual health advice if the text is empty. `color` is written like "#FFFFFF".
    virtual void ShowAntiAddiction(std::string_view color, std::string_view text) = 0;
    virtual void CloseAntiAddiction() = 0;
};

}  // namespace sdk
