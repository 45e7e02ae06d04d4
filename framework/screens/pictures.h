#pragma once
#include "engine/ui/image.h"
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

// These functions set the image of a widget by name: at once if it is loaded, otherwise as soon as it is. The last call
// counts. If there is no such image, an error is logged and the widget stays unchanged. A missing widget is ignored.

/// Shows an image as soon as it is loaded. Without an atlas, `name` is the image's full name. `nativeSize` resizes the
/// widget to fit the image.
void SetSprite(const Ref<Image>& image, std::string_view name, std::string_view atlas = {}, bool nativeSize = false);
/// Shows an image at once. If it isn't loaded yet, the call loads it, which may take a moment.
void SetSpriteNow(const Ref<Image>& image, std::string_view name, std::string_view atlas = {}, bool nativeSize = false);
/// Shows an image that isn't part of an atlas, as soon as it is loaded.
void SetTexturesSprite(const Ref<Image>& image, std::string_view name, bool nativeSize = false);
/// Shows an image that isn't part of an atlas in a RawImage, as soon as it is loaded.
void SetTextures(const Ref<RawImage>& image, std::string_view name);

}  // namespace framework
