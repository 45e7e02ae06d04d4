/*
 * Holds the commands for the parking yards, which Courtyard puts into the table that Run searches.
 * fill makes yards from the plan and saves them, measure writes a list derived from the yards, and
 * check compares both with the plan, so after a change of the plan they are run in this order.
 * Wrong arguments throw, and Run prints the message.
 */
#include "engine/core/json.h"
#include "tools/levels/games.h"
#include "tools/levels/parallel.h"
#include "tools/levels/parking/check.h"
#include "tools/levels/parking/maker.h"
#include "tools/levels/parking/measure.h"
#include "tools/levels/parking/people.h"
#include "tools/levels/parking/yard_file.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <fstream>
#include <stdexcept>

namespace levels {
namespace courtyard {
namespace {

using engine::Json;

// measure writes this file, and check expects it to equal a fresh measurement character by
// character.
const std::filesystem::path listFile = yardFolder / "list.csv";

constexpr std::string_view usage =
    R"(  fill [level] ...                generates all yards, or only these, as planned in content/parking/levels/plan.csv
  measure                         simulates players: writes content/parking/levels/list.csv, and prints the table in
                                  content/parking/balance.md
  check                           checks that all yards are as planned and can be won
  show <level> ...                prints the contents of these yards as JSON, for the programs that draw them
  play <people> <n> <level> ...   prints how many swipes n players need for each yard; <people> is good, usual or careless
)";

// Returns 1 if a level got no yard; the yards found for other levels are saved all the same. An
// unknown level throws before the first yard is made.
int FillYards(const Words& words) {
    constexpr int seed = 1;  ///< another seed gives other yards
    const std::vector<LevelPlan> plan = ReadPlan();
    std::vector<LevelPlan> wanted = words.empty() ? plan : std::vector<LevelPlan>();
    for (const std::string& level : words) {
        const auto levelPlan = std::ranges::find(plan, Number(level), &LevelPlan::level);
        if (levelPlan == plan.end()) throw std::runtime_error("plan.csv has no level " + level);
        wanted.push_back(*levelPlan);
    }
    std::atomic<int> missing = 0;
    // Make seeds its dice from the seed, the level and the attempt, so a yard doesn't depend on
    // the thread that makes it or on the other levels asked for.
    ForEachInParallel(int(wanted.size()), [&](int i) {
        const LevelPlan& levelPlan = wanted[size_t(i)];
        if (const auto layout = Make(levelPlan, seed)) return SaveYard(levelPlan.level, *layout, levelPlan.edge);
        fmt::print(stderr, "no yard found for level {}\n", levelPlan.level);
        ++missing;
    });
    return missing > 0;
}

int MeasureYards(const Words&) {
    // Comes before the file is opened, because opening empties it: if Measure throws, the old list
    // survives.
    const std::vector<Measured> yards = Measure(ReadPlan());
    std::ofstream file(listFile);
    file << ListOf(yards);
    // flush writes out what is still buffered, so a full disk is noticed here, and so is a file
    // that couldn't be opened.
    if (!file.flush()) throw std::runtime_error("can't write " + listFile.string());
    PrintCurve(yards);
    return 0;
}

int CheckYards(const Words&) {
    const std::vector<LevelPlan> plan = ReadPlan();
    std::vector<std::string> problems = Check(plan);
    // The yards are measured only once they have passed, so Measure isn't run on one that Check
    // couldn't read.
    if (problems.empty() && ReadText(listFile) != ListOf(Measure(plan)))
        problems.push_back(listFile.string() + " does not match the yards: run levels parking measure");
    for (const std::string& problem : problems) fmt::print(stderr, "{}\n", problem);
    return !problems.empty();
}

Json Show(int level) {
    const YardPlan plan = LoadYard(level);
    Json cars = Json::array(), things = Json::array(), walks = Json::array();
    // Takes the fields of a car by position, so this line must follow their order in
    // YardPlan::Car.
    for (const auto& [place, size, colour] : plan.cars)
        cars.push_back({{"x", place.at.x},
                        {"y", place.at.y},
                        {"wide", place.Wide()},
                        {"high", place.High()},
                        {"isTurned", place.isTurned},
                        {"size", size},
                        {"colour", colour}});
    for (const YardPlan::Thing& thing : plan.things)
        things.push_back({{"x", thing.cell.x},
                          {"y", thing.cell.y},
                          {"cells", thing.cells},
                          {"model", thing.model},
                          {"name", thing.name},
                          {"isPlace", thing.isPlace}});
    for (const std::vector<Cell>& walk : plan.walks) {
        Json cells = Json::array();
        for (const Cell cell : walk) cells.push_back({cell.x, cell.y});
        walks.push_back(cells);
    }
    return {{"level", level}, {"width", plan.width}, {"height", plan.height},
            {"cars", cars},   {"things", things},    {"walks", walks}};
}

// Prints one array on one line, in the order of the words and even for a single level. Printing
// comes last, so an exception from one level leaves no partial output.
int ShowYards(const Words& words) {
    Json yards = Json::array();
    for (const std::string& level : words) yards.push_back(Show(Number(level)));
    fmt::print("{}\n", yards.dump());
    return 0;
}

int PlayYards(const Words& words) {
    // Also stands in for the swipes of a play without a result, so 400 in the output needn't be a
    // win.
    constexpr int patience = 400;
    const std::array people = {good, usual, careless};
    const auto skill = std::ranges::find(people, words.at(0), &Skill::name);
    if (skill == people.end())
        throw std::runtime_error("the players must be good, usual or careless, not " + words.at(0));
    const int plays = Number(words.at(1));
    // With fewer than two words, at(0) or at(1) has thrown by now, so the subtraction can't wrap
    // around. "usual 100 3 7" leaves 2 levels.
    std::vector<std::vector<int>> needed(words.size() - 2);
    ForEachInParallel(int(needed.size()), [&](int i) {
        const int level = Number(words[size_t(i) + 2]);
        const Yard yard = LoadYard(level).Cells();
        // Seeded by the level alone, so its line of numbers is the same next to any other levels,
        // and a larger number of plays only makes it longer.
        Dice dice{uint32_t(level)};
        for (int play = 0; play < plays; ++play)
            needed[size_t(i)].push_back(Play(yard, *skill, patience, dice).value_or(patience));
    });
    for (const std::vector<int>& swipes : needed) fmt::print("{}\n", fmt::join(swipes, " "));
    return 0;
}

}  // namespace
}  // namespace courtyard

// Run finds the commands by these names, and CheckAll relies on "check". The usage text is
// separate and must be changed along with them.
Game Courtyard() {
    using namespace courtyard;
    return {std::string(usage),
            {
                {"fill", FillYards},
                {"measure", MeasureYards},
                {"check", CheckYards},
                {"show", ShowYards},
                {"play", PlayYards},
            }};
}

}  // namespace levels
