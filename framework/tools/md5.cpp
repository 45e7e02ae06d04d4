/*
 * Computes an MD5 digest in one call. Whole blocks of 64 bytes are mixed straight from the input,
 * then the rest is copied, padded and mixed the same way. The four state words carry the result
 * from block to block, so the blocks must be added in order.
 */
#include "framework/tools/md5.h"

#include <fmt/format.h>

#include <array>
#include <bit>
#include <cmath>
#include <cstdint>
#include <cstring>

namespace framework {

namespace {
using Words = std::array<uint32_t, 4>;

const std::array<uint32_t, 64> sines = [] {
    std::array<uint32_t, 64> made{};
    for (int i = 0; i < 64; ++i) made[i] = uint32_t(std::floor(std::fabs(std::sin(double(i + 1))) * 4294967296.0));
    return made;
}();
constexpr int shifts[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};

void AddBlock(Words& state, const char* block) {
    std::array<uint32_t, 16> words;
    static_assert(std::endian::native == std::endian::little);
    std::memcpy(words.data(), block, 64);

    auto [a, b, c, d] = state;
    for (int i = 0; i < 64; ++i) {
        uint32_t mixed = 0;
        int word = 0;
        switch (i / 16) {
            case 0: mixed = (b & c) | (~b & d), word = i; break;
            case 1: mixed = (d & b) | (~d & c), word = 5 * i + 1; break;
            case 2: mixed = b ^ c ^ d, word = 3 * i + 5; break;
            case 3: mixed = c ^ (b | ~d), word = 7 * i; break;
        }
        // The word numbers grow past 15 and wrap here: step 17 has 5 * 17 + 1 = 86 and reads word
        // 6.
        const uint32_t next = b + std::rotl(a + mixed + sines[i] + words[word % 16], shifts[i / 16][i % 4]);
        a = d, d = c, c = b, b = next;
    }
    state = {state[0] + a, state[1] + b, state[2] + c, state[3] + d};
}
}  // namespace

std::string MD5(std::string_view bytes) {
    Words state = {0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476};
    // Taken before the loop below shortens `bytes`, since the padding needs the full length.
    const uint64_t bits = uint64_t(bytes.size()) * 8;
    for (; bytes.size() >= 64; bytes.remove_prefix(64)) AddBlock(state, bytes.data());

    std::string end(bytes);
    end += char(0x80);
    // Leaves 8 bytes for the length, so that `end` fills one or two blocks: 55 remaining bytes
    // give 56 + 8 = 64, but 56 give 120 + 8 = 128.
    end.resize(end.size() <= 56 ? 56 : 120, '\0');
    end.append(reinterpret_cast<const char*>(&bits), 8);
    for (size_t at = 0; at < end.size(); at += 64) AddBlock(state, end.data() + at);

    std::string digits;
    // Writes the lowest byte first: 0x67452301 becomes 01234567.
    for (const uint32_t word : state)
        for (int shift = 0; shift < 32; shift += 8) digits += fmt::format("{:02x}", (word >> shift) & 0xff);
    return digits;
}

}  // namespace framework
