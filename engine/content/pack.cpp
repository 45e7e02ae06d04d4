/*
 * Opens packs, hands out their blocks and writes new packs. Open() maps a file and FromBytes()
 * keeps a string; both then run ReadIndex(), which accepts a pack only if its index is intact and
 * each block lies inside it, so the reading methods don't check positions again. The contents of
 * blocks are compared with their checksums later, when asked for. PackWriter lists blocks in order
 * and writes them behind the index.
 */
#include "engine/content/pack.h"

#include "engine/core/json.h"

#include <fcntl.h>
#include <lz4.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cstring>
#include <filesystem>
#include <fstream>

namespace engine {

namespace {
// A pack consists of this head, the index as JSON, and the blocks. Positions of blocks count from the first block.
struct Head {
    char mark[8];
    int64_t indexSize, indexChecksum;
};
constexpr char mark[] = "PACKED1";
// Keeps the size of a page within an int, as LZ4 expects: 8192 * 8192 * 4 is 268435456 bytes.
constexpr int largestPage = 8192;

// Subtracts from the page's size rather than adding to the picture's, so huge values can't
// overflow. Cut() relies on pictures lying inside the page, and GetSprite() on four slices or none
// and on a detail it can divide by.
bool HoldsItsPictures(const PackedPage& page) {
    if (page.width <= 0 || page.height <= 0 || page.width > largestPage || page.height > largestPage) return false;
    return std::ranges::all_of(page.pictures, [&](const PackedPicture& picture) {
        return picture.x >= 0 && picture.y >= 0 && picture.width > 0 && picture.height > 0 &&
               picture.width <= page.width - picture.x && picture.height <= page.height - picture.y &&
               (picture.slices.empty() || picture.slices.size() == 4) && picture.detail > 0;
    });
}
}  // namespace

// The size goes in first, so that a piece and the same piece with zeros after it differ. Each
// piece adds its own size and rest, so data in several pieces must be divided in the same way each
// time. Existing packs depend on these constants.
int64_t Checksum(std::string_view bytes, int64_t before) {
    uint64_t sum = uint64_t(before) ^ (bytes.size() * 0x9E3779B97F4A7C15u);
    const auto mix = [&](uint64_t word) {
        sum = (sum ^ word) * 0xD6E8FEB86659FD93u;
        sum ^= sum >> 32;
    };
    for (; bytes.size() >= 8; bytes.remove_prefix(8)) {
        uint64_t word;
        std::memcpy(&word, bytes.data(), 8);
        mix(word);
    }
    uint64_t rest = 0;
    if (!bytes.empty()) std::memcpy(&rest, bytes.data(), bytes.size());
    mix(rest);
    return int64_t(sum);
}

std::unique_ptr<Pack> Pack::Open(const std::string& path, std::string& reason, size_t offset) {
    std::unique_ptr<Pack> pack(new Pack());
    pack->file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
    if (pack->file < 0) {
        reason = "is missing";
        return nullptr;
    }
    struct stat facts{};
    void* memory = MAP_FAILED;
    if (fstat(pack->file, &facts) == 0 && facts.st_size > 0)
        memory = mmap(nullptr, size_t(facts.st_size), PROT_READ, MAP_PRIVATE, pack->file, 0);
    if (memory == MAP_FAILED) {
        reason = "cannot be read";
        return nullptr;
    }

    // Set before the index is read, so that the destructor unmaps the file if that fails.
    pack->mapped = {static_cast<const char*>(memory), size_t(facts.st_size)};
    // substr throws if it starts beyond the end. The limit turns an offset that is too large into
    // an empty view, which ReadIndex() rejects.
    if (!pack->ReadIndex(pack->mapped.substr(std::min(offset, pack->mapped.size())), reason)) return nullptr;
    return pack;
}

std::unique_ptr<Pack> Pack::FromBytes(std::string bytes, std::string& reason) {
    std::unique_ptr<Pack> pack(new Pack());
    pack->own = std::move(bytes);
    if (!pack->ReadIndex(pack->own, reason)) return nullptr;
    return pack;
}

Pack::~Pack() {
    if (!mapped.empty()) munmap(const_cast<char*>(mapped.data()), mapped.size());
    if (file >= 0) close(file);
}

bool Pack::ReadIndex(std::string_view whole, std::string& reason) {
    reason = "is damaged";
    Head head;
    if (whole.size() < sizeof head) return false;
    std::memcpy(&head, whole.data(), sizeof head);
    if (std::memcmp(head.mark, mark, sizeof mark) != 0 || head.indexSize < 0 ||
        uint64_t(head.indexSize) > whole.size() - sizeof head)
        return false;
    const std::string_view text = whole.substr(sizeof head, size_t(head.indexSize));
    if (Checksum(text) != head.indexChecksum) return false;

    auto read = ReadRecord<PackIndex>(text);
    if (!read) return false;
    index = std::move(*read);
    blocks = whole.substr(sizeof head + text.size());
    if (!std::ranges::all_of(index.files, [&](const PackedFile& each) { return IsInside(each.block); })) return false;
    if (!std::ranges::all_of(index.pages, [&](const PackedPage& each) {
            return IsInside(each.block) && IsInside(each.half) && HoldsItsPictures(each);
        }))
        return false;
    reason.clear();
    return true;
}

// With 100 bytes of blocks, a start of 90 allows a size of 10 but not 11.
bool Pack::IsInside(const PackedBlock& block) const {
    const auto size = int64_t(blocks.size());
    return block.start >= 0 && block.size >= 0 && block.start <= size && block.size <= size - block.start;
}

std::string_view Pack::Bytes(const PackedBlock& block) const {
    return blocks.substr(size_t(block.start), size_t(block.size));
}

bool Pack::IsSound(const PackedBlock& block) const {
    const bool isSound = Checksum(Bytes(block)) == block.checksum;
    Forget(Bytes(block));  // only a few glyphs of a large font are needed
    return isSound;
}

std::string_view Pack::Copy(const PackedBlock& block, std::string& buffer) const {
    const std::string_view bytes = Bytes(block);
    if (mapped.empty()) return bytes;
    buffer.resize(std::max(buffer.size(), bytes.size()));
    // The position counts from the start of the file, so it includes the head, the index and any
    // offset. A failed or short read gives fewer bytes, which the caller notices by the checksum.
    const ssize_t read = pread(file, buffer.data(), bytes.size(), bytes.data() - mapped.data());
    return std::string_view(buffer).substr(0, size_t(std::max<ssize_t>(read, 0)));
}

const PackedFile* Pack::FindDamage(bool (*isNeeded)(const PackedFile&)) const {
    std::string buffer;
    const auto found = std::ranges::find_if(index.files, [&](const PackedFile& each) {
        return isNeeded(each) && Checksum(Copy(each.block, buffer)) != each.block.checksum;
    });
    return found == index.files.end() ? nullptr : &*found;
}

std::unique_ptr<Pixels> Pack::Unpack(const PackedPage& page, bool asHalf) const {
    const PackedBlock& block = asHalf ? page.half : page.block;
    const std::string_view packed = Bytes(block);
    const int parts = asHalf ? 2 : 1;
    // A page of 1024 by 512 must unpack to exactly 2097152 bytes, or 524288 at half size; any
    // other result counts as damage.
    auto pixels = std::make_unique<Pixels>(page.width / parts, page.height / parts);
    pixels->data.resize(size_t(pixels->width) * size_t(pixels->height) * 4);
    const bool isSound =
        IsSound(block) && LZ4_decompress_safe(packed.data(), reinterpret_cast<char*>(pixels->data.data()),
                                              int(packed.size()), int(pixels->data.size())) == int(pixels->data.size());
    Forget(packed);
    return isSound ? std::move(pixels) : nullptr;
}

void Pack::Forget(std::string_view read) const {
    // A pack made from bytes has no file behind its memory, so dropping that would lose the
    // content.
    if (mapped.empty()) return;
    const auto page = uintptr_t(sysconf(_SC_PAGESIZE));
    // Rounds inwards so that neighbouring blocks keep their memory: with pages of 4096 bytes, a
    // block from 5000 to 20000 frees 8192 to 16384. Mapped bytes come back from the file when read
    // again.
    const uintptr_t first = (uintptr_t(read.data()) + page - 1) / page * page;
    const uintptr_t last = uintptr_t(read.data() + read.size()) / page * page;
    if (first < last) madvise(reinterpret_cast<void*>(first), last - first, MADV_DONTNEED);
}

PackedBlock PackWriter::Add(std::string bytes, int64_t recipe) {
    const PackedBlock block{end, int64_t(bytes.size()), Checksum(bytes), recipe};
    end += block.size;
    // A deque doesn't move its strings when it grows at the end, so the views in blocks stay
    // valid.
    blocks.push_back(added.emplace_back(std::move(bytes)));
    return block;
}

PackedBlock PackWriter::Take(const Pack& earlier, const PackedBlock& block) {
    PackedBlock moved = block;
    // Only the position changes: with 300 bytes listed so far, a block of 20 starts at 300, and
    // end becomes 320.
    moved.start = end;
    end += block.size;
    blocks.push_back(earlier.Bytes(block));
    return moved;
}

std::string PackWriter::Compress(const Pixels& pixels) {
    std::string packed(size_t(LZ4_compressBound(int(pixels.data.size()))), '\0');
    packed.resize(size_t(LZ4_compress_default(reinterpret_cast<const char*>(pixels.data.data()), packed.data(),
                                              int(pixels.data.size()), int(packed.size()))));
    return packed;
}

bool PackWriter::Write(const std::string& path, const PackIndex& index) const {
    const std::string text = ToJson(index).dump();
    Head head{{}, int64_t(text.size()), Checksum(text)};
    std::memcpy(head.mark, mark, sizeof mark);

    const std::string fresh = path + ".new";
    std::ofstream file(fresh, std::ios::binary);
    file.write(reinterpret_cast<const char*>(&head), sizeof head);
    file << text;
    for (const std::string_view block : blocks) file << block;
    // Closing writes out what is still buffered, so the test below must come after it to notice a
    // full disk.
    file.close();
    if (!file) return false;
    std::error_code error;
    std::filesystem::rename(fresh, path, error);
    return !error;
}

}  // namespace engine
