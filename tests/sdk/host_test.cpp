/*
 * Covers the desktop side of the SDK, from its stored records up to its pages on screen. The
 * `Host` tests work on single objects and move the clock or rewrite their file. `HostOverlayTest`
 * starts the application through `StartSdk` and operates it with keys and taps, while `ScreenTest`
 * installs a `TestPlatform`, whose answers a test can set. Settings reach the desktop platform
 * through platform.json in the data folder. Answers and pages often need some frames, so the
 * driver has to run between an action and its check.
 */
#include "engine/application/application.h"
#include "engine/core/strings.h"
#include "engine/debug/driver.h"
#include "engine/platform/clipboard.h"
#include "engine/platform/files.h"
#include "engine/scene/template.h"
#include "engine/ui/image.h"
#include "engine/ui/input_block.h"
#include "engine/ui/text.h"
#include "framework/language/game_frame_lang.h"
#include "framework/messages/global_event_type.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/pause/game_frame_mono.h"
#include "framework/pause/pause_hold.h"
#include "framework/scenes/transition_anima.h"
#include "framework/screens/ui_module.h"
#include "framework/settings/global_data.h"
#include "framework/time/time_helper.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/ads/feed_ads.h"
#include "sdk/ads/i_zel_video_btn.h"
#include "sdk/host/installation.h"
#include "sdk/host/platform_file.h"
#include "sdk/report/report_manager.h"
#include "sdk/services/app_user_manager.h"
#include "sdk/services/evaluate_ui.h"
#include "sdk/services/idfa_mono.h"
#include "sdk/services/permission_mgr.h"
#include "sdk/services/sdk_extension.h"
#include "sdk/start/start_sdk.h"
#include "sdk/start/zel_sdk_manager.h"
#include "sdk/tools/notices.h"
#include "sdk/tools/redeem_codes.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "sdk/tools/tool_requests.h"
#include "tests/sdk/sdk_test.h"

#include <SDL_keycode.h>

#include <fstream>

namespace sdk {
namespace {

class Host : public GameTest {
protected:
    // In seconds, as `Clock::Advance` takes them; `Clock::Set` below takes milliseconds.
    static constexpr double day = 24 * 3600;
};

TEST_F(Host, KnowsItsFirstDayVersionAndCodes) {
    {
        // The scope ends this installation before `Restart`, so what the next one knows must come
        // from the stored record.
        Installation first("1.0");
        EXPECT_EQ(first.DaysSinceFirstLaunch(), 0);
        EXPECT_TRUE(first.IsFirstStartOfVersion());
        EXPECT_TRUE(first.Redeem("MOON"));
        EXPECT_FALSE(first.Redeem("MOON"));
    }
    Restart();
    Clock::Advance(2 * day);
    Installation later("1.1");
    EXPECT_EQ(later.DaysSinceFirstLaunch(), 2);
    EXPECT_EQ(later.Record().firstVersion, "1.0");
    EXPECT_EQ(later.Record().previousVersion, "1.0");
    EXPECT_TRUE(later.IsFirstStartOfVersion());
    EXPECT_FALSE(later.Redeem("MOON"));
    // Ten days back from two days after the first launch is eight days before it, which would give
    // -8.
    Clock::Set(Clock::WallTime() - int64_t(10 * day * 1000));
    EXPECT_EQ(later.DaysSinceFirstLaunch(), 0) << "the number must not be negative if the clock was set back";
}

TEST_F(Host, TakesOnlineParametersFromAFileThatMayChangeAtAnyTime) {
    PlatformFile file;
    EXPECT_EQ(file.Channel(), "desktop");
    auto time = std::filesystem::file_time_type::clock::now();
    // Each write gets a modification time one second later than the last, so that two writes in
    // quick succession differ in time. The temporary stream is closed at the end of its statement;
    // if it stayed open, its late flush would set the time anew.
    const auto write = [&](std::string_view text) {
        std::ofstream(folder + "/platform.json") << text;
        std::filesystem::last_write_time(folder + "/platform.json", time += std::chrono::seconds(1));
    };
    write(R"({"channel":"google2","country":"BR","onlineParameters":{"1003":"0_2_10","gm_tool_param":1}})");
    EXPECT_EQ(file.Channel(), "google2");
    EXPECT_EQ(file.Country(), "br") << "the games expect lower-case country codes";
    EXPECT_EQ(file.OnlineParameter("1003"), "0_2_10");
    EXPECT_EQ(file.OnlineParameter("gm_tool_param"), "1");
    EXPECT_EQ(file.OnlineParameter("other"), "");

    write("{\"channel\": ");
    EXPECT_EQ(file.OnlineParameter("1003"), "0_2_10") << "if the file is damaged, the previous values must stay";
    EXPECT_EQ(file.Channel(), "google2");
    // Two values were read after the damage, but the log has one line: the same damage isn't
    // reported at every read.
    EXPECT_EQ(log.Count("platform.json' are ignored"), 1);
}

/// The whole application with the platform, but without a game.
class HostOverlayTest : public testing::Test {
protected:
    HostOverlayTest()
        : driver({.start = [] {
              AppSetting::Instance().MineGameName = "Garden";
              StartSdk();
              GameFrameMono::Init();
          }}) {
        driver.Run(.5);
    }

