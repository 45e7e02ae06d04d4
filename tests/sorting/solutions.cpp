/*
 * Reads the recorded taps that solve a level from solutions.txt, turning the names of things into
 * their numbers with a map that is filled from things.csv on first use.
 */
#include "engine/platform/files.h"
#include "tests/sorting/game.h"

#include <map>

namespace sorting {

namespace {

/// Returns the numbers of the kinds of things by their names in things.csv.
const std::map<std::string, int, std::less<>>& Kinds() {
    static const auto kinds = [] {
        std::map<std::string, int, std::less<>> read;
        const std::string text = *Files::Read("content/sorting/tables/things.csv");
        // Lines that do not start with a number, such as a heading, are skipped, and the first of
        // two equal names wins.
        for (const std::string_view line : Split(text, '\n'))
            if (const auto words = Split(line, ','); words.size() > 1 && ParseNumber<int>(words[0]))
                read.emplace(words[1], *ParseNumber<int>(words[0]));
        return read;
    }();
    return kinds;
}

}  // namespace

std::vector<SolutionTap> ReadSolution(int level) {
    std::vector<SolutionTap> taps;
    const std::string text = *Files::Read("content/sorting/levels/solutions.txt");
    for (const std::string_view line : Split(text, '\n')) {
        const auto groups = Split(line, ';');
        if (ParseNumber<int>(Trim(groups[0])) != level) continue;
        for (size_t i = 1; i < groups.size(); ++i) {
            const auto words = Split(Trim(groups[i]), ' ');
            for (size_t k = 2; k < words.size(); ++k) {
                const auto column = Split(words[k], ',');
                // The first two words hold for the whole group, and each later word is one tap: "a
                // b 1,2 3,4" gives two taps. The second word must be a name from things.csv.
                taps.push_back({std::string(words[0]), Kinds().find(words[1])->second, *ParseNumber<int>(column[0]),
                                *ParseNumber<int>(column[1])});
            }
        }
    }
    return taps;
}

}  // namespace sorting
