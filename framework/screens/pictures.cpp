/*
 * Shows a sprite or texture in a widget by its name, directly or after a wait. The public
 * functions build the full name and pass it to Wish, which drops the wait of an earlier call and
 * then shows the image or starts ShowWhenLoaded. That task belongs to a component on the widget's
 * object, where the next call finds it again.
 */
#include "framework/screens/pictures.h"

#include "engine/content/content.h"
#include "engine/scene/object.h"

#include <fmt/format.h>

namespace framework {

namespace {
/// Owns the task that waits for the image of its widget.
class PictureWish : public Component {};

// The name "coin" with the atlas "items" gives "items/coin"; without an atlas it stays "coin".
std::string NameOf(std::string_view name, std::string_view atlas) {
    return atlas.empty() ? std::string(name) : fmt::format("{}/{}", atlas, name);
}

void Show(Image& image, const std::string& name, bool nativeSize) {
    image.SetSprite(Content::Instance().GetSprite(name));
    if (nativeSize) image.UseNativeSize();
}

void Show(RawImage& image, const std::string& name, bool) { image.SetTexture(Content::Instance().GetTexture(name)); }

template <class Widget>
Task<> ShowWhenLoaded(Ref<Widget> image, std::string name, bool nativeSize) {
    // The widget can disappear during the wait, so the reference is checked after it.
    if (co_await Content::Instance().Prepare(name) && image) Show(*image.Get(), name, nativeSize);
}

template <class Widget>
void Wish(const Ref<Widget>& image, std::string name, bool nativeSize, bool isUrgent = false) {
    if (!image) return;
    TaskScope& wishes = image->object.template GetOrAdd<PictureWish>().tasks;
    // Needed even if the new image is shown directly: an older one that finishes loading later
    // would replace it.
    wishes.Cancel();
    const Content& content = Content::Instance();
    if (content.IsLoaded(name) || (isUrgent && content.Has(name)))
        Show(*image.Get(), name, nativeSize);
    else
        wishes.Run(ShowWhenLoaded<Widget>, image, std::move(name), nativeSize);
}
}  // namespace

void SetSprite(const Ref<Image>& image, std::string_view name, std::string_view atlas, bool nativeSize) {
    Wish(image, NameOf(name, atlas), nativeSize);
}

void SetSpriteNow(const Ref<Image>& image, std::string_view name, std::string_view atlas, bool nativeSize) {
    Wish(image, NameOf(name, atlas), nativeSize, true);
}

void SetTexturesSprite(const Ref<Image>& image, std::string_view name, bool nativeSize) {
    Wish(image, std::string(name), nativeSize);
}

void SetTextures(const Ref<RawImage>& image, std::string_view name) { Wish(image, std::string(name), false); }

}  // namespace framework