    Driver driver;
    Tracked owner;
};

TEST_F(HostOverlayTest, DaysBeginAtMidnightOnThePlayersClock) {
    for (const char* zone : {"Europe/Berlin", "Asia/Shanghai", "America/Los_Angeles"}) {
        setenv("TZ", zone, 1);
        // The C library takes over a changed `TZ` for certain only after `tzset`. The zone is
        // removed again after the loop, so later tests don't run in the last one.
        tzset();
        EXPECT_EQ(TimeHelper::ToDateTime(SDKToolManager::Instance().GetServerTimeByServerTimeZone()), LocalNow())
            << zone;
    }
    unsetenv("TZ");
    tzset();
}

// The first Escape reaches the game as a back key and opens the dialog, the second closes it, and
// the third opens it again for `btnQuit`. Frame time is compared across a whole second with the
// dialog open, since it must not move at all.
TEST_F(HostOverlayTest, EscapeAsksAndTheGameStandsStillMeanwhile) {
    int backKeys = 0;
    MsgDispatcher::AddEventListener(GlobalEventType::AndroidBackKey, {&owner, [&](const Args*) { ++backKeys; }});
    driver.Press(SDLK_ESCAPE);
    driver.Run(1);
    EXPECT_TRUE(driver.IsShown("HostExitDialog/btnQuit"));
    const double time = Frame::Current().time;
    driver.Run(1);
    EXPECT_EQ(Frame::Current().time, time);

    driver.Press(SDLK_ESCAPE);
    driver.Run(1);
    EXPECT_FALSE(driver.IsShown("HostExitDialog"));
    EXPECT_EQ(backKeys, 1) << "the second key press must only close the dialog";
    EXPECT_GT(Frame::Current().time, time);

    driver.Press(SDLK_ESCAPE);
    driver.Run(1);
    EXPECT_TRUE(driver.Tap("HostExitDialog/btnQuit"));
    EXPECT_TRUE(Application::Instance().IsQuitting());
}

TEST_F(HostOverlayTest, EscapeAsksNothingInTheDarkBetweenTwoScenes) {
    TransitionAnima& cover = TransitionAnima::Instance();
    cover.Show();
    driver.Run(1);
    for (const bool isDark : {true, false}) {
        // The key is pressed right after the change begins, so the state before it counts: with
        // `Hide` just called the screen is still dark and no dialog opens, while with `Show` just
        // called it is still bright and the dialog opens.
        isDark ? cover.Hide() : cover.Show();
        driver.Press(SDLK_ESCAPE);
        driver.Run(1);
        EXPECT_EQ(driver.IsShown("HostExitDialog"), !isDark);
    }
}

TEST_F(HostOverlayTest, PagesWindowAndGamePauseIndependently) {
    // Optional, so that the game's own pause can begin in the second round and end while the page
    // is open.
    std::optional<PauseHold> game;
    for (const bool isGamePaused : {false, true}) {
        if (isGamePaused) game.emplace();
        driver.Press(SDLK_ESCAPE);
        driver.Run(1);
        // Minimises the window and restores it. The end of the window's pause must not end that of
        // the page.
        for (const bool isMinimised : {true, false}) Application::Instance().SetMinimised(isMinimised);
        EXPECT_TRUE(GameFrameEntry::IsPauseGame()) << "the game must stay paused while the page is open";
        EXPECT_TRUE(driver.Tap("HostExitDialog/btnStay"));
        driver.Run(1);
        EXPECT_EQ(GameFrameEntry::IsPauseGame(), isGamePaused);
    }
    driver.Press(SDLK_ESCAPE);
    driver.Run(1);
    game.reset();
    EXPECT_TRUE(GameFrameEntry::IsPauseGame())
        << "the game must stay paused while the page is open, even after its own pause ended";
    EXPECT_TRUE(driver.Tap("HostExitDialog/btnStay"));
    driver.Run(1);
    EXPECT_FALSE(GameFrameEntry::IsPauseGame());
}

TEST_F(HostOverlayTest, ItsFileConfiguresPagesAndCodes) {
    EXPECT_FALSE(AppUserManager::Instance().IsShowShare_Override()) << "no address to share is set yet";
    const std::string path = Files::DataFolder() + "/platform.json";
    Files::Write(path, R"({"pages": {"share": "https://garden.example/"},
                           "redeemCodes": [{"code": "MOON", "id": 7, "name": "Spring", "rewardType": 2},
                                           {"code": "STAR", "id": 7},
                                           {"code": "OLD", "id": 8, "endDate": "2020-02-29"},
                                           {"code": "EARLY", "id": 9, "startDate": "2120-01-01 18:00"}]})");
    // Moves the modification time 5 seconds ahead, so that the change can't be missed because of
    // equal times.
    std::filesystem::last_write_time(path, std::filesystem::file_time_type::clock::now() + std::chrono::seconds(5));

