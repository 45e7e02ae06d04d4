/*
 * Draws the wheel of the day, spins it and keeps its button on the home screen for a while.
 * OfferNewWheel stores the petals as reward IDs, and Petals turns them back into table rows for
 * both the display and the spin. Spin decides and pays the reward at once, then passes the petal
 * to onSpun, and ShowWon only presents the result afterwards.
 */
#include "watersort/extras/day_reward/day_wheel.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/day_reward/wheel_reward_ui.h"
#include "watersort/global_event_type.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/rewards/reward_pops.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <iterator>

namespace watersort {

namespace {
constexpr PopUIType wheel{.place = 1, .name = "WheelEvDayReward", .screen = "WheelRewardUI", .opensVisit = true};
// Stands in when a grade has no reward to offer, and when a saved ID is no longer in the table.
const WheelEvAwardConfig consolation{.AwardID = 1001, .itemType = ItemType::Coin, .num = 100, .level = 1, .weight = 40};

/// Whether a reward can be on the wheel. Props that the player doesn't know yet can't, except the shuffle.
bool IsOffered(const WheelEvAwardConfig& award) {
    return IsKnown(award.itemType) || award.itemType == ItemType::RearrItem;
}

std::vector<WheelEvAwardConfig> AwardsOf(int grade) {
    std::vector<WheelEvAwardConfig> awards;
    std::ranges::copy_if(TableOf<WheelEvAwardConfig>(), std::back_inserter(awards),
                         [grade](const WheelEvAwardConfig& each) { return each.level == grade; });
    return awards;
}

struct Chance : RandomObject {
    int award;
};
}  // namespace

WheelEvDayRewardControl::WheelEvDayRewardControl() {
    HomePopUps::Instance().onGreet.Add(Bind<&WheelEvDayRewardControl::OfferNewWheel>(this));
}

WheelEvDayRewardData& WheelEvDayRewardControl::Data() { return DataManagerPool::Of<WheelEvDayRewardManager>().data; }

// ---- the wheel of a day

/// Draws the wheel of a new day and offers it. A wheel that wasn't used is drawn again at the next start of the game.
void WheelEvDayRewardControl::OfferNewWheel() {
    if (ProcessControl::Instance().curDyProcessConfig.evdayRewardModel != EvdayRewardModel::EvDayWheelReward) return;
    WheelEvDayRewardData& data = Data();
    // Besides a used wheel, this skips one already offered since the start, as greeted isn't
    // saved, and one whose screen exists, whose petals mustn't change underneath it.
    if (data.IsTaken() || greeted.IsTaken() || UIModule::GetUI<WheelRewardUI>()) return;
    greeted.TakeToday();
    data.wheelRewards = DrawPetals();
    data.isCanFreeGet = Setting().wheelFreeCount;
    data.canVideoGetCount = Setting().wheelVideoCount;
    data.wheelRewardTimeCount = 0;
    if (!data.wheelRewards.empty()) HomePopUps::Instance().AddInPopUI(wheel);
}

/// Draws a number of rewards of each grade, in random order. Only the first one always stays at the end.
std::vector<int> WheelEvDayRewardControl::DrawPetals() {
    std::vector<int> petals;
    int grade = 0;
    for (const int count : Setting().wheelRewardNum) {
        // The position in the list gives the grade: counts of 4, 3 and 1 mean four petals of grade
        // 1, three of grade 2 and one of grade 3. The grade advances even if a count is skipped.
        std::vector<WheelEvAwardConfig> awards = AwardsOf(++grade);
        if (awards.empty()) awards = AwardsOf(1);
        if (awards.empty()) {
            CLog::Error(fmt::format("配置错误：不存在等级为{}和等级为1的配置", grade));
            continue;
        }
        // Filtering comes after the fallback to grade 1, so a grade whose rewards are all unknown
        // to the player gets the consolation, not grade 1.
        std::erase_if(awards, std::not_fn(IsOffered));
        if (awards.empty()) awards.push_back(consolation);
        for (int i = 0; i < count; ++i) {
            // The place is at most size - 1, and insertion goes before it. With 3 petals that is 0
            // to 2, never 3, so the first petal is pushed along and stays last.
            const int place = petals.empty() ? 0 : RandomHelper::Random(0, int(petals.size()) - 1);
            petals.insert(petals.begin() + place, RandomHelper::Pick(awards).AwardID);
        }
    }
    return petals;
}

std::vector<WheelEvAwardConfig> WheelEvDayRewardControl::Petals() const {
    std::vector<WheelEvAwardConfig> petals;
    for (const int id : Data().wheelRewards) {
        const WheelEvAwardConfig* award = TableOf<WheelEvAwardConfig>().Find(id);
        // A missing row is replaced, not dropped, so that petal indices still match the saved
        // list.
        petals.push_back(award ? *award : consolation);
    }
    return petals;
}

// ---- a spin

void WheelEvDayRewardControl::Spin(bool isForVideo) {
    WheelEvDayRewardData& data = Data();
    const std::vector<WheelEvAwardConfig> petals = Petals();
    // A reference into the saved data, so the decrement below uses up the stored spin.
    int& spins = isForVideo ? data.canVideoGetCount : data.isCanFreeGet;
    if (spins < 1 || petals.empty()) return;
    --spins;
    // Only the free spin marks the day as taken and starts the time on the home screen. A video
    // spin after midnight therefore leaves the new day's wheel available.
    if (!isForVideo) {
        data.TakeToday();
        // The setting is in minutes and the counter in seconds: 30 becomes 1800.
        data.wheelRewardTimeCount = Setting().wheelShowT * 60;
        data.lastExitTimeSpan = UtilityWays::GetCurTimeSpan();
    }
    std::vector<Chance> chances;
    // Chances carry the reward's ID, not the petal's index. Two petals with the same reward and
    // weight 40 each give it 80 in total.
    for (const WheelEvAwardConfig& petal : petals) chances.push_back({{petal.weight}, petal.AwardID});
    const Chance* drawn = RandomHelper::GetRandomWeight(chances);
    // If several petals have the same reward, the wheel stops at the first one.
    wonPetal = drawn ? int(std::ranges::find(petals, drawn->award, &WheelEvAwardConfig::AwardID) - petals.begin()) : 0;
    const WheelEvAwardConfig& won = petals[size_t(wonPetal)];
    ComRewardData{.RewardId = won.AwardID, .RewardType = won.itemType, .RewardNum = won.num}.GetReward();
    // The reward and the used spin are saved before the wheel starts to turn, so the result
    // doesn't depend on the animation.
    DataManagerPool::Instance().SaveData();
    onSpun(wonPetal);
}

void WheelEvDayRewardControl::OnVideo(bool isWatched) {
    if (!isWatched) return;
    Spin(true);
}

void WheelEvDayRewardControl::ShowWon() const {
    const std::vector<WheelEvAwardConfig> petals = Petals();
    // The index is -1 until the first spin. The reward was already given in Spin(), so nothing is
    // paid here.
    if (wonPetal < 0 || wonPetal >= int(petals.size())) return;
    const WheelEvAwardConfig& won = petals[size_t(wonPetal)];
    MsgDispatcher::SendMessage(GlobalEventType::RefreshCoinShow);
    RewardPops::Instance().Add({.itemType = won.itemType, .param01 = won.num});
}

// ---- home

int WheelEvDayRewardControl::CurTimeCount() {
    WheelEvDayRewardData& data = Data();
    // Once the day of the free spin is over, this returns 0 even if seconds are left, which also
    // hides WheelEntry.
    return data.IsTaken() ? RunDown(data.wheelRewardTimeCount, data.lastExitTimeSpan) : 0;
}

std::string WheelEntry::Words() { return GetMinSecStr_H(WheelEvDayRewardControl::Instance().CurTimeCount(), false); }

void WheelEntry::OnPressed() { UIModule::Show<WheelRewardUI>(); }

}  // namespace watersort
