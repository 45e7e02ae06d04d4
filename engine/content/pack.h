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

/// Where something lies in a pack, and what it was made from: made of the same, it need not be made again.
struct PackedBlock {
    int64_t start = 0, size = 0;
    int64_t checksum = 0;
    int64_t recipe = 0;
};
DESCRIBE(PackedBlock, start, size, checksum, recipe)

/// A file under its name without the ending.
struct PackedFile {
    std::string name;
    PackedBlock block;
    std::vector<std::string> pictures;  ///< of a template: what it shows
};
DESCRIBE(PackedFile, name, block, pictures)

/// In texels from the upper left of its page.
struct PackedPicture {
    std::string name;
    int x = 0, y = 0, width = 0, height = 0;
    std::vector<float> slices;  ///< left, top, right, bottom in units; none when it stretches evenly
    int detail = 1;             ///< texels for a unit, along each side
};
DESCRIBE(PackedPicture, name, x, y, width, height, slices, detail)

/// A texture with its pictures.
struct PackedPage {
    std::string name;
    int width = 0, height = 0;
    PackedBlock block;
    std::vector<PackedPicture> pictures;
    PackedBlock half{};  ///< the same at half its width and height, for small windows; empty when that gains little
};
DESCRIBE(PackedPage, name, width, height, block, pictures, half)

struct PackIndex {
    std::vector<PackedFile> files;
    std::vector<PackedPage> pages;
    std::map<std::string, std::string> otherNames;  ///< of pictures and templates
};
DESCRIBE(PackIndex, files, pages, otherNames)

/// A fast 64-bit sum over bytes that any change alters.
int64_t Checksum(std::string_view bytes, int64_t before = 0);

/// All packed content in one file, mapped into memory and read where it lies.
class Pack {
public:
    /// None when there is no such file or when it is damaged; the reason says which. The pack may begin some bytes into
    /// the file.
    static std::unique_ptr<Pack> Open(const std::string& path, std::string& reason, size_t offset = 0);
    /// One that isn't in a file, or not as it is.
    static std::unique_ptr<Pack> FromBytes(std::string bytes, std::string& reason);
    ~Pack();
    Pack(const Pack&) = delete;
    Pack& operator=(const Pack&) = delete;

    const PackIndex& Index() const { return index; }
    /// Valid as long as the pack.
    std::string_view Bytes(const PackedBlock& block) const;
    /// Whether the bytes are still those that were packed.
    bool IsSound(const PackedBlock& block) const;
    /// The first of the needed files that isn't; none when all are.
    const PackedFile* FindDamage(bool (*isNeeded)(const PackedFile&)) const;
    /// The pixels of a page, or of its half; none when they are damaged. May be called from any thread.
    std::unique_ptr<Pixels> Unpack(const PackedPage& page, bool asHalf = false) const;

private:
    Pack() = default;
    bool ReadIndex(std::string_view whole, std::string& reason);
    bool IsInside(const PackedBlock& block) const;
    /// A copy takes less time than mapped memory that is looked at once. None when it can't be read.
    std::string_view Copy(const PackedBlock& block, std::string& buffer) const;
    /// Hands memory back: what was unpacked isn't needed packed.
    void Forget(std::string_view read) const;

    int file = -1;
    std::string_view mapped;  ///< the file, if it lies in one
    std::string own;
    std::string_view blocks;
    PackIndex index;
};

/// Gathers blocks and writes them as a pack.
class PackWriter {
public:
    PackedBlock Add(std::string bytes, int64_t recipe);
    /// From an earlier pack, which has to stay open until the new one is written.
    PackedBlock Take(const Pack& earlier, const PackedBlock& block);
    static std::string Compress(const Pixels& pixels);
    /// Beside its place first, so that a running game keeps the old one.
    bool Write(const std::string& path, const PackIndex& index) const;

private:
    std::deque<std::string> added;
    std::vector<std::string_view> blocks;
    int64_t end = 0;
};

}  // namespace engine
