/*
 * Encrypts byte strings with XXTEA, which mixes each 32-bit word with both its neighbours and the
 * key. Data pass from bytes to words, with their length appended as the last word, through the
 * cipher and back to bytes. Decryption runs the same steps backwards and uses the stored length to
 * remove the padding and to detect a wrong key. Both directions must therefore agree on the key
 * packing, the number of cycles and the place of the length.
 */
#include "framework/tools/xxtea.h"

#include "framework/tools/string_tools.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cstring>
#include <vector>

namespace framework {

namespace {
static_assert(std::endian::native == std::endian::little, "words are read from bytes as they lie");
using Key = std::array<uint32_t, 4>;
constexpr uint32_t delta = 0x9E3779B9;

/// Packs the UTF-16 codes of the text, two to a word.
Key ToKey(std::string_view text) {
    // Shorter keys are filled up with zeros. Each unit takes two bytes, so the text "a" gives the
    // bytes 61 00, whereas a binary key is used byte by byte.
    std::array<uint16_t, 8> units{};
    const std::vector<int> codes = StringTools::String2Unicodes(text);
    std::copy_n(codes.begin(), std::min(codes.size(), units.size()), units.begin());
    return std::bit_cast<Key>(units);
}
Key ToKey(std::span<const uint8_t> bytes) {
    Key key{};
    std::copy_n(bytes.begin(), std::min(bytes.size(), sizeof key), reinterpret_cast<uint8_t*>(key.data()));
    return key;
}

uint32_t Mix(uint32_t sum, uint32_t next, uint32_t previous, size_t place, const Key& key) {
    return (((previous >> 5) ^ (next << 2)) + ((next >> 3) ^ (previous << 4))) ^
           ((sum ^ next) + (key[(place & 3) ^ ((sum >> 2) & 3)] ^ previous));
}

void Encrypt(std::vector<uint32_t>& words, const Key& key) {
    const size_t count = words.size();
    if (count < 2) return;
    uint32_t previous = words.back(), sum = 0;
    // Short data get more cycles: 2 words get 6 + 26 = 32, and more than 52 words get 6.
    for (size_t cycle = 6 + 52 / count; cycle-- > 0;) {
        sum += delta;
        // `previous` is already encrypted in this cycle, except for the first word, which uses the
        // last word of the cycle before.
        for (size_t i = 0; i < count; ++i) previous = words[i] += Mix(sum, words[(i + 1) % count], previous, i, key);
    }
}

void Decrypt(std::vector<uint32_t>& words, const Key& key) {
    const size_t count = words.size();
    if (count < 2) return;
    uint32_t next = words.front();
    // Starts at the sum that Encrypt ended with. As `delta` is odd, the sum reaches 0 only after
    // the same number of cycles.
    for (uint32_t sum = uint32_t(6 + 52 / count) * delta; sum != 0; sum -= delta)
        for (size_t i = count; i-- > 0;) next = words[i] -= Mix(sum, next, words[(i + count - 1) % count], i, key);
}

// Rounds up to whole words, and the unused bytes stay 0: 5 bytes give 2 words.
std::vector<uint32_t> ToWords(std::string_view bytes) {
    std::vector<uint32_t> words((bytes.size() + 3) / 4);
    std::memcpy(words.data(), bytes.data(), bytes.size());
    return words;
}
std::string ToBytes(const std::vector<uint32_t>& words, size_t length) {
    return std::string(reinterpret_cast<const char*>(words.data()), length);
}

std::string Encrypt(std::string_view bytes, const Key& key) {
    if (bytes.empty()) return "";
    std::vector<uint32_t> words = ToWords(bytes);
    // The length also ensures at least two words, below which the cipher would leave the data
    // unchanged.
    words.push_back(uint32_t(bytes.size()));
    Encrypt(words, key);
    return ToBytes(words, words.size() * 4);
}

std::optional<std::string> Decrypt(std::string_view bytes, const Key& key) {
    if (bytes.empty()) return "";
    std::vector<uint32_t> words = ToWords(bytes);
    Decrypt(words, key);
    const uint32_t length = words.back();
    // Must come before ToBytes, which would otherwise read beyond the words. With 3 words, only
    // lengths from 5 to 8 pass. The 64-bit sum keeps a huge length from wrapping to a small one.
    if (bytes.size() % 4 != 0 || (uint64_t(length) + 3) / 4 + 1 != words.size()) return std::nullopt;
    return ToBytes(words, length);
}
}  // namespace

std::string XXTEAHelper::Encrypt(std::string_view bytes, std::string_view key) {
    // The qualified name is needed because the class's own Encrypt hides the functions above.
    return framework::Encrypt(bytes, ToKey(key));
}
std::string XXTEAHelper::Encrypt(std::string_view bytes, std::span<const uint8_t> key) {
    return framework::Encrypt(bytes, ToKey(key));
}
std::optional<std::string> XXTEAHelper::Decrypt(std::string_view bytes, std::string_view key) {
    return framework::Decrypt(bytes, ToKey(key));
}
std::optional<std::string> XXTEAHelper::Decrypt(std::string_view bytes, std::span<const uint8_t> key) {
    return framework::Decrypt(bytes, ToKey(key));
}

}  // namespace framework
