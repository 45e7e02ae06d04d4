/*
 * Turns source images into the layout and pixels of texture pages. ReadPicture checks an image and
 * learns its size without rendering it, DivideByUse sorts the pictures into groups, and Arrange
 * gives each picture of a group a place on a page. Layout depends only on these sizes, so
 * rendering can wait until Draw fills the places, and it can be skipped for groups that are
 * already packed. Pictures point to their sources and groups point to pictures, so both must stay
 * where they are until drawing is finished.
 */
#include "tools/packer/art.h"

#include "engine/core/strings.h"
#include "engine/render/halved.h"
#include "engine/render/png.h"

#include <fmt/format.h>
#include <librsvg/rsvg.h>

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstring>
#include <map>
#include <memory>
#include <optional>
#include <pugixml.hpp>
#include <set>
#include <tuple>

namespace packer {

using engine::PackedPage;
using engine::PackedPicture;
using engine::Pixels;

namespace {
// The edge of each image is repeated around it, so that it meets its neighbour or the side of the screen without a gap.
// Places are multiples of `grid`, so that copies of a texture at half and quarter size don't mix neighbours.
constexpr int border = 4;
constexpr int grid = 4;
// Both are multiples of `grid`. 2044 is not a power of two, so the extra row that Fill adds to
// such a height, 1024 to 1028 for example, can't push a page past the limit.
constexpr int widest = 2048, highest = 2044;
constexpr int longest = 8192;            ///< longest side of an image
constexpr int ownTextureFrom = 400'000;  ///< pixels; an image this large is not packed with others
// pixels of a page; 200 by 200 is just large enough to be halved
constexpr int halvedFrom = 40'000;

// Words are separated by spaces, and repeated spaces are skipped. A word that is no number becomes
// NAN instead of being dropped, so the count stays right and the range checks in ReadPicture,
// which NAN can't pass, reject it.
std::vector<float> ReadNumbers(std::string_view text) {
    std::vector<float> numbers;
    for (const std::string_view word : engine::Split(engine::Trim(text), ' '))
        if (!word.empty()) numbers.push_back(engine::ParseNumber<float>(word).value_or(NAN));
    return numbers;
}

/// Throws if a reference inside a drawing leads nowhere, because the shape would silently lose its colour.
void CheckReferences(const Source& source, pugi::xml_document& document) {
    // Collects ids and references in one pass. They are compared only afterwards, because a
    // reference may come before the element it means.
    struct Walker : pugi::xml_tree_walker {
        std::set<std::string> ids;
        std::vector<std::string> used;
        bool for_each(pugi::xml_node& node) override {
            for (const pugi::xml_attribute attribute : node.attributes()) {
                const std::string_view name = attribute.name(), value = attribute.value();
                if (name == "id") ids.emplace(value);
                // The ending covers both href and xlink:href. Values without # point outside the
                // drawing and are not checked.
                if (name.ends_with("href") && value.starts_with('#')) used.emplace_back(value.substr(1));
                // One attribute can hold several references: "fill:url(#a);stroke:url(#b)" yields
                // a and b. The 5 is the length of "url(#".
                for (size_t at = value.find("url(#"); at != std::string_view::npos; at = value.find("url(#", at + 5))
                    used.emplace_back(value.substr(at + 5, value.find(')', at) - at - 5));
            }
            return true;
        }
    } walker;
    document.traverse(walker);
    for (const std::string& id : walker.used)
        if (!walker.ids.contains(id))
            throw Fault(source, source.LineOf("#" + id), fmt::format("there is no element with the id \"{}\"", id));
}

// Rounds up to a multiple of `grid`: 17 becomes 20, and 20 stays 20.
int RoundUp(int value) { return (value + grid - 1) / grid * grid; }

/// Drivers without a graphics card compile each shader program a second time for textures whose sides are powers of
/// two.
bool IsPower(int side) { return std::has_single_bit(unsigned(side)); }

/// Places each image as high on the page as possible. Returns nullopt if they don't fit.
std::optional<PackedPage> Fill(const std::vector<const Picture*>& pictures, int width) {
    // The name stays empty here; Arrange sets it once it knows how many pages the group needs.
    PackedPage page{"", width, 0, {}, {}};
    std::vector<int> filled(size_t(width / grid));  ///< height in use, for each column of the grid
    for (const Picture* picture : pictures) {
        // The border on both sides belongs to the reserved area. A picture 10 wide needs 18
        // texels, rounded up to 20, which is 5 columns.
        const int columns = RoundUp(picture->width + 2 * border) / grid;
        const int height = RoundUp(picture->height + 2 * border);
        // `highest` also means that no position was found. If the picture is wider than the page,
        // y keeps this value and the check below fails.
        int x = 0, y = highest;
        for (int left = 0; left + columns <= int(filled.size()); ++left) {
            // The picture must lie below the fullest column it covers. Shorter columns beside that
            // one leave a gap that is not used again. Of equally high positions the leftmost wins,
            // because only a smaller value replaces the best.
            const int down = *std::max_element(&filled[size_t(left)], &filled[size_t(left)] + columns);
            if (down < y) std::tie(x, y) = std::pair(left, down);
        }
        if (y + height > highest) return std::nullopt;
        std::fill_n(&filled[size_t(x)], columns, y + height);
        // x counts columns and y counts texels, so only x is multiplied. The place describes the
        // picture itself, without its border.
        page.pictures.push_back({picture->name, x * grid + border, y + border, picture->width, picture->height,
                                 picture->slices, picture->detail});
        page.height = std::max(page.height, y + height);
    }
    // Avoids a power of two as explained at IsPower: a height of 512 becomes 516.
    if (IsPower(page.height)) page.height += grid;
    return page;
}

// Tries widths from 256 to 2048 in steps of 128 and keeps the page with the smallest area, or the
// narrower one if two are equal. Powers of two lose one grid step, so 256 is tried as 252 and 2048
// as 2044. Returns nullopt if the pictures fit at none of these widths.
std::optional<PackedPage> Smallest(const std::vector<const Picture*>& pictures) {
    std::optional<PackedPage> best;
    for (int width = 256; width <= widest; width += 128) {
        auto page = Fill(pictures, IsPower(width) ? width - grid : width);
        if (page && (!best || page->width * page->height < best->width * best->height)) best = std::move(page);
    }
    return best;
}

/// Copies an image to its place and repeats its edges around it as far as there is room.
void Place(const Pixels& picture, const PackedPicture& place, Pixels& page) {
    // The range includes the border but is cut at the sides of the page. A picture that has a page
    // to itself lies at 0, 0 and has no room for a border.
    for (int y = std::max(0, place.y - border); y < std::min(page.height, place.y + place.height + border); ++y) {
        // Rows above the picture read its first row and rows below it read its last. With place.y
        // at 4, row 1 gives -3 and is clamped to 0. Columns work the same way.
        const int from = std::clamp(y - place.y, 0, place.height - 1);
        for (int x = std::max(0, place.x - border); x < std::min(page.width, place.x + place.width + border); ++x) {
            const int column = std::clamp(x - place.x, 0, place.width - 1);
            std::memcpy(&page.data[(size_t(y) * size_t(page.width) + size_t(x)) * 4],
                        &picture.data[(size_t(from) * size_t(picture.width) + size_t(column)) * 4], 4);
        }
    }
}

// Returns four bytes per texel: red, green, blue, alpha. A PNG is decoded as it is, while a
// drawing is scaled to the picture's size in texels, which already includes its detail. Colours of
// drawings stay multiplied by alpha, as cairo keeps them.
Pixels Render(const Picture& picture) {
    const Source& source = *picture.source;
    if (source.Ending() == ".png") {
        std::string reason;
        if (auto pixels = engine::ReadPng(source.text, reason)) return std::move(*pixels);
        throw Fault(source, 1, reason);
    }
    GError* error = nullptr;
    const std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> drawing(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(source.text.data()), source.text.size(), &error),
        &g_object_unref);
    const std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)> surface(
        cairo_image_surface_create(CAIRO_FORMAT_ARGB32, picture.width, picture.height), &cairo_surface_destroy);
    // If the drawing can't be parsed, `error` is already set and rendering is skipped, so both
    // kinds of failure arrive at the one check below.
    if (drawing) {
        const std::unique_ptr<cairo_t, decltype(&cairo_destroy)> canvas(cairo_create(surface.get()), &cairo_destroy);
        const RsvgRectangle whole{0, 0, double(picture.width), double(picture.height)};
        rsvg_handle_render_document(drawing.get(), canvas.get(), &whole, &error);
    }
    if (error) {
        // The message belongs to the error, so it is copied before the error is freed.
        const std::string reason = error->message;
        g_error_free(error);
        throw Fault(source, 1, reason);
    }

