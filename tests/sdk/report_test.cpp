/*
 * Checks how level, mode, game and login reports become the events that reach the platform. The
 * first two tests turn records into JSON on their own. The others use the Reports fixture, where
 * Play splits a course into words and either lets frames run or passes the word to Do, which calls
 * the report manager or sends it a message. TestPlatform collects what the manager sends, and
 * LevelEvents or TakeEvents reads and empties that list as event:value, with one property chosen
 * by the test.
 */
#include "engine/core/json.h"
#include "framework/messages/global_event_type.h"
#include "sdk/report/report_manager.h"
#include "tests/sdk/sdk_test.h"

namespace sdk {
namespace {

// An unset property is left out, while a zero is written, as mode_level shows. The output does not
// follow the order of assignment, and a record with nothing set gives an empty text, not {}.
TEST(EventRecord, HasOnlySetPropertiesOfItsEvent) {
    EventRecord start(events::game_start);
    EXPECT_EQ(start.ToJson(), "");
    start.game_name = "Garden";
    start.mode_name = "a \"quoted\"\nname";
    start.mode_level = 0;
    start.item_id = 7;  // no property of this event
    EXPECT_EQ(start.ToJson(), R"({"mode_level":0,"mode_name":"a \"quoted\"\nname","game_name":"Garden"})");
    start.ClearProperties();
    EXPECT_EQ(start.ToJson(), R"({"game_name":"Garden"})");
}

TEST(EventRecord, OtherRecordsAreWrittenAsTexts) {
    for (const auto& [record, told] : {std::pair(R"({"bed":12,"share":0.5,"isWet":true,"rose":"","by":"\"Ann\""})",
                                                 R"({"bed":"12","share":"0.5","isWet":"True","by":"\"Ann\""})"),
                                       {R"({"rose":""})", "{}"},
                                       {"null", ""}})
        EXPECT_EQ(ToNewReportJsonProperties(*ParseJson(record)), told);
}

class Reports : public SdkTest {
protected:
    Reports() {
        // Both lists are emptied after this start, so that a test compares only what its own
        // course causes.
        reports.StartGameModel(MineGameModel::LevelModel);
        platform->events.clear();
        platform->oldEvents.clear();
    }

    /// Plays words like "start:12 60 fail revive"; a number is that many seconds.
    void Play(std::string_view course) {
        for (const std::string_view word : Split(course, ' ')) {
            if (const auto seconds = ParseNumber<int32_t>(word))
                RunFrames(*seconds * 2, .5);
            else
                Do(word.substr(0, word.find(':')), ParseNumber<int32_t>(word.substr(word.find(':') + 1)).value_or(0));
        }
    }

    // Only "start" uses the level; the end events leave it unset. A word that matches no branch
    // does nothing.
    void Do(std::string_view what, int level) {
        const auto record = [this](const EventSchema& event) -> EventRecord& {
            return reports.GetNewReportJsonData(event);
        };
        if (what == "start") {
            EventRecord& start = record(events::game_start);
            start.mode_level = level;
            reports.NewReportGameStart(start);
        }
        if (what == "pause") reports.NewReportGamePause(record(events::game_pause));
        if (what == "continue") reports.NewReportGameContinue(record(events::game_continue));
        if (what == "fail") reports.NewReportGameFail(record(events::game_fail));
        if (what == "revive") reports.NewReportGameRevive(record(events::game_revive));
        if (what == "complete") reports.NewReportGameComplete(record(events::game_complete));
        if (what == "skip") reports.NewReportGameSkip(record(events::game_skip));
        if (what == "quit") reports.NewReportGameQuit();
        if (what == "hold") MsgDispatcher::SendMessage(GlobalEventType::NewGamePause, true);
        if (what == "release") MsgDispatcher::SendMessage(GlobalEventType::NewGamePause, false);
        if (what == "away") MsgDispatcher::SendMessage(GlobalEventType::GameFocus, false);
        if (what == "back") MsgDispatcher::SendMessage(GlobalEventType::GameFocus, true);
        if (what == "exit") MsgDispatcher::SendMessage(GlobalEventType::MineGameExitLogic);
        if (what == "clear") MsgDispatcher::ClearEvent();
    }

    /// Returns the events sent for the level, without the playing time of the mode.
    std::string LevelEvents(std::string_view property) {
        // The mode's time would mix into the expected texts. It is lost here, so a test that needs
        // mode_gaming calls TakeEvents directly.
        std::erase_if(platform->events, [](const auto& event) { return event.first == "mode_gaming"; });
        return platform->TakeEvents(property);
    }

    ReportManager& reports = ReportManager::Instance();
};

