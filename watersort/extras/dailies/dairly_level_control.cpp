/*
 * Leads the daily run through a cycle of saved states: Run, WaitPre when the last level is won,
 * Pre for the pause, then Run again. No timer drives it; the state moves on when Refresh is called
 * and finds the time used up. Enter does what belongs to each new state. The next run is drawn
 * when the pause begins, not when it ends, so the boxes of the old run have to be opened before
 * that.
 */
#include "watersort/extras/dailies/dairly_level_control.h"

#include "framework/data/data_manager_pool.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/level_tables/level_draws.h"
#include "watersort/base/tools/lists.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"
#include "watersort/player/rewards/random_reward.h"

#include <algorithm>
#include <array>

namespace watersort {

namespace {
constexpr PopUIType run{.place = 35, .name = "DairlyChallLevelUI"};
constexpr int reportNumbers = 400000;
}  // namespace

DairlyLevelControl::DairlyLevelControl()
    : SideMode(LevelModelType::DairlyChallLevel, {.won = "GameSettle_DairlyModeUI", .lost = ""}) {}

DairlyLevelControl& DairlyLevelControl::Instance() {
    // The cast is unchecked: LevelControl must hold a DairlyLevelControl under this type.
    return static_cast<DairlyLevelControl&>(*LevelControl::Instance().Mode(LevelModelType::DairlyChallLevel));
}

DairlyLevelData& DairlyLevelControl::Data() { return DataManagerPool::Of<DairlyLevelManager>().data; }

// ---- the run and its pauses

bool DairlyLevelControl::LevelIsCom() const { return Data().curLevelIndex > Setting().DailyLevelNum; }

DairlyState DairlyLevelControl::Refresh() {
    DairlyLevelData& data = Data();
    // A new record starts in WaitPre at level 1, which isn't complete, so the first call draws a
    // run and begins the pause. A completed run stays in WaitPre until EndRun.
    if (data.curDairlyState == DairlyState::WaitPre && !LevelIsCom()) Enter(DairlyState::Pre);
    if (data.curDairlyState == DairlyState::Pre && CurTimeDown() == 0) Enter(DairlyState::Run);
    // A run only ends when all its levels are won. If the time is up before that, the time starts again.
    if (data.curDairlyState == DairlyState::Run && CurTimeDown() == 0) StartTime(Setting().DailyLevelTimeCount);
    return data.curDairlyState;
}

void DairlyLevelControl::Enter(DairlyState state) {
    const SettingConfig& setting = Setting();
    DairlyLevelData& data = Data();
    data.curDairlyState = state;
    if (state == DairlyState::Pre) {
        DrawRun();
        // Reads and clears the flag in one step, so the first pause has its own length only once.
        const bool isFirst = std::exchange(data.isFirstPre, false);
        StartTime(isFirst ? setting.DailyLevelFirstReTime : setting.DailyLevelReTime);
    }
    if (state == DairlyState::Run) {
        StartTime(setting.DailyLevelTimeCount);
        // An open pop-up shows the new state by itself and needn't be queued again.
        if (!UIModule::GetUI(run.screen)) HomePopUps::Instance().AddAndShow(run);
    }
    if (state == DairlyState::WaitPre) StartTime(0);
    SaveState();
}

// Sets the seconds and their time stamp together. With an old stamp, time that passed before the
// start would be taken off the new countdown.
void DairlyLevelControl::StartTime(int seconds) {
    Data().curTimeDown = seconds;
    Data().exitTimeSpan = UtilityWays::GetCurTimeSpan();
}

void DairlyLevelControl::EndRun() {
    // Leaving halfway keeps the run. During the pause this returns too, since DrawRun has set the
    // level back to 1.
    if (!LevelIsCom()) return;
    for (const int stage : Stages()) OpenBox(stage);  // they would be lost with the next run
    Enter(DairlyState::Pre);
}

/// Draws different levels of the planned grades. Where a grade has too few, or the plan is made for another number of
/// levels, any grade is taken.
std::vector<int> DairlyLevelControl::DrawLevels() const {
    std::vector<int> all, drawn;
    for (const auto& [id, level] : levels.Rows()) all.push_back(id);
    const int count = Setting().DailyLevelNum;
    const std::vector<int>& plan = ProcessControl::Instance().curDyProcessConfig.dairlyLevelConfig;
    if (int(plan.size()) != count || all.empty()) return RandomHelper::RandomGetNum(std::move(all), count);
    auto grades = RandomListTemp(levels.Rows(), count);
    for (const int grade : plan) {
        std::vector<int>& ids = grades[grade];
        // Keeps back() valid when the grade has no levels left.
        if (ids.empty()) ids.push_back(RandomHelper::Pick(all));
        drawn.push_back(ids.back());
        // Removes the level from its grade, so a plan with the same grade twice takes the next one
        // there.
        ids.pop_back();
    }
    return drawn;
}

/// Draws the levels of a new run and the contents of its boxes.
void DairlyLevelControl::DrawRun() {
    DairlyLevelData& data = Data();
    ++data.curCirTemp;
    data.curLevelIndex = data.curGiftLevelIndex = 1;
    data.curLevelIds = DrawLevels();
    ForgetLevels();

    data.gifts.clear();
    for (size_t i = 0; i < Stages().size(); ++i) {
        const std::vector<int>& pools = Setting().DairlyGiftPoolStaL;
        constexpr int common = 1001;
        // Boxes beyond the configured pools use the common one: with two pools and three stages,
        // the third box draws from 1001.
        const std::array pool{i < pools.size() ? pools[i] : common};
        for (const RewardRange& gift : InitRandomReward(pool, false, 1))
            data.gifts.push_back({Stages()[i], gift.type, gift.Amount()});
    }
}

// ---- boxes

float DairlyLevelControl::PlaceOf(int stage) const {
    // With 5 levels, stage 1 lies at 0, stage 3 at 0.5 and stage 5 at 1. After the last win the
    // level number is 6, which gives 1.25 and is cut to 1. The max avoids dividing by zero when a
    // run has a single level.
    return std::clamp(float(stage - 1) / float(std::max(1, Setting().DailyLevelNum - 1)), 0.f, 1.f);
}

// The pointer leads into the saved list and becomes invalid when DrawRun clears it. It is null for
// a stage without a box.
DairlyGift* DairlyLevelControl::GiftAt(int stage) const {
    const auto gift = std::ranges::find(Data().gifts, stage, &DairlyGift::stage);
    return gift == Data().gifts.end() ? nullptr : &*gift;
}

bool DairlyLevelControl::IsWaiting(int stage) const {
    const DairlyGift* gift = GiftAt(stage);
    return gift && !gift->isOpen && IsReached(stage);
}

std::vector<ComRewardData> DairlyLevelControl::RewardsOf(int stage) const {
    const DairlyGift* gift = GiftAt(stage);
    if (!gift) return {};
    return {{.RewardType = gift->kind, .RewardNum = gift->number}};
}

void DairlyLevelControl::OpenBox(int stage) {
    if (!IsWaiting(stage)) return;
    constexpr bool refreshesCoins = true, showsPopUp = true;
    // Marked before the rewards are given, so a repeated call for this stage stops at the check
    // above.
    GiftAt(stage)->isOpen = true;
    // Boxes can be opened in any order: after stage 5 the value is 6, and opening stage 3 later
    // leaves it at 6.
    Data().curGiftLevelIndex = std::max(Data().curGiftLevelIndex, stage + 1);
    for (const ComRewardData& reward : RewardsOf(stage)) reward.GetReward(refreshesCoins, showsPopUp);
    DataManagerPool::Instance().SaveData();
}

// ---- levels

const LevelConfig* DairlyLevelControl::GetModelLevelConfig() const {
    const std::vector<int>& ids = Data().curLevelIds;
    // When all levels are won, the place lies just past the end of the list, and id 0 is looked up
    // instead.
    const auto place = size_t(Data().curLevelIndex - 1);
    return levels.Find(place < ids.size() ? ids[place] : 0);
}

int DairlyLevelControl::GetLevelReportIndex() const { return reportNumbers + Data().curLevelIndex; }
bool DairlyLevelControl::IsMaskLevel() const { return Has(Setting().DailyLevelMaskLvIndex, Data().curLevelIndex); }

void DairlyLevelControl::ComOneLevel() {
    // Counted before the check: in a run of 5 levels, winning the fifth makes this 6, and only
    // then is the run complete.
    ++Data().curLevelIndex;
    if (LevelIsCom()) Enter(DairlyState::WaitPre);
    SideMode::ComOneLevel();
    SaveState();
}

void DairlyLevelControl::OnLeave() {
    HomePopUps::Instance().AddInPopUI(run);
    SideMode::OnLeave();
}

}  // namespace watersort