    // Cairo may hold back drawing operations; its pixels may be read directly only after a flush.
    cairo_surface_flush(surface.get());
    Pixels pixels{picture.width, picture.height, 4, {}};
    pixels.data.resize(size_t(picture.width) * size_t(picture.height) * 4);
    // Cairo may pad its rows, so they are found by stride, while the rows of `pixels` follow each
    // other without gaps.
    const int stride = cairo_image_surface_get_stride(surface.get());
    for (int y = 0; y < picture.height; ++y) {
        const uint8_t* from = cairo_image_surface_get_data(surface.get()) + ptrdiff_t(y) * stride;
        uint8_t* to = &pixels.data[size_t(y) * size_t(picture.width) * 4];
        for (int x = 0; x < picture.width; ++x, from += 4, to += 4) {
            uint32_t texel;
            // Cairo stores a texel as one number in the byte order of the machine. Shifting that
            // number instead of picking bytes gives the same result on each machine: 0x80402010
            // becomes red 0x40, green 0x20, blue 0x10, alpha 0x80.
            std::memcpy(&texel, from, 4);
            to[0] = uint8_t(texel >> 16);
            to[1] = uint8_t(texel >> 8);
            to[2] = uint8_t(texel);
            to[3] = uint8_t(texel >> 24);
        }
    }
    return pixels;
}

