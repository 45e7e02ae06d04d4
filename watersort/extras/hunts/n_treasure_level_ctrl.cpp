/*
 * Runs the hunt with three boxes as a cycle: offer, start, win keys, open boxes, end.
 * CheckStartActivityLevel() is the hub, which ends a finished hunt, queues the message about a
 * loss, or offers the next hunt. CheckEndActivityLevel() counts keys during a hunt and levels
 * between hunts. All progress is in the saved record, except the selected box.
 */
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"

#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/today.h"
#include "watersort/extras/hunts/n_treasure_ui.h"
#include "watersort/extras/hunts/treasure_tip_ui.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType boxesFound{29, "NTreasureFindBoxUI", "NTreasureBoxFindUI"};
}  // namespace

NTreasureLevelCtrl* NTreasureLevelCtrl::Current() {
    return static_cast<NTreasureLevelCtrl*>(
        ActivityLevelFactory::Instance().Event(ActivityLevelType::NTreasureBoxLevel));
}

NTreasureLevelData& NTreasureLevelCtrl::Data() { return DataManagerPool::Of<NTreasureLevelManager>().data; }
// A null record switches the whole hunt off, while Data() stays readable.
HuntData* NTreasureLevelCtrl::Record() const { return Features().isOpenNTreasure ? &Data() : nullptr; }

// ---- from one hunt to the next

void NTreasureLevelCtrl::CheckStartActivityLevel() {
    if (!IsOpen()) return;
    NTreasureLevelData& data = Data();
    // Ending comes first, because EndEvent() sets isLostUnseen, which the next line reads. No new
    // hunt is offered until OnLossSeen() has cleared it.
    if (IsInActivity() && (data.curTimeCount < 1 || ActivityIsSucOver())) EndEvent();
    if (data.isLostUnseen) return HomePopUps::Instance().AddInPopUI(keyLost);
    if (IsInActivity()) return;

    // Once unlocked, the hunt stays unlocked, even if the level in the settings is raised later.
    data.isAlreadyUnlock |= ReachedLevel() > Setting().NTreasureUnlockLv;
    // A total time of 0 means that no hunt was ever offered. The first offer skips the conditions
    // on levels, day and room.
    const bool isFirst = data.curInitTimeCount == 0;
    const bool isDue = data.culComLevelNum >= Setting().NTreasureShowCon && !WasOfferedToday() && HasRoom();
    if (data.isAlreadyUnlock && data.curTimeCount < 1 && (isFirst || isDue)) Offer();
    // An offered hunt has time left but is not active, so its announcement is queued on every
    // check until the player starts it.
    if (data.isAlreadyUnlock && data.curTimeCount > 0) HomePopUps::Instance().AddInPopUI(boxesFound);
}

/// Whether no other event has a message at this level or the next one, and nothing else waits for the player at home.
bool NTreasureLevelCtrl::HasRoom() const {
    const std::set<int> taken = ActivityLevelFactory::Instance().NoticeLevelsBeside(*this);
    const int level = ReachedLevel();
    return !taken.contains(level) && !taken.contains(level + 1) && !HomePopUps::Instance().IsWaiting();
}

void NTreasureLevelCtrl::Offer() {
    const SettingConfig& setting = Setting();
    NTreasureLevelData& data = Data();
    if (data.curInitTimeCount == 0) {
        data.curInitTimeCount = setting.treasureInitT;
    } else {
        const std::vector<int>& limits = setting.treasureLimiT;
        // For example, with 7200 s before, treasureSucSubT 600 and limits of 3600 and 10800, a
        // success gives 6600, and further successes stop at 3600. Fewer than two limits leave the
        // time unbounded.
        data.curInitTimeCount += data.lastActivityIsSuc ? -setting.treasureSucSubT : setting.treasureFailAddT;
        if (limits.size() > 1) data.curInitTimeCount = std::clamp(data.curInitTimeCount, limits[0], limits[1]);
    }
    data.curTimeCount = data.curInitTimeCount;
    data.culComLevelNum = data.haveKeyNum = 0;
    data.curBoxStates.assign(boxes, 0);
    KeepToday(data.getDayLimitTimeSpam_Min, data.getDayLimitTimeSpam_Max);
}

