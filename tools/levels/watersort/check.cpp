/*
 * Compares level tables with their plan and collects a sentence for each problem. Check first
 * makes sure that the ids of a table are complete, then runs CheckLevel on its rows in parallel,
 * and finally walks through the findings in order to detect repeated boards. CheckLevel stops at
 * the first problem and runs the timed solver last. The times of all tables are judged together at
 * the end.
 */
#include "tools/levels/watersort/check.h"

#include "tools/levels/parallel.h"
#include "tools/levels/watersort/way.h"
#include "watersort/base/board/solver.h"

#include <fmt/format.h>
#include <time.h>

#include <algorithm>
#include <numeric>

namespace levels {

using watersort::LevelConfig;
using watersort::Tube;

namespace {
// Counts only the processor time of the calling thread, so levels that are checked at the same
// time on other threads don't add to it.
double ProcessorSeconds() {
    timespec time;
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) + double(time.tv_nsec) * 1e-9;
}

/// Returns the row without everything that depends on its water.
LevelConfig Plan(LevelConfig row) {
    // Clears the same fields on both sides of the comparison in CheckLevel, so they can't cause a
    // difference. The row is a copy, and the caller's stays as it was.
    row.id = row.unlockLvCon = row.greatStepNum = row.comStepNum = 0;
    row.waters.clear();
    row.waters_endgame.clear();
    return row;
}

/// Returns the rule that the board breaks, or an empty string.
std::string CheckBoard(const LevelConfig& row, const std::vector<Tube>& tubes, const Size& size) {
    // The entries of cups are the tubes per row on the screen: 4 and 3 need seven tubes in waters.
    if (std::accumulate(row.cups.begin(), row.cups.end(), 0) != int(tubes.size()))
        return "cups and waters have different numbers of tubes";
    if (std::ranges::min(row.cups) < 2 || std::ranges::max(row.cups) > 7)
        return "each row must have two to seven tubes";
    if (IsComplete(tubes)) return "it is already solved at the start";

    std::map<int, int> units;
    for (const Tube& tube : tubes)
        for (const watersort::Unit& unit : tube.units) ++units[unit.colour];
    if (int(units.size()) != size.colours) return "the number of colours is not as planned";
    // With 4 units in a tube, 8 units of a colour pass as two full tubes, but 6 don't.
    if (std::ranges::any_of(units, [&](const auto& each) { return each.second % row.cupWaterNum != 0; }))
        return "a colour does not fill a whole number of tubes";

    // Everything from the first "#" on must be "#", and as many as planned. In "1/2/1/2 2/1/2/1 #
    // #" the first is at index 2 of 4, which makes two empty tubes.
    const auto empty = std::ranges::find(row.waters, "#");
    if (row.waters.end() - empty != size.empty ||
        std::any_of(empty, row.waters.end(), [](auto& text) { return text != "#"; }))
        return "the empty tubes are not as planned, or not the last ones";
    return {};
}

// An empty problem means that the level passed, and only then is the shape set. The seconds stay 0
// if the check ended before the solver ran.
struct Finding {
    std::string problem;
    double seconds = 0;
    uint64_t shape = 0;
};

Finding CheckLevel(const LevelConfig& row, const LevelPlan& levelPlan) {
    if (Plan(row) != Plan(levelPlan.row)) return {"its row is not as planned"};
    const auto tubes = watersort::ReadTubes(row.Board(), {.capacity = row.cupWaterNum});
    if (!tubes) return {"its tubes can't be read"};
    if (std::string problem = CheckBoard(row, *tubes, levelPlan.size); !problem.empty()) return {problem};

    const PackedBoard board(tubes->begin(), tubes->end());
    const uint64_t shape = ShapeOf(board);
    // Counts the shortest solution again instead of relying on the number stored in the row.
    if (CountPours(board, row.cupWaterNum) != row.greatStepNum)
        return {"greatStepNum is not the length of the shortest solution"};

    const double start = ProcessorSeconds();
    watersort::Solver solver;
    solver.Start(*tubes);
    // The limit makes the check end even on a board that the solver can't finish; isOver is false
    // if the search was still going on by then.
    const bool isOver = solver.Continue(20'000'000);
    const double seconds = ProcessorSeconds() - start;
    if (!isOver || !solver.Answer().isFound) return {"the hint finds no solution", seconds};
    if (int(solver.Answer().moves.size()) > row.StepBudget())
        return {"the solution of the hint needs more pours than the level allows", seconds};
    if (seconds > 2) return {"the hint takes more than 2 s", seconds};
    return {{}, seconds, shape};
}

void CheckEndless(const std::string& name, const watersort::LevelTable& table, std::vector<std::string>& problems) {
    int first = 0;
    for (const auto& [id, row] : table) {
        // Adds 1 for a board of seven tubes with four units each, otherwise 0.
        first += row.waters.size() == 7 && row.cupWaterNum == 4;
        if (row.cups.size() != 2)
            problems.push_back(fmt::format("{} {}: an endless board must have two rows of tubes", name, id));
    }
    if (first < 5)
        problems.push_back(name +
                           ": an endless run starts with boards of seven tubes, and the table must have at least five");
}
}  // namespace

std::vector<std::string> Check(const std::map<std::string, std::vector<LevelPlan>>& plan,
                               const std::map<std::string, watersort::LevelTable>& tables) {
    std::vector<std::string> problems;
    std::vector<double> times;
    std::map<uint64_t, std::string> shapes;
    for (const auto& [name, levelPlans] : plan) {
        const watersort::LevelTable& table = tables.at(name);
        // The ids are sorted and differ, so the right size, first id and last id leave no room for
        // a gap: 1, 2, 4 fails because the last id isn't 3. Skipping such a table also keeps
        // table.at(i + 1) below from throwing.
        if (table.size() != levelPlans.size() || table.empty() || table.begin()->first != 1 ||
            table.rbegin()->first != int(levelPlans.size())) {
            problems.push_back(fmt::format("{}: the ids of its rows must be 1 to {}", name, levelPlans.size()));
            continue;
        }
        std::vector<Finding> findings(levelPlans.size());
        // Plans count from 0 and ids from 1. Each call writes only its own finding, in a vector
        // that already has its full size.
        ForEachInParallel(int(levelPlans.size()),
                          [&](int i) { findings[i] = CheckLevel(table.at(i + 1), levelPlans[i]); });
        for (size_t i = 0; i < findings.size(); ++i) {
            times.push_back(findings[i].seconds);
            const std::string level = fmt::format("{} {}", name, i + 1);
            if (!findings[i].problem.empty()) {
                // The map spans all tables, so a twin is found in another table as well. A
                // repeated shape doesn't replace the entry, and the message names the first level
                // that had it.
                problems.push_back(level + ": " + findings[i].problem);
            } else if (const auto [twin, isNew] = shapes.emplace(findings[i].shape, level); !isNew) {
                problems.push_back(level + ": it has the same board as " + twin->second);
            }
        }
        if (name.starts_with("EndLess")) CheckEndless(name, table, problems);
    }
    // Without any times, the index and the call of back() below would reach into an empty vector.
    if (times.empty()) return problems;

    std::ranges::sort(times);
    // Of 200 sorted times this takes index 190, which leaves nine after it. The index is below the
    // size for any number of times.
    const double most = times[times.size() * 95 / 100];
    fmt::print("{} levels; a hint takes up to {:.2f} ms for 95 of 100, {:.1f} ms for the slowest\n", times.size(),
               most * 1e3, times.back() * 1e3);
    if (most > 0.1) problems.push_back("more than 5 of 100 hints take longer than 100 ms");
    return problems;
}

}  // namespace levels
