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

/// Where something lies in a pack. `recipe` identifies its sources: the packer reuses a block with the same recipe.
struct PackedBlock {
    int64_t start = 0, size = 0;
    int64_t checksum = 0;
    int64_t recipe = 0;
};
DESCRIBE(PackedBlock, start, size, checksum, recipe)

/// A packed file. Its name has no extension.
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

/// A texture with the images on it.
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

/// A fast 64-bit checksum, which any change of the bytes alters.
int64_t Checksum(std::string_view bytes, int64_t before = 0);

/// Packed content in one file, which is mapped into memory and read in place.
class Pack {
public:
    /// Returns nullptr if the file is missing or damaged; `reason` then says which. The pack may begin at an offset in
    /// the file.
    static std::unique_ptr<Pack> Open(const std::string& path, std::string& reason, size_t offset = 0);
    /// Opens a pack from memory, for example after decrypting its file.
    static std::unique_ptr<Pack> FromBytes(std::string bytes, std::string& reason);
    ~Pack();
    Pack(const Pack&) = delete;
    Pack& operator=(const Pack&) = delete;

    const PackIndex& Index() const { return index; }
    /// Valid as long as the pack.
    std::string_view Bytes(const PackedBlock& block) const;
    /// Whether the bytes are still those that were packed.
    bool IsSound(const PackedBlock& block) const;
    /// Returns the first needed file that is damaged, or nullptr if there is none.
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
    std::string_view mapped;  ///< the file, unless the pack is in memory
    std::string own;
    std::string_view blocks;
    PackIndex index;
};

/// Gathers blocks and writes them as a pack.
class PackWriter {
public:
    PackedBlock Add(std::string bytes, int64_t recipe);
    /// Adds a block from an earlier pack, which must stay open until the new one is written.
    PackedBlock Take(const Pack& earlier, const PackedBlock& block);
    static std::string Compress(const Pixels& pixels);
    /// Writes a new file and then renames it, so that a running game keeps the old one.
    bool Write(const std::string& path, const PackIndex& index) const;

private:
    std::deque<std::string> added;
    std::vector<std::string_view> blocks;
    int64_t end = 0;
};

}  // namespace engine
