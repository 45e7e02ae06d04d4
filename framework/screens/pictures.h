#pragma once
#include "engine/ui/image.h"
#include "framework/framework.h"

#include <string>
#include <string_view>

namespace framework {

// These functions set the image of a widget by name: at once if it is loaded, otherwise as soon as it is. The last call
// counts. If there is no such image, an error is logged and the widget stays unchanged. A missing widget is ignored.

/// Shows an image of an atlas, or any image by its name.
void SetSprite(const Ref<Image>& image, std::string_view name, std::string_view atlas = {}, bool nativeSize = false);
/// Shows the image within this call, even if loading it takes a moment.
void SetSpriteNow(const Ref<Image>& image, std::string_view name, std::string_view atlas = {}, bool nativeSize = false);
/// These two show an image that isn't part of an atlas.
void SetTexturesSprite(const Ref<Image>& image, std::string_view name, bool nativeSize = false);
void SetTextures(const Ref<RawImage>& image, std::string_view name);

}  // namespace framework
