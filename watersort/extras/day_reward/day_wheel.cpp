#include "watersort/extras/day_reward/day_wheel.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/day_reward/wheel_reward_ui.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/rewards/reward_pops.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType wheel{.place = 1, .name = "WheelEvDayReward", .screen = "WheelRewardUI", .opensVisit = true};
const WheelEvAwardConfig consolation{.AwardID = 1001, .itemType = ItemType::Coin, .num = 100, .level = 1, .weight = 40};

bool IsKnown(ItemType item) {
    const MainFunPropData* prop = PropStock(item);
    return !prop || prop->isUnlock;
}

struct Chance : RandomObject {
    int petal;
};
}  // namespace

WheelEvDayRewardControl::WheelEvDayRewardControl() {
    HomePopUps::Instance().onGreet.Add(Bind<&WheelEvDayRewardControl::OfferNewWheel>(this));
}

WheelEvDayRewardData& WheelEvDayRewardControl::Data() { return DataManagerPool::Of<WheelEvDayRewardManager>().data; }

// ---- the wheel of a day

/// One that wasn't turned yet stays as it is.
void WheelEvDayRewardControl::OfferNewWheel() {
    if (ProcessControl::Instance().curDyProcessConfig.evdayRewardModel != EvdayRewardModel::EvDayWheelReward) return;
    WheelEvDayRewardData& data = Data();
    if (data.IsTaken()) return;
    if (data.isCanFreeGet < 1 || data.wheelRewards.empty()) {
        data.wheelRewards = DrawPetals();
        data.isCanFreeGet = Setting().wheelFreeCount;
        data.canVideoGetCount = Setting().wheelVideoCount;
    }
    data.wheelRewardTimeCount = 0;
    if (greeted.IsTaken()) return;
    greeted.TakeToday();
    HomePopUps::Instance().AddInPopUI(wheel);
}

/// So many of each grade, among each other. Props that the player hasn't met yet are left out.
std::vector<int> WheelEvDayRewardControl::DrawPetals() {
    std::vector<int> petals;
    for (size_t grade = 0; grade < Setting().wheelRewardNum.size(); ++grade) {
        std::vector<int> choice;
        for (const WheelEvAwardConfig& award : TableOf<WheelEvAwardConfig>())
            if (award.level == int(grade) + 1 && IsKnown(award.itemType)) choice.push_back(award.AwardID);
        if (choice.empty()) CLog::Error(fmt::format("WheelEvAwardConfig has nothing of level {}", grade + 1));
        for (int i = 0; i < Setting().wheelRewardNum[grade]; ++i)
            petals.push_back(choice.empty() ? consolation.AwardID : RandomHelper::Pick(choice));
    }
    std::ranges::shuffle(petals, Random::Shared());
    return petals;
}

std::vector<WheelEvAwardConfig> WheelEvDayRewardControl::Petals() const {
    std::vector<WheelEvAwardConfig> petals;
    for (const int id : Data().wheelRewards) {
        const WheelEvAwardConfig* award = TableOf<WheelEvAwardConfig>().Find(id);
        petals.push_back(award ? *award : consolation);
    }
    return petals;
}

// ---- a spin

void WheelEvDayRewardControl::Spin(bool isForVideo) {
    WheelEvDayRewardData& data = Data();
    const std::vector<WheelEvAwardConfig> petals = Petals();
    int& spins = isForVideo ? data.canVideoGetCount : data.isCanFreeGet;
    if (spins < 1 || petals.empty()) return;
    --spins;
    if (!isForVideo) {
        data.TakeToday();
        data.wheelRewardTimeCount = Setting().wheelShowT * 60;
        data.lastExitTimeSpan = UtilityWays::GetCurTimeSpan();
    }
    std::vector<Chance> chances;
    for (size_t i = 0; i < petals.size(); ++i) chances.push_back({{petals[i].weight}, int(i)});
    const Chance* drawn = RandomHelper::GetRandomWeight(chances);
    wonPetal = drawn ? drawn->petal : 0;
    const WheelEvAwardConfig& won = petals[size_t(wonPetal)];
    ComRewardData{.RewardId = won.AwardID, .RewardType = won.itemType, .RewardNum = won.num}.GetReward();
    DataManagerPool::Instance().SaveData();
    onSpun(wonPetal);
}

void WheelEvDayRewardControl::OnVideo(bool isWatched) {
    if (!isWatched) return;
    Spin(true);
}

void WheelEvDayRewardControl::ShowWon() const {
    const std::vector<WheelEvAwardConfig> petals = Petals();
    if (wonPetal < 0 || wonPetal >= int(petals.size())) return;
    const WheelEvAwardConfig& won = petals[size_t(wonPetal)];
    RewardPops::Instance().Add({.itemType = won.itemType, .param01 = won.num});
}

// ---- home

int WheelEvDayRewardControl::CurTimeCount() {
    WheelEvDayRewardData& data = Data();
    if (!data.IsTaken()) return greeted.IsTaken() ? greeted.SecondsLeft() : 0;
    const int left = RunDown(data.wheelRewardTimeCount, data.lastExitTimeSpan);
    return data.canVideoGetCount > 0 ? left : 0;
}

std::string WheelEntry::Words() { return GetMinSecStr_H(WheelEvDayRewardControl::Instance().CurTimeCount(), true); }

void WheelEntry::OnPressed() { UIModule::Show<WheelRewardUI>(); }

}  // namespace watersort
