/*
 * Reports what happens in a game in two forms: records with JSON properties, which mostly depend
 * on UsesNew(), and events with a label and a number, which depend on UsesOld(). Many calls serve
 * both forms, so each helper checks its own switch. For a record, a method asks
 * GetNewReportJsonData() for the reused record of an event, fills it in and passes it on to be
 * sent. Level events go through LevelReport, which checks their order first. Step() supplies the
 * real time that the game, mode and level timers add up, and Created() subscribes to the pause,
 * focus and exit messages that control them.
 */
#include "sdk/report/report_manager.h"

#include "engine/core/json.h"
#include "engine/platform/process.h"
#include "framework/log/c_log.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/app_setting.h"
#include "framework/settings/global_data.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/services/cash_data.h"

#include <algorithm>

namespace sdk {

namespace {
const std::string& Game() { return AppSetting::Instance().MineGameName; }
const std::string& Mode() { return AppSetting::Instance().mineGameModelName; }
// The name "None" stands for no mode. The mode timer isn't started then, and the label events for
// a mode are left out.
bool HasMode() { return Mode() != "None"; }
/// Whether the current mode is played level by level. The names of all such modes end with "LevelModel".
bool HasLevels() { return Mode().ends_with("LevelModel"); }

constexpr std::string_view nobody = "空";

// The table holds addresses, so building it doesn't depend on whether the schemas are already
// initialized. Their keys are read only when ReportLogin() searches it.
const EventSchema* const loginSteps[] = {&events::login_startsyndata,
                                         &events::login_SynDatachangeuser,
                                         &events::login_focusupdate,
                                         &events::login_focusupload,
                                         &events::login_synData_needUpdateData,
                                         &events::login_syndata_needuploaddata,
                                         &events::login_syndata_actionsuccess,
                                         &events::login_nethttperror};
}  // namespace

void ReportManager::Created() {
    MsgDispatcher::AddLastingListener(GlobalEventType::NewGamePause, Bind<&ReportManager::OnPause>(this));
    MsgDispatcher::AddLastingListener(GlobalEventType::GameFocus, Bind<&ReportManager::OnFocus>(this));
    MsgDispatcher::AddLastingListener(GlobalEventType::MineGameExitLogic, Bind<&ReportManager::OnGameExit>(this));
}

void ReportManager::Step(float) {
    // The exchange returns the previous time and stores the new one: with lastTime at 10.0 and now
    // at 10.5, seconds is 0.5 and lastTime becomes 10.5. A long gap is dropped by the timers,
    // which ignore frames above one second.
    const double now = Frame::Current().realTime, seconds = now - std::exchange(lastTime, now);
    gameTimer.Update(seconds);
    modeTimer.Update(seconds);
    level.Update(seconds);
}

void ReportManager::OnPause(const Args* args) {
    const bool isPaused = args->Get<bool>(0);
    for (PlayTimer* timer : {&gameTimer, &modeTimer}) isPaused ? timer->Pause() : timer->Continue();
    // A level that the game paused itself must stay paused when the framework resumes, so it isn't
    // told about either change.
    if (!level.IsGamePause) level.GamePause(isPaused);
}

void ReportManager::OnFocus(const Args* args) { level.GameFocus(args->Get<bool>(0)); }

void ReportManager::OnGameExit(const Args*) {
    // Stopping sends the remaining whole seconds and clears the total. Later frames don't count
    // until the timer is started again.
    gameTimer.Stop();
    modeTimer.Stop();
    level.Stop();
}

// ---- events with properties

EventRecord& ReportManager::GetNewReportJsonData(const EventSchema& event, bool ClearProperties) {
    // There is one record per schema, created at the first request and returned again afterwards.
    // Fill it and send it before requesting the same event again, since that request clears the
    // properties by default.
    EventRecord& record = records.try_emplace(&event, event).first->second;
    record.game_name = Game();
    if (ClearProperties) record.ClearProperties();
    return record;
}

void ReportManager::NewReport(EventRecord& record) {
    // Not every schema has a mode name. Callers that set it themselves, such as LevelReport, use
    // NewReportCustomize() directly.
    if (record.schema->properties.Has("mode_name")) record.mode_name = Mode();
    NewReportCustomize(record);
}

void ReportManager::NewReportCustomize(const EventRecord& record) {
    if (!UsesNew()) return;
    const std::string json = record.ToJson();
    CLog::ReportLog(fmt::format("上报：OnNewEvent:key[{}]--JsonProperties[{} bytes]", record.schema->key, json.size()));
    OnNewEvent(record.schema->key, json);
}

void ReportManager::SendOnce(const EventRecord& record) {
    if (UsesNew()) OnNewEventOnlyOnce(record.schema->key, record.ToJson());
}

void ReportManager::ReportAttEvent(std::string_view event, Json properties) const {
    // The properties are passed by value, so the mark doesn't appear in the caller's object.
    properties["att"] = true;
    OnNewEvent(event, properties.dump());
}

// ---- the game and its modes

void ReportManager::StartMineGame() {
    // Loading comes first because ReportGameStart() reads this data, changes it and saves it.
    CashDataUtility::Instance().LoadCashData();
    OnEvenToOnlyOnce("playpeople", Game());
    if (UsesNew()) ReportGameStart();
    gameTimer.Start();
}

void ReportManager::ReportGameStart() {
    CashDataUtility& known = CashDataUtility::Instance();
    GlobalCashData& data = known.SDKGlobalCashData;
    // Each game is listed once, so game_total is the number of different games played. With A and
    // B listed, starting C reports 3, and starting A again still reports 3.
    if (std::ranges::find(data.GameIsplayed, Game()) == data.GameIsplayed.end()) data.GameIsplayed.push_back(Game());
    EventRecord& first = GetNewReportJsonData(events::start_first);
    first.game_total = int(data.GameIsplayed.size());
    SendOnce(first);
    EventRecord& start = GetNewReportJsonData(events::start);
    // The exchange reports the game started before this one and remembers the current one. After
    // A, starting B reports A and stores B, which the save below keeps for the next start.
    start.game_name_last = std::exchange(data.lastGameName, Game());
    NewReportCustomize(start);
    known.SaveGlobalCashData();
}

void ReportManager::StartGameModel(std::string_view name) {
    if (name.empty()) return CLog::Error("切换模式失败，模式名称为空字符串");
    // The open times must be closed before the name changes, because the reports read the current
    // mode name when they are sent.
    level.EndMode();
    if (HasMode()) modeTimer.Stop();
    AppSetting::Instance().mineGameModelName = name;
    CLog::ReportLog(fmt::format("开始模式[{}]", name));
    OnEvenToOnlyOnce("playpeople_" + Game(), name);
    NewReport(GetNewReportJsonData(events::mode_start));
    AdsManager::Instance().GameName = Game() + "," + Mode();
    if (HasMode()) modeTimer.Start();
}

void ReportManager::ReportGameStartTimes() {
    // Only the first call on this manager reports. The stored flag below separates the very first
    // start from later ones.
    if (std::exchange(isStartReported, true)) return;
    const bool isFirst = GlobalData::IsFirstStart.Get() == 0;
    if (isFirst) {
        GlobalData::IsFirstStart.Set(1);
        UserDataPrefs::OnSave();
    }
    // The seconds are cut to a whole number and become part of the label: 7.8 seconds gives
    // "firstOpentimes_7" at the first start and "Opentimes_7" later.
    ReportEvent("OpenTime", fmt::format("{}{}", isFirst ? "firstOpentimes_" : "Opentimes_", int(SecondsSinceStart())));
}

void ReportManager::ReportGameTime(int seconds) {
    ReportDuration("playtime", Game(), seconds);
    EventRecord& record = GetNewReportJsonData(events::gaming);
    record._duration = seconds;
    NewReportCustomize(record);
}

void ReportManager::ReportModeTime(int seconds) {
    EventRecord& record = GetNewReportJsonData(events::mode_gaming);
    record._duration = seconds;
    NewReport(record);
    ReportDuration("playtime_" + Game(), Mode(), seconds);
}

// ---- the current level

void ReportManager::NewReportGameStart(EventRecord& record) {
    // This stands before the check because the label events have their own switch. A missing level
    // number counts as 0.
    StartLevel(record.mode_level.value_or(0));
    if (!UsesNew()) return;
    // Kept for ReportVideoEvent(), which adds the number of the last started level to its events.
    mode_Level = record.mode_level.value_or(0);
    level.Start(record);
}

void ReportManager::NewReportGameFail(EventRecord& record) {
    OverLevel(record.mode_level.value_or(0), false);
    if (UsesNew()) level.Fail(record);
}

void ReportManager::NewReportGameComplete(EventRecord& record) {
    OverLevel(record.mode_level.value_or(0), true);
    if (UsesNew()) level.Finish(record);
}

void ReportManager::NewReportGamePause(EventRecord& record) {
    if (!UsesNew()) return;
    // The flag must be set before the call, because Pause() clears it again if the level isn't
    // running.
    level.IsGamePause = true;
    level.Pause(record);
}

void ReportManager::NewReportGameContinue(EventRecord& record) {
    if (!UsesNew()) return;
    // From here on, framework pauses reach the level again.
    level.IsGamePause = false;
    level.Continue(record);
}

void ReportManager::NewReportGameProgress(EventRecord& record) {
    if (UsesNew()) level.Tell(record);
}
void ReportManager::NewReportGameFoul(EventRecord& record) {
    if (UsesNew()) level.Tell(record);
}
void ReportManager::NewReportGameRevive(EventRecord& record) {
    if (UsesNew()) level.Revive(record);
}
void ReportManager::NewReportGameDraw(EventRecord& record) {
    if (UsesNew()) level.Finish(record);
}
void ReportManager::NewReportGameSkip(EventRecord& record) {
    if (UsesNew()) level.Skip(record);
}

// ---- videos, screens and errors

void ReportManager::ReportVideoEvent(const EventSchema& event, std::string_view video, std::string_view param1,
                                     std::string_view param2) {
    EventRecord& record = GetNewReportJsonData(event);
    record.video_name = video;
    record.video_param1 = param1;
    record.video_param2 = param2;
    record.mode_level = mode_Level;
    NewReport(record);
}

void ReportManager::NewReportOpenUI(std::string_view screen, std::string_view lastScreen) {
    EventRecord& record = GetNewReportJsonData(events::ui_open);
    record.ui_name = screen;
    record.ui_name_last = lastScreen;
    NewReportCustomize(record);
}

void ReportManager::NewReportCloseUI(std::string_view screen) {
    EventRecord& record = GetNewReportJsonData(events::ui_close);
    record.ui_name = screen;
    NewReportCustomize(record);
}

void ReportManager::Reportclient_error(int id, std::string_view text) {
    EventRecord& record = GetNewReportJsonData(events::kavra_error);
    record.kavra_errorid = id;
    record.kavra_errormsg = text;
    NewReportCustomize(record);
}

void ReportManager::ReportLoginUserIDChange(std::string_view before, std::string_view now) {
    // An unchanged ID is not reported, but an empty previous ID always is. From "" to "b", the
    // record names the placeholder as the last user and "b" as the new one.
    if (!before.empty() && before == now) return;
    EventRecord& record = GetNewReportJsonData(events::login_userid_change);
    record.login_lastuid = before.empty() ? nobody : before;
    record.login_uid = now.empty() ? nobody : now;
    NewReportCustomize(record);
}

void ReportManager::ReportSaveUserData(std::string_view user) {
    EventRecord& record = GetNewReportJsonData(events::kavra_save_userdata);
    record.kavra_data_info = user;
    NewReportCustomize(record);
}

void ReportManager::ReportLogin(std::string_view event, const LoginReport& report) {
    // The search compares the text with the key of each schema. An unknown name is logged and
    // nothing is sent.
    const auto step = std::ranges::find(loginSteps, event, &EventSchema::key);
    if (step == std::end(loginSteps)) return CLog::Error(fmt::format("{} is not an event of the login", event));
    EventRecord& record = GetNewReportJsonData(**step);
    record.login_uid = report.login_uid;
    record.login_lastuid = report.login_lastuid.value_or("");
    record.login_keys = report.login_keys.value_or("");
    record.login_errorcode = report.login_errorcode;
    record.login_isnewplayer = report.login_isnewplayer;
    record.login_isfocusupdate = report.login_isfocusupdate;
    NewReportCustomize(record);
}

void ReportManager::ReportActivity(std::string_view name) {
    EventRecord& record = GetNewReportJsonData(events::activity_start);
    record.activity_name = name;
    NewReportCustomize(record);
}

// ---- events with a label and a number

void ReportManager::ReportEvent(std::string_view event, std::string_view label, int count) {
    if (!UsesOld() || event.empty()) return;
    // A count of 0 means that the event has no number, so the form without one is used.
    if (count == 0)
        OnEvent(event, label);
    else
        OnEvent(event, label, count);
}

void ReportManager::OnEvenToOnlyOnce(std::string_view event, std::string_view label, int count) {
    if (UsesOld()) OnEventOnlyOnce(event, label, count);
}

void ReportManager::ReportForGameAndMode(std::string_view event) {
    // For the event "starttimes", game G and mode M, this sends "starttimes" with label G, then
    // "starttimes_G" with label M.
    ReportEvent(event, Game());
    if (HasMode()) ReportEvent(fmt::format("{}_{}", event, Game()), Mode());
}

void ReportManager::ReportDuration(std::string_view event, std::string_view label, int seconds) {
    if (!UsesOld()) return;
    if (label.empty())
        OnEventDuration(event, seconds * 1000);
    else
        OnEventDuration(event, label, seconds * 1000);
}

void ReportManager::StartLevel(int levelId) {
    ReportForGameAndMode("starttimes");
    // Level numbers are reported only for modes played level by level. Each start counts in the
    // first event, while the second is sent through the send-once path.
    if (!HasLevels()) return;
    ReportEvent("levelstarttimes_" + Game(), std::to_string(levelId));
    OnEvenToOnlyOnce("levelFirststarttimes_" + Game(), std::to_string(levelId));
}

void ReportManager::OverLevel(int levelId, bool isCompleted) {
    ReportForGameAndMode("overtimes");
    // A failed level counts only in the totals above. The events with its number are kept for
    // completed levels.
    if (!isCompleted || !HasLevels()) return;
    ReportEvent("levelovertimes_" + Game(), std::to_string(levelId));
    OnEvenToOnlyOnce("levelFirstovertimes_" + Game(), std::to_string(levelId));
}

void ReportManager::ReportVideo(std::string_view flag) {
    // Each flag selects one event name. Any other flag reports nothing.
    if (flag == "Flag1") ReportForGameAndMode("videoreward");
    if (flag == "Flag2") ReportForGameAndMode("videoalive");
    if (flag == "Flag3") ReportForGameAndMode("videounlock");
}

}  // namespace sdk