    EXPECT_TRUE(AppUserManager::Instance().IsShowShare_Override());
    EXPECT_FALSE(AppUserOperations::IsShowFeedback());
    AppUserManager::Instance().ShowShare("Come in: ");
    driver.Run(.5);
    EXPECT_EQ(ReadClipboard(), "Come in: https://garden.example/");
    EXPECT_TRUE(driver.IsShown("HostToast"));
    AppUserManager::Instance().SharedDynamicLinks("Look", "", "?level=12");
    EXPECT_EQ(ReadClipboard(), "Look\nhttps://garden.example/?level=12");

    std::string told;
    RedeemCodes& codes = RedeemCodes::Instance();
    codes.CodeChecked.Add({&owner, [&](int code, const std::optional<CDKInfo>& info) {
                               told += fmt::format("{}{} ", code, info ? ":" + info->name : "");
                           }});
    codes.CodeUsed.Add({&owner, [&](int code, const std::string&) { told += fmt::format("used:{} ", code); }});
    // None of these three is valid: SUN isn't in the file, OLD has expired and EARLY hasn't begun.
    // Each is answered with 0 and without info.
    for (const std::string code : {"SUN", "OLD", "EARLY"}) SDKToolOperations::RedeemVerifyCodeStatic(code);
    SDKToolOperations::RedeemVerifyCodeStatic("MOON");
    // The first call uses the code up and gets 1; the second gets 0, as does OLD, which has
    // expired.
    SDKToolOperations::RedeemOffCodeStatic("7", "MOON");
    SDKToolOperations::RedeemOffCodeStatic("7", "MOON");
    SDKToolOperations::RedeemOffCodeStatic("8", "OLD");
    driver.Run(.1);
    SDKToolOperations::RedeemVerifyCodeStatic("MOON");
    codes.CodeMade.Add({&owner, [&](int, const std::string& code) { told += code; }});
    // Two codes have id 7. MOON is used by now, so STAR is handed out.
    SDKToolOperations::RedeemGetCodeStatic("7");
    driver.Run(.1);
    EXPECT_EQ(told, "0 0 0 1:Spring used:1 used:0 used:0 0 STAR")
        << "each code can be used once, and only while it is valid";
}

TEST_F(HostOverlayTest, ToolsThatADesktopLacksAnswerNevertheless) {
    std::string told;
    const auto hear = [&](std::string name) {
        // `name` is captured by value, because the answer arrives after `hear` has returned;
        // `told` outlives the wait and is captured by reference.
        return ToolRequests::TextCallback(&owner, [&, name](const std::string& text) { told += name + text + " "; });
    };
    ToolRequests& tools = ToolRequests::Instance();
    tools.CheckSensitiveWord("\"Rose\"", hear("word:"));
    tools.SelectFile("png", hear("file:"));
    tools.CreateQRcode("Garden", 64, 64, 2, hear("code:"));
    tools.AskForPhotos(3, {&owner, [&](int kind, int result) { told += fmt::format("photos:{}{}", kind, result); }});
    // No request may answer inside its own call. The answers come in a later frame, in the order
    // of the requests.
    EXPECT_EQ(told, "");
    driver.Run(.1);
    EXPECT_EQ(told, "word:\"Rose\" file: code: photos:31");
    EXPECT_GT(AppInfoOperations::GetSDAvailableSizeStatic(), 0);
    EXPECT_GT(AppInfoOperations::GetAppBuildTime(), 0);
}

TEST_F(HostOverlayTest, PlatformButtonsSendClicksAndSayWhetherAPageOpens) {
    Files::Write(Files::DataFolder() + "/platform.json", R"({"pages": {"privacyPolicy": "https://garden.example/"}})");
    int heard = 0;
    MsgDispatcher::AddEventListener(GlobalEventType::UIButtonClick, {&owner, [&](const Args*) { ++heard; }});
    // Binds a new button to the function, clicks it and returns the message on screen. The second
    // message must replace the first, or the second check would read the old text.
    const auto press = [&](SDKOpenFunction function) {
        Object& button = Object::Create("Button");
        SDKExtension::BindFunctionBtn(function, button.Add<Button>());
        button.Get<Button>()->Click();
        return driver.TextOf("HostToast/texMessage");
    };
    EXPECT_EQ(press(SDKOpenFunction::ShowPolicy), GameFrameLang::Get("Sdk_PageOpen"));
    EXPECT_EQ(press(SDKOpenFunction::ShowUserProtocol), GameFrameLang::Get("Sdk_NoPage"))
        << "no address is set for this page";
    driver.Press(SDLK_ESCAPE);
    driver.Run(1);
    EXPECT_TRUE(driver.Tap("HostExitDialog/btnStay"));
    // Two clicks come from the bound buttons and the third from `btnStay`, as the dialog's buttons
    // are reported too.
    EXPECT_EQ(heard, 3);
}

TEST_F(HostOverlayTest, NoticesReachTheDesktopUnchanged) {
    const std::string folder = Files::DataFolder(), scheduler = folder + "/systemd-run";
    // Takes the place of systemd-run: the script writes each argument followed by '|' into a file,
    // so the borders between arguments show up. It needs the right to be executed, and its folder
    // is put first in PATH, so it is found before the system's program.
    Files::Write(scheduler, "#!/bin/sh\nprintf '%s|' \"$@\" > '" + folder + "/asked'\n");
    std::filesystem::permissions(scheduler, std::filesystem::perms::owner_all);
    // Copied into a string, because `setenv` may overwrite the memory that `getenv` points to.
    const std::string path = std::getenv("PATH");
    setenv("PATH", (folder + ":" + path).c_str(), 1);
    CreateNotify({.notifyId = "7", .content = "$5; `ls`", .startTimeStr = "2027-01-31 18:00:00", .title = "-Tea"});
    setenv("PATH", path.c_str(), 1);
    // Without the "--" before it, a title such as "-Tea" would be read as an option. systemd
    // replaces variables in command lines, so "$5" must be passed as "$$5"; backticks stay as they
    // are, since no shell runs the command.
    EXPECT_EQ(Files::Read(folder + "/asked"),
              "--user|--quiet|--unit=moonlit-garden-notice-7|--on-calendar=2027-01-31 18:00:00|notify-send|--|-Tea|"
              "$$5; `ls`|");
}

TEST_F(HostOverlayTest, AVideoPaysWhenItIsWatchedToItsEnd) {
    std::vector<bool> answers;
    const auto watch = [&] {
        AdsManager::Instance().ShowVide(
            VideFlag::Flag1, {&owner, [&](const std::string&, bool isWatched) { answers.push_back(isWatched); }});
        driver.Run(2);
    };
    watch();
    // Closing the page early counts as not watched; in the second round, `btnCollect` appears once
    // the video has come to its end, and pays.
    EXPECT_TRUE(driver.Tap("HostVideo/btnClose"));
    driver.Run(4);
    watch();
    EXPECT_TRUE(driver.RunUntil([&] { return driver.IsShown("btnCollect"); }));
    EXPECT_TRUE(driver.Tap("btnCollect"));
    driver.Run(1);
    EXPECT_THAT(answers, testing::ElementsAre(false, true));
    EXPECT_FALSE(driver.IsShown("HostVideo"));
}

TEST_F(HostOverlayTest, AnInterstitialOpensAndCloses) {
    std::string told;
    AdsManager& ads = AdsManager::Instance();
    ads.InterstPlayCallBack.Add({&owner, [&](bool isOpen) { told += isOpen ? "open " : "none "; }});
    ads.InterstCloseCallBack.Add({&owner, [&] { told += "closed "; }});
    const auto ask = [&] {
        ads.ShowBanner(1, true);
        ads.ShowInterstNew("level", true);
        driver.Run(1);
    };
    ask();
    EXPECT_EQ(told, "none ") << "without ads, no empty page may open";
    EXPECT_FALSE(driver.IsShown("HostBanner"));
    told.clear();
    Files::Write(Files::DataFolder() + "/platform.json", R"({"ads": true})");
    ask();
    EXPECT_FALSE(driver.Tap("HostBanner")) << "the interstitial must cover the banner";
    EXPECT_TRUE(driver.Tap("HostInterstitial/btnClose"));
    driver.Run(1);
    EXPECT_EQ(told, "open closed ");
    ads.HideBanner();
    EXPECT_FALSE(driver.IsShown("HostBanner"));
    ads.ShowBannerStatic(1);
    EXPECT_TRUE(driver.IsShown("HostBanner"));
}

TEST_F(HostOverlayTest, EveryFormOfAnEventIsWrittenDown) {
    using Report = ReportOperations;
    Files::Remove(Files::DataFolder() + "/events.log");
    // The second round repeats every call. The events marked as once must be missing from it,
    // while the others are written again.
    for (int i = 0; i < 2; ++i) {
        Report::OnEvent("pingjia", "open1");
        Report::OnEvent("coins", "won", 5);
        Report::OnEventDuration("playtime", 3000);
        Report::OnEventDuration("playtime", "Garden", 3000);
        Report::OnNewEvent("start");
        Report::OnNewEvent("start", "{}");
        Report::OnEventHomeApp();
        for (const std::string_view event : {"first", "second"}) Report::OnNewEventOnlyOnce(event);
        Report::OnEventOnlyOnce("playpeople", "Garden");
    }
    std::string told;
    const std::string log = Files::Read(Files::DataFolder() + "/events.log").value();
    // Skips the first 21 characters of a line, which the comparison leaves out, and the empty
    // piece after the last line break.
    for (const std::string_view line : Split(log, '\n'))
        if (line.size() > 21) told += std::string(line.substr(21)) + ";";
    const std::string always = "pingjia open1;coins won 5;playtime 3000;playtime Garden 3000;start ;start {};HomeApp ;";
    EXPECT_EQ(told, always + "first ;second ;playpeople Garden 1;" + always);
}

TEST_F(HostOverlayTest, AnAdCanBeClosedDuringAnInputBlock) {
    Files::Write(Files::DataFolder() + "/platform.json", R"({"ads": true})");
    const InputBlock block;  // like that of an animation, which can't end while the ad pauses the game
    AdsManager::Instance().ShowInterstNew("level", true);
    driver.Run(1);
    // The tap must get through although `block` is still held, or nobody could end the pause that
    // the ad has begun.
    EXPECT_TRUE(driver.Tap("HostInterstitial/btnClose"));
    driver.Run(1);
    EXPECT_FALSE(PauseHold::IsOn());
    EXPECT_FALSE(driver.IsShown("HostInterstitial"));
}

/// A screen with a video button and a place for an ad, on a canvas as wide as the window.
class ScreenTest : public testing::Test {
protected:
    struct VideoButton : engine::Button, IZelVideoBtn {
        void SetButtonState(BtnState newState) override { state = newState; }
        void VideoBtnShow(bool) override {}
        BtnState state = BtnState::Hide;
    };

    ScreenTest() : driver({.start = [this] { Start(); }, .width = 1080, .height = 1920}) {}

    void Start() {
        // `ISDK` takes ownership, and `platform` only points at the object so that tests can
        // change its answers and read its records. It is installed before `InitSDK`, so that the
        // start already meets this platform.
        platform = new TestPlatform();
        ISDK::Install(Owned<ISDK>(platform));
        ZelSDKManager::InitSDK();
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<UIModule>());
        canvas = GameFrameEntry::GetModule<UIModule>().canvas;
    }

    /// Waits for many frames, because images are loaded on other threads and frames pass faster than usual here.
    bool WaitFor(std::string_view name) {
        return driver.RunUntil([&] { return driver.IsShown(name); }, 1000);
    }

    TestPlatform* platform = nullptr;
    Ref<Object> canvas;
    // Declared last, so `platform` and `canvas` are initialised before the driver gets the
    // callback that fills them. If the driver came first, their own initialisation could reset
    // what `Start` has stored.
    Driver driver;
};

TEST_F(ScreenTest, ButtonsFollowWhatThePlatformOffers) {
    const auto make = [this] { return &Object::Create("Button", canvas.Get()).Add<VideoButton>(); };
    VideoButton* closed = make();
    SDKExtension::BindFunctionBtn(SDKOpenFunction::AdsVideo, *closed);
    EXPECT_FALSE(closed->object.IsActive()) << "the platform offers no videos";

    AppSetting::Instance().IsVersionPackage = true;
    EXPECT_TRUE(SDKExtension::IsOpen(SDKOpenFunction::AdsVideo, true));
    SDKExtension::RefreshButtons(SDKOpenFunction::AdsVideo);
    EXPECT_TRUE(closed->object.IsActive());
    // Creates a second button and destroys it at once: the changes of state below must cope with a
    // button that no longer exists.
    make()->object.DestroyNow();
    SDKExtension::ChangeVideoBtnState(false);
    EXPECT_EQ(closed->state, BtnState::ActiveNotClick);
    closed->Click();
    EXPECT_EQ(platform->toasts.size(), 1u) << "the player must be told that no video is ready";
    SDKExtension::ChangeVideoBtnState(true);
    EXPECT_EQ(closed->state, BtnState::Active);
    closed->Click();
    EXPECT_EQ(platform->toasts.size(), 1u);

    // Switching the function off wins even though `IsVersionPackage` is still set.
    SDKExtension::SetSDKFunctionState(SDKOpenFunction::AdsVideo, false);
    SDKExtension::RefreshButtons(SDKOpenFunction::AdsVideo);
    EXPECT_FALSE(closed->object.IsActive()) << "a game can switch off a function that the platform offers";
}

TEST_F(ScreenTest, FiveQuickTapsAtTheEdgeOpenTheTestModeForDevelopers) {
    int opened = 0;
    Tracked owner;
    MsgDispatcher::AddEventListener(GlobalEventType::AppChangeTestMode, {&owner, [&](const Args*) { ++opened; }});
    const auto tap = [this](int count, double y) {
        for (; count > 0; --count) driver.TapAt(.5, y);
    };
    SDKToolManager::Instance().IsDebugVer = true;
    // Nine quick taps, eight of them at an edge, but no five in a row at the same one.
    tap(4, .01);
    tap(1, .5);
    tap(4, .99);
    EXPECT_EQ(opened, 0);
    driver.Run(1.1);
    tap(5, .01);
    EXPECT_EQ(opened, 1);

    SDKToolManager::Instance().IsDebugVer = false;
    driver.Run(1.1);
    tap(5, .01);
    driver.Run(6);
    EXPECT_EQ(opened, 1) << "in a release build, the taps must not open anything";
}

TEST_F(ScreenTest, FewStarsLeadToAQuestionAndManyToTheStore) {
    platform->online["pingjia2020"] = "2.4";
    int closed = 0;
    Tracked owner;
    // The failed attempt must not use up the one question of the day, as the next call still has
    // to succeed.
    EXPECT_FALSE(AppUserManager::Instance().ShowEvaluate_M({}, "GardenUI")) << "there is no such screen";
    ASSERT_TRUE(AppUserManager::Instance().ShowEvaluate_M({&owner, [&] { ++closed; }}));
    EXPECT_FALSE(AppUserManager::Instance().ShowEvaluate_M()) << "the question must be shown only once a day";
    ASSERT_TRUE(WaitFor("EvaluateUI/3"));
    driver.Run(1);
    driver.Tap("EvaluateUI/3");
    EXPECT_TRUE(driver.IsShown("NewBtnTrue"));
    // Three stars lead to a further question, so the callback waits until `NewBtnFasle` answers
    // it.
    EXPECT_EQ(closed, 0);
    driver.Tap("NewBtnFasle");
    EXPECT_EQ(closed, 1);
    EXPECT_THAT(platform->oldEvents, testing::ElementsAre("xingpinjia:open1", "xingpinjia:click3"));

    // A further round moves on to another day and clears the flag first, since the question comes
    // once a day.
    platform->day = 2;
    GlobalData::IsShowEvaluate.Set(0);
    GlobalData::ShowEvaluateUICount.Set(2);
    platform->online["pingjia2020"] = "1";  // takes effect at the next start
    driver.Run(1);
    ASSERT_TRUE(AppUserManager::Instance().ShowEvaluate_M({&owner, [&] { ++closed; }}));
    ASSERT_TRUE(WaitFor("EvaluateUI/4"));
    driver.Run(1);
    driver.Tap("EvaluateUI/4");
    EXPECT_EQ(closed, 2) << "the callback must also be called for the last question";

    platform->day = 3;
    platform->hasFeedback = false;
    // Called for its effect, as the result is unused: the function has to be looked up again after
    // `hasFeedback` has changed.
    SDKExtension::IsOpen(SDKOpenFunction::ShowFeedback, true);
    GlobalData::IsShowEvaluate.Set(0);
    driver.Run(1);
    ASSERT_TRUE(AppUserManager::Instance().ShowEvaluate_M({&owner, [&] { ++closed; }}));
    ASSERT_TRUE(WaitFor("EvaluateUI/1"));
    driver.Run(1);
    driver.Tap("EvaluateUI/1");
    EXPECT_EQ(closed, 3) << "without an address for feedback, the screen must close directly";

    platform->day = 4;
    GlobalData::IsShowEvaluate.Set(0);
    driver.Run(1);
    // The name was refused at the start of the test; once the screen is registered, the same call
    // succeeds.
    Screens::Register<EvaluateUI>("Home/GardenUI");
    EXPECT_TRUE(AppUserManager::Instance().ShowEvaluate_M({}, "GardenUI"));
    EXPECT_TRUE(UIModule::GetUI("GardenUI"));
}

TEST_F(ScreenTest, AllowingTrackingInThePanelGivesOneGift) {
    struct Phone : TestPlatform {
        // Plays the system's part: the state is `NotAsked` until the request for permission sets
        // it to `Allowed`. The lambdas capture `this`, so they see later changes.
        Phone() {
            Answer(AppInfoOperations::GetATTrackStateStatic, [this] { return tracking; });
            Answer(AppInfoOperations::ShowAllowedUserATTrackStatic, [this] { tracking = TrackingState::Allowed; });
        }
        int tracking = TrackingState::NotAsked;
    };
    ISDK::Install(Owned<ISDK>(new Phone()));
    const auto open = [this](Delegate<void()> onGift) {
        Object& panel = Template::Get("ui/IDFAMono").Instantiate(canvas.Get());
        // Must be set before the first frame runs, because the panel decides by it whether it
        // shows itself.
        panel.Get<IDFAMono>()->ReceiveAwardCallBack = std::move(onGift);
        driver.Run(1);
        return &panel;
    };
    EXPECT_FALSE(open({})->IsActive()) << "the panel must stay hidden if no code grants the reward";

    int gifts = 0;
    Tracked owner;
    open({&owner, [&] { ++gifts; }});
    EXPECT_TRUE(driver.Tap("btnOpenIDFA"));
    driver.Run(5);
    EXPECT_EQ(gifts, 1);
    EXPECT_TRUE(driver.IsShown("objReceiveTips"));
}

TEST_F(ScreenTest, AFeedAdIsPlacedInPixelsFromTheUpperLeft) {
    struct Phone : TestPlatform {
        Phone() {
            // The status is read at the time of the call, so the test can change the answer after
            // the installation.
            Answer(AdsOperations::GetAdsStatusStatic, [this](int, int) { return status; });
            Answer(AdsOperations::ShowAdsStatic, [this](int, int, const std::vector<int>& rootRect,
                                                        const std::vector<int>& pictureRect, const auto&...) {
                root = rootRect;
                picture = pictureRect;
                return 5;
            });
        }
        int status = 0;
        std::vector<int> root, picture;
    };
    auto* phone = new Phone();
    ISDK::Install(Owned<ISDK>(phone));
    // In the template, y grows upwards, so -220 lies 220 below the upper edge. The platform counts
    // downwards and gets 100, 220, 300, 200. The picture is given relative to the holder, as 10,
    // 10; measured from the screen it would be 110, 230.
    const auto made = Template::FromText(R"(
        <Rect anchor="top left" pivot="top left" x="100" y="-220" w="300" h="200">
          <Image name="PictureRect" anchor="top left" pivot="top left" x="10" y="-10" w="100" h="50"/>
          <Image name="PictureMask"/><Image name="FooterRect"/><Image name="afterAd"/><Image name="SnowflakeImg"/>
        </Rect>)",
                                         "Feed");
    Object& holder = made->Instantiate(canvas.Get());
    FeedAds& ads = FeedAds::Instance();
    EXPECT_EQ(ads.ShowInformationFlowNew(holder, 2), -1);
    EXPECT_TRUE(phone->root.empty());
    EXPECT_TRUE(holder.Find("PictureRect")->IsActive());

