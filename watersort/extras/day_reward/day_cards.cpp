/*
 * Runs the daily card game without its screen: it offers the game on the home screen, counts the
 * allowed picks and pays out the rewards. Begin resets the picks, Pick pays for one card at a
 * time, and a watched video adds one more through OnVideo. The saved data only holds the day
 * taken, while the pick counters live in memory.
 */
#include "watersort/extras/day_reward/day_cards.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/rewards/random_reward.h"
#include "watersort/player/tasks/task_control.h"

namespace watersort {

namespace {
constexpr PopUIType cards{.place = 2, .name = "EvDayReward", .screen = "EvDayRewardUI", .opensVisit = true};
}  // namespace

EvDayRewardCtrl::EvDayRewardCtrl() { HomePopUps::Instance().onGreet.Add(Bind<&EvDayRewardCtrl::Offer>(this)); }

EvDayRewardData& EvDayRewardCtrl::Data() { return DataManagerPool::Of<EvDayRewardMgr>().data; }

void EvDayRewardCtrl::Offer() {
    const EvdayRewardModel model = ProcessControl::Instance().curDyProcessConfig.evdayRewardModel;
    if (model == EvdayRewardModel::EvDayCardReward && !Data().IsTaken()) HomePopUps::Instance().AddInPopUI(cards);
}

void EvDayRewardCtrl::Begin() {
    // The bool becomes the count: 1 pick if today's reward is still open, otherwise 0.
    picks = !Data().IsTaken();
    isVideoOffered = picks > 0;
    wasFree = false;
}

ComRewardData EvDayRewardCtrl::Pick() {
    --picks;
    // The first pick after Begin() is the free one, and later picks draw as video rewards.
    const bool isForVideo = std::exchange(wasFree, true);
    const ComRewardData reward = Draw(isForVideo, 1).front();
    if (!isForVideo) {  // a second card after midnight must not use up those of the new day
        TaskControl::Instance().AddCount(TaskType::SignTask);
        Data().TakeToday();
    }
    constexpr bool refreshesCoins = true;
    reward.GetReward(refreshesCoins);
    DataManagerPool::Instance().SaveData();
    return reward;
}

std::vector<ComRewardData> EvDayRewardCtrl::Draw(bool isForVideo, int count) {
    std::vector<ComRewardData> rewards;
    for (const RewardRange& drawn : InitRandomReward(Setting().evDayRewardIDs, isForVideo, count))
        rewards.push_back({.RewardType = drawn.type, .RewardNum = drawn.Amount()});
    return rewards;
}

void EvDayRewardCtrl::OnVideo(bool isWatched) {
    // An unwatched video returns before the exchange, so the offer stays open for another try. A
    // watched one uses it up.
    if (!isWatched || !std::exchange(isVideoOffered, false)) return;
    ++picks;
    onMorePicks();
}

}  // namespace watersort
