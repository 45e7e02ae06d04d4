/*
 * Finds the open event that gives the chosen type of present, draws rewards from it and pays them.
 * The list of rewards is both what the screen shows and what Pay hands out, so each Pay needs a
 * Draw before it.
 */
#include "watersort/home/presents/gift_get_ui_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/tasks/task_control.h"

#include <algorithm>

namespace watersort {

// Returns the first match, or null if no open event gives this type.
ActivityLevelCtrl* GiftGetUICtrl::Giver() const {
    const auto& events = ActivityLevelFactory::Instance().Events();
    const auto giver =
        std::ranges::find_if(events, [&](const auto& each) { return each->IsOpen() && each->Gives(type); });
    return giver == events.end() ? nullptr : giver->get();
}

void GiftGetUICtrl::Prepare(GiftGetType newType) {
    type = newType;
    isAgainOffered = false;
    Draw(false);
}

void GiftGetUICtrl::Draw(bool isForVideo) {
    constexpr int cards = 3;
    rewards.clear();
    // Without a giver the list stays empty. Amounts are fixed here, so the number shown is the
    // number paid.
    if (const ActivityLevelCtrl* giver = Giver())
        for (const RewardRange& drawn : giver->DrawGifts(isForVideo, cards))
            rewards.push_back({.RewardType = drawn.type, .RewardNum = drawn.Amount()});
}

void GiftGetUICtrl::Open() {
    ActivityLevelCtrl* giver = Giver();
    if (!giver || !giver->TakeGift()) return;
    if (type == GiftGetType::TreaseBoxLevel) TaskControl::Instance().AddCount(TaskType::GetTreasureTask);
    isAgainOffered = type == GiftGetType::GiftLevel;
    Pay();
    GameReports::ReportActivityReward(giver->activityLevelType, -1);
}

void GiftGetUICtrl::OnAgainVideo(bool isWatched) {
    // An unwatched video leaves the offer standing. A watched one clears it before paying, so a
    // second call pays nothing.
    if (!isWatched || !std::exchange(isAgainOffered, false)) return;
    Draw(true);
    Pay();
    onOpenedAgain();
}

void GiftGetUICtrl::Pay() const {
    constexpr bool refreshesCoins = true;
    for (const ComRewardData& reward : rewards) reward.GetReward(refreshesCoins);
    // Saves once, after all rewards have been added.
    DataManagerPool::Instance().SaveData();
}

}  // namespace watersort
