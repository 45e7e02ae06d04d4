#pragma once
#include "engine/content/pack.h"
#include "engine/core/task.h"
#include "engine/render/texture.h"

#include <future>
#include <memory>
#include <vector>

namespace engine {

/// A texture in a pack, with one or more images. It is unpacked when it is first seen, or earlier and on another thread
/// by Prepare, so that nothing has to wait for it.
class Page : public std::enable_shared_from_this<Page> {
public:
    Page(std::shared_ptr<const Pack> pack, const PackedPage& packed) : pack(std::move(pack)), packed(packed) {}

    bool HoldsOne() const { return packed.pictures.size() == 1; }
    /// Returns the texture that all users of the page share.
    TexturePtr GetTexture();
    /// Returns a separate texture that contains only this image of the page.
    TexturePtr CutOut(const PackedPicture& picture);

    /// Whether the page can be shown without delay.
    bool IsReady() const;
    /// Loads the page and adds its texture to `sent`; the texture stays loaded as long as something refers to it.
    /// Returns false if the page is damaged.
    Task<bool> Prepare(std::vector<TexturePtr>& sent);
    /// Frees pixels that Prepare() has loaded but that were never shown.
    void Forget() { unpacked = nullptr; }

private:
    bool HasHalf() const { return packed.half.size > 0; }
    std::unique_ptr<Pixels> Unpack(bool asHalf) const;
    void Take(std::unique_ptr<Pixels> pixels);
    /// Returns the page's pixels in full or half size, or a chequered image if the page is damaged.
    Pixels PixelsFor(bool asHalf);

    const std::shared_ptr<const Pack> pack;
    const PackedPage& packed;
    std::weak_ptr<Texture> texture;                  ///< keeps this page alive until its full resolution is loaded
    std::future<std::unique_ptr<Pixels>> unpacking;  ///< pixels that another thread is loading, for all waiting tasks
    std::unique_ptr<Pixels> unpacked;
    bool isDamaged = false;
};

/// Returns a chequered image. It is shown in place of a missing one, so that nobody overlooks the error.
Pixels Chequered(int width, int height);

}  // namespace engine
