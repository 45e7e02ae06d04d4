/*
 * Implements text functions on three separate subjects: regular expressions, UTF-16 codes and
 * version numbers. The expression functions compile their pattern anew at each call, and finding
 * all matches or splitting differ only in the part that they request from Collect. The codes also
 * serve as key material for XXTEAHelper, so a change to them makes files encrypted with a text key
 * unreadable.
 */
#include "framework/tools/string_tools.h"

#include "engine/core/strings.h"

#include <algorithm>
#include <cstdint>
#include <regex>

namespace framework {

namespace {
// These are the part numbers that std::sregex_token_iterator expects: 0 for the match itself, -1
// for the text between matches.
constexpr int wholeMatch = 0, between = -1;

std::vector<std::string> Collect(const std::string& text, const std::string& pattern, int part) {
    const std::regex expression(pattern);
    return {std::sregex_token_iterator(text.begin(), text.end(), expression, part), {}};
}

/// Returns a part of a version. Missing parts and parts that aren't numbers count as 0.
int PartOf(const std::vector<std::string_view>& parts, size_t place) {
    return place < parts.size() ? ParseNumber<int>(parts[place]).value_or(0) : 0;
}
}  // namespace

std::string StringTools::GetFirstMatch(const std::string& text, const std::string& pattern) {
    std::smatch match;
    return std::regex_search(text, match, std::regex(pattern)) ? match.str() : "";
}

std::vector<std::string> StringTools::GetAllMatchs(const std::string& text, const std::string& pattern) {
    return Collect(text, pattern, wholeMatch);
}

// A match at the start gives an empty first part, but one at the end adds none: ",a," split at
// commas gives "" and "a".
std::vector<std::string> StringTools::Split(const std::string& text, const std::string& pattern) {
    return Collect(text, pattern, between);
}

// In the replacement, $1 stands for the first group and $& for the match, so a literal dollar sign
// is written $$.
std::string StringTools::Replace(const std::string& text, const std::string& pattern, const std::string& replacement) {
    return std::regex_replace(text, std::regex(pattern), replacement);
}

// The result points into the caller's text. It is the whole text if `n` is negative or the letter
// is missing. "a/b/c" with '/' gives "a/b" for 1 and also for 5.
std::string_view StringTools::SubstringIndexOf(std::string_view text, char letter, int n) {
    if (n < 0) return text;
    size_t end = text.find(letter);
    for (; n > 0 && end != std::string_view::npos; --n) {
        const size_t next = text.find(letter, end + 1);
        if (next == std::string_view::npos) break;
        end = next;
    }
    return text.substr(0, end);
}

std::vector<int> StringTools::String2Unicodes(std::string_view text) {
    std::vector<int> codes;
    for (size_t i = 0; i < text.size();) {
        const auto lead = uint8_t(text[i]);
        const int more = lead >= 0xF0 ? 3 : lead >= 0xE0 ? 2 : lead >= 0xC0 ? 1 : 0;
        // Keeps the payload bits of the lead byte: 0xE2 has two more bytes, and 0xE2 & 0x0F is 2.
        // With 0x82 and 0xAC this makes 0x20AC.
        int letter = more ? lead & (0x3F >> more) : lead;
        for (int k = 1; k <= more && i + k < text.size(); ++k) letter = letter << 6 | (uint8_t(text[i + k]) & 0x3F);
        i += 1 + more;
        // Larger codes become a surrogate pair: 0x1F600 gives 0xD83D and 0xDE00.
        if (letter < 0x10000)
            codes.push_back(letter);
        else
            codes.insert(codes.end(), {0xD800 + ((letter - 0x10000) >> 10), 0xDC00 + ((letter - 0x10000) & 0x3FF)});
    }
    return codes;
}

bool StringTools::isNeedUpdata(std::string_view remote, std::string_view local) {
    if (local.empty()) return true;
    const auto there = engine::Split(remote, '.'), here = engine::Split(local, '.');
    // The first different part decides, compared as a number: 1.10 is newer than 1.9, while 1.2
    // and 1.2.0 are equal.
    for (size_t i = 0; i < std::max(there.size(), here.size()); ++i)
        if (PartOf(there, i) != PartOf(here, i)) return PartOf(there, i) > PartOf(here, i);
    return false;
}

}  // namespace framework
