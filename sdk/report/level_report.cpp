/*
 * Guards the events of a level with a state machine and adds the play time to them. Start() makes
 * the level run, and pausing, failing or finishing leads out of that state, each with its own way
 * back. The timer calls SendStep() with the seconds of one step, while Send() fills in the total
 * since the start. A rejected call leaves the state as it was and sends an error text.
 */
#include "sdk/report/level_report.h"

#include "framework/modules/game_frame_entry.h"
#include "framework/settings/app_setting.h"
#include "sdk/report/report_manager.h"

namespace sdk {

// The timer's handler holds this object's address, so the object must not be copied or moved.
LevelReport::LevelReport(ReportManager& reports)
    : reports(reports), timer([this](int seconds) { SendStep(seconds); }) {}

void LevelReport::Start(EventRecord& record) {
    IsGamePause = false;
    // This must come before levelId changes, because the remaining step is sent with the stored
    // number.
    if (IsRunning()) timer.Pause();  // reports the remaining play time of the previous level
    timer.Start();
    state = LvReportState::LvRunning;
    levelId = record.mode_level.value_or(0);
    record.mode_name = AppSetting::Instance().mineGameModelName;
    reports.NewReportCustomize(record);
    if (GameFrameEntry::IsPauseGame()) Pause(Shared(events::game_pause));  // the level starts behind an ad
}

void LevelReport::Pause(EventRecord& record) {
    if (!IsRunning()) {
        // The manager sets this flag before calling Pause(). If it stayed set after a rejected
        // pause, framework pauses would go on skipping the level.
        IsGamePause = false;
        return ReportNotRunning();
    }
    state = LvReportState::LvPause;
    // Pausing sends the open step before the event itself. With half-second frames and 75.5
    // seconds played, steps of 30 and 30 are already out, 15 follows here, and the event carries
    // 75.
    timer.Pause();
    Send(record);
}

void LevelReport::Continue(EventRecord& record) {
    if (state != LvReportState::LvPause && state != LvReportState::LvQuit)
        return ReportError(fmt::format("上报不合规：继续上报 状态不对[{}]", ToName(state)));
    state = LvReportState::LvRunning;
    timer.Continue();
    Send(record);
}

void LevelReport::Revive(EventRecord& record) {
    if (state != LvReportState::LvCanRevive) return ReportError("上报不合规：复活必须在失败上报后面");
    state = LvReportState::LvRunning;
    IsGamePause = false;
    timer.Continue();
    Send(record);
}

void LevelReport::End(EventRecord& record, LvReportState next) {
    if (!IsRunning()) return ReportNotRunning();
    // The timer is paused rather than stopped, so the total survives and Revive() can count on
    // from it.
    timer.Pause();
    state = next;
    Send(record);
}

void LevelReport::Tell(EventRecord& record) {
    if (!IsRunning()) return ReportNotRunning();
    Send(record);
}

void LevelReport::Skip(EventRecord& record) {
    if (IsRunning()) {
        IsGamePause = false;
        return End(record, LvReportState::LvNoStart);
    }
    record._duration = 0;
    reports.NewReportCustomize(record);
}

void LevelReport::Quit() {
    if (IsRunning()) Pause(Shared(events::game_pause));
    // GamePause() ignores LvQuit, so a resume by the framework doesn't restart a level that was
    // quit. Only an explicit Continue() does.
    if (state == LvReportState::LvPause) state = LvReportState::LvQuit;
}

void LevelReport::Stop() {
    timer.Stop();
    state = LvReportState::LvNoStart;
}

void LevelReport::Update(double realSeconds) {
    if (IsRunning()) timer.Update(realSeconds);
}

void LevelReport::GamePause(bool isPaused) {
    if (!IsRunning() && state != LvReportState::LvPause) return;
    if (isPaused)
        Pause(Shared(events::game_pause));
    else
        Continue(Shared(events::game_continue));
}

void LevelReport::GameFocus(bool isFocused) {
    if (!IsRunning() && state != LvReportState::LvPause) return;
    Send(Shared(isFocused ? events::game_foreground : events::game_background));
}

EventRecord& LevelReport::Shared(const EventSchema& schema) {
    EventRecord& record = reports.GetNewReportJsonData(schema, false);
    record.mode_level = levelId;
    return record;
}

void LevelReport::Send(EventRecord& record) {
    record.mode_name = AppSetting::Instance().mineGameModelName;
    record._duration = timer.TotalSeconds();
    reports.NewReportCustomize(record);
}

void LevelReport::SendStep(int seconds) {
    EventRecord& record = Shared(events::level_gaming);
    record.mode_name = AppSetting::Instance().mineGameModelName;
    // Send() would put the total here instead of the step.
    record._duration = seconds;
    reports.NewReportCustomize(record);
}

void LevelReport::ReportNotRunning() { ReportError(fmt::format("上报不合规：关卡未开始{}", ToName(state))); }

void LevelReport::ReportError(std::string text) {
    EventRecord& record = reports.GetNewReportJsonData(events::login_nethttperror);
    record.login_uid = std::move(text);
    reports.NewReport(record);
}

}  // namespace sdk
