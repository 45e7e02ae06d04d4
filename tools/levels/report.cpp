/*
 * Plays a list of levels at each skill and prints one table line for each kind and grade.
 * ReportRatings first rates the rows in parallel through RateBySkill, then adds the results up in
 * a Group for each name, and prints the averages last. Adding up starts after the parallel part,
 * so the groups need no lock.
 */
#include "tools/levels/report.h"

#include "tools/levels/parallel.h"
#include "tools/levels/rating.h"

#include <fmt/format.h>

#include <map>
#include <stdexcept>

namespace levels {

using watersort::LevelConfig;

namespace {
constexpr int people = 100, patience = 6;

using Ratings = std::array<Rating, skills.size()>;

struct Group {
    int levels = 0, allowed = 0;
    Ratings ratings;
};

Ratings RateBySkill(const LevelConfig& row) {
    const auto tubes = watersort::ReadTubes(row.Board(), {.capacity = row.cupWaterNum});
    if (!tubes) throw std::runtime_error("the board cannot be read");
    const bool isHidden = row.Difficult == int(watersort::DiffType::Mask);
    const Puzzle puzzle{{tubes->begin(), tubes->end()}, row.cupWaterNum, isHidden};
    Ratings ratings;
    for (size_t i = 0; i < skills.size(); ++i) ratings[i] = Rate(puzzle, skills[i], people, patience, row.id);
    return ratings;
}
}  // namespace

void ReportRatings(const std::vector<LevelConfig>& rows) {
    std::vector<Ratings> ratings(rows.size());
    // Each call writes just the element with its own index, and the vector already has its full
    // size, so the calls don't disturb each other.
    ForEachInParallel(int(rows.size()), [&](int i) { ratings[i] = RateBySkill(rows[i]); });

    std::map<std::string, Group> groups;
    for (size_t i = 0; i < rows.size(); ++i) {
        const std::string_view kind = engine::ToName(watersort::DiffType(rows[i].Difficult));
        Group& group = groups[fmt::format("{} {}", kind, rows[i].levelDiffId)];
        ++group.levels;
        group.allowed += rows[i].StepBudget();
        for (size_t skill = 0; skill < skills.size(); ++skill) group.ratings[skill] += ratings[i][skill];
    }

    fmt::print("{:12}{:>7}{:>9}", "kind, grade", "levels", "allowed");
    for (const Skill& skill : skills) fmt::print("   {:>11}: tries, pours", skill.name);
    fmt::print("\n");
    for (const auto& [name, group] : groups) {
        // A group exists only once a level is counted in it, so this never divides by zero. Names
        // are sorted as text, which puts grade 10 before grade 2.
        fmt::print("{:12}{:7}{:9}", name, group.levels, group.allowed / group.levels);
        for (const Rating& rating : group.ratings)
            fmt::print("{:12} %{:7.2f}{:7}", 100 * rating.firstTries / rating.people,
                       double(rating.tries) / rating.people, rating.pours / std::max(rating.winners, 1));
        fmt::print("\n");
    }
}

}  // namespace levels
