/*
 * Decides when a basket is offered, what it holds and how it is paid for. CheckActivity starts one
 * when the player has reached startLevel, or earlier after enough setbacks in the newest level,
 * which OnSetback counts and OnLevelBooked clears. Start sets the countdown, CurTimeCount runs it
 * down, and Give hands out the props for both ways of paying. All state is in the saved
 * SpecialGiftUIData.
 */
#include "watersort/extras/basket/special_gift_control.h"

#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/basket/special_gift_ui.h"
#include "watersort/home/settlement/game_settle_ui_ctrl.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/levels/setbacks.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/progress/level_manager.h"

namespace watersort {

namespace {
constexpr PopUIType basket{25, "SpecialGiftUI"};
}  // namespace

SpecialGiftUIControl::SpecialGiftUIControl() {
    HomePopUps::Instance().onGreet.Add(Bind<&SpecialGiftUIControl::CheckActivity>(this));
    Setbacks::Instance().onSetback.Add(Bind<&SpecialGiftUIControl::OnSetback>(this));
    GameSettleUICtrl::Instance().onBooked.Add(Bind<&SpecialGiftUIControl::OnLevelBooked>(this));
}

SpecialGiftUIData& SpecialGiftUIControl::Data() { return DataManagerPool::Of<SpecialGiftUIManager>().data; }

// ---- when a basket comes

void SpecialGiftUIControl::CheckActivity() {
    if (!Features().isOpenSpecialGift || IsStart()) return;
    HomePopUps& popUps = HomePopUps::Instance();
    // No basket is running at this point, so a pop-up still queued for an earlier one is taken
    // back.
    popUps.Withdraw(basket);
    SpecialGiftUIData& data = Data();
    if (data.startLevel == 0) data.startLevel = Setting().SpecialGiftStartLevel;
    // This limit keeps the first start level, while startLevel moves up with each regular basket.
    if (data.startLimitLevel == 0) data.startLimitLevel = data.startLevel;
    if (!IsPauseOver()) return;

    const int level = ReachedLevel();
    const bool isStuck = !data.isActiveLevel && data.rePlayTime >= Setting().SpecialGiftReplayTime;
    if (level >= data.startLevel && popUps.HasOtherPopUps()) {
        // Other pop-ups take precedence, and the basket is put off until the player has reached
        // another level.
        data.startLevel = level + 1;
    } else if (level >= data.startLevel) {
        // Counts from the planned level, not from the one reached: with a start at 10 and an
        // interval of 5, a player at level 12 gets the next basket at 15.
        data.startLevel += Setting().SpecialGiftIntervalLevel;
        Start();
    } else if (level >= data.startLimitLevel && isStuck && !popUps.HasOtherPopUps()) {
        // Allows one such basket per level. The flag is cleared in OnLevelBooked once the level is
        // passed, and startLevel stays as it is.
        data.isActiveLevel = true;
        Start();
    }
}

/// Whether the last basket was long enough ago. If the clock was set back, the player doesn't have to wait.
bool SpecialGiftUIControl::IsPauseOver() {
    const int64_t passed = UtilityWays::GetCurTimeSpan() - Data().startTimeSpan;
    // The pause is in seconds and the clock in milliseconds. It is measured from the start of the
    // last basket, not from its end.
    return Data().startTimeSpan == 0 || passed < 0 || passed / 1000 >= Setting().SpecialGiftIntervalTime;
}

void SpecialGiftUIControl::OnSetback() {
    const LevelControl& levels = LevelControl::Instance();
    // Replays of earlier levels don't count as being stuck.
    const bool isNewest = levels.CurLevelIndex() == ReachedLevel();
    if (levels.CurLevelModelType == LevelModelType::NormalModel && isNewest) ++Data().rePlayTime;
}

void SpecialGiftUIControl::OnLevelBooked() {
    if (!GameSettleUICtrl::Instance().HasPassed()) return;
    Data().rePlayTime = 0;
    Data().isActiveLevel = false;
}

void SpecialGiftUIControl::Start() {
    SpecialGiftUIData& data = Data();
    data.isStart = true;
    data.isSellOut1 = data.isSellOut2 = false;
    data.startTimeSpan = data.lastTimeSpan = UtilityWays::GetCurTimeSpan();
    data.curTimeCount = Setting().SpecialGiftLimitTime;
    DataManagerPool::Instance().SaveSoon();
    HomePopUps::Instance().AddInPopUI(basket);
}

// Although const, this updates the saved countdown and clears isStart when the time is up. A
// basket that is sold out gives 0 at once, even with seconds left.
int SpecialGiftUIControl::CurTimeCount() const {
    SpecialGiftUIData& data = Data();
    data.isStart = data.isStart && RunDown(data.curTimeCount, data.lastTimeSpan) > 0;
    return data.isStart ? data.curTimeCount : 0;
}

// ---- contents

const SpecialGiftConfig& SpecialGiftUIControl::RowOf(SpecialGiftType type) {
    SpecialGiftConfig& row =
        type == SpecialGiftType::coinGift ? Data().specialGiftConfig_coin : Data().specialGiftConfig_Ad;
    std::vector<const SpecialGiftConfig*> choice;
    for (const SpecialGiftConfig& each : TableOf<SpecialGiftConfig>())
        if (each.GiftType == int(type)) choice.push_back(&each);
    // An id of 0 means that nothing was drawn yet. The row is copied into the saved data, so later
    // baskets show the same contents. If the table has no row of this type, the row stays empty
    // and PropsOf returns nothing.
    if (row.id == 0 && !choice.empty()) row = *RandomHelper::Pick(choice);
    return row;
}

std::vector<ComRewardData> SpecialGiftUIControl::PropsOf(SpecialGiftType type) const {
    const SpecialGiftConfig& row = RowOf(type);
    std::vector<ComRewardData> props;
    // An entry with fewer than two numbers is skipped and doesn't use up giftNum: with a giftNum
    // of 2 and an empty gift1, gift2 and gift3 are offered.
    for (const std::vector<int>* gift : {&row.gift1, &row.gift2, &row.gift3})
        if (gift->size() >= 2 && int(props.size()) < row.giftNum)
            props.push_back({.RewardType = ItemType(gift->at(0)), .RewardNum = gift->at(1)});
    return props;
}

int SpecialGiftUIControl::GiftPrice() const { return RowOf(SpecialGiftType::coinGift).GiftPrice; }

bool SpecialGiftUIControl::IsSellOut(SpecialGiftType type) const {
    return type == SpecialGiftType::coinGift ? Data().isSellOut1 : Data().isSellOut2;
}

bool SpecialGiftUIControl::BuyCoinGift() {
    // The sold-out check comes first, so a second press takes no coins.
    if (IsSellOut(SpecialGiftType::coinGift) || !Purse::UseCoin(GiftPrice())) return false;
    Give(SpecialGiftType::coinGift);
    GameReports::ReportActivityReward(ActivityLevelType::SpecialGift, RowOf(SpecialGiftType::coinGift).id);
    return true;
}

void SpecialGiftUIControl::OnAdVideo(bool isWatched) {
    // A second report of a watched video gives nothing more.
    if (!isWatched || IsSellOut(SpecialGiftType::AdGift)) return;
    Give(SpecialGiftType::AdGift);
    // Called after Give, so listeners already see the gift as sold out.
    onAdGift();
}

/// Gives the player one of the two gifts. The offer ends when both are taken.
void SpecialGiftUIControl::Give(SpecialGiftType type) {
    SpecialGiftUIData& data = Data();
    (type == SpecialGiftType::coinGift ? data.isSellOut1 : data.isSellOut2) = true;
    for (const ComRewardData& prop : PropsOf(type)) prop.GetReward();
    if (data.isSellOut1 && data.isSellOut2) data.isStart = false;
    DataManagerPool::Instance().SaveSoon();
}

// ---- at home

std::string SpecialGiftEntry::Words() { return GetMinSecStr_H(SpecialGiftUIControl::Instance().CurTimeCount(), true); }

void SpecialGiftEntry::OnPressed() {
    // The player opens the basket by hand, so its queued pop-up is no longer needed.
    HomePopUps::Instance().Withdraw(basket);
    UIModule::Show<SpecialGiftUI>();
}

}  // namespace watersort
