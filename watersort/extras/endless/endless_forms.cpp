/*
 * Gives the two endless modes their own rules for a stuck board and for the end of a run. Without
 * a clock, the player has a limited number of shuffles, and a stuck board ends the run once they
 * are used up. With a clock, a stuck board is shuffled at no cost, and RunClock() ends the run at
 * zero. Both reach the result screen through EndRun(). Separately, CurShowTimeCount() decides when
 * the timed mode is available at all.
 */
#include "watersort/extras/endless/endless_forms.h"

#include "framework/data/data_manager_pool.h"
#include "framework/language/lang_module.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/pause_hold.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/extras/endless/endless_screens.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
constexpr PopUIType runEnded{24, "EndlessEndUI", "EndLessEndUI"};

/// Shuffles the colours like the prop, but for free.
void ShuffleBoard() {
    constexpr bool isReported = false;
    MainFunUICtrl::Instance().rearrItemControl.UseDirect(1, isReported);
}

// The cast yields nullptr if there is no endless mode or if it is the other form, so callers can
// use the result as a test.
template <class Form>
Form* RunningForm() {
    return dynamic_cast<Form*>(LevelControl::Instance().Mode(LevelModelType::EndlessTimeLevel));
}
}  // namespace

// ---- without a clock

EndlessLevelControl::EndlessLevelControl()
    : EndlessMode(LazyLevelTable(LevelConfigType::LevelEndlessConfig_NoLimt), true) {}
EndlessLevelControl* EndlessLevelControl::Running() { return RunningForm<EndlessLevelControl>(); }

std::string EndlessLevelControl::Title() const { return LangModule::Get("EndlessMainFun_T"); }
std::string EndlessLevelControl::NoWayTip() const {
    return LangModule::Get(CurRestartTimes() > 0 ? "EndlessNoWayTip" : "Endless_Over");
}

EndlessLevelData& EndlessLevelControl::Data() const { return DataManagerPool::Of<EndlessLevelManager>().data; }

void EndlessLevelControl::SaveCurLevelCups() {
    EndlessMode::SaveCurLevelCups();
    Data().cups = LevelControl::Instance().Cups(int(Data().levelDataStr.size()));
}

void EndlessLevelControl::BeginRun() {
    EndlessMode::BeginRun();
    Data().curRestartTimes = Setting().restartInitTimes;
    Data().isFirstStart = true;
}

void EndlessLevelControl::OnStuck() {
    if (CurRestartTimes() < 1) return EndRun("EndLessEndUI");
    MainFunUI* screen = MainFunUICtrl::Instance().View();
    // The tip appears once in a run. The screen is checked first, so that isFirstStart isn't used
    // up when there is nothing to show the tip on.
    if (!screen || !std::exchange(Data().isFirstStart, false)) return;
    constexpr float once = 0;
    screen->ShowRestartTip("objRestartTip", ToSeconds(Setting().showEndTipT), once);
}

void EndlessLevelControl::OnRestartPressed() {
    if (CupCtrl::Instance().CheckWaterOperateIsOver()) UIModule::Show<EndlessRestartPopUI>();
}

void EndlessLevelControl::Shuffle() {
    if (CurRestartTimes() < 1) return;
    --Data().curRestartTimes;
    ShuffleBoard();
}

void EndlessLevelControl::RestartRun() {
    // With no completed tube there is no result to show, so the new run starts at once. Otherwise
    // the result screen comes first, and isRestarting stays set until TakeRestart() reads and
    // clears it.
    if (ComCups() == 0) return EndlessMode::RestartRun();
    isRestarting = true;
    EndRun("EndLessEndUI");
}

// ---- with a clock

EndLessTLevelControl::EndLessTLevelControl()
    : EndlessMode(LazyLevelTable(LevelConfigType::LevelEndlessConfig_Limt), false) {}
EndLessTLevelControl* EndLessTLevelControl::Running() { return RunningForm<EndLessTLevelControl>(); }

std::string EndLessTLevelControl::NoWayTip() const { return LangModule::Get("EndlessTip_NoWayAutoReset"); }

EndLessTLevelData& EndLessTLevelControl::Data() const { return DataManagerPool::Of<EndLessTLevelManager>().data; }

void EndLessTLevelControl::OnInit() {
    EndlessMode::OnInit();
    MsgDispatcher::AddEventListener(GlobalEventType::GamePause, Bind<&EndLessTLevelControl::OnGamePause>(this));
}

