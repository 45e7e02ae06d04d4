#pragma once
#include "engine/ui/image.h"
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

// Pictures by name for widgets that stand already: at once when the picture is loaded, and otherwise as soon as it is.
// Of several wishes the last one counts. A picture that isn't there leaves the widget as it is, with a line; a widget
// that isn't there is left alone.

/// A picture of an atlas, or without one any picture of that name.
void SetSprite(const Ref<Image>& image, std::string_view name, std::string_view atlas = {}, bool nativeSize = false);
/// In this very call, even if that takes a moment.
void SetSpriteNow(const Ref<Image>& image, std::string_view name, std::string_view atlas = {}, bool nativeSize = false);
/// A picture that stands alone.
void SetTexturesSprite(const Ref<Image>& image, std::string_view name, bool nativeSize = false);
void SetTextures(const Ref<RawImage>& image, std::string_view name);

}  // namespace framework
