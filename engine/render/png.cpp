/*
 * Converts between PNG files and images in memory through libpng's simplified interface. Saving
 * divides the colours by alpha on a copy, loading multiplies them again. Both ways of reading
 * share Finish(), which runs after libpng has read the header and leaves its message in `image`
 * for the caller to report.
 */
#include "engine/render/png.h"

#include "engine/core/console.h"

#include <fmt/format.h>
#include <png.h>

#include <algorithm>

namespace engine {

namespace {
/// PNG files contain plain colours, images in memory have premultiplied alpha.
void DivideByAlpha(std::vector<uint8_t>& data) {
    // Alpha 0 would divide by zero and 255 changes nothing, so both are skipped. Half of alpha is
    // added to round: 64 at alpha 128 gives (16320 + 64) / 128 = 128. The limit of 255 catches
    // colours brighter than their alpha.
    for (size_t i = 0; i < data.size(); i += 4)
        if (const int alpha = data[i + 3]; alpha > 0 && alpha < 255)
            for (size_t part = i; part < i + 3; ++part)
                data[part] = uint8_t(std::min(255, (data[part] * 255 + alpha / 2) / alpha));
}

// Adding 127 rounds to the nearest value: 128 at alpha 128 gives 16511 / 255 = 64. At alpha 0 the
// colour is lost.
void MultiplyWithAlpha(std::vector<uint8_t>& data) {
    for (size_t i = 0; i < data.size(); i += 4)
        for (size_t part = i; part < i + 3; ++part) data[part] = uint8_t((data[part] * data[i + 3] + 127) / 255);
}

std::optional<Pixels> Finish(png_image& image, bool hasBegun) {
    if (!hasBegun) return std::nullopt;
    // The format must be set before PNG_IMAGE_SIZE, which depends on it. It also makes libpng
    // convert grey or palette files to four channels.
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels{int(image.width), int(image.height), 4, std::vector<uint8_t>(PNG_IMAGE_SIZE(image))};
    if (!png_image_finish_read(&image, nullptr, pixels.data.data(), 0, nullptr)) return std::nullopt;
    MultiplyWithAlpha(pixels.data);
    return pixels;
}
}  // namespace

bool SavePng(const Pixels& pixels, const std::string& path) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = pixels.width;
    image.height = pixels.height;
    image.format = pixels.channels == 1 ? PNG_FORMAT_GRAY : PNG_FORMAT_RGBA;
    std::vector<uint8_t> data = pixels.data;
    if (pixels.channels == 4) DivideByAlpha(data);
    if (png_image_write_to_file(&image, path.c_str(), 0, data.data(), 0, nullptr)) return true;
    Console::Error("Cannot write the image {}: {}", path, image.message);
    return false;
}

std::optional<Pixels> LoadPng(const std::string& path) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    // The header is read while the arguments are evaluated, so Finish() already sees the width and
    // height.
    auto pixels = Finish(image, png_image_begin_read_from_file(&image, path.c_str()));
    if (!pixels) Console::Error("Cannot read the image {}: {}", path, image.message);
    return pixels;
}

std::optional<Pixels> ReadPng(std::string_view bytes, std::string& reason, int largestSide) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    const bool hasBegun = png_image_begin_read_from_memory(&image, bytes.data(), bytes.size());
    // Only the header has been read so far, so an oversized image is refused before memory for its
    // pixels is reserved. As Finish() is then skipped, libpng's reading state has to be freed
    // here.
    if (hasBegun && std::max(image.width, image.height) > unsigned(largestSide)) {
        reason = fmt::format("an image of {} x {} pixels is too large", image.width, image.height);
        png_image_free(&image);
        return std::nullopt;
    }
    auto pixels = Finish(image, hasBegun);
    if (!pixels) reason = image.message;
    return pixels;
}

}  // namespace engine