/// Reads only the first bytes, which contain the size.
Picture ReadPngPicture(const Source& source) {
    const std::string_view text = source.text;
    // A PNG starts with 8 bytes of signature, then the length and name of the IHDR chunk, then
    // width at 16 and height at 20. 24 bytes therefore hold all that is read here.
    if (text.size() < 24 || !text.starts_with("\x89PNG") || text.substr(12, 4) != "IHDR")
        throw Fault(source, 1, "is not a PNG image");
    const auto sideAt = [&](size_t place) {
        uint32_t side = 0;
        // The highest byte comes first: 0, 0, 1, 0 gives 256. The cast keeps bytes above 127 from
        // turning negative.
        for (const char each : text.substr(place, 4)) side = side << 8 | uint8_t(each);
        if (side < 1 || side > longest)
            throw Fault(source, 1, fmt::format("has a side of {} pixels; 1 to {} are allowed", side, longest));
        return int(side);
    };
    return {&source, source.Bare(), sideAt(16), sideAt(20), {}};
}
}  // namespace

// Throws a Fault for the first rule that the image breaks. Slices and detail exist only for
// drawings; a PNG keeps no slices and a detail of 1.
Picture ReadPicture(const Source& source) {
    if (source.Ending() == ".png") return ReadPngPicture(source);
    pugi::xml_document document;
    const auto result = document.load_buffer(source.text.data(), source.text.size());
    if (!result) throw Fault(source, source.LineAt(size_t(result.offset)), result.description());
    const pugi::xml_node root = document.document_element();
    const int line = source.LineOf("<svg");

    const std::vector<float> box = ReadNumbers(root.attribute("viewBox").value());
    // NAN fails these comparisons, so words that were no numbers are rejected here too.
    const auto isSize = [](float side) { return side >= 1 && side <= longest && side == std::floor(side); };
    if (box.size() != 4 || box[0] != 0 || box[1] != 0 || !isSize(box[2]) || !isSize(box[3]))
        throw Fault(source, line, "viewBox must be \"0 0 width height\" in whole numbers");

    const int detail = root.attribute("data-detail").as_int(1);
    if (detail < 1 || detail > 4) throw Fault(source, line, "data-detail must be a number from 1 to 4");
    // A viewBox of "0 0 100 50" with a detail of 2 gives 200 by 100 texels. The slices below stay
    // in units of the viewBox and are therefore compared with `box`, not with the texels.
    Picture picture{&source, source.Bare(), int(box[2]) * detail, int(box[3]) * detail, {}, detail};
    if (const auto slices = root.attribute("data-slice")) {
        picture.slices = ReadNumbers(slices.value());
        const auto& s = picture.slices;
        if (s.size() != 4 ||
            !std::ranges::all_of(s, [](float side) { return side >= 0 && side == std::floor(side); }) ||
            s[0] + s[2] > box[2] || s[1] + s[3] > box[3])
            throw Fault(source, line, "data-slice must be \"left top right bottom\" in whole numbers inside the image");
    }
    CheckReferences(source, document);
    return picture;
}

