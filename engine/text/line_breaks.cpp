#include "engine/text/line_breaks.h"

#include <linebreak.h>

namespace engine {

namespace {
static_assert(char(Break::Must) == LINEBREAK_MUSTBREAK && char(Break::May) == LINEBREAK_ALLOWBREAK &&
              char(Break::No) == LINEBREAK_NOBREAK);

/// Thai has no blanks between words. Its vowels show where a syllable surely begins or ends.
bool IsBetweenThaiSyllables(uint32_t before, uint32_t after) {
    const auto isLetter = [](uint32_t c) { return c >= 0x0E01 && c <= 0x0E2E; };
    const auto isLeadingVowel = [](uint32_t c) { return c >= 0x0E40 && c <= 0x0E44; };
    const auto isLast = [](uint32_t c) { return c == 0x0E2F || c == 0x0E30 || c == 0x0E33 || c == 0x0E46; };
    const bool isThai = before >= 0x0E01 && before <= 0x0E4E;
    return isThai && !isLeadingVowel(before) && (isLeadingVowel(after) || (isLast(before) && isLetter(after)));
}
}  // namespace

void FindBreaks(std::span<const uint32_t> characters, std::vector<Break>& breaks) {
    static const bool isReady = (init_linebreak(), true);
    (void)isReady;
    breaks.resize(characters.size());
    if (characters.empty()) return;
    set_linebreaks_utf32(characters.data(), characters.size(), "", reinterpret_cast<char*>(breaks.data()));
    if (characters.back() != '\n') breaks.back() = Break::May;  // the library ends every text with a line
    for (size_t i = 1; i < characters.size(); ++i)
        if (IsBetweenThaiSyllables(characters[i - 1], characters[i])) breaks[i - 1] = Break::May;
}

}  // namespace engine
