/*
 * Plays closets with simulated people and prints the outcome, as two sentences for one closet or
 * as Markdown tables for all. Rate turns a closet into a Rating. ReportCurve rates all closets in
 * parallel first, then PrintRow splits the ratings by grade and hands each group to a function
 * that returns the text of its cell. The random numbers start from a constant or from the level
 * number, not from the clock.
 */
#include "tools/levels/sorting/report.h"

#include "tools/levels/parallel.h"
#include "tools/levels/sorting/people.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cmath>
#include <functional>
#include <numeric>

namespace levels::shed {

namespace {

constexpr int games = 100;
constexpr uint64_t seed = 99;
// The order is that of the table columns. A closet with a grade that is missing here shows up in
// no column, but can still be named as the hardest.
constexpr std::array grades = {"lesson", "light", "steady", "tricky", "hard", "very hard", "treasure"};
constexpr std::array stages = {10, 20, 40, 60, 100, 150};  ///< the last level of each

// Points to the closet without owning it, so the closets must outlive their ratings.
struct Rating {
    const Closet* closet = nullptr;
    std::array<int, 3> winners{};
    double stuck = 0, freedByTidying = 0, freedByBox = 0;  ///< numbers of messy players

    int Winners() const { return std::accumulate(winners.begin(), winners.end(), 0); }
};

// Each call makes its own generator from the level number, so the result doesn't depend on which
// thread rates the closet, or when.
Rating Rate(const Closet& closet) {
    Rating rating{&closet, CountWinners(closet, games, seed)};
    engine::Random random(closet.level);
    for (int game = 0; game < games; ++game) {
        const Help help = FindHelp(closet, random);
        // The flags add 0 or 1. A player can be freed by both means, so the two sums together may
        // exceed the number of stuck players.
        rating.stuck += help.isNeeded;
        rating.freedByTidying += help.byTidying;
        rating.freedByBox += help.byBox;
    }
    return rating;
}

using Ratings = std::vector<Rating>;

/// Prints a table row: its name, and a cell for each grade.
void PrintRow(const std::string& name, const Ratings& ratings, const std::function<std::string(const Ratings&)>& cell) {
    fmt::print("| {} |", name);
    for (const std::string_view grade : grades) {
        Ratings alike;
        std::ranges::copy_if(ratings, std::back_inserter(alike),
                             [&](auto& each) { return each.closet->grade == grade; });
        // An empty group never reaches the cell function, which may therefore divide by the number
        // of ratings.
        fmt::print(" {} |", alike.empty() ? "" : cell(alike));
    }
    fmt::print("\n");
}

double Sum(const Ratings& ratings, double Rating::* value) {
    return std::accumulate(ratings.begin(), ratings.end(), 0.,
                           [&](double sum, auto& each) { return sum + each.*value; });
}

std::string MeanWinners(const Ratings& ratings) {
    std::array<long, 3> means{};
    for (size_t i = 0; i < means.size(); ++i) {
        double sum = 0;
        for (const Rating& rating : ratings) sum += rating.winners[i];
        // Rounds to the nearest whole number, by default a half to the even one: 71 and 74 winners
        // have the mean 72.5 and give 72.
        means[i] = std::lrint(sum / double(ratings.size()));
    }
    return fmt::format("{}", fmt::join(means, " / "));
}

void PrintHead(std::string_view name) {
    fmt::print("| {} | {} |\n|", name, fmt::join(grades, " | "));
    // Runs once more than there are grades, because the first column holds the row names.
    for (size_t i = 0; i <= grades.size(); ++i) fmt::print("---|");
    fmt::print("\n");
}

}  // namespace

void ReportCloset(const Closet& closet) {
    const Rating rating = Rate(closet);
    fmt::print("{} {}: {} of {} careless / average / careful players finish at the first try\n", closet.level,
               closet.grade, fmt::join(rating.winners, " / "), games);
    fmt::print("{} players who drop things anywhere get stuck. Tidying frees {} of them, a storage box {}\n",
               rating.stuck, rating.freedByTidying, rating.freedByBox);
}

void ReportCurve(const Closets& closets) {
    Ratings ratings;
    for (const auto& [level, closet] : closets) ratings.push_back({&closet});
    // The vector has its full size before the threads start, and each index reads and replaces
    // only its own element, so no lock is needed.
    ForEachInParallel(int(ratings.size()), [&](int i) { ratings[size_t(i)] = Rate(*ratings[size_t(i)].closet); });

    PrintHead("Levels");
    int first = 1;
    for (const int last : stages) {
        Ratings stage;
        std::ranges::copy_if(ratings, std::back_inserter(stage),
                             [&](auto& each) { return each.closet->level >= first && each.closet->level <= last; });
        PrintRow(fmt::format("{}-{}", first, last), stage, MeanWinners);
        // Makes the stages join without gap or overlap: 1-10, 11-20, 21-40 and so on.
        first = last + 1;
    }

    fmt::print("\n");
    PrintHead("Of a hundred people who drop things anywhere");
    PrintRow("get stuck", ratings, [](const Ratings& alike) {
        // Two closets with 30 and 50 stuck players out of 100 each give 100 * 80 / 200 = 40.
        return fmt::format("{:.0f}", 100 * Sum(alike, &Rating::stuck) / double(alike.size() * games));
    });
    const auto shareOfStuck = [](double Rating::* freed) {
        return [freed](const Ratings& alike) {
            // The share refers to stuck players only: 20 freed of 80 give 25. If nobody got stuck,
            // the divisor 1 gives 0 instead of 0 / 0.
            return fmt::format("{:.0f}", 100 * Sum(alike, freed) / std::max(Sum(alike, &Rating::stuck), 1.));
        };
    };
    PrintRow("of these, freed by tidying all compartments", ratings, shareOfStuck(&Rating::freedByTidying));
    PrintRow("of these, freed by one storage box", ratings, shareOfStuck(&Rating::freedByBox));

    // Compares the sums of the three skills, and the first closet wins a tie. There must be at
    // least one closet, since the result is dereferenced.
    const Rating& hardest = *std::ranges::min_element(ratings, {}, &Rating::Winners);
    fmt::print("\nThe hardest is level {}: {}\n", hardest.closet->level, fmt::join(hardest.winners, " / "));
}

}  // namespace levels::shed
