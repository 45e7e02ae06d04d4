/*
 * Loads the saved yard of each planned level, solves it, lets simulated players loose on it and
 * turns the results into text. MeasureYard does the work for one level and also builds its
 * finished line for the list; Measure runs it for many levels in parallel. ListOf and PrintCurve
 * then format what was measured, as a list and as a table of averages. The yard files must have
 * been written before, as LoadYard throws otherwise.
 */
#include "tools/levels/parking/measure.h"

#include "tools/levels/parallel.h"
#include "tools/levels/parking/people.h"
#include "tools/levels/parking/rating.h"
#include "tools/levels/parking/yard_file.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>

namespace levels::courtyard {

namespace {

// Must match the order of the values in MeasureYard. There are 18 names for 16 values, because
// SwipesOf fills two columns for each of the two players.
constexpr std::string_view columns =
    "level,kind,width,height,cars,full %,swipes,make room,depth,search,careless swipes,careless gives up %,hint swipes,"
    "good 50,good 80,usual 50,usual 80,walker wait s";

/// Returns the median and the 80th percentile of the swipes that players need.
std::string SwipesOf(const Yard& yard, const Skill& skill, Dice& dice) {
    constexpr int plays = 200, patience = 400;
    std::vector<int> needed;
    // A play that fails counts as 400 swipes, so hopeless yards push the numbers up instead of
    // dropping out of them.
    for (int i = 0; i < plays; ++i) needed.push_back(Play(yard, skill, patience, dice).value_or(patience));
    std::ranges::sort(needed);
    // Elements 100 and 160 of the 200 sorted results.
    return fmt::format("{},{}", needed[plays / 2], needed[plays * 8 / 10]);
}

Measured MeasureYard(const LevelPlan& levelPlan) {
    const YardPlan plan = LoadYard(levelPlan.level);
    const Yard yard = plan.Cells();
    const int cars = yard.CarCount();
    int withCars = 0, walls = 0;
    for (int y = 0; y < plan.height; ++y)
        for (int x = 0; x < plan.width; ++x) {
            withCars += yard.At({x, y}) >= 0;
            walls += yard.At({x, y}) == Yard::Wall;
        }
    const std::vector<Swipe> swipes = SolveAsPlanned(yard, levelPlan.makeRoom);

    // All plays of a level draw from these dice in a fixed order: careless, good, usual. Adding or
    // moving plays changes the results of those that follow.
    Dice dice{uint32_t(levelPlan.level)};
    constexpr int plays = 50;
    int winners = 0, carelessSwipes = 0;
    // Patience grows with the yard: with 12 cars the careless player gives up after 140 swipes.
    for (int i = 0; i < plays; ++i)
        if (const auto needed = Play(yard, careless, 10 * cars + 20, dice)) {
            ++winners;
            carelessSwipes += *needed;
        }
    const std::string ofGood = SwipesOf(yard, good, dice), ofUsual = SwipesOf(yard, usual, dice);
    // Holds 0 if nobody walks there, and nothing if a car never gets past. The list shows these as
    // "0.0" and "never".
    const auto wait = plan.walks.empty() ? 0 : LongestWait(yard, plan.Walkers(), swipes);
    const double search = Search(yard);
    // Averages over the plays that were won; without a winner the result is 0.
    const long ofCareless = std::lrint(double(carelessSwipes) / std::max(winners, 1));
    const std::string line = fmt::format(
        "{},{},{},{},{},{},{},{},{},{:.2f},{},{},{},{},{},{}", levelPlan.level, levelPlan.kind, plan.width, plan.height,
        cars, std::lrint(100. * withCars / (plan.width * plan.height - walls)), swipes.size(), levelPlan.makeRoom,
        Depth(yard, levelPlan.makeRoom), search, ofCareless, 100 * (plays - winners) / plays,
        FollowHints(yard).value_or(0), ofGood, ofUsual, wait ? fmt::format("{:.1f}", *wait) : "never");
    return {levelPlan, line, double(cars), search, double(ofCareless) / double(swipes.size())};
}

/// Returns the average cars, search and careless swipes of all yards of a kind in a range of levels.
std::string Average(const std::vector<Measured>& yards, std::string_view kind, int first, int last) {
    double cars = 0, search = 0, careless = 0;
    int count = 0;
    for (const Measured& yard : yards) {
        if (yard.levelPlan.kind != kind || yard.levelPlan.level < first || yard.levelPlan.level > last) continue;
        ++count;
        cars += yard.cars;
        search += yard.search;
        careless += yard.careless;
    }
    return count == 0 ? "" : fmt::format("{:.0f} / {:.1f} / {:.1f} ", cars / count, search / count, careless / count);
}

}  // namespace

std::vector<Measured> Measure(const std::vector<LevelPlan>& levelPlans) {
    std::vector<Measured> yards(levelPlans.size());
    // The vector has its full size beforehand and each call writes its own element, so the threads
    // need no lock and the yards keep the order of the plans.
    ForEachInParallel(int(levelPlans.size()), [&](int i) { yards[size_t(i)] = MeasureYard(levelPlans[size_t(i)]); });
    return yards;
}

std::string ListOf(const std::vector<Measured>& yards) {
    std::string text = fmt::format("{}\n", columns);
    for (const Measured& yard : yards) text += yard.line + "\n";
    return text;
}

void PrintCurve(const std::vector<Measured>& yards) {
    constexpr std::array kinds = {"light", "steady", "make room", "hard", "very hard", "picture"};
    // Both ends belong to the stretch. Levels outside these stretches are missing from the table.
    constexpr std::pair<int, int> stretches[] = {{1, 10},    {11, 20},       {21, 50},       {51, 100},     {101, 200},
                                                 {201, 300}, {10001, 10040}, {10041, 10100}, {10101, 10200}};
    fmt::print("| Levels | {} |\n|---|", fmt::join(kinds, " | "));
    for (size_t i = 0; i < kinds.size(); ++i) fmt::print("---|");
    for (const auto& [first, last] : stretches) {
        fmt::print("\n| {}-{} |", first, last);
        for (const char* kind : kinds) fmt::print(" {}|", Average(yards, kind, first, last));
    }
    fmt::print("\n");
}

}  // namespace levels::courtyard
