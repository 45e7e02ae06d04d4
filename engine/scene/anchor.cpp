/*
 * Turns the text of an anchor into two corners. One loop collects words and numbers, and only the
 * end decides whether they fit together: any number of words, or exactly two or four numbers, but
 * no mix.
 */
#include "engine/scene/anchor.h"

#include "engine/core/strings.h"

#include <array>
#include <vector>

namespace engine {

namespace {
struct Word {
    std::string_view name;
    bool setsX, setsY;
    float from, to;
};
// "center" sets neither axis, but must be listed to be accepted as a word.
constexpr std::array<Word, 8> words{{
    {"left", true, false, 0, 0},
    {"right", true, false, 1, 1},
    {"wide", true, false, 0, 1},
    {"bottom", false, true, 0, 0},
    {"top", false, true, 1, 1},
    {"tall", false, true, 0, 1},
    {"fill", true, true, 0, 1},
    {"center", false, false, 0, 0},
}};

const Word* FindWord(std::string_view name) {
    for (const Word& each : words)
        if (each.name == name) return &each;
    return nullptr;
}
}  // namespace

std::optional<AnchorRange> AnchorRange::Parse(std::string_view text) {
    AnchorRange range;
    std::vector<float> numbers;
    bool hasWords = false;
    for (const std::string_view part : Split(text, ' ')) {
        if (part.empty()) continue;
        if (const Word* word = FindWord(part)) {
            hasWords = true;
            // An axis that no word sets keeps its .5, so "top" gives (.5, 1) for both corners. If
            // two words set the same axis, the later one wins.
            if (word->setsX) range.min.x = word->from, range.max.x = word->to;
            if (word->setsY) range.min.y = word->from, range.max.y = word->to;
        } else if (const auto number = ParseNumber<float>(part)) {
            numbers.push_back(*number);
        } else {
            return std::nullopt;
        }
    }
    // Empty text has neither words nor numbers and ends at the last return, as unreadable.
    if (hasWords) return numbers.empty() ? std::optional(range) : std::nullopt;
    if (numbers.size() == 2) return AnchorRange{{numbers[0], numbers[1]}, {numbers[0], numbers[1]}};
    if (numbers.size() == 4) return AnchorRange{{numbers[0], numbers[1]}, {numbers[2], numbers[3]}};
    return std::nullopt;
}

}  // namespace engine
