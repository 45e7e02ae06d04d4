#pragma once
#include "engine/core/args.h"
#include "engine/core/json_node.h"
#include "framework/account/login_report.h"
#include "framework/updates/singleton_component.h"
#include "sdk/bridge/operations.h"
#include "sdk/report/events.h"
#include "sdk/report/level_report.h"

#include <map>
#include <string>
#include <string_view>

namespace sdk {

/// Which events are sent: the older ones with a label and a number, the newer ones with properties, or both.
enum class UseReportType { OldReport, NewReport, ALL };

enum class MineGameModel { None, LevelModel, InterminableModel, PVPModel, Customize };
constexpr NameTable<MineGameModel, 5> NamesOf(MineGameModel) {
    return {{{MineGameModel::None, "None"},
             {MineGameModel::LevelModel, "LevelModel"},
             {MineGameModel::InterminableModel, "InterminableModel"},
             {MineGameModel::PVPModel, "PVPModel"},
             {MineGameModel::Customize, "Customize"}}};
}

/// Reports to the platform's statistics what is played, and for how long.
///
///     ReportManager& reports = ReportManager::Instance();
///     EventRecord& get = reports.GetNewReportJsonData(events::item_get);
///     get.item_id = 3;
///     reports.NewReport(get);
class ReportManager : public Component, public SingletonComponent<ReportManager>, public ReportOperations {
public:
    static constexpr std::string_view ObjectName = "ZelSDKManager";

    UseReportType useReportType = UseReportType::ALL;
    /// Number of the current level, sent with the events of rewarded videos.
    int mode_Level = 0;

    // ---- events with properties

    /// Returns the record of an event, to be filled and sent. Each event has only one record: if it isn't cleared, it
    /// still contains all properties set earlier.
    EventRecord& GetNewReportJsonData(const EventSchema& event, bool ClearProperties = true);
    /// Sends any event except those of levels. Fills in the name of the current mode if the event has that property.
    void NewReport(EventRecord& record);
    /// Sends the record as it is, without filling in the current mode as NewReport() does.
    void NewReportCustomize(const EventRecord& record);
    /// Sends an event for advertisers of the application: marked with "att", and regardless of `useReportType`.
    void ReportAttEvent(std::string_view event, Json properties) const;

    // ---- the game and its modes

    void StartMineGame();
    /// Ends the current mode and starts another. MineGameModel::None stands for no mode.
    void StartGameModel(MineGameModel mode) { StartGameModel(ToName(mode)); }
    /// Ends the current mode and starts the one with this name, which needn't be in MineGameModel.
    void StartGameModel(std::string_view name);
    /// Reports how long the application took to start its first game.
    void ReportGameStartTimes();

    // ---- the current level; `mode_level` of game_start is its number

    void NewReportGameStart(EventRecord& game_start);
    void NewReportGamePause(EventRecord& game_pause);
    void NewReportGameContinue(EventRecord& game_continue);
    void NewReportGameProgress(EventRecord& game_progress);
    void NewReportGameFoul(EventRecord& game_foul);
    void NewReportGameFail(EventRecord& game_fail);
    void NewReportGameRevive(EventRecord& game_revive);
    void NewReportGameComplete(EventRecord& game_complete);
    void NewReportGameDraw(EventRecord& game_draw);
    void NewReportGameSkip(EventRecord& game_skip);
    void NewReportGameQuit() { level.Quit(); }
    /// Whether the level has started and is neither paused nor over.
    bool IsLevelRunning() const { return level.State() == LvReportState::LvRunning; }
    /// How long the level has been played, in whole seconds.
    int lvTimes() const { return level.TotalSeconds(); }

    // ---- rewarded videos, by the name of their placement

    void NewReportVideoUnable(std::string_view video) { ReportVideoEvent(events::video_unable, video); }
    void NewReportVideoNoAds(std::string_view video) { ReportVideoEvent(events::video_noAds, video); }
    void NewReportVideoShow(std::string_view video, std::string_view param1, std::string_view param2) {
        ReportVideoEvent(events::video_show, video, param1, param2);
    }
    void NewReportVideoClick(std::string_view video, std::string_view param1, std::string_view param2) {
        ReportVideoEvent(events::video_click, video, param1, param2);
    }
    void NewReportVideoPlay(std::string_view video, std::string_view param1, std::string_view param2) {
        ReportVideoEvent(events::video_play, video, param1, param2);
    }
    void NewReportVideoSuccess(std::string_view video, std::string_view param1, std::string_view param2) {
        ReportVideoEvent(events::video_success, video, param1, param2);
    }
    void NewReportVideoFail(std::string_view video, std::string_view param1, std::string_view param2) {
        ReportVideoEvent(events::video_fail, video, param1, param2);
    }
    /// Reports a stage of a video button: 1 created, 2 ready, 3 pressed.
    void TrackVideo(int stage) const { TrackVideoStatic(stage); }

    // ---- screens and errors

    void NewReportOpenUI(std::string_view screen, std::string_view lastScreen);
    void NewReportCloseUI(std::string_view screen);
    void Reportclient_error(int id, std::string_view text);
    /// Reports that a different user is logged in. An empty id stands for nobody.
    void ReportLoginUserIDChange(std::string_view before, std::string_view now);
    void ReportSaveUserData(std::string_view user);
    /// Reports a step of the login or of the synchronisation of player data. `event` is one of the "login_..." events.
    void ReportLogin(std::string_view event, const LoginReport& report);
    void ReportGMToolOpen() { ReportActivity("gmtool_open"); }
    void ReportGMLogOpen() { ReportActivity("gmtool_showlog"); }
    void ReportGetDType() { ReportActivity("GetDomain_illegal"); }

    // ---- events with a label and a number

    void ReportEvent(std::string_view event, std::string_view label, int count = 0);
    /// Reports the event at most once per installation.
    void OnEvenToOnlyOnce(std::string_view event, std::string_view label, int count = 1);
    /// Reports the start of a level by events with a label and a number; OverLevel() reports its end.
    /// NewReportGameStart(), NewReportGameFail() and NewReportGameComplete() call them themselves.
    void StartLevel(int levelId);
    void OverLevel(int levelId, bool isCompleted);
    /// Reports a video that was watched to the end. `flag` is "Flag1", "Flag2" or "Flag3".
    void ReportVideo(std::string_view flag);

private:
    friend class LevelReport;

    void Created() override;
    void Step(float seconds) override;

    void OnPause(const Args* args);
    void OnFocus(const Args* args);
    void OnGameExit(const Args* args);

    bool UsesOld() const { return useReportType != UseReportType::NewReport; }
    bool UsesNew() const { return useReportType != UseReportType::OldReport; }
    void SendOnce(const EventRecord& record);
    void ReportGameStart();

    /// Reports the event for the game, and again for its current mode.
    void ReportForGameAndMode(std::string_view event);
    void ReportDuration(std::string_view event, std::string_view label, int seconds);

    void ReportGameTime(int seconds);
    void ReportModeTime(int seconds);
    void ReportVideoEvent(const EventSchema& event, std::string_view video, std::string_view param1 = "",
                          std::string_view param2 = "");
    void ReportActivity(std::string_view name);

    std::map<const EventSchema*, EventRecord> records;
    PlayTimer gameTimer{[this](int seconds) { ReportGameTime(seconds); }};
    PlayTimer modeTimer{[this](int seconds) { ReportModeTime(seconds); }};
    LevelReport level{*this};
    double lastTime = Frame::Current().realTime;
    bool isStartReported = false;
};

}  // namespace sdk
