#pragma once
#include "engine/core/describe.h"
#include "engine/render/pixels.h"

#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// Position and size of a piece of data in a pack, in bytes. `recipe` identifies the sources that it was made from: the
/// packer reuses data with the same recipe.
struct PackedBlock {
    int64_t start = 0, size = 0;
    int64_t checksum = 0;
    int64_t recipe = 0;
};
DESCRIBE(PackedBlock, start, size, checksum, recipe)

/// A file in a pack. Its name is a path without extension, such as "tables/SettingConfig".
struct PackedFile {
    std::string name;
    PackedBlock block;
    std::vector<std::string> pictures;  ///< for a template: the images it shows
};
DESCRIBE(PackedFile, name, block, pictures)

/// An image on a page, in texels from the page's upper left.
struct PackedPicture {
    std::string name;
    int x = 0, y = 0, width = 0, height = 0;
    std::vector<float> slices;  ///< left, top, right and bottom border in design units; empty: stretches evenly
    int detail = 1;             ///< texels per design unit, along each side
};
DESCRIBE(PackedPicture, name, x, y, width, height, slices, detail)

/// A texture in a pack, and the images that lie on it.
struct PackedPage {
    std::string name;
    int width = 0, height = 0;
    PackedBlock block;
    std::vector<PackedPicture> pictures;
    PackedBlock half{};  ///< the page at half its width and height, for small windows; empty if that saves little
};
DESCRIBE(PackedPage, name, width, height, block, pictures, half)

struct PackIndex {
    std::vector<PackedFile> files;
    std::vector<PackedPage> pages;
    std::map<std::string, std::string> otherNames;  ///< aliases of images and templates, with their real names
};
DESCRIBE(PackIndex, files, pages, otherNames)

/// Returns a fast 64-bit checksum. For data in several pieces, pass the checksum of the previous ones as `before`.
int64_t Checksum(std::string_view bytes, int64_t before = 0);

/// Packed content in one file, which is mapped into memory and read in place.
class Pack {
public:
    /// Opens a pack file, or a pack that begins at `offset` in a larger file. Returns nullptr if that fails; `reason`
    /// then says why.
    static std::unique_ptr<Pack> Open(const std::string& path, std::string& reason, size_t offset = 0);
    /// Opens a pack from memory, for example after decrypting its file.
    static std::unique_ptr<Pack> FromBytes(std::string bytes, std::string& reason);
    ~Pack();
    Pack(const Pack&) = delete;
    Pack& operator=(const Pack&) = delete;

    const PackIndex& Index() const { return index; }
    /// Returns the bytes of a block without copying them. They stay valid as long as the pack exists.
    std::string_view Bytes(const PackedBlock& block) const;
    /// Whether the data of a block is undamaged, according to its checksum.
    bool IsSound(const PackedBlock& block) const;
    /// Returns the first damaged file among those for which `isNeeded` returns true, or nullptr if there is none.
    const PackedFile* FindDamage(bool (*isNeeded)(const PackedFile&)) const;
    /// Returns the pixels of a page, or of its half-size version, or nullptr if damaged. May be called from any thread.
    std::unique_ptr<Pixels> Unpack(const PackedPage& page, bool asHalf = false) const;

private:
    Pack() = default;
    bool ReadIndex(std::string_view whole, std::string& reason);
    bool IsInside(const PackedBlock& block) const;
    /// Reads a block into a buffer, which is faster than mapped memory for a single use. Empty if reading fails.
    std::string_view Copy(const PackedBlock& block, std::string& buffer) const;
    /// Frees the memory that reading these mapped bytes has taken.
    void Forget(std::string_view read) const;

    int file = -1;
    std::string_view mapped;  ///< the mapped file; empty if the pack was created from bytes
    std::string own;
    std::string_view blocks;
    PackIndex index;
};

/// Collects blocks of data and writes them to a new pack file.
class PackWriter {
public:
    PackedBlock Add(std::string bytes, int64_t recipe);
    /// Adds a block from an earlier pack, which must stay open until the new one is written.
    PackedBlock Take(const Pack& earlier, const PackedBlock& block);
    static std::string Compress(const Pixels& pixels);
    /// Writes the pack to a new file and renames it to `path`, so that a running game keeps the old one. Returns false
    /// if that fails.
    bool Write(const std::string& path, const PackIndex& index) const;

private:
    std::deque<std::string> added;
    std::vector<std::string_view> blocks;
    int64_t end = 0;
};

}  // namespace engine
