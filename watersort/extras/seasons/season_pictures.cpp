/*
 * Builds an image's name from its number and shows it from the content if it is there, or else
 * asks RemotePictures for it. A null image is ignored.
 */
#include "watersort/extras/seasons/season_pictures.h"

#include "engine/content/content.h"
#include "framework/screens/pictures.h"
#include "watersort/base/screens/remote_pictures.h"

#include <fmt/format.h>

namespace watersort {

namespace {
void Show(const Ref<RawImage>& image, const std::string& name) {
    if (!image) return;
    if (Content::Instance().Has(name)) return SetTextures(image, name);
    // Only the remote name has an extension. The callback copies the Ref, since the caller's
    // reference may be gone when it runs.
    RemotePictures::Instance().Load(name + ".png", *image.Get(),
                                    [image](const TexturePtr& texture) { image->SetTexture(texture); });
}
}  // namespace

void ShowChapterPicture(const Ref<RawImage>& image, int number) { Show(image, fmt::format("MvPuzzleImgs/{}", number)); }
void ShowSeasonIcon(const Ref<RawImage>& image, int number) {
    Show(image, fmt::format("ActivityIcons/{}_icon", number));
}

}  // namespace watersort
