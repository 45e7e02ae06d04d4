/*
 * Checks the tools that serve developers: console lines, the sender that passes them to a web
 * collector, the tree of debugger pages and the red dots. Results are read back from the fixture's
 * log record, a local web server, or strings that small subclasses append to when they are called.
 * The statements of a test build on one another, so moving one changes what later expectations
 * see.
 */
#include "engine/platform/settings.h"
#include "framework/exception.h"
#include "framework/log/c_log.h"
#include "framework/log/remote_log_manager.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/platform/platform_services.h"
#include "framework/red_dots/red_dot_module.h"
#include "framework/spare/debugger_manager.h"
#include "tests/framework/game_test.h"
#include "tests/web_server.h"

namespace framework {
namespace {

using Developers = GameTest;

TEST_F(Developers, LinesCarryTimeFrameTagAndColour) {
    // tm_year counts from 1900 and the omitted tm_mon is 0, so this is a day in January at
    // 14:03:07 local time. The added 42 milliseconds become the last part of 14:03:07:042.
    Clock::Set(Clock::FromLocal({.tm_sec = 7, .tm_min = 3, .tm_hour = 14, .tm_mday = 1, .tm_year = 126}) + 42);
    const std::string frame = std::to_string(Frame::Current().number);
    CLog::Log("a", 3, true, nullptr, .5f);
    CLog::NetLog("x");
    CLog::Log(LogTAG::AssetBundlesDetailed, "too much");
    // Switching off writes a line of its own, and from then on Log and Warning are dropped while
    // Error still gets through.
    CLog::SetIsShowLog(false);
    CLog::Log("quiet");
    CLog::Warning("quiet");
    CLog::Error("e");
    std::vector<std::string> lines;
    for (const Console::Line& line : log.Lines()) lines.push_back(line.text);
    EXPECT_THAT(lines, testing::ElementsAre(
                           "[14:03:07:042-" + frame + "]<color=#F1EB0C>[GameTAG1:] </color>a, 3, True, null, 0.5",
                           "[14:03:07:042-" + frame + "]<color=#D95BA5>[NetWork:]x</color>", "关闭日志",
                           "[14:03:07:042-" + frame + "]e"));
}

// A plain TEST, because the fixture would keep its own Session alive; here the Session must end at
// the inner brace.
TEST(Log, IsOnAgainWhenTheApplicationThatSwitchedItOffHasEnded) {
    {
        const Session application;
        CLog::SetIsShowLog(false);
        EXPECT_FALSE(CLog::IsShowLog);
    }
    EXPECT_TRUE(CLog::IsShowLog);
}

TEST_F(Developers, LinesReachTheirCollector) {
    struct Platform : PlatformServices {
        std::string DeviceId() override { return "device-7"; }
    };
    PlatformServices::Install(std::make_unique<Platform>());
    std::mutex mutex;
    std::vector<std::string> batches;
    std::atomic<bool> isFull = true;
    WebServer collector([&](const WebCall& call, const WebServer::Line& line) {
        {
            const std::lock_guard lock(mutex);
            batches.push_back(call.body);
        }
        // Both answers have code 0; only msg tells them apart, and the sender has to treat the one
        // that says full as a refusal.
        line.Answer(isFull ? R"({"code":"0","msg":"full"})" : R"({"code":"0"})");
    });
    const auto received = [&] {
        const std::lock_guard lock(mutex);
        return batches;
    };
    EXPECT_FALSE(RemoteLogManager::Instance().IsActive()) << "no collector is set";
    RemoteLogManager::Instance().object.DestroyNow();

    Settings::Instance().Set("log.collector", collector.At("/api/logs/collect"));
    EXPECT_TRUE(RemoteLogManager::Instance().IsActive());
    // C3 opens a two-byte character in UTF-8 and its second byte is absent, yet the line must
    // arrive.
    CLog::Warning("the gate is open \xC3");  // cut within a character
    EXPECT_TRUE(RunUntil([&] { return received().size() == 1; }));
    EXPECT_THAT(received()[0], testing::HasSubstr(R"("dev_id":"device-7","message":"engine:Warning[)"));
    EXPECT_THAT(received()[0], testing::HasSubstr("the gate is open"));

    // Waits for one more batch: a frame of a whole second, then up to 10,000 frames of a
    // millisecond. The pause between two tries may thus not grow beyond about 11 seconds of game
    // time.
    const auto next = [&] {
        const size_t count = received().size();
        RunFrames(1, 1);
        return RunUntil([&] { return received().size() > count; });
    };
    for (int i = 0; i < 40; ++i) ASSERT_TRUE(next()) << "it stopped trying after this many seconds: " << i;
    isFull = false;
    EXPECT_TRUE(next());
    EXPECT_EQ(received().back(), received().front()) << "refused lines must be sent again";
    const size_t count = received().size();
    RunFrames(5, 1);
    EXPECT_EQ(received().size(), count) << "without new lines, nothing must be sent";
}

struct Page : IDebuggerWindow {
    void Initialize(const Args& args) override { calls += "init" + std::to_string(args.Count()) + " "; }
    void OnUpdate(float, float) override { calls += "update "; }
    void Shutdown() override { calls += "end "; }
    static inline std::string calls;
};

TEST_F(Developers, PagesFormATree) {
    const auto page = [] { return Owned<IDebuggerWindow>(new Page()); };
    DebuggerManager debugger;
    DebuggerWindowGroup& root = debugger.DebuggerWindowRoot;
    debugger.RegisterDebuggerWindow("Console", page(), Args(1, 2));
    debugger.RegisterDebuggerWindow("Other/Settings", page());
    EXPECT_EQ(std::exchange(Page::calls, ""), "init2 init0 ");
    EXPECT_THAT(root.GetDebuggerWindowNames(), testing::ElementsAre("Console", "Other"));
    // A taken name, a page used as a folder, an empty name and a null page are refused.
    // Page::calls is still empty further down, so no refused page was initialized.
    EXPECT_THROW(debugger.RegisterDebuggerWindow("Console", page()), GameFrameException);
    EXPECT_THROW(debugger.RegisterDebuggerWindow("Console/Detail", page()), GameFrameException);
    EXPECT_THROW(root.RegisterDebuggerWindow("", page()), GameFrameException);
    EXPECT_THROW(root.RegisterDebuggerWindow("Nothing", nullptr), GameFrameException);

    EXPECT_FALSE(root.SelectDebuggerWindow("Other/Missing"));
    EXPECT_EQ(root.SelectedIndex, 1);
    EXPECT_TRUE(root.SelectDebuggerWindow("Other/Settings"));
    debugger.Update(1, 1);
    EXPECT_EQ(Page::calls, "") << "the debugger is switched off";
    debugger.ActiveWindow = true;
    debugger.Update(1, 1);
    EXPECT_TRUE(root.UnregisterDebuggerWindow("Other/Settings"));
    EXPECT_FALSE(root.UnregisterDebuggerWindow("Other/Settings"));
    debugger.Update(1, 1);
    // One update, from the selected page alone, and one end from its removal. Console adds
    // nothing, as the debugger still lives.
    EXPECT_EQ(Page::calls, "update end ");
}

struct Badge : RedDotItemBase {
    void RefreshRedDot(bool isShown) override { changes += isShown ? '1' : '0'; }
    std::string changes;
};

// Trigger 1 stays false and trigger 2 follows hasGift. The first frame records a 0; the three
// notifications together add a single 1, so one that changes nothing doesn't call RefreshRedDot.
TEST_F(Developers, BadgesFollowTheirTriggers) {
    auto& dots = GameFrameEntry::GetModule<RedDotModule>();
    bool hasGift = false;
    dots.RegisterTrigger(1, [](const Args&) { return false; });
    dots.RegisterTrigger(2, [&](const Args&) { return hasGift; });
    Object& object = Object::Create("gift");
    Badge& badge = object.Add<Badge>();
    badge.redDotTypes = {1, 2};
    RunFrames();
    hasGift = true;
    dots.NotifyAll(3);
    dots.NotifyAll(1);
    dots.NotifyAll(2);
    EXPECT_EQ(badge.changes, "01");
    object.Destroy();
    // Would add a 0 if the destroyed badge were still listening.
    hasGift = false;
    dots.NotifyAll(2);
    EXPECT_EQ(badge.changes, "01");
}

}  // namespace
}  // namespace framework
