/*
 * Runs the web request tool against a local server whose answers can be held back, and checks the
 * limit on simultaneous calls, the reporting of failures and the effect of disposal. Requests go
 * out through Ask, and nothing moves until the test steps frames by hand. The server answers on
 * threads of its own, so the values it shares with the test are atomic.
 */
#include "engine/core/console.h"
#include "engine/core/session.h"
#include "tests/web_server.h"
#include "watersort/base/tools/web_request_tool.h"

#include <gtest/gtest.h>

namespace watersort {
namespace {

class WebRequests : public testing::Test {
protected:
    void Ask(const std::string& path) {
        tool.EequeueWebRequestData(server.At(path), {&owner, [this](const std::string& file) { found += file + " "; }},
                                   {&owner, [this] { ++failures; }});
    }
    void RunFrame() {
        Frame::Current().Begin(.01, .01);
        tool.Updata(.01f, .01f);
        Frame::Current().StepTasks();
        // The pause gives the server's threads time to work, so the 5000 frames of RunUntil last
        // at least five seconds.
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    bool RunUntil(const std::function<bool()>& condition) {
        for (int i = 0; i < 5000 && !condition(); ++i) RunFrame();
        return condition();
    }

    Session session;
    std::atomic<int> calls = 0;
    std::atomic<bool> isHeld = false;
    // Declared after calls and isHeld, so the server's threads have ended before those two are
    // destroyed.
    WebServer server{[this](const WebCall& call, const WebServer::Line& line) {
        ++calls;
        line.WaitFor([&] { return !isHeld; });
        line.Answer(call.path.substr(1), call.path == "/missing" ? "404 No" : "200 OK");
    }};
    WebRequestTool& tool = WebRequestTool::Instance();
    Tracked owner;
    std::string found;
    int failures = 0;
};

TEST_F(WebRequests, ThreeAtATime) {
    isHeld = true;
    for (int i = 1; i <= 5; ++i) Ask("/rose");
    EXPECT_TRUE(RunUntil([&] { return calls == 3; }));
    // Gives a fourth request the chance to arrive, which the wait above would not notice.
    for (int i = 0; i < 50; ++i) RunFrame();
    EXPECT_EQ(calls, 3);
    isHeld = false;
    EXPECT_TRUE(RunUntil([&] { return found == "rose rose rose rose rose "; })) << found;
}

TEST_F(WebRequests, AFailureIsReportedAndFreesItsPlace) {
    const ConsoleRecord log;
    // These take all three places, so the rose arrives only if failures free them.
    for (int i = 0; i < 3; ++i) Ask("/missing");
    Ask("/rose");
    EXPECT_TRUE(RunUntil([&] { return failures == 3 && found == "rose "; })) << failures << found;
    EXPECT_EQ(log.Count("/missing:isHttpError-True:isNetworkError-False", Severity::Warning), 3);
}

TEST_F(WebRequests, NoCallbackRunsAfterTheGame) {
    isHeld = true;
    for (int i = 0; i < 5; ++i) Ask("/rose");
    EXPECT_TRUE(RunUntil([&] { return calls == 3; }));
    tool.OnDispose();
    isHeld = false;
    for (int i = 0; i < 50; ++i) RunFrame();
    EXPECT_EQ(found, "");
    Ask("/fern");
    EXPECT_TRUE(RunUntil([&] { return found == "fern "; })) << "requests must work in the next game too";
}

}  // namespace
}  // namespace watersort
