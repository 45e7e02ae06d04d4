/*
 * Turns two CSV plans into finished level tables. ReadPlan makes one LevelPlan per level, and Fill
 * groups these by Size, deals a pool of boards for each size and picks a board for each level.
 * Picking runs in one thread, in a fixed order, because it draws random numbers and marks boards
 * as taken in a set that all pools share. Only the slow search for the shortest solution, in
 * FillRow, runs in parallel, once the choices are made.
 */
#include "tools/levels/watersort/plan.h"

#include "engine/core/strings.h"
#include "tools/levels/csv.h"
#include "tools/levels/parallel.h"
#include "tools/levels/watersort/way.h"
#include "watersort/base/board/tube_text.h"

#include <fstream>
#include <numeric>
#include <stdexcept>

namespace levels {

using engine::ParseNumber;
using engine::Split;
using watersort::LevelConfig;
using watersort::LevelTable;

namespace {
// The first level with last drops opens once the player is past this level, each further one after `lastDropsGap` more.
constexpr int lastDropsFrom = 56, lastDropsGap = 8;

/// The level that introduces the extra tube.
constexpr int extraTubeLevel = 7;

// The cell "cups" holds numbers separated by spaces, and their count becomes cpuLine: "4 3" gives
// two cups and cpuLine 2. A part that is no number becomes 0.
LevelPlan ReadLevelPlan(const Line& line) {
    LevelPlan levelPlan;
    levelPlan.kind = line.at("kind");
    LevelConfig& row = levelPlan.row;
    for (const std::string_view cups : Split(line.at("cups"), ' '))
        row.cups.push_back(ParseNumber<int>(cups).value_or(0));
    row.cpuLine = int(row.cups.size());
    row.cupWaterNum = Number(line, "cupWaterNum");
    row.Difficult = Number(line, "Difficult");
    row.diffType = Number(line, "diffType");
    row.levelDiffId = Number(line, "levelDiffId");
    row.passCoinNum = Number(line, "passCoinNum");
    row.savePortCoin = Number(line, "savePortCoin");
    // The values go by position, so they must keep the order of the members of Size.
    levelPlan.size = {Number(line, "colours"), Number(line, "empty"), row.cupWaterNum, levelPlan.kind == "last drops",
                      levelPlan.kind == "hidden"};
    levelPlan.palette = Number(line, "palette");
    return levelPlan;
}

/// Picks random colours from a larger palette, so that boards of one size do not all look alike.
std::vector<int> ChooseColours(int colours, int palette, engine::Random& random) {
    // Entry c is the colour that replaces colour c. Boards count colours from 1, so entry 0 only
    // fills the gap and stays 0.
    std::vector<int> chosen(palette + 1);
    std::iota(chosen.begin(), chosen.end(), 0);
    // No random number is drawn here, so such a level doesn't shift the colours of the later ones.
    if (palette == colours) return chosen;
    // Swapping keeps the entries distinct, so two colours of a board never become one. The palette
    // must not be smaller than the number of colours, or Write would index past the end.
    for (int i = 1; i < palette; ++i) std::swap(chosen[i], chosen[random.Int(i, palette)]);
    return chosen;
}

std::vector<std::string> Write(const PackedBoard& board, const std::vector<int>& colours, int capacity) {
    std::vector<std::string> texts;
    // Each tube is a copy, so the candidate keeps its own colours.
    for (watersort::Tube tube : Unpack(board, capacity)) {
        for (watersort::Unit& unit : tube.units) unit.colour = colours[unit.colour];
        texts.push_back(WriteTube(tube));
    }
    return texts;
}

void FillRow(LevelConfig& row, const Candidate& candidate, const std::vector<int>& colours) {
    // Counts from the board as it is played, which for last drops is not the one that was dealt.
    const auto shortest = CountPours(candidate.board, row.cupWaterNum);
    if (!shortest) throw std::runtime_error("can't find the shortest solution in time");
    row.greatStepNum = *shortest;
    // A shortest solution of 12 pours gives 2 * 12 + 10 = 34.
    row.comStepNum = 2 * *shortest + 10;
    row.waters = Write(candidate.start, colours, row.cupWaterNum);
    // The boards are equal for all levels without last drops, and also for last drops if the very
    // first pour already loses. Then waters_endgame stays as it came from the plan.
    if (candidate.board == candidate.start) return;
    row.waters_endgame = Write(candidate.board, colours, row.cupWaterNum);
}

/// Returns the board of one of the very first levels: one colour in two tubes, or two colours. New players have no help
/// yet and can't lose here, whatever they pour.
Candidate FirstBoard(int colours) {
    using Texts = std::vector<std::string>;
    // Any number of colours other than 1 gives the board with two.
    const auto tubes = watersort::ReadTubes(colours == 1 ? Texts{"1/1", "1/1"} : Texts{"1/1/2/2", "2/1/1/2", "#"}, {});
    Candidate candidate;
    for (const watersort::Tube& tube : *tubes) candidate.board.emplace_back(tube);
    // With equal boards FillRow writes no endgame.
    candidate.start = candidate.board;
    return candidate;
}
}  // namespace

std::map<std::string, std::vector<LevelPlan>> ReadPlan(const std::filesystem::path& folder) {
    std::map<std::string, std::vector<LevelPlan>> plan;
    std::vector<LevelPlan>& path = plan[pathTable];
    for (const Line& line : ReadCsv(folder / "level-plan.csv")) path.push_back(ReadLevelPlan(line));
    // Level 7 is at index 6. A plan with fewer rows throws here.
    path.at(extraTubeLevel - 1).isTubeShort = true;
    for (const Line& line : ReadCsv(folder / "mode-plan.csv")) {
        std::vector<LevelPlan>& levelPlans = plan[line.at("table")];
        // One line stands for `count` equal plans. Lines that name the same table add to it in
        // file order, which later decides the ids.
        levelPlans.insert(levelPlans.end(), Number(line, "count"), ReadLevelPlan(line));
    }
    return plan;
}

std::map<std::string, LevelTable> Fill(const std::map<std::string, std::vector<LevelPlan>>& plan, uint64_t seed) {
    // Counts over all tables, because levels of one size share a pool whatever table they are in.
    std::map<Size, int> counts;
    for (const auto& [name, levelPlans] : plan)
        for (const LevelPlan& levelPlan : levelPlans) ++counts[levelPlan.size];

    // Make enough boards that most levels find one of their grade.
    std::unordered_set<uint64_t> taken;
    std::map<Size, Pool> pools;
    // A size needed 20 times gets 3 * 20 + 100 = 160 attempts, some of which yield no board. Sizes
    // with fewer than two empty tubes get no pool, and their levels fall back to FirstBoard below.
    for (const auto [size, count] : counts)
        if (size.empty > 1) pools.try_emplace(size, size, 3 * count + 100, seed, taken);

    std::map<std::string, LevelTable> tables;
    engine::Random random(seed);
    for (const auto& [name, levelPlans] : plan) {
        std::vector<Candidate> boards;
        std::vector<std::vector<int>> colours;
        std::vector<LevelConfig> rows;
        for (const LevelPlan& levelPlan : levelPlans) {
            const auto pool = pools.find(levelPlan.size);
            boards.push_back(pool == pools.end()     ? FirstBoard(levelPlan.size.colours)
                             : levelPlan.isTubeShort ? pool->second.TakeBestWithExtraTube()
                                                     : pool->second.Take(levelPlan.row.levelDiffId));
            colours.push_back(ChooseColours(levelPlan.size.colours, levelPlan.palette, random));
            LevelConfig& row = rows.emplace_back(levelPlan.row);
            // Ids start at 1 in each table.
            row.id = int(rows.size());
            // The first level with last drops gets 56, the second 64, the third 72.
            if (levelPlan.size.isLastDrops) row.unlockLvCon = lastDropsFrom + lastDropsGap * (row.id - 1);
        }
        // Each task writes only its own row, and the vectors no longer grow, so the tasks need no
        // lock.
        ForEachInParallel(int(rows.size()), [&](int i) { FillRow(rows[i], boards[i], colours[i]); });
        for (const LevelConfig& row : rows) tables[name].emplace(row.id, row);
    }
    return tables;
}

}  // namespace levels
