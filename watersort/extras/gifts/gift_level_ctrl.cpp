/*
 * Runs a repeating event whose goal is a single level of the main path. Winning that level adds a
 * gift to a saved counter and moves the goal further on. Waiting gifts are offered through a home
 * pop-up until TakeGift() has used them up, so several can pile up without being lost.
 */
#include "watersort/extras/gifts/gift_level_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

namespace {
constexpr PopUIType giftWon{.place = 16,
                            .name = "GetGiftUI",
                            .screen = "GiftGetUI",
                            .args = [] { return Args(GiftGetType::GiftLevel); },
                            .opensVisit = true};
}  // namespace

GiftLevelData& GiftLevelCtrl::Data() { return DataManagerPool::Of<GiftLevelManager>().data; }

ActivityLevelDataBase* GiftLevelCtrl::Record() const {
    GiftLevelData& data = Data();
    // An end level of 0 marks a record that was never set up. Both ends then get the first goal
    // from the settings.
    if (data.endLevelIndex == 0) data.startLevelIndex = data.endLevelIndex = Setting().GiftStartLevel;
    return &data;
}

void GiftLevelCtrl::CheckStartActivityLevel() {
    // A goal that was passed outside the event is skipped without a gift. This comes before the
    // base class's check, which then works with the new goal.
    if (!IsInActivity() && ReachedLevel() > EndLevelIndex()) MoveOn();
    ActivityLevelCtrl::CheckStartActivityLevel();
    if (Data().giftNum > 0) HomePopUps::Instance().AddInPopUI(giftWon);
}

/// Winning the level always brings the gift, also if the game was closed in the middle of it.
void GiftLevelCtrl::CheckEndActivityLevel() {
    // The reached level is one past the last level won: with the goal at 10, the gift comes when
    // it is 11.
    if (ReachedLevel() == EndLevelIndex() + 1) EndEvent();
}

void GiftLevelCtrl::OnEventLevelStarted() { ReportManager::Instance().StartGameModel(Setting().GiftLevelName); }

void GiftLevelCtrl::EndEvent() {
    ++Data().giftNum;
    Data().isInActivity = false;
    MoveOn();
}

void GiftLevelCtrl::MoveOn() {
    CLog::Log(fmt::format("更新礼包关卡前{}:{}", StartLevelIndex(), EndLevelIndex()));
    SetLevelsFrom(NextOnGrid(EndLevelIndex() + Setting().GiftPerLevel, Setting().GiftPerLevel, ReachedLevel()), 0);
    // Start and end are kept equal, because the event covers only one level.
    Data().startLevelIndex = Data().endLevelIndex;
    CLog::Log(fmt::format("更新礼包关卡后{}:{}", StartLevelIndex(), EndLevelIndex()));
}

std::vector<PathMark> GiftLevelCtrl::MarksAt(int level) const {
    if (level != EndLevelIndex()) return {};
    return {{"Img_gift"}};
}

std::vector<RewardRange> GiftLevelCtrl::DrawGifts(bool isForVideo, int count) const {
    return InitRandomReward(Setting().giftRewardIDs, isForVideo, count);
}

bool GiftLevelCtrl::TakeGift() {
    // Refusing here keeps the counter from going below 0.
    if (Data().giftNum < 1) return false;
    --Data().giftNum;
    return true;
}

}  // namespace watersort
