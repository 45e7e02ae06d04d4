/*
 * Implements the commands for the water sorting levels. Glasshouse pairs each command name with a
 * function that takes the words of the command and returns 0, or 1 if a board has no solution or a
 * check finds problems. Commands that take a level open it with OpenLevel, which accepts a typed
 * board as well as a table row. Arguments that can't be used are reported by exceptions. The fill
 * command writes the tables that curve and check read again, and all three use the same plan
 * folder.
 */
#include "engine/core/strings.h"
#include "tools/levels/games.h"
#include "tools/levels/watersort/check.h"
#include "tools/levels/watersort/pool.h"
#include "tools/levels/watersort/report.h"
#include "tools/levels/watersort/table_file.h"
#include "tools/levels/watersort/way.h"
#include "watersort/base/board/solver.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <stdexcept>

namespace levels {
namespace {

using watersort::Board;
using watersort::LevelConfig;
using watersort::Tube;

// The paths are relative, so the commands depend on the directory in which the program is started.
const std::filesystem::path tableFolder = "content/watersort/tables/levels", planFolder = "content/watersort/tables";

constexpr std::string_view usage = R"(  print <level>                              prints the board
  play <level> <from>-<to> ... undo          pours, or takes back a pour, and prints the board after each step
  solve <level>                              prints the solution that hints follow
  rate <level>                               simulates players: prints how many of them win
  new <colours> <empty> <units> <n> [seed]   generates n boards that can be won
  fill [seed]                                generates all level tables as planned in content/watersort/tables/*-plan.csv
  curve                                      simulates players on the path: prints the table in
                                             content/watersort/balance.md
  check                                      checks that all tables are as planned and every level can be won

A level is a number on the path, a row of another table such as StickLevelConfig:3, or a board such as
"1/2/1/2 2/1/2/1 # #". Tubes count from 0.
)";

// A slash or "#" marks a typed board, and all other text is looked up in a table. A typed board
// gets only its waters and its tube size; the other fields keep their defaults.
LevelConfig OpenLevel(const std::string& level) {
    if (level.find_first_of("/#") != std::string::npos) {
        LevelConfig row;
        for (const std::string_view tube : engine::Split(level, ' ')) {
            row.waters.emplace_back(tube);
            // The fullest tube sets the size for all: "1/2/1/2" has three slashes and therefore 4
            // units.
            row.cupWaterNum = std::max(row.cupWaterNum, int(std::ranges::count(tube, '/')) + 1);
        }
        return row;
    }
    const size_t colon = level.find(':');
    const std::string name = colon == std::string::npos ? pathTable : level.substr(0, colon);
    const watersort::LevelTable table = LoadTable(tableFolder / (name + ".json"));
    // Without a colon, npos + 1 wraps around to 0, and substr returns the whole text. In
    // "StickLevelConfig:3" the colon is at 16, and the number starts at 17.
    const auto row = table.find(Number(level.substr(colon + 1)));
    if (row == table.end()) throw std::runtime_error("there is no level " + level);
    return row->second;
}

std::vector<Tube> OpenBoard(const std::string& level) { return ReadBoard(OpenLevel(level)); }

void Draw(const std::vector<Tube>& tubes) {
    const int height = std::ranges::max(tubes, {}, &Tube::capacity).capacity;
    // Slot 0 is the bottom of a tube, so the top slot must be printed first. Slots above the water
    // stay blank.
    for (int slot = height - 1; slot >= 0; --slot) {
        for (const Tube& tube : tubes)
            fmt::print(" |{:>2}|", slot < tube.Count() ? std::to_string(tube.units[slot].colour) : "");
        fmt::print("\n");
    }
    // Each number takes five characters, like the " |..|" cells above it, which keeps it under its
    // tube.
    for (size_t i = 0; i < tubes.size(); ++i) fmt::print("  {:<3}", i);
    // Completeness is tested first, so "stuck" appears only for an unsolved board without a useful
    // pour.
    fmt::print("{}\n\n", IsComplete(tubes) ? "  complete" : !watersort::FirstUsefulMove(tubes) ? "  stuck" : "");
}

int Print(const Words& words) {
    Draw(OpenBoard(words.at(0)));
    return 0;
}

// The first word is the board and the others are steps, carried out in turn. The first step that
// fails ends the command with an exception, after the boards before it have been printed.
int Play(const Words& words) {
    Board board(OpenBoard(words.at(0)));
    Draw(board.Tubes());
    for (size_t i = 1; i < words.size(); ++i) {
        if (words[i] == "undo") {
            if (!board.Undo()) throw std::runtime_error("there is no pour to take back");
        } else {
            // "12-3" is split at index 2 into 12 and 3. Without a dash, both limits keep substr
            // within the word, as a start beyond its end would throw, and the second part is
            // empty.
            const size_t line = std::min(words[i].find('-'), words[i].size());
            const watersort::Move move{Number(words[i].substr(0, line)),
                                       Number(words[i].substr(std::min(line + 1, words[i].size())))};
            const int count = int(board.Tubes().size());
            // The numbers are compared with the tube count before Pour is called, so it gets only
            // tubes that exist.
            if (std::min(move.from, move.to) < 0 || std::max(move.from, move.to) >= count || !board.Pour(move))
                throw std::runtime_error(words[i] + " is refused");
        }
        fmt::print("{}\n", words[i]);
        Draw(board.Tubes());
    }
    return 0;
}

int Solve(const Words& words) {
    watersort::Solver solver;
    solver.Start(OpenBoard(words.at(0)));
    // Searches in portions until the solver reports the end. Unlike the check, this has no limit
    // for the whole search, so a hard board can take long.
    while (!solver.Continue(1'000'000)) {
    }
    if (!solver.Answer().isFound) {
        fmt::print("no solution; tried {} pours\n", solver.Tests());
        return 1;
    }
    for (const watersort::Move move : solver.Answer().moves) fmt::print("{}-{} ", move.from, move.to);
    fmt::print("\n{} pours; tried {}\n", solver.Answer().moves.size(), solver.Tests());
    return 0;
}

int RateLevel(const Words& words) {
    ReportLevel(OpenLevel(words.at(0)));
    return 0;
}

int RateCurve(const Words&) {
    ReportCurve(ReadPlan(planFolder).at(pathTable), LoadTable(tableFolder / (pathTable + ".json")));
    return 0;
}

int New(const Words& words) {
    const Size size{Number(words.at(0)), Number(words.at(1)), Number(words.at(2))};
    // The size is tested before any board is generated, and the limit for the units is the one of
    // Tube itself.
    if (size.colours < 2 || size.colours > 16 || size.empty < 1 || size.empty > 8 || size.capacity < 2 ||
        size.capacity > Tube::maxCapacity)
        throw std::runtime_error("a board has 2 to 16 colours, 1 to 8 empty tubes and 2 to 8 units in a tube");
    uint64_t seed = words.size() > 4 ? Number(words[4]) : 1;
    // The seed goes up after failures too, so each try uses a different one. There are 1000 tries
    // per wanted board: for n = 3 the loop ends after three boards or 3000 seeds, and may print
    // fewer boards than wanted.
    for (int left = Number(words.at(3)), tries = left * 1000; left > 0 && tries > 0; ++seed, --tries) {
        const auto candidate = MakeCandidate(size, seed);
        if (!candidate) continue;
        std::string text;
        for (const Tube& tube : Unpack(candidate->board, size.capacity)) text += WriteTube(tube) + " ";
        fmt::print("{} of 100 players win: {}\n", candidate->winners, text);
        --left;
    }
    return 0;
}

int FillTables(const Words& words) {
    // Fill returns all tables before the loop saves the first, so an exception in it comes before
    // any SaveTable here.
    for (const auto& [name, table] : Fill(ReadPlan(planFolder), words.empty() ? 1 : Number(words[0])))
        SaveTable(tableFolder / (name + ".json"), table);
    return 0;
}

int CheckTables(const Words&) {
    const auto plan = ReadPlan(planFolder);
    std::map<std::string, watersort::LevelTable> tables;
    // Loads exactly the tables that the plan names, because Check looks up each of these names
    // with at().
    for (const auto& [name, levelPlans] : plan) tables[name] = LoadTable(tableFolder / (name + ".json"));
    const std::vector<std::string> problems = Check(plan, tables);
    // Problems go to the error stream, apart from the solver times that Check prints to the
    // standard output.
    for (const std::string& problem : problems) fmt::print(stderr, "{}\n", problem);
    return problems.empty() ? 0 : 1;
}

}  // namespace

// The names here must agree with the usage text, which is written separately.
Game Glasshouse() {
    return {std::string(usage),
            {
                {"print", Print},
                {"play", Play},
                {"solve", Solve},
                {"rate", RateLevel},
                {"new", New},
                {"fill", FillTables},
                {"curve", RateCurve},
                {"check", CheckTables},
            }};
}

}  // namespace levels
