#include "watersort/extras/seasons/season_levels.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/tools/lists.h"

#include <algorithm>
#include <map>

namespace watersort {

namespace {
constexpr int fiveUnits = 5;

/// What is special about a board, as far as chapters ask for it.
DiffType KindOf(const LevelConfig& level) {
    if (level.cupWaterNum == fiveUnits) return DiffType::FifWater;
    return level.Difficult == int(DiffType::MutliCups) ? DiffType::MutliCups : DiffType::Normal;
}
DiffType KindOf(const OnlineLvChapterConfig& chapter) {
    const DiffType kind = chapter.DiffType;
    return kind == DiffType::FifWater || kind == DiffType::MutliCups ? kind : DiffType::Normal;
}

/// "1/50_2/50": the weight of each grade.
std::map<int, int> ReadWeights(const OnlineLvChapterConfig& chapter) {
    std::map<int, int> weights;
    for (const std::string_view each : Split(chapter.levelWeight, '_')) {
        const auto parts = Split(each, '/');
        if (parts.size() == 2) weights[ParseNumber<int>(parts[0]).value_or(0)] = ParseNumber<int>(parts[1]).value_or(0);
    }
    return weights;
}

struct Candidate : RandomObject {
    const LevelConfig* level = nullptr;
};

/// Enough of them; where there are fewer levels some come twice. A chapter that none fits takes any.
std::vector<Candidate> CollectCandidates(const LevelTable& levels, const OnlineLvChapterConfig& chapter) {
    const std::map<int, int> weights = ReadWeights(chapter);
    std::vector<Candidate> found;
    for (const auto& [id, level] : levels)
        if (const auto weight = weights.find(level.levelDiffId);
            weight != weights.end() && KindOf(level) == KindOf(chapter))
            found.push_back({{weight->second}, &level});
    if (found.empty()) {
        Console::Error("no level suits the chapter {}", chapter.ID);
        for (const auto& [id, level] : levels) found.push_back({{1}, &level});
    }
    const std::vector<Candidate> once = found;
    while (!once.empty() && int(found.size()) < chapter.levelNum) found.insert(found.end(), once.begin(), once.end());
    return found;
}

int CountRepeat(std::vector<SeasonRepeats>& repeats, const LevelConfig& level) {
    const int kind = int(KindOf(level));
    auto found = std::ranges::find_if(repeats, [&](const SeasonRepeats& each) {
        return each.diffType == kind && each.levelDiff == level.levelDiffId;
    });
    if (found == repeats.end()) found = repeats.insert(found, {kind, level.levelDiffId, 0});
    return ++found->cirParam;
}
}  // namespace

std::vector<SeasonLevel> SelectChapterLevels(const LevelTable& levels,
                                             const std::vector<const OnlineLvChapterConfig*>& chapters,
                                             const std::vector<int>& played, std::vector<SeasonRepeats>& repeats) {
    std::vector<SeasonLevel> chosen;
    for (const OnlineLvChapterConfig* chapter : chapters) {
        const std::vector<Candidate> candidates = CollectCandidates(levels, *chapter);
        for (const Candidate& pick : RandomHelper::GetRandomWeight(candidates, chapter->levelNum)) {
            const int row = pick.level->id;
            const bool isRepeated = Has(played, row) || std::ranges::count(chosen, row, &SeasonLevel::levelIndex) > 0;
            chosen.push_back({row, isRepeated ? CountRepeat(repeats, *pick.level) : 0});
        }
    }
    return chosen;
}

}  // namespace watersort
