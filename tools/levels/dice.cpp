/*
 * Stretches a seed text into a key, spreads the key over the state of a Mersenne Twister, and
 * turns its 32-bit output into fractions and whole numbers by plain arithmetic. All rolls come
 * from one engine, so each result depends on the calls before it.
 */
#include "tools/levels/dice.h"

#include <glib.h>

#include <algorithm>
#include <array>
#include <bit>

namespace levels {

namespace {

/// Seeds the engine with a key of any length, as the authors of the Mersenne Twister do.
struct Seeding {
    using result_type = uint32_t;
    const std::vector<uint32_t>& key;

    void generate(uint32_t* begin, uint32_t* end) const {
        const size_t size = size_t(end - begin);
        begin[0] = 19650218;
        for (size_t i = 1; i < size; ++i) begin[i] = 1812433253 * Mixed(begin[i - 1]) + uint32_t(i);
        size_t place = 1;
        const auto next = [&] {
            if (++place < size) return;
            begin[0] = begin[size - 1];
            place = 1;
        };
        // Runs once for each word of the key or of the state, whichever are more; the second loop
        // carries on at the place reached here. The key must not be empty.
        for (size_t i = 0; i < std::max(size, key.size()); ++i, next()) {
            const size_t part = i % key.size();
            begin[place] = (begin[place] ^ (Mixed(begin[place - 1]) * 1664525)) + key[part] + uint32_t(part);
        }
        for (size_t i = 1; i < size; ++i, next())
            begin[place] = (begin[place] ^ (Mixed(begin[place - 1]) * 1566083941)) - uint32_t(place);
        // A state of all zeros would yield nothing but zeros, so one bit is set for certain.
        begin[0] = 0x80000000;
    }
    static uint32_t Mixed(uint32_t word) { return word ^ (word >> 30); }
};

/// Returns the text and its checksum as one large number.
std::vector<uint32_t> KeyOf(const std::string& seed) {
    std::string bytes = seed;
    std::array<guint8, 64> digest;
    gsize length = digest.size();
    GChecksum* checksum = g_checksum_new(G_CHECKSUM_SHA512);
    g_checksum_update(checksum, reinterpret_cast<const guchar*>(seed.data()), gssize(seed.size()));
    g_checksum_get_digest(checksum, digest.data(), &length);
    g_checksum_free(checksum);
    bytes.append(digest.begin(), digest.end());
    std::vector<uint32_t> key((bytes.size() + 3) / 4);
    // Reads the bytes as one number whose lowest 32 bits go into key[0]: 69 bytes fill 18 words,
    // the last with a single byte. Without the cast to uint8_t, a negative char would set higher
    // bits too.
    for (size_t i = 0; i < bytes.size(); ++i)
        key[i / 4] |= uint32_t(uint8_t(bytes[bytes.size() - 1 - i])) << (i % 4 * 8);
    return key;
}

}  // namespace

Dice::Dice(const std::string& seed) : Dice(KeyOf(seed)) {}
Dice::Dice(const std::vector<uint32_t>& key) {
    Seeding seeding{key};
    engine.seed(seeding);
}

double Dice::Share() {
    // 27 high and 26 low bits make a 53-bit number, which a double holds exactly. Divided by 2 to
    // the power of 53, it stays below 1.
    const uint32_t high = engine() >> 5, low = engine() >> 6;
    return (high * 67108864.0 + low) / 9007199254740992.0;
}

int Dice::Below(int count) {
    // Keeps only as many bits as count has and rolls again while the number is too large, which
    // favours no result: 6 takes 3 bits and rejects 6 and 7. count must be at least 1.
    const int unused = 32 - std::bit_width(uint32_t(count));
    uint32_t rolled = engine() >> unused;
    while (rolled >= uint32_t(count)) rolled = engine() >> unused;
    return int(rolled);
}

}  // namespace levels
