/*
 * Turns an English example into another language by finding which text it was made from. Translate
 * first looks for a text that matches the whole example, with values in the places of {0} and so
 * on, and otherwise for the longest text inside it. The values, or the pieces to the left and
 * right, go through Translate again. Whatever matches nothing comes back unchanged.
 */
#include "tools/templates/spoken.h"

#include "engine/core/strings.h"

#include <algorithm>
#include <cctype>
#include <optional>
#include <vector>

namespace tools {

namespace {
// The values stand at the index of their placeholder, not in the order in which they appear.
struct Match {
    std::vector<std::string> values;
    size_t letters = 0;  ///< number of letters that both have
};

/// Whether a number has a leading zero, as in the short times that all languages share ("04h 05m"). Numbers in
/// sentences don't have one.
bool IsPadded(std::string_view value) {
    return value.size() > 1 && value[0] == '0' && value.find_first_not_of("0123456789") == std::string_view::npos;
}

// Goes through both strings from left to right and removes what agrees. "Levels to win: {0}" and
// "Levels to win: 20" share 11 letters, and "20" becomes value 0.
std::optional<Match> Compare(std::string_view words, std::string_view example) {
    Match match;
    while (true) {
        // Without a further placeholder open is the length of words, so the rest is compared as
        // fixed text and the loop ends.
        const size_t open = std::min(words.find('{'), words.size());
        const std::string_view fixed = words.substr(0, open);
        if (!example.starts_with(fixed)) return std::nullopt;
        match.letters += size_t(std::ranges::count_if(fixed, [](char c) { return std::isalpha(uint8_t(c)) != 0; }));
        example.remove_prefix(open);
        if (open == words.size()) break;

        // A placeholder is taken to be a brace, one digit and a brace, hence the 3 characters.
        const size_t index = size_t(words[open + 1] - '0');
        words.remove_prefix(open + 3);
        // The value reaches to the first place where the following fixed text occurs, or to the
        // end if none follows. Of two adjacent placeholders the first takes everything, and the
        // second then fails because its value is empty.
        const std::string_view next = words.substr(0, words.find('{'));
        const size_t end = next.empty() ? example.size() : example.find(next);
        if (end == std::string_view::npos || end == 0 || IsPadded(example.substr(0, end))) return std::nullopt;
        match.values.resize(std::max(match.values.size(), index + 1));
        match.values[index] = example.substr(0, end);
        example.remove_prefix(end);
    }
    // A text without letters, such as "{0}/{1}", would fit far too many examples.
    if (!example.empty() || match.letters == 0) return std::nullopt;
    return match;
}

struct Spoken {
    std::string key;
    std::vector<std::string> values;
};

/// Returns the text that fits the whole example best.
std::optional<Spoken> FindWhole(const engine::Json& english, std::string_view example) {
    std::optional<Spoken> best;
    size_t letters = 0;
    for (const auto& [key, words] : english.items()) {
        std::optional<Match> match = Compare(words.get_ref<const std::string&>(), example);
        // "Levels {0}" also fits "Levels to win: 20", but with 6 letters against 11. Among equals
        // the first stays.
        if (!match || match->letters <= letters) continue;
        letters = match->letters;
        best = {key, std::move(match->values)};
    }
    return best;
}

// Digits count as letters here. The cast is needed because isalnum is undefined for negative
// chars.
bool IsLetter(char each) { return std::isalnum(uint8_t(each)) != 0; }

/// Whether the example contains these words, not just as a part of longer ones.
bool StandsIn(std::string_view words, std::string_view example) {
    const size_t place = example.find(words), end = place + words.size();
    if (place == std::string_view::npos || std::ranges::none_of(words, IsLetter)) return false;
    // An edge is fine if the neighbour or the outer character of the words is no letter. So "win"
    // isn't found in "window", because "d" follows it.
    const bool begins = place == 0 || !IsLetter(example[place - 1]) || !IsLetter(words.front());
    return begins && (end == example.size() || !IsLetter(example[end]) || !IsLetter(words.back()));
}

/// Returns the key of the longest text that the example contains.
std::optional<std::string> FindPart(const engine::Json& english, std::string_view example) {
    std::optional<std::string> best;
    size_t length = 0;
    for (const auto& [key, each] : english.items()) {
        const std::string_view words = each.get_ref<const std::string&>();
        if (words.size() <= length || !StandsIn(words, example)) continue;
        length = words.size();
        best = key;
    }
    return best;
}
}  // namespace

// A key that is missing stands for itself. The texts write a line break as a backslash and an n.
std::string WordsOf(const engine::Json& texts, std::string_view key) {
    return engine::ReplaceAll(texts.value(key, std::string(key)), "\\n", "\n");
}

// The recursion ends because every step works on something shorter: a whole match shares at least
// one letter with the example, and a part has at least one letter or digit. Around "Lotus pond" in
// "— Lotus pond —" the dashes remain, match nothing and are put back.
std::string Translate(std::string_view example, const engine::Json& english, const engine::Json& texts) {
    if (auto whole = FindWhole(english, example)) {
        for (std::string& value : whole->values) value = Translate(value, english, texts);
        return engine::Fill(WordsOf(texts, whole->key), whole->values);
    }
    const auto part = FindPart(english, example);
    if (!part) return std::string(example);
    const std::string_view words = english.at(*part).get_ref<const std::string&>();
    const size_t place = example.find(words);
    return Translate(example.substr(0, place), english, texts) + WordsOf(texts, *part) +
           Translate(example.substr(place + words.size()), english, texts);
}

}  // namespace tools