bool NTreasureLevelCtrl::WasOfferedToday() const {
    return IsToday(Data().getDayLimitTimeSpam_Min, Data().getDayLimitTimeSpam_Max);
}

void NTreasureLevelCtrl::ShowGoal() { UIModule::Show<OpenNTreasurePopUI>(); }

/// While the screen with the boxes is open, the player can still open those for which there are enough keys.
void NTreasureLevelCtrl::OnTimeUp() {
    // The hunt then stays active with 0 seconds left, and closing the screen ends it through
    // CheckStartActivityLevel().
    if (UIModule::GetUI<OpenNTreasurePopUI>()) return;
    EndEvent();
    if (Data().isLostUnseen) HomePopUps::Instance().AddAndShow(keyLost);
}

// Opening all boxes counts as success, and anything less leaves a loss to be shown.
// curInitTimeCount is kept, since Offer() derives the next hunt's length from it.
void NTreasureLevelCtrl::EndEvent() {
    NTreasureLevelData& data = Data();
    data.lastActivityIsSuc = ActivityIsSucOver();
    CLog::Log(fmt::format("ActivityLvCom:{}", data.lastActivityIsSuc));
    data.isLostUnseen = !data.lastActivityIsSuc;
    data.isInActivity = false;
    data.curTimeCount = data.culComLevelNum = 0;
}

void NTreasureLevelCtrl::CheckEndActivityLevel() {
    if (!IsOpen()) return;
    // The comparison adds 1 key while time is left, otherwise 0. Outside a hunt, a level counts
    // towards the next one only if no offer is waiting and the last offer was not today.
    if (IsInActivity())
        Data().haveKeyNum += Data().curTimeCount > 0;
    else if (Data().curTimeCount < 1 && Data().isAlreadyUnlock && !WasOfferedToday())
        ++Data().culComLevelNum;
}

// ---- the boxes

int NTreasureLevelCtrl::GetCurOpenBoxIndex() const { return int(std::ranges::count(Data().curBoxStates, 1)); }

int NTreasureLevelCtrl::GetCurNeedKeyNum() const {
    const std::vector<int>& prices = Setting().treasureRewardKey;
    const auto next = size_t(GetCurOpenBoxIndex());
    return next < prices.size() ? prices[next] : 0;
}

// The first test is needed because the price is 0 once all boxes are open, which 0 keys would
// meet.
bool NTreasureLevelCtrl::IsCanOpenBox() const { return !ActivityIsSucOver() && HaveKeyNum() >= GetCurNeedKeyNum(); }

void NTreasureLevelCtrl::SelectBox(int box) {
    if (!IsBoxOpen(box)) curSelectBoxIndex = box;
}

int NTreasureLevelCtrl::GetCurOpenBoxRewardId() const {
    constexpr int unknown = 1001;
    const std::vector<int>& awards = Setting().NTreasureRewardIDs;
    const auto box = size_t(GetCurOpenBoxIndex());
    if (box >= Setting().treasureRewardRam.size()) return unknown;
    const std::vector<int>& weights = Setting().treasureRewardRam[box].datas;
    // Award i belongs to weight i, so the lists must have equal lengths.
    if (weights.size() != awards.size()) return unknown;
    struct Chance : RandomObject {
        int award;
    };
    std::vector<Chance> chances;
    for (size_t i = 0; i < awards.size(); ++i) chances.push_back({{weights[i]}, awards[i]});
    const Chance* drawn = RandomHelper::GetRandomWeight(chances);
    return drawn ? drawn->award : unknown;
}

// Must be drawn before TakeGift(), which would move on to the next box's weights.
std::vector<RewardRange> NTreasureLevelCtrl::DrawGifts(bool, int count) const {
    return InitRandomReward(GetCurOpenBoxRewardId(), false, count);
}

bool NTreasureLevelCtrl::TakeGift() {
    if (!IsCanOpenBox() || IsBoxOpen(curSelectBoxIndex)) return false;
    // The keys are paid before the box is marked open, because the price depends on the number of
    // open boxes. With prices 1, 3 and 5, the other order would charge 3 for the first box.
    Data().haveKeyNum -= GetCurNeedKeyNum();
    Data().curBoxStates[size_t(curSelectBoxIndex)] = 1;
    CLog::Log(fmt::format("OpenTreasureBox:{}", curSelectBoxIndex));
    return true;
}

}  // namespace watersort
