/*
 * Works out the pour speed and passes it to CupCtrl. A running `secondTimer` means that the boost
 * is active, and it outranks the speed chosen in the settings. Pausing stops the timer and saves a
 * timestamp, from which Resume works out what is left. After each change of the timer or the
 * choice, Apply has to run for the board to notice.
 */
#include "watersort/level/speed/three_ratio_ui_control.h"

#include "common/base/utility_ways.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
constexpr int boost = 3;
}  // namespace

ThreeRatioUIData& ThreeRatioUIControl::Data() const { return DataManagerPool::Of<ThreeRatioUIManager>().data; }

void ThreeRatioUIControl::OnInit() {
    Data().curRatio = std::clamp(Data().curRatio, 1, boost);
    MsgDispatcher::AddEventListener(GlobalEventType::GamePause, Bind<&ThreeRatioUIControl::OnGamePause>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::MineGameExitLogic, {this, [this](const Args*) { Pause(); }});
    CheckUnlockThreeRatioModel();
    Resume();
    // Needed even after Resume, which does nothing if no boost is left, so that the board still
    // gets the chosen speed.
    Apply();
}

void ThreeRatioUIControl::OnDispose() {
    secondTimer.RemoveTimeCount();
    MsgDispatcher::RemoveEventListener(GlobalEventType::GamePause, Bind<&ThreeRatioUIControl::OnGamePause>(this));
}

int ThreeRatioUIControl::Factor() const {
    if (secondTimer.IsStarted()) return boost;
    return Features().isOpenThreeRatioInSet ? Data().curRatio : 1;
}

void ThreeRatioUIControl::Apply() {
    CupCtrl& board = CupCtrl::Instance();
    // CupCtrl returns to `likedSpeed` whenever a temporary speed ends, so it is set before the
    // reset.
    board.likedSpeed = Factor();
    board.ResetCupPushSpRatio();
}

void ThreeRatioUIControl::OpenThreeRatio(int ratio) {
    if (!Features().isOpenThreeRatioCtrl) return;
    // A choice made during a boost is saved, but Factor stays at 3 until the boost ends.
    Data().curRatio = std::clamp(ratio, 1, boost);
    DataManagerPool::Instance().SaveSoon();
    Apply();
}

// ---- the boost

bool ThreeRatioUIControl::IsUnlock() const { return Features().isOpenThreeRatioInMainFun && Data().isUnlock; }

void ThreeRatioUIControl::CheckUnlockThreeRatioModel() {
    const int known = Setting().ThreeRatioUnlockLevel;
    // The flag is only ever set here, so a later rise of the limit doesn't lock the offer again.
    Data().isUnlock |= Features().isOpenThreeRatioInMainFun && LevelControl::Instance().CurLevelIndex() > known;
}

void ThreeRatioUIControl::AddTimeCount(int seconds) {
    if (!Features().isOpenThreeRatioInMainFun) return;
    // Replaces the remaining seconds instead of adding to them. Resume relies on this when it
    // passes the saved count back in.
    Data().curTimeCount = seconds;
    Data().lastTimeSpan = 0;
    secondTimer.AddTimeCount({}, TimeModule::EveryHandle(this, [this](int, int) { Tick(); }));
    Apply();
}

void ThreeRatioUIControl::Tick() {
    if (--Data().curTimeCount > 0) return;
    Data().curTimeCount = 0;
    // The timer must be gone before Apply, because Factor returns the boost as long as it is
    // started.
    secondTimer.RemoveTimeCount();
    Apply();
}

void ThreeRatioUIControl::OnGamePause(const Args* args) { args->Get<bool>(0) ? Pause() : Resume(); }

void ThreeRatioUIControl::Pause() {
    // A second pause finds the timer stopped and leaves the first timestamp alone, so the whole
    // interruption counts.
    if (!secondTimer.IsStarted()) return;
    secondTimer.RemoveTimeCount();
    Data().lastTimeSpan = UtilityWays::GetCurTimeSpan();
}

/// Continues a boost. If the game ended without warning, the time of the interruption is unknown, and no time is
/// deducted.
void ThreeRatioUIControl::Resume() {
    ThreeRatioUIData& data = Data();
    if (data.curTimeCount <= 0 || secondTimer.IsStarted()) return;
    const int left = RunDown(data.curTimeCount, data.lastTimeSpan);
    data.lastTimeSpan = 0;
    if (left == 0) return Apply();
    CLog::Log(fmt::format("游戏继续：开启倒计时：{}", data.curTimeCount));
    AddTimeCount(data.curTimeCount);
}

}  // namespace watersort