    phone->status = 2;
    EXPECT_EQ(ads.ShowInformationFlowNew(holder, 2), 5);
    EXPECT_FALSE(holder.Find("PictureRect")->IsActive());
    EXPECT_THAT(phone->root, testing::ElementsAre(100, 220, 300, 200));
    EXPECT_THAT(phone->picture, testing::ElementsAre(10, 10, 100, 50));

    phone->root.clear();
    // After a change of size, the ad is requested again in a later frame. Clearing `root`
    // beforehand makes the new call visible.
    ads.ScreenSizeChanged();
    driver.Run(1);
    EXPECT_FALSE(phone->root.empty());
    phone->root.clear();
    ads.ScreenSizeChanged();
    // Removed between the change of size and the next frame, while the repeat is still due.
    ads.RemoveInformationFlow(5);
    driver.Run(1);
    EXPECT_TRUE(phone->root.empty()) << "a removed ad must not appear again";

    // This template has no PictureMask, so the one found below was made by the call.
    const auto plain = Template::FromText(R"(
        <Rect><Image name="PictureRect"><Text text="Garden"/></Image><Image name="FooterRect"/></Rect>)",
                                          "Plain");
    Object& picture = *plain->Instantiate(canvas.Get()).Find("PictureRect");
    EXPECT_EQ(ads.ShowInformationFlow(*picture.Parent()), 5);
    EXPECT_FALSE(picture.Get<Image>()->IsEnabled()) << "the ad replaces the image";
    EXPECT_TRUE(picture.Find("PictureMask")->IsActive());
    EXPECT_FALSE(picture.GetFirst<Text>()->IsEnabled());
}

}  // namespace
}  // namespace sdk
