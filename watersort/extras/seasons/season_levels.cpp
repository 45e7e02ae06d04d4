/*
 * Chooses the levels of a season and counts repetitions. For each chapter, the levels of the right
 * kind and grade are collected and drawn by weight. A level that was played or chosen before gets
 * its number from CirParamRecordInfo, which rewrites its texts after each count.
 */
#include "watersort/extras/seasons/season_levels.h"

#include "engine/core/console.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/tools/lists.h"
#include "watersort/base/tools/numbers.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
// Treats every kind except FifWater and MutliCups as Normal, so such chapters take Normal boards.
DiffType KindOf(const OnlineLvChapterConfig& chapter) {
    const DiffType kind = chapter.DiffType;
    return kind == DiffType::FifWater || kind == DiffType::MutliCups ? kind : DiffType::Normal;
}

/// Reads the weight of each grade, from "1/50_2/50".
std::map<int, int> ReadWeights(const OnlineLvChapterConfig& chapter) {
    std::map<int, int> weights;
    for (const std::string_view each : Split(chapter.levelWeight, '_')) {
        const std::vector<int> parts = NumbersIn(each, '/');
        // Entries that don't consist of two numbers are skipped. A grade that is missing from the
        // result excludes its levels from the chapter.
        if (parts.size() == 2) weights[parts[0]] = parts[1];
    }
    return weights;
}

struct Candidate : RandomObject {
    const LevelConfig* level = nullptr;
};

/// Returns at least as many levels as the chapter needs. If too few fit, they are repeated. If none fits, all are used.
std::vector<Candidate> CollectCandidates(const LevelTable& levels, const OnlineLvChapterConfig& chapter) {
    const std::map<int, int> weights = ReadWeights(chapter);
    std::vector<Candidate> found;
    for (const auto& [id, level] : levels)
        if (const auto weight = weights.find(level.levelDiffId);
            weight != weights.end() && level.BoardKind() == KindOf(chapter))
            found.push_back({{weight->second}, &level});
    if (found.empty()) {
        Console::Error("no level fits chapter {}, so any level may be chosen", chapter.ID);
        for (const auto& [id, level] : levels) found.push_back({{1}, &level});
    }
    // The copy is needed because a vector can't insert a range of its own elements. Whole rounds
    // are added: 3 fitting levels for a levelNum of 7 grow to 6, then 9. The check for an empty
    // copy prevents an endless loop.
    const std::vector<Candidate> once = found;
    while (!once.empty() && int(found.size()) < chapter.levelNum) found.insert(found.end(), once.begin(), once.end());
    return found;
}

}  // namespace

// ---- saved texts

std::string WriteSeasonLevel(const SeasonLevel& level) {
    return fmt::format("{}/{}", level.levelIndex, level.cirParam);
}

SeasonLevel ReadSeasonLevel(std::string_view text) {
    const std::vector<int> numbers = NumbersIn(text, '/');
    // A text with a single number gets 0 as its second. ReadDataInfos relies on this to read the
    // kind at the start of a record.
    return {numbers[0], numbers.size() > 1 ? numbers[1] : 0};
}

CirParamRecordInfo::CirParamRecordInfo(std::vector<std::string>& saved, const LevelTable& levels)
    : StrDataParser(saved), levels(levels) {
    // Called here and not by the base constructor, where the override wouldn't be reached and
    // `levels` wouldn't be set yet.
    ReadDataInfos();
}

void CirParamRecordInfo::ReadDataInfos() {
    // With nothing saved, each kind and grade in the table starts at 0. These zeros reach the
    // texts with the first counted repetition.
    if (dataStr.empty())
        for (const auto& [id, level] : levels) dataDir[level.BoardKind()][level.levelDiffId] = 0;
    for (const std::string& text : dataStr) {
        const std::vector<std::string_view> parts = Split(text, '-');
        std::map<int, int>& grades = dataDir[DiffType(ReadSeasonLevel(parts[0]).levelIndex)];
        for (size_t i = 1; i < parts.size(); ++i) {
            const SeasonLevel grade = ReadSeasonLevel(parts[i]);
            grades.emplace(grade.levelIndex, grade.cirParam);
        }
    }
}

void CirParamRecordInfo::SaveDataInfos() {
    dataStr.clear();
    for (const auto& [kind, grades] : dataDir) {
        std::string& text = dataStr.emplace_back(std::to_string(int(kind)));
        for (const auto& [grade, repeats] : grades) text += "-" + WriteSeasonLevel({grade, repeats});
    }
}

int CirParamRecordInfo::AddLevelDiffCirParam(DiffType kind, int levelDiff) {
    // A grade not yet in the map starts at 0, so the first repetition returns 1 and can't be
    // confused with the 0 of a new level.
    const int repeats = ++dataDir[kind][levelDiff];
    SaveDataInfos();
    return repeats;
}

// ---- the choice

std::vector<SeasonLevel> SelectChapterLevels(const LevelTable& levels,
                                             const std::vector<const OnlineLvChapterConfig*>& chapters,
                                             const std::vector<int>& played, CirParamRecordInfo& repeats) {
    std::vector<SeasonLevel> chosen;
    for (const OnlineLvChapterConfig* chapter : chapters) {
        const std::vector<Candidate> candidates = CollectCandidates(levels, *chapter);
        for (const Candidate& pick : RandomHelper::GetRandomWeight(candidates, chapter->levelNum)) {
            const int row = pick.level->id;
            // `chosen` spans all chapters, so a row used in an earlier chapter counts too. If an
            // unplayed row 12 is drawn twice and its grade has no repetitions yet, it gives 12/0
            // and then 12/1. Another repeated row of that kind and grade gets 2.
            const bool isRepeated = Has(played, row) || std::ranges::count(chosen, row, &SeasonLevel::levelIndex) > 0;
            const LevelConfig& level = *pick.level;
            chosen.push_back(
                {row, isRepeated ? repeats.AddLevelDiffCirParam(level.BoardKind(), level.levelDiffId) : 0});
        }
    }
    return chosen;
}

}  // namespace watersort
