#include "watersort/extras/dailies/every_chall_rules.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/level_tables/level_draws.h"
#include "watersort/base/tables/setting_config.h"

#include <algorithm>

namespace watersort {

namespace {
int NumberIn(std::string_view text) { return ParseNumber<int>(text).value_or(0); }
}  // namespace

// ---- today's level

void FlowerRules::ChooseLevel(const LevelTable& levels, int reachedLevel) const {
    const Day today = Today();
    if (levels.contains(days.level) && today <= std::max(days.levelDay, days.lastDay)) return;
    const int away = days.levelDay > 0 ? today - days.levelDay : 0;
    days.isMask = std::max(away, ++days.daysSinceMask) >= Setting().maskLvShowGap;
    if (days.isMask) days.daysSinceMask = 0;
    days.levelDay = today;

    std::vector<int>& recent = days.recentLevels;
    const std::vector<int> grades = GradesFor(reachedLevel, Setting().evChalllevelDiffRule);
    std::vector<int> fresh = GetEveryChallRandomLevelList(levels, grades, recent);
    if (fresh.empty()) {
        recent.clear();
        fresh = GetEveryChallRandomLevelList(levels, grades, {});
    }
    if (fresh.empty())
        for (const auto& [id, level] : levels) fresh.push_back(id);
    days.level = fresh.empty() ? 0 : RandomHelper::Pick(fresh);
    recent.push_back(days.level);
    if (int(recent.size()) > Setting().uniqueLevelD) recent.erase(recent.begin());
}

std::vector<int> GradesFor(int reachedLevel, const std::vector<std::string>& lines) {
    std::vector<int> grades;
    for (const std::string& line : lines) {
        const std::vector<std::string_view> parts = Split(line, '_');
        if (parts.size() != 2) {
            Console::Error("Error:每日挑战难度配置错误!!!");
            continue;
        }
        if (!grades.empty() && NumberIn(parts[0]) > reachedLevel) break;
        grades.clear();
        for (const std::string_view grade : Split(parts[1], '/')) grades.push_back(NumberIn(grade));
    }
    return grades;
}

void FlowerRules::Finish() const {
    if (days.levelDay <= days.lastDay) return;
    days.lastDay = days.levelDay;
    ++days.finished;
    if (std::ranges::find(Stages(), PlaceOf(days.finished)) != Stages().end()) days.openBoxes.push_back(days.finished);
}

// ---- the round

const std::vector<int>& FlowerRules::Stages() { return Setting().evChallStage; }
int FlowerRules::Length() { return Stages().empty() ? 1 : std::max(1, Stages().back()); }
int FlowerRules::PlaceOf(int finishedDay) { return (finishedDay - 1) % Length() + 1; }

int FlowerRules::Progress() const {
    const int place = days.finished == 0 ? 0 : PlaceOf(days.finished);
    return place == Length() && !days.IsDone() ? 0 : place;
}

int FlowerRules::WaitingBox(int stage) const {
    const auto box = std::ranges::find(days.openBoxes, stage, PlaceOf);
    return box == days.openBoxes.end() ? 0 : *box;
}

std::vector<ComRewardData> FlowerRules::RewardsOf(int stage) const {
    const int waiting = WaitingBox(stage);
    const int day = waiting ? waiting : days.finished + !days.IsDone();
    const auto& lines = day <= Length() ? Setting().evChallRewards_First : Setting().evChallRewards_After;
    const auto place = size_t(std::ranges::find(Stages(), stage) - Stages().begin());
    return lines.empty() ? std::vector<ComRewardData>() : ReadRewards(lines[std::min(place, lines.size() - 1)]);
}

bool FlowerRules::Open(int stage) const {
    const int box = WaitingBox(stage);
    return box && std::erase(days.openBoxes, box) > 0;
}

std::vector<ComRewardData> ReadRewards(std::string_view line) {
    std::vector<ComRewardData> rewards;
    for (const std::string_view reward : Split(line, '/')) {
        const std::vector<std::string_view> parts = Split(reward, '_');
        if (parts.size() == 3)
            rewards.push_back({.RewardId = NumberIn(parts[1]),
                               .RewardType = ItemType(NumberIn(parts[0])),
                               .RewardNum = NumberIn(parts[2])});
        else
            Console::Error("Error：每日挑战奖励配置错误");
    }
    return rewards;
}

}  // namespace watersort
