/*
 * Supplies the new tubes of an endless run from the rows of a level table. Begin() clears the run
 * and chooses the row for the first board. Next() then hands out tubes from a queue and, when it
 * is empty, credits the old row's coins, chooses another row and refills the queue. The lists of
 * unused rows and the queue are kept in the run as ids and text, so that a saved run can go on
 * where it stopped.
 */
#include "watersort/extras/endless/endless_run.h"

#include "common/tables/table.h"
#include "engine/core/strings.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"

#include <algorithm>

namespace watersort {

namespace {
void Append(std::vector<int>& ids, const std::vector<const LevelConfig*>& levels) {
    for (const LevelConfig* level : levels) ids.push_back(level->id);
}

/// Whether the whole run of colour at the tube's top can be poured into another tube.
bool CanPourFrom(const Tube& tube, const std::vector<Tube>& board) {
    // A tube with two red units on top needs another one with red on top and room for at least 2.
    // Room for 1 would split the colour.
    return std::ranges::any_of(board, [&](const Tube& other) {
        return !other.IsFilled() && other.Top() == tube.Top() && other.Room() >= tube.TopRun();
    });
}
}  // namespace

std::vector<EndlessTubeSupply::ColourRule> EndlessTubeSupply::ReadRules(const std::vector<std::string>& lines) {
    std::vector<ColourRule> rules;
    for (const std::string& line : lines) {
        const std::vector<std::string_view> parts = Split(line, '_');
        // "12_3" gives the rule {12, "3"}. A line that doesn't have exactly two parts is skipped,
        // and a first part that isn't a number counts as 0.
        if (parts.size() == 2) rules.push_back({ParseNumber<int>(parts[0]).value_or(0), std::string(parts[1])});
    }
    return rules;
}

EndlessTubeSupply::EndlessTubeSupply(const LevelTable& levels, EndlessRun& run, bool hasFiveUnits,
                                     std::vector<ColourRule> rules)
    : levels(levels), run(run), hasFiveUnits(hasFiveUnits), rules(std::move(rules)) {
    kinds = ClassifyEndlessLevelConfig(levels, Setting().endlessInitLevelCupN, Setting().endlessInitLevelWaterN);
}

const LevelConfig* EndlessTubeSupply::Begin() {
    run = {};
    return ChooseLevel();
}

// ---- the rows

const LevelConfig* EndlessTubeSupply::ChooseLevel() {
    if (kinds.normal.empty()) return nullptr;
    // The saved run may contain rows that this version doesn't have.
    for (std::vector<int>* ids : {&run.curUseLevels, &run.curUseFifLevels})
        std::erase_if(*ids, [this](int id) { return !levels.contains(id); });
    // Rows are removed as they are used, so a plain row returns only after the list has run out.
    // The refill also keeps PickPlace() from getting an empty list.
    if (run.curUseLevels.empty()) RefillLevels();
    if (hasFiveUnits && run.curUseFifLevels.empty()) {
        Append(run.curUseFifLevels, kinds.fiveUnits);
        RandomHelper::Shuffle(run.curUseFifLevels);
    }
    std::vector<int>& ids = IsFiveUnitsDue() && !run.curUseFifLevels.empty() ? run.curUseFifLevels : run.curUseLevels;
    const auto chosen = ids.begin() + PickPlace(ids);
    // The old row is noted before its id is overwritten. PickPlace() has to run earlier too,
    // because an id of 0 tells it that this is the first board.
    if (run.curUseLevelIndex != 0) AddOnce(run.curAlreadyUseLevelIndex, run.curUseLevelIndex);
    run.curUseLevelIndex = *chosen;
    ids.erase(chosen);
    ChooseMask();
    return &levels.at(run.curUseLevelIndex);
}

/// Makes all plain rows available again, in random order. A new run begins with a board of the size given in the
/// settings.
void EndlessTubeSupply::RefillLevels() {
    std::vector<int>& ids = run.curUseLevels;
    Append(ids, kinds.normal);
    RandomHelper::Shuffle(ids);
    // Later refills stay fully random. At the start, the chosen row is taken out before it goes to
    // the front, so that it isn't listed twice.
    if (run.curUseLevelIndex != 0 || kinds.init.empty()) return;
    const int first = RandomHelper::Pick(kinds.init)->id;
    std::erase(ids, first);
    ids.insert(ids.begin(), first);
}

/// Returns the position of the next row to use: the first one after position 0 that follows a colour rule, or 0 if
/// there is none. The first board of a run follows no rule.
int EndlessTubeSupply::PickPlace(const std::vector<int>& ids) const {
    if (run.curUseLevelIndex == 0) return 0;
    for (const ColourRule& rule : rules) {
        // A rule with lastBoard 12 still holds for board 12 and is skipped from 13 on. If no row
        // fits a rule, the next rule is tried.
        if (rule.lastBoard < run.curVirtualLevelIndex) continue;
        const auto found =
            std::ranges::find_if(ids.begin() + 1, ids.end(), [&](int id) { return Avoids(id, rule.colour); });
        if (found != ids.end()) return int(found - ids.begin());
    }
    return 0;
}

bool EndlessTubeSupply::Avoids(int id, const std::string& colour) const {
    return std::ranges::none_of(levels.at(id).waters,
                                [&](const std::string& tube) { return tube.find(colour) != std::string::npos; });
}

bool EndlessTubeSupply::IsFiveUnitsDue() const {
    const int first = Setting().endlessStartFifR, board = run.curVirtualLevelIndex;
    // If first is 5, boards 0 to 4 have no such row, board 5 has one for certain, and later boards
    // have one by chance. ChooseMask() follows the same pattern.
    return hasFiveUnits && (board == first || (board > first && RandomHelper::RandomPercent(Setting().endlessFifR)));
}

void EndlessTubeSupply::ChooseMask() {
    const int first = Setting().endlessStartMaskR, board = run.curVirtualLevelIndex;
    run.isMask = board == first || (board > first && RandomHelper::RandomPercent(Setting().endlessMaskR));
}

// ---- the tubes

Tube EndlessTubeSupply::Next(const std::vector<Tube>& board) {
    std::vector<std::string>& next = run.nextLevelDatas;
    if (next.empty()) {
        // The row may be missing from the table if the run was saved earlier. In that case no
        // coins are added.
        if (const auto used = levels.find(run.curUseLevelIndex); used != levels.end())
            run.curCulSavePortCoin += used->second.savePortCoin;
        // Must come before ChooseLevel(), whose colour rules, five-unit rows and mask depend on
        // the board number.
        ++run.curVirtualLevelIndex;
        if (const LevelConfig* level = ChooseLevel()) next = level->waters;
        std::erase(next, "#");
        RandomHelper::Shuffle(next);
        run.nextLevelCupInitNum = int(next.size());
    }
    if (next.empty()) return {};
    const auto chosen = next.begin() + std::ptrdiff_t(PickFitting(board));
    // The text is read before erase() makes the iterator invalid.
    const Tube tube = Read(*chosen);
    next.erase(chosen);
    return tube;
}

size_t EndlessTubeSupply::PickFitting(const std::vector<Tube>& board) const {
    // With an empty tube on the board the player can move anyway, so the queue keeps its order.
    // Otherwise the first tube that can be poured at once is preferred, or the front one if there
    // is none.
    if (std::ranges::any_of(board, &Tube::IsEmpty)) return 0;
    const auto& next = run.nextLevelDatas;
    const auto found =
        std::ranges::find_if(next, [&](const std::string& text) { return CanPourFrom(Read(text), board); });
    return found == next.end() ? 0 : size_t(found - next.begin());
}

void EndlessTubeSupply::TakeBack(const Tube& tube) {
    // The queue is now not empty, so completing the tube again neither draws another row nor
    // credits the coins twice.
    run.nextLevelDatas.insert(run.nextLevelDatas.begin(), WriteTube(tube));
}

Tube EndlessTubeSupply::Read(const std::string& text) const {
    // Text that can't be read gives a default tube.
    return ReadTube(text, {.colours = TableOf<WaterColorConfig>().Count(), .isEndless = true}).value_or(Tube());
}

}  // namespace watersort