void EndLessTLevelControl::BeginRun() {
    EndlessMode::BeginRun();
    Data().secondsLeft = Setting().endlessLevelT;
}

void EndLessTLevelControl::OnStuck() { ShuffleBoard(); }

void EndLessTLevelControl::OnRestartPressed() {
    if (CupCtrl::Instance().CheckWaterOperateIsOver()) RestartRun();
}

void EndLessTLevelControl::OnShown(Object& screen) {
    EndlessMode::OnShown(screen);
    // Two loops at once would take two seconds off for each one that passes.
    clock.Cancel();
    clock.Run(&EndLessTLevelControl::RunClock, this);
}

/// The clock stops while the colours are shuffled, and during a pause even if a screen in front is animated.
Task<> EndLessTLevelControl::RunClock() {
    MainFunUICtrl& level = MainFunUICtrl::Instance();
    while (Data().secondsLeft > 0) {
        co_await Until([&] { return level.startAnimaCom && !level.rearrItemControl.IsBlocking(); });
        co_await Seconds(1);
        // Checked after the wait, so a second in which a shuffle has begun or the game was paused
        // isn't taken off. The message goes out all the same, with false.
        const bool counts = !level.rearrItemControl.IsBlocking() && !GameFrameEntry::IsPauseGame();
        if (counts) Data().secondsLeft = std::max(SecondsLeft() - 1, 0);  // OnGamePause may have changed it
        MsgDispatcher::SendMessage(EndlessEventType::RefreshEndlessTimeCountShow, counts);
    }
    SaveState();  // the run ends even if the game is closed now
    EndRun("GameSettle_EndLessUI");
}

/// The clock continues while the player is away, so that leaving the game gives no time to think. If the run was
/// already paused, no time is lost.
void EndLessTLevelControl::OnGamePause(const Args* args) {
    const bool isLeaving = args->Get<bool>();
    if (isLeaving && Data().isInLevel && !PauseHold::IsOn()) clockWhileAway.emplace().Start(Data().secondsLeft);
    // The exchange empties clockWhileAway, so a second message about coming back leaves
    // secondsLeft alone.
    if (!isLeaving && clockWhileAway) Data().secondsLeft = std::exchange(clockWhileAway, {})->Left();
}

void EndLessTLevelControl::OnLeave() {
    clock.Cancel();
    // Must precede the base method, which saves the state: the saved data then holds no board to
    // continue.
    ForgetBoard();  // each visit starts a new run
    EndlessMode::OnLeave();
}

int EndLessTLevelControl::FinishRun() {
    // Adds to the total of earlier runs: 12, then 8, then 15 tubes make 35, which stay until
    // TakeUnpaidTubes() resets them.
    Data().culComCupNum += ComCups();
    ForgetRun();
    return Data().curCulSavePortCoin;
}

// More than a getter: each call moves the availability on. While time is left, it is run down, and
// reaching 0 starts the waiting period. During the waiting period, the call checks whether the
// mode may open again. The state is saved only when the mode opens or closes, not for every
// second.
int EndLessTLevelControl::CurShowTimeCount() {
    constexpr int hour = 3600;
    EndLessTLevelData& data = Data();
    const int before = data.curTimeCount;
    const int64_t now = UtilityWays::GetCurTimeSpan();
    data.lastEndTimeStamp = std::min(data.lastEndTimeStamp, now);  // in case the clock was set back
    if (before > 0) {
        if (RunDown(data.curTimeCount, data.lastTimeStamp) == 0) data.lastEndTimeStamp = now;
    } else if (now - data.lastEndTimeStamp > int64_t(Setting().endLevelShowCon) * hour * 1000) {
        data.curTimeCount = Setting().endLessLevelShowT * hour;
        data.lastTimeStamp = now;
    }
    if ((before > 0) != (data.curTimeCount > 0)) SaveState();
    if (data.curTimeCount != before) MsgDispatcher::SendMessage(EndlessEventType::RefreshEndlessShowT);
    // Repeated on each call until the unpaid tubes have been taken.
    if (data.curTimeCount == 0 && data.culComCupNum > 0) HomePopUps::Instance().AddInPopUI(runEnded);
    return data.curTimeCount;
}

}  // namespace watersort
