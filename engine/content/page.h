#pragma once
#include "engine/content/pack.h"
#include "engine/core/task.h"
#include "engine/render/texture.h"

#include <future>
#include <memory>
#include <vector>

namespace engine {

/// A texture in a pack, of one or many pictures. It is unpacked when it is first seen or, so that nobody has to wait
/// for it, beside the running game before that.
class Page : public std::enable_shared_from_this<Page> {
public:
    Page(std::shared_ptr<const Pack> pack, const PackedPage& packed) : pack(std::move(pack)), packed(packed) {}

    bool HoldsOne() const { return packed.pictures.size() == 1; }
    /// The same for all, as long as anybody has it.
    TexturePtr GetTexture();
    /// With that picture alone.
    TexturePtr CutOut(const PackedPicture& picture);

    /// Whether it can be shown without a wait.
    bool IsReady() const;
    /// False when it is damaged. Adds the texture, which stays with the graphics side as long as somebody has it.
    Task<bool> Prepare(std::vector<TexturePtr>& sent);
    /// Lets go of what was prepared and never seen.
    void Forget() { unpacked = nullptr; }

private:
    bool HasHalf() const { return packed.half.size > 0; }
    std::unique_ptr<Pixels> Unpack(bool asHalf) const;
    void Take(std::unique_ptr<Pixels> pixels);
    /// A damaged one is chequered.
    Pixels PixelsFor(bool asHalf);

    const std::shared_ptr<const Pack> pack;
    const PackedPage& packed;
    std::weak_ptr<Texture> texture;                  ///< has the page until it is whole
    std::future<std::unique_ptr<Pixels>> unpacking;  ///< one for all who wait
    std::unique_ptr<Pixels> unpacked;
    bool isDamaged = false;
};

/// What stands in for a picture that is not there: nobody can overlook it.
Pixels Chequered(int width, int height);

}  // namespace engine
