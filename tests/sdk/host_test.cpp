#include "engine/core/text.h"
#include "engine/debug/driver.h"
#include "engine/platform/application.h"
#include "framework/messages/global_event_type.h"
#include "framework/pause/game_frame_mono.h"
#include "sdk/ads/ads_manager.h"
#include "sdk/bridge/zel_sdk_manager.h"
#include "sdk/host/installation.h"
#include "sdk/host/platform_file.h"
#include "sdk/report/report_manager.h"
#include "sdk/start.h"
#include "tests/sdk/sdk_test.h"

#include <SDL_keycode.h>

#include <fstream>

namespace sdk {
namespace {

class Host : public GameTest {
protected:
    static constexpr double day = 24 * 3600;
};

TEST_F(Host, KnowsItsFirstDayVersionAndReports) {
    {
        Installation first("1.0");
        EXPECT_EQ(first.DaysSinceFirstLaunch(), 0);
        EXPECT_TRUE(first.IsFirstStartOfVersion());
        EXPECT_TRUE(first.MarkOnce("playpeople Garden"));
        EXPECT_FALSE(first.MarkOnce("playpeople Garden"));
    }
    Restart();
    Clock::Advance(2 * day);
    Installation later("1.1");
    EXPECT_EQ(later.DaysSinceFirstLaunch(), 2);
    EXPECT_EQ(later.Record().firstVersion, "1.0");
    EXPECT_TRUE(later.IsFirstStartOfVersion());
    EXPECT_FALSE(later.MarkOnce("playpeople Garden"));
    Clock::Set(Clock::WallTime() - int64_t(10 * day * 1000));
    EXPECT_EQ(later.DaysSinceFirstLaunch(), 0) << "whatever the player does to his clock";
}

TEST_F(Host, TakesOnlineParametersFromAFileThatMayChangeAtAnyTime) {
    PlatformFile file;
    EXPECT_EQ(file.Channel(), "desktop");
    auto time = std::filesystem::file_time_type::clock::now();
    const auto write = [&](std::string_view text) {
        std::ofstream(folder + "/platform.json") << text;
        std::filesystem::last_write_time(folder + "/platform.json", time += std::chrono::seconds(1));
    };
    write(R"({"channel":"google2","onlineParameters":{"1003":"0_2_10","gm_tool_param":1}})");
    EXPECT_EQ(file.Channel(), "google2");
    EXPECT_EQ(file.OnlineParameter("1003"), "0_2_10");
    EXPECT_EQ(file.OnlineParameter("gm_tool_param"), "1");
    EXPECT_EQ(file.OnlineParameter("other"), "");

    write("{\"channel\": ");
    EXPECT_EQ(file.OnlineParameter("1003"), "0_2_10") << "what was read before holds";
    EXPECT_EQ(file.Channel(), "google2");
    EXPECT_EQ(log.Count("platform.json' is left aside"), 1);
}

/// The whole application with nothing but the platform in it.
class HostPagesTest : public testing::Test {
protected:
    HostPagesTest()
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

TEST_F(HostPagesTest, EscapeAsksAndTheGameStandsStillMeanwhile) {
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
    EXPECT_EQ(backKeys, 1) << "the second one was for the dialog";
    EXPECT_GT(Frame::Current().time, time);

    driver.Press(SDLK_ESCAPE);
    driver.Run(1);
    EXPECT_TRUE(driver.Tap("HostExitDialog/btnQuit"));
    EXPECT_TRUE(Application::Instance().IsQuitting());
}

TEST_F(HostPagesTest, AVideoPaysWhenItIsWatchedToItsEnd) {
    std::vector<bool> answers;
    const auto watch = [&] {
        AdsManager::Instance().ShowVide(
            VideFlag::Flag1, {&owner, [&](const std::string&, bool isWatched) { answers.push_back(isWatched); }});
        driver.Run(2);
    };
    watch();
    EXPECT_TRUE(driver.Tap("HostVideo/btnClose"));
    driver.Run(4);
    watch();
    EXPECT_TRUE(driver.RunUntil([&] { return driver.IsShown("btnCollect"); }));
    EXPECT_TRUE(driver.Tap("btnCollect"));
    driver.Run(1);
    EXPECT_THAT(answers, testing::ElementsAre(false, true));
    EXPECT_FALSE(driver.IsShown("HostVideo"));
}

TEST_F(HostPagesTest, AnInterstitialOpensClosesAndIsWrittenDown) {
    std::string told;
    AdsManager& ads = AdsManager::Instance();
    ads.InterstPlayCallBack.Add({&owner, [&](bool isOpen) { told += isOpen ? "open " : "none "; }});
    ads.InterstCloseCallBack.Add({&owner, [&] { told += "closed "; }});
    ads.ShowBanner(1, true);
    ads.ShowInterstNew("level", true);
    driver.Run(1);
    EXPECT_FALSE(driver.Tap("HostBanner")) << "the page lies above it";
    EXPECT_TRUE(driver.Tap("HostInterstitial/btnClose"));
    driver.Run(1);
    EXPECT_EQ(told, "open closed ");
    ads.HideBanner();
    EXPECT_FALSE(driver.IsShown("HostBanner"));

    ReportManager::Instance().ReportEvent("pingjia", "open1");
    EXPECT_THAT(*Files::Read(Files::DataFolder() + "/events.log"), testing::HasSubstr("  pingjia open1\n"));
}

}  // namespace
}  // namespace sdk
