/*
 * Marks where lines may end by combining libunibreak's general rules with corrections for two
 * languages. The library fills the list first, because the corrections overwrite single entries:
 * Korean removes chances and Thai adds some. Their character ranges don't overlap, so their own
 * order doesn't matter.
 */
#include "engine/text/line_breaks.h"

#include <linebreak.h>
#include <thai/thwbrk.h>

#include <algorithm>
#include <memory>
#include <string>

namespace engine {

namespace {
// The library writes its codes straight into the list of Break values, so the numbers must agree.
static_assert(char(Break::Must) == LINEBREAK_MUSTBREAK && char(Break::May) == LINEBREAK_ALLOWBREAK &&
              char(Break::No) == LINEBREAK_NOBREAK);

/// Thai has no spaces between words, so a dictionary finds them.
void FindThaiBreaks(std::span<const uint32_t> characters, std::vector<Break>& breaks) {
    const auto isThai = [](uint32_t character) { return character >= 0x0E01 && character <= 0x0E5B; };
    // Leaves early so that the dictionary is loaded only once a text contains Thai.
    if (std::ranges::none_of(characters, isThai)) return;
    static const std::unique_ptr<ThBrk, decltype(&th_brk_delete)> dictionary(th_brk_new(nullptr), &th_brk_delete);
    const std::wstring text(characters.begin(), characters.end());
    std::vector<int> places(text.size());
    places.resize(std::max(0, th_brk_wc_find_breaks(dictionary.get(), text.c_str(), places.data(), places.size())));
    // A place is the index where a word begins, so place 4 sets the entry of character 3. Both
    // neighbours must be Thai; other borders keep the general rules.
    for (const int place : places)
        if (isThai(characters[place - 1]) && isThai(characters[place])) breaks[place - 1] = Break::May;
}

/// Korean has spaces between words and doesn't break inside them, unlike Chinese and Japanese.
void KeepKoreanWords(std::span<const uint32_t> characters, std::vector<Break>& breaks) {
    const auto isKorean = [](uint32_t character) { return character >= 0xAC00 && character <= 0xD7A3; };
    for (size_t i = 1; i < characters.size(); ++i)
        if (isKorean(characters[i - 1]) && isKorean(characters[i])) breaks[i - 1] = Break::No;
}
}  // namespace

void FindBreaks(std::span<const uint32_t> characters, std::vector<Break>& breaks) {
    [[maybe_unused]] static const bool isReady = (init_linebreak(), true);
    breaks.resize(characters.size());
    if (characters.empty()) return;
    set_linebreaks_utf32(characters.data(), characters.size(), "", reinterpret_cast<char*>(breaks.data()));
    // Otherwise TextLayout::Try would add an empty line after each text.
    if (characters.back() != '\n') breaks.back() = Break::May;  // the library reports a line end after every text
    KeepKoreanWords(characters, breaks);
    FindThaiBreaks(characters, breaks);
}

}  // namespace engine