// Each source feeds its hash into the next, so a change to one image, to the order or to the
// group's name gives a new value, and the whole group is packed again.
int64_t Group::Hash(int64_t before) const {
    for (const Picture* picture : pictures) before = picture->source->Hash(before);
    return engine::Checksum(name, before);
}

// The groups point into `pictures`, which must not change while they are in use. Large pictures
// come first in their given order, then the folders sorted by name, so the same input gives the
// same order of groups.
std::vector<Group> DivideByUse(const std::vector<Picture>& pictures) {
    std::vector<Group> groups;
    std::map<std::string, std::vector<const Picture*>> atlases;
    for (const Picture& picture : pictures) {
        std::string atlas = picture.source->Folder();
        if (atlas.starts_with("art/")) atlas.erase(0, 4);
        // 800 by 500 texels is just enough for a texture of its own.
        if (picture.width * picture.height >= ownTextureFrom)
            groups.push_back({atlas + "/" + picture.name, {&picture}});
        else
            atlases[atlas].push_back(&picture);
    }
    for (auto& [atlas, members] : atlases) groups.push_back({atlas, std::move(members)});
    return groups;
}

std::vector<PackedPage> Arrange(const Group& group) {
    if (group.pictures.size() == 1) {  // without a border, so that it can be shown as a texture that repeats
        const Picture& only = *group.pictures.front();
        // The page gets exactly the size of the picture, so neither the grid nor the limits in
        // Fill apply.
        return {{group.name,
                 only.width,
                 only.height,
                 {},
                 {{only.name, 0, 0, only.width, only.height, only.slices, only.detail}}}};
    }
    std::vector<const Picture*> rest = group.pictures;
    // Placing the tallest first leaves fewer gaps in Fill. The name settles ties, so the layout
    // doesn't depend on the order in which the pictures were given.
    std::ranges::sort(rest, std::ranges::greater(),
                      [](const Picture* picture) { return std::pair(picture->height, picture->name); });
    std::vector<PackedPage> pages;
    while (!rest.empty()) {
        // Tries all remaining pictures first. While they don't fit, the last and therefore lowest
        // one is left for a later page.
        size_t count = rest.size();
        auto page = Smallest(rest);
        while (!page) page = Smallest({rest.begin(), rest.begin() + ptrdiff_t(--count)});
        // The pages of a group "ui" are called ui, ui-2, ui-3 and so on.
        page->name = pages.empty() ? group.name : fmt::format("{}-{}", group.name, pages.size() + 1);
        pages.push_back(std::move(*page));
        rest.erase(rest.begin(), rest.begin() + ptrdiff_t(count));
    }
    return pages;
}

// Only Place writes to the shared page, and it stays within the area that Fill reserved for this
// picture and its border.
void Draw(const Picture& picture, const PackedPicture& place, Pixels& page) { Place(Render(picture), place, page); }

// An odd side can't be divided into blocks of two texels. Fill makes only multiples of 4, so this
// concerns pages with a single picture. PackArt recognises the empty result by its width.
Pixels Halve(const Pixels& page) {
    if (page.width * page.height < halvedFrom || page.width % 2 || page.height % 2) return {};
    return engine::Halved(page);
}

}  // namespace packer
