#include "engine/content/page.h"

#include "engine/core/clock.h"
#include "engine/core/console.h"
#include "engine/core/frame_budget.h"
#include "engine/platform/window.h"
#include "engine/render/picture_detail.h"

#include <algorithm>
#include <utility>

namespace engine {

namespace {
/// Whether half-size images are good enough for this window.
bool IsWindowSmall() { return ScaleOfDesign(Window::Instance().Size()) <= Texture::largestScaleOfHalf; }

Pixels Cut(const Pixels& page, const PackedPicture& picture) {
    Pixels cut{picture.width, picture.height, 4, {}};
    cut.data.reserve(size_t(picture.width) * size_t(picture.height) * 4);
    for (int y = picture.y; y < picture.y + picture.height; ++y) {
        const auto row = page.data.begin() + (ptrdiff_t(y) * page.width + picture.x) * 4;
        cut.data.insert(cut.data.end(), row, row + ptrdiff_t(picture.width) * 4);
    }
    return cut;
}
}  // namespace

Pixels Chequered(int width, int height) {
    constexpr int field = 16;
    Pixels pixels{width, height, 4, {}};
    pixels.data.reserve(size_t(width) * size_t(height) * 4);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const uint8_t light = (x / field + y / field) % 2 ? 255 : 40;
            pixels.data.insert(pixels.data.end(), {light, 0, light, 255});
        }
    return pixels;
}

TexturePtr Page::GetTexture() {
    TexturePtr shared = texture.lock();
    if (!shared) {
        const auto source = [page = shared_from_this()](bool asHalf) { return page->PixelsFor(asHalf); };
        // An image that fills a page alone is a background, which is shown at about its own size.
        texture = shared = std::make_shared<Texture>(packed.width, packed.height, source, !HoldsOne());
    }
    return shared;
}

TexturePtr Page::CutOut(const PackedPicture& picture) {
    const auto source = [page = shared_from_this(), &picture](bool) { return Cut(page->PixelsFor(false), picture); };
    return std::make_shared<Texture>(picture.width, picture.height, source);
}

bool Page::IsReady() const {
    const TexturePtr shared = texture.lock();
    return unpacked || (shared && shared->HasPixels());
}

Task<bool> Page::Prepare(std::vector<TexturePtr>& sent) {
    if (!IsReady() && !unpacking.valid()) {
        // If the system has no thread available, the first call that asks for the result does the work.
        unpacking = std::async(&Page::Unpack, this, HasHalf() && IsWindowSmall());
        // While the clock is set by hand, loading must take as many frames on a slow machine as on a fast one.
        if (Clock::IsSet()) unpacking.wait();
    }
    co_await Until([this] {
        if (unpacking.valid() && unpacking.wait_for(std::chrono::seconds(0)) != std::future_status::timeout)
            Take(unpacking.get());
        return !unpacking.valid();
    });
    if (!Clock::IsSet()) {
        // Sent now, because a screen with many pages would otherwise send all of them in its first frame.
        co_await FrameBudget();
        const TexturePtr& shared = sent.emplace_back(GetTexture());
        if (unpacked) shared->Fetch(unpacked->width < packed.width ? Texture::largestScaleOfHalf : 1);
    }
    co_return !isDamaged;
}

std::unique_ptr<Pixels> Page::Unpack(bool asHalf) const { return pack->Unpack(packed, asHalf && HasHalf()); }

void Page::Take(std::unique_ptr<Pixels> pixels) {
    if (!pixels && !std::exchange(isDamaged, true)) Console::Error("content: {} is damaged", packed.name);
    unpacked = std::move(pixels);
}

Pixels Page::PixelsFor(bool asHalf) {
    if (unpacking.valid()) Take(unpacking.get());
    if (!unpacked || (unpacked->width < packed.width && !asHalf)) Take(Unpack(asHalf));
    const auto pixels = std::exchange(unpacked, nullptr);
    return pixels ? std::move(*pixels) : Chequered(packed.width, packed.height);
}

}  // namespace engine
