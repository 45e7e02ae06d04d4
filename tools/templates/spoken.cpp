#include "tools/templates/spoken.h"

#include <algorithm>
#include <cctype>

namespace tools {

namespace {
struct Match {
    std::vector<std::string> values;
    size_t letters = 0;  ///< that both have
};

std::optional<Match> Compare(std::string_view words, std::string_view example) {
    Match match;
    while (true) {
        const size_t open = std::min(words.find('{'), words.size());
        const std::string_view fixed = words.substr(0, open);
        if (!example.starts_with(fixed)) return std::nullopt;
        match.letters += size_t(std::ranges::count_if(fixed, [](char c) { return std::isalpha(uint8_t(c)) != 0; }));
        example.remove_prefix(open);
        if (open == words.size()) break;

        const size_t index = size_t(words[open + 1] - '0');
        words.remove_prefix(open + 3);
        const std::string_view next = words.substr(0, words.find('{'));
        const size_t end = next.empty() ? example.size() : example.find(next);
        if (end == std::string_view::npos || end == 0) return std::nullopt;
        match.values.resize(std::max(match.values.size(), index + 1));
        match.values[index] = example.substr(0, end);
        example.remove_prefix(end);
    }
    if (!example.empty() || match.letters == 0) return std::nullopt;
    return match;
}
}  // namespace

std::optional<Spoken> FindSpoken(const engine::Json& english, std::string_view example) {
    std::optional<Spoken> best;
    size_t letters = 0;
    for (const auto& [key, words] : english.items()) {
        std::optional<Match> match = Compare(words.get_ref<const std::string&>(), example);
        if (!match || match->letters <= letters) continue;
        letters = match->letters;
        best = {key, std::move(match->values)};
    }
    return best;
}

}  // namespace tools