TEST_F(Reports, FollowALevelFromItsStartToItsEnd) {
    // Playing time is sent in pieces of 30 seconds with the rest at the end: 65 gives 30, 30 and
    // 5, and the end event carries the sum. Time between fail and revive is not counted, so 10,
    // fail, 50, revive, 5 ends with 15. A piece of zero seconds is not sent, and holding a paused
    // level adds no second game_pause.
    constexpr std::pair<std::string_view, std::string_view> courses[] = {
        {"start:12 65 complete", "game_start level_gaming:30 level_gaming:30 level_gaming:5 game_complete:65"},
        {"start 10 fail 50 revive 5 complete",
         "game_start level_gaming:10 game_fail:10 game_revive:10 level_gaming:5 game_complete:15"},
        {"start 3 pause 40 hold release continue 2 complete",
         "game_start level_gaming:3 game_pause:3 game_continue:3 level_gaming:2 game_complete:5"},
        {"start 3 hold 9 release 2 skip",
         "game_start level_gaming:3 game_pause:3 game_continue:3 level_gaming:2 game_skip:5"},
        {"start 1 quit continue skip", "game_start level_gaming:1 game_pause:1 game_continue:1 game_skip:1"},
        {"start away back exit", "game_start game_background:0 game_foreground:0"},
        {"start 4 start 2 exit", "game_start level_gaming:4 game_start level_gaming:2"},
        {"skip", "game_skip:0"},
        {"start clear 3 hold exit", "game_start level_gaming:3 game_pause:3"},
    };
    for (const auto& [course, events] : courses) {
        Play(course);
        EXPECT_EQ(LevelEvents("_duration"), events) << course;
        // Ends a level that the course left open and discards its events, so that nothing runs
        // over into the next course.
        Play("exit");
        LevelEvents("");
    }
}

// The error carries its reason in login_uid: a revival must follow a reported failure, and a level
// that is already held counts as not started for a second pause.
TEST_F(Reports, ReplaceInvalidEventsByAnError) {
    Play("start revive hold pause");
    EXPECT_EQ(LevelEvents("login_uid"),
              "game_start login_nethttperror:上报不合规：复活必须在失败上报后面 game_pause "
              "login_nethttperror:上报不合规：关卡未开始LvPause");
}

// The 4 seconds of level 7 are sent before game_start:8 and still carry level 7. A change of mode
// works alike: level_gaming names the old mode and precedes mode_start.
TEST_F(Reports, GiveTheSecondsBeforeANewLevelToTheOldOne) {
    Play("start:7 4 start:8 2 complete");
    EXPECT_EQ(LevelEvents("mode_level"), "game_start:7 level_gaming:7 game_start:8 level_gaming:8 game_complete");
    Play("start 4");
    reports.StartGameModel("Night");
    EXPECT_EQ(LevelEvents("mode_name"), "game_start:LevelModel level_gaming:LevelModel mode_start:Night");
}

// A level's own end event, levelovertimes, comes only with success, so a failure gives two older
// events instead of three.
TEST_F(Reports, SendTheOlderEventsOfALevelToo) {
    Play("start:12 complete start fail");
    EXPECT_THAT(platform->oldEvents,
                testing::ElementsAre("starttimes:Garden", "starttimes_Garden:LevelModel", "levelstarttimes_Garden:12",
                                     "overtimes:Garden", "overtimes_Garden:LevelModel", "levelovertimes_Garden:0",
                                     "starttimes:Garden", "starttimes_Garden:LevelModel", "levelstarttimes_Garden:0",
                                     "overtimes:Garden", "overtimes_Garden:LevelModel"));

    platform->oldEvents.clear();
    reports.StartLevel(3);
    reports.OverLevel(3, true);
    reports.OverLevel(4, false);
    EXPECT_THAT(platform->oldEvents,
                testing::ElementsAre("starttimes:Garden", "starttimes_Garden:LevelModel", "levelstarttimes_Garden:3",
                                     "overtimes:Garden", "overtimes_Garden:LevelModel", "levelovertimes_Garden:3",
                                     "overtimes:Garden", "overtimes_Garden:LevelModel"));
}

// Twenty frames give mode_gaming:10, and the frame of 5 seconds adds nothing. Night then lasts 2
// seconds, so the whole game has 10 + 2 = 12.
TEST_F(Reports, MeasureGamesAndModesAndNoTimeSpentElsewhere) {
    reports.StartMineGame();
    EXPECT_EQ(platform->TakeEvents("game_name_last"), "start");
    RunFrames(20, .5);
    RunFrames(1, 5);  // the window was away
    reports.StartGameModel("Night");
    EXPECT_EQ(platform->TakeEvents("_duration"), "mode_gaming:10 mode_start");
    RunFrames(4, .5);
    Play("exit");
    EXPECT_EQ(platform->TakeEvents("_duration"), "gaming:12 mode_gaming:2");

    AppSetting::Instance().MineGameName = "Parking";
    reports.StartMineGame();
    EXPECT_EQ(platform->TakeEvents("game_name_last"), "start:Garden");
}

// An earlier user that is empty is written as 空 ("empty"), and a change to the same user sends
// nothing.
TEST_F(Reports, SayWhoIsLoggedIn) {
    reports.ReportLoginUserIDChange("", "4711");
    reports.ReportLoginUserIDChange("4711", "4711");
    reports.ReportLoginUserIDChange("4711", "");
    EXPECT_EQ(platform->TakeEvents("login_lastuid"), "login_userid_change:空 login_userid_change:4711");

    reports.ReportSaveUserData("4711");
    EXPECT_EQ(platform->TakeEvents("kavra_data_info"), "kavra_save_userdata:4711");

    reports.ReportLogin("login_SynDatachangeuser", {.login_uid = "4711", .login_lastuid = "12"});
    reports.ReportLogin("login_nethttperror", {.login_uid = "timeout", .login_errorcode = 28});
    // TakeEvents has emptied the list above, so the two logins stand at 0 and 1. The second has no
    // login_lastuid: nothing is carried over from the first.
    EXPECT_EQ(platform->events[0].second, R"({"login_uid":"4711","login_lastuid":"12","game_name":"Garden"})");
    EXPECT_EQ(platform->events[1].second, R"({"login_uid":"timeout","login_errorcode":28,"game_name":"Garden"})");
}

}  // namespace
}  // namespace sdk
