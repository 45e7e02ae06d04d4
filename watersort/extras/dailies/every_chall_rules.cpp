/*
 * Picks a table row for each new date, counts won days and works out which reward boxes they
 * bring. FlowerRules keeps no state of its own: it changes the FlowerDays it refers to, even in
 * const methods. Days are numbered over all rounds, and PlaceOf folds such a number into a round
 * whose length is the last stage in the settings.
 */
#include "watersort/extras/dailies/every_chall_rules.h"

#include "engine/core/console.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/level_tables/level_draws.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/base/tools/numbers.h"

#include <algorithm>

namespace watersort {

// ---- today's level

bool FlowerRules::ChooseLevel(const LevelTable& levels, int reachedLevel) const {
    const Day today = Today(), last = ReadDate(days.curLevelDate);
    if (levels.contains(days.curRealLevelIndex) && today == last) return false;
    const int away = last > 0 ? today - last : 0;
    // With a gap of 3, a flag of 1 and 4 days away, max(4, 2) reaches the gap: the level is masked
    // and the count restarts at 0.
    days.isMaskLevel = std::max(away, ++days.maskLevelFlag) >= Setting().maskLvShowGap;
    if (days.isMaskLevel) days.maskLevelFlag = 0;
    days.curLevelDate = WriteDate(today);

    std::vector<int>& recent = days.alreadyShowLevels;
    // A full list shrinks to the previous row instead of becoming empty, so the same level isn't
    // picked twice in a row while others fit.
    if (int(recent.size()) >= Setting().uniqueLevelD) recent = {days.curRealLevelIndex};
    const std::vector<int> grades = GradesFor(reachedLevel, Setting().evChalllevelDiffRule);
    std::vector<int> fresh = GetEveryChallRandomLevelList(levels, grades, recent);
    // If no level is both fresh and of the right grade, the whole table is used, recent rows
    // included.
    if (fresh.empty())
        for (const auto& [id, level] : levels) fresh.push_back(id);
    days.curRealLevelIndex = fresh.empty() ? -1 : RandomHelper::Pick(fresh);
    AddOnce(recent, days.curRealLevelIndex);
    return true;
}

std::vector<int> GradesFor(int reachedLevel, const std::vector<std::string>& lines) {
    std::vector<std::pair<int, std::vector<int>>> steps;
    for (const std::string& line : lines) {
        const std::vector<std::string_view> parts = Split(line, '_');
        if (parts.size() != 2) {
            Console::Error("Error:每日挑战难度配置错误!!!");
            continue;
        }
        // This reference is only valid until the next emplace_back, so it mustn't be kept beyond
        // this line of the table.
        std::vector<int>& grades =
            steps.emplace_back(ParseNumber<int>(parts[0]).value_or(0), std::vector<int>()).second;
        for (const std::string_view grade : Split(parts[1], '/'))
            if (const auto number = ParseNumber<int>(grade)) AddOnce(grades, *number);
    }
    if (steps.empty()) return {};
    const auto next = std::ranges::find_if(steps, [&](const auto& step) { return step.first > reachedLevel; });
    // Expects lines in ascending order. With "1_1", "60_2" and "100_3", level 70 stops at 100 and
    // steps back to grade 2.
    return next == steps.begin() || next == steps.end() ? steps.front().second : std::prev(next)->second;
}

void FlowerRules::Finish() const {
    if (days.IsDone()) return;
    // Must come before Progress(), which counts the current day only once it is done. On day 7 it
    // would otherwise still return 6.
    days.curComLevelIndex = days.curLevelIndex;
    if (Has(Stages(), Progress())) AddOnce(days.waitGetRewardLevels, Progress());
}

std::vector<int> FlowerRules::DueBoxes() const {
    std::vector<int> due;
    // In a round of 7, day 3 compares with place 4, so no earned box is due. Day 7 compares with
    // place 1, so every waiting box is.
    for (const int stage : days.waitGetRewardLevels)
        if (stage >= PlaceOf(days.curLevelIndex + 1)) due.push_back(stage);
    return due;
}

// ---- the round

const std::vector<int>& FlowerRules::Stages() { return Setting().evChallStage; }
int FlowerRules::Length() { return Stages().empty() ? 1 : std::max(1, Stages().back()); }
int FlowerRules::PlaceOf(int day) { return (day - 1) % Length() + 1; }

int FlowerRules::Progress() const { return PlaceOf(days.curLevelIndex) - (days.IsDone() ? 0 : 1); }

// Winning the last day still counts as the first round until GoOn() raises curLevelIndex, so its
// box keeps the first round's contents.
bool FlowerRules::IsFirstRound() const {
    return days.curComLevelIndex < Length() || (days.curComLevelIndex == Length() && days.IsDone());
}

bool FlowerRules::IsWaiting(int stage) const { return Has(days.waitGetRewardLevels, stage); }

std::vector<ComRewardData> FlowerRules::RewardsOf(int stage) const {
    const auto& lines = IsFirstRound() ? Setting().evChallRewards_First : Setting().evChallRewards_After;
    const auto place = size_t(std::ranges::find(Stages(), stage) - Stages().begin());
    // Stages beyond the last line share it: with two lines, the third stage reads the second. An
    // unknown stage does too.
    return lines.empty() ? std::vector<ComRewardData>() : ReadRewards(lines[std::min(place, lines.size() - 1)]);
}

bool FlowerRules::Open(int stage) const { return std::erase(days.waitGetRewardLevels, stage) > 0; }

std::vector<ComRewardData> ReadRewards(std::string_view line) {
    std::vector<ComRewardData> rewards;
    for (const std::string_view reward : Split(line, '/')) {
        const std::vector<int> parts = NumbersIn(reward, '_');
        if (parts.size() == 3)
            rewards.push_back({.RewardId = parts[1], .RewardType = ItemType(parts[0]), .RewardNum = parts[2]});
        else
            Console::Error("Error：每日挑战奖励配置错误");
    }
    return rewards;
}

}  // namespace watersort
