#pragma once
#include "engine/core/args.h"
#include "engine/core/json_node.h"
#include "framework/account/login_report.h"
#include "framework/updates/kept_component.h"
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

/// Tells the platform's statistics what is played, and for how long.
///
///     ReportManager& reports = ReportManager::Instance();
///     EventRecord& get = reports.GetNewReportJsonData(events::item_get);
///     get.item_id = 3;
///     reports.NewReport(get);
class ReportManager : public Component, public KeptComponent<ReportManager>, public ReportOperations {
public:
    static constexpr std::string_view ObjectName = "ZelSDKManager";

    UseReportType useReportType = UseReportType::ALL;
    /// The level that events of videos name.
    int mode_Level = 0;

    // ---- events with properties

    /// The event's shared record. Uncleared it still has what others have written into it.
    EventRecord& GetNewReportJsonData(const EventSchema& event, bool ClearProperties = true);
    /// Sends any event but those of levels, with the name of the present mode if it tells one.
    void NewReport(EventRecord& record);
    /// Sends it as it is.
    void NewReportCustomize(const EventRecord& record);
    /// For those who advertise the application: what it tells is marked "att", and goes out whatever else is sent.
    void ReportAttEvent(std::string_view event, Json properties) const;

    // ---- the game and its modes

    void StartMineGame();
    /// The mode before ends. Leaving all modes is MineGameModel::None.
    void StartGameModel(MineGameModel mode) { StartGameModel(ToName(mode)); }
    /// Modes may have other names than the common ones.
    void StartGameModel(std::string_view name);
    /// How long the application took to its first game.
    void ReportGameStartTimes();

    // ---- the level that is played: `mode_level` of game_start is its number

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
    /// It has begun, and neither stands still nor is over.
    bool IsLevelRunning() const { return level.State() == LvReportState::LvRunning; }
    /// Whole seconds that it has been played.
    int lvTimes() const { return level.TotalSeconds(); }

    // ---- rewarded videos, by the name of their place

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
    /// The button of a video: 1 made, 2 ready, 3 pressed.
    void TrackVideo(int stage) const { TrackVideoStatic(stage); }

    // ---- screens, and what went wrong

    void NewReportOpenUI(std::string_view screen, std::string_view lastScreen);
    void NewReportCloseUI(std::string_view screen);
    void Reportclient_error(int id, std::string_view text);
    /// Who is logged in has changed.
    void ReportLoginUserIDChange(std::string_view before, std::string_view now);
    void ReportSaveUserData(std::string_view user);
    /// A step of the login, or of bringing the player's data in step. The event is one of the "login_..." ones.
    void ReportLogin(std::string_view event, const LoginReport& report);
    void ReportGMToolOpen() { ReportActivity("gmtool_open"); }
    void ReportGMLogOpen() { ReportActivity("gmtool_showlog"); }
    void ReportGetDType() { ReportActivity("GetDomain_illegal"); }

    // ---- events with a label and a number

    void ReportEvent(std::string_view event, std::string_view label, int count = 0);
    /// At most once on this installation.
    void OnEvenToOnlyOnce(std::string_view event, std::string_view label, int count = 1);
    /// A level that has no events with properties. With them these go out by themselves.
    void StartLevel(int levelId);
    void OverLevel(int levelId, bool isCompleted);
    /// A video was watched to its end, for "Flag1", "Flag2" or "Flag3".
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

    /// The event for the game, and again for its present mode.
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
