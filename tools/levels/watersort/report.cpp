/*
 * Prints how simulated people fare on finished levels. Both reports go through RateBySkill, which
 * rebuilds the puzzle from a table row and rates it once per skill. ReportCurve first rates all
 * levels in parallel, then adds up the ratings by kind for each stretch of levels and prints in
 * order.
 */
#include "tools/levels/watersort/report.h"

#include "tools/levels/parallel.h"
#include "tools/levels/watersort/rating.h"
#include "tools/levels/watersort/table_file.h"

#include <fmt/format.h>

#include <map>

namespace levels {

using watersort::LevelConfig;

namespace {
// Both apply to each skill, so a level is played by 300 people.
constexpr int people = 100, patience = 6;
// These must match the kinds in the plan letter for letter. A kind that isn't listed gets no
// column.
constexpr std::array kinds = {"light", "steady", "tricky", "hidden", "five units", "hard", "very hard", "great board"};
constexpr std::array stretches = {10, 20, 50, 100, 200, 500, 1000};  ///< the last level of each

using Ratings = std::array<Rating, skills.size()>;

Ratings RateBySkill(const LevelConfig& row) {
    const std::vector<watersort::Tube> tubes = ReadBoard(row);
    // A row has no flag for hidden colours, so its Difficult tells.
    const bool isHidden = row.Difficult == int(watersort::DiffType::Mask);
    const Puzzle puzzle{{tubes.begin(), tubes.end()}, row.cupWaterNum, isHidden};
    Ratings ratings;
    // With the id as seed, a level gets the same result in both reports.
    for (size_t i = 0; i < skills.size(); ++i) ratings[i] = Rate(puzzle, skills[i], people, patience, row.id);
    return ratings;
}

/// Returns the % of beginners, regulars and experts who win at the first try.
std::string FirstTries(const Ratings& ratings) {
    std::string text;
    // First wins of 45, 80 and 97 among 100 people each give "45 / 80 / 97".
    for (const Rating& rating : ratings)
        text += fmt::format("{}{}", text.empty() ? "" : " / ", rating.firstTries * 100 / rating.people);
    return text;
}
}  // namespace

void ReportLevel(const LevelConfig& row) {
    const Ratings ratings = RateBySkill(row);
    for (size_t i = 0; i < skills.size(); ++i)
        fmt::print("of {} {} win {} at the first try, {} within {}\n", people, skills[i].name, ratings[i].firstTries,
                   ratings[i].winners, patience);
}

void ReportCurve(const std::vector<LevelPlan>& levelPlans, const watersort::LevelTable& table) {
    std::vector<Ratings> levels(levelPlans.size());
    // Ids start at 1, so plan i belongs to row i + 1. A missing row throws.
    ForEachInParallel(int(levels.size()), [&](int i) { levels[i] = RateBySkill(table.at(i + 1)); });

    std::string rule = "|---|";
    for (size_t i = 0; i < kinds.size(); ++i) rule += "---|";
    fmt::print("| Levels | {} |\n{}\n", fmt::join(kinds, " | "), rule);
    size_t level = 0;
    // `level` runs on from stretch to stretch, so the rows start at 1, 11, 21, 51 and so on.
    // Levels after 1000 are in no row, but still count for the hardest one.
    for (const int last : stretches) {
        std::map<std::string_view, Ratings> sums;
        fmt::print("| {}-{} |", level + 1, last);
        for (; level < std::min(levels.size(), size_t(last)); ++level)
            for (size_t skill = 0; skill < skills.size(); ++skill)
                sums[levelPlans[level].kind][skill] += levels[level][skill];
        // The check keeps FirstTries from dividing by zero people, and an absent kind gets an
        // empty cell.
        for (const char* kind : kinds) fmt::print(" {} |", sums.contains(kind) ? FirstTries(sums[kind]) : "");
        fmt::print("\n");
    }

    const auto beginners = [](const Ratings& ratings) { return ratings.front().winners; };
    // Judges by wins within all tries, and the lowest level comes first among equals. There must
    // be at least one level, as the result is dereferenced.
    const auto hardest = std::ranges::min_element(levels, {}, beginners);
    fmt::print("\nThe hardest is level {}: {} of {} beginners win it within {} tries.\n", hardest - levels.begin() + 1,
               beginners(*hardest), people, patience);
}

}  // namespace levels
