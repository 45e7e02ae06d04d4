/*
 * Tests downloads against a server that the fixture itself runs, then the reading of local files
 * and the refusal to open unsuitable addresses in a browser. Ask starts a coroutine that awaits
 * Fetch and runs frames until the answer is there, while Answer plays the other side and chooses
 * its behaviour by the path of the call. The two sides meet in sawHangUp, which is atomic so that
 * the server may set it on a thread of its own while a test polls it.
 */
#include "engine/platform/web.h"
#include "engine/core/console.h"
#include "engine/core/session.h"
#include "engine/platform/browser.h"
#include "engine/platform/temporary_folder.h"
#include "tests/web_server.h"

#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <fstream>
#include <thread>

using namespace engine;

namespace {

class Web : public testing::Test {
protected:
    // The pause gives the transfer real time to get on; without it the frames would be used up in
    // an instant.
    static void RunFrame() {
        Frame::Current().Begin(.01, .01);
        Frame::Current().StepTasks();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }

    static WebAnswer Ask(WebRequest request) {
        WebAnswer answer;
        TaskScope tasks;
        bool isDone = false;
        // Kept in a variable because the coroutine reads its captures through the lambda object,
        // which therefore has to outlive the call of Run.
        const auto ask = [&]() -> Task<> {
            answer = co_await Fetch(std::move(request));
            isDone = true;
        };
        tasks.Run(ask);
        EXPECT_FALSE(isDone) << "the answer must not arrive within the call";
        // A lost answer fails the test instead of hanging it, after 10,000 frames or at least 10
        // s.
        for (int i = 0; i < 10'000 && !isDone; ++i) RunFrame();
        EXPECT_TRUE(isDone);
        return answer;
    }

    void Answer(const WebCall& call, const WebServer::Line& line) {
        if (call.path == "/echo") line.Answer(call.head + call.body);
        if (call.path == "/missing") line.Answer("nobody home", "404 No");
        // Announces 100 bytes and sends 4, so the status arrives but the body stays incomplete.
        if (call.path == "/cut") line.Send("HTTP/1.0 200 OK\r\nContent-Length: 100\r\n\r\nhalf");
        if (call.path == "/local") line.Send("HTTP/1.0 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n");
        if (call.path == "/large") {
            line.Send("HTTP/1.0 200 OK\r\n\r\n");
            // Makes 64 blocks of 100,000 bytes, each of one letter, so that the receiver can check
            // the order. It stops early when Send reports that the line is gone.
            for (int i = 0; i < 64 && line.Send(std::string(100'000, char('a' + i % 26))); ++i) {
            }
        }
        if (call.path == "/silent" && line.WaitFor([&] { return line.HasHungUp(); })) sawHangUp = true;
    }

    Session session;
    std::atomic<bool> sawHangUp = false;
    // Declared last and so destroyed first: the handler uses the fixture and sawHangUp, which must
    // outlive the server.
    WebServer server{[this](const WebCall& call, const WebServer::Line& line) { Answer(call, line); }};
};

TEST_F(Web, PostsAndReads) {
    const WebAnswer answer = Ask({.address = server.At("/echo"), .body = "a=1", .headers = {{"X-Game", "garden"}}});
    EXPECT_TRUE(answer.IsGood()) << answer.error;
    EXPECT_EQ(answer.status, 200);
    EXPECT_TRUE(answer.body.starts_with("POST /echo")) << answer.body;
    EXPECT_NE(answer.body.find("X-Game: garden"), std::string::npos);
    // Without a body the request is a GET, unless posts asks for a POST.
    EXPECT_TRUE(Ask({.address = server.At("/echo")}).body.starts_with("GET /echo"));
    EXPECT_TRUE(Ask({.address = server.At("/echo"), .posts = true}).body.starts_with("POST /echo"));
}

TEST_F(Web, EveryFailureIsAnAnswer) {
    // The status is kept even when the transfer fails later: a body beyond its limit of 150,000
    // bytes still reports 200, and a redirection that is not followed reports 302. Without a
    // response from a server it is 0.
    const struct {
        WebRequest request;
        int status;
        std::string_view reason;
    } cases[] = {
        {{.address = server.At("/missing")}, 404, "404"},
        {{.address = server.At("/cut")}, 200, ""},
        {{.address = server.At("/silent"), .timeout = .1}, 0, "Timeout"},
        {{.address = server.At("/large"), .largest = 150'000}, 200, "150000"},
        {{.address = server.At("/local")}, 302, "protocol"},
        {{.address = server.At("/local"), .followsRedirections = false}, 302, "302"},
        {{.address = "http://127.0.0.1:1/"}, 0, "connect"},
        {{.address = "gopher://127.0.0.1/"}, 0, "protocol"},
        {{.address = "/no/such file"}, 0, "file"},
        {{.address = ""}, 0, "URL"},
    };
    for (const auto& each : cases) {
        const WebAnswer answer = Ask(each.request);
        EXPECT_FALSE(answer.IsGood()) << each.request.address;
        EXPECT_EQ(answer.status, each.status) << each.request.address;
        EXPECT_NE(answer.error.find(each.reason), std::string::npos) << each.request.address << ": " << answer.error;
    }
}

TEST_F(Web, ReadsPlainPathsAndFileAddresses) {
    const TemporaryFolder folder;
    // In an address, # would begin a fragment and %20 would stand for a space. A plain path has to
    // be taken literally.
    const std::string path = folder.path + "/a name with ä, # and %20";
    // The temporary stream is closed at the end of the statement, so the words are in the file
    // before Ask reads it.
    std::ofstream(path) << "words";
    EXPECT_EQ(Ask({.address = path}).body, "words");
    EXPECT_EQ(Ask({.address = "file:///dev/null"}).status, 200);
}

TEST_F(Web, StreamsInOrderOnTheMainThreadWhileTheGameDawdles) {
    std::string received;
    const WebAnswer answer = Ask({.address = server.At("/large"), .receive = [&](std::string_view piece) {
                                      EXPECT_TRUE(IsMainThread());
                                      EXPECT_LT(piece.size(), 2u << 20)
                                          << "the download must wait until the game has taken the data";
                                      received += piece;
                                      // Makes the game slower than the server, so that data would
                                      // pile up if the download did not wait.
                                      std::this_thread::sleep_for(std::chrono::milliseconds(5));
                                      return true;
                                  }});
    EXPECT_TRUE(answer.IsGood()) << answer.error;
    ASSERT_EQ(received.size(), 6'400'000u);
    // Looks into each block of 100,000 bytes: the second must hold b, and the 27th begins again
    // with a.
    for (size_t i = 0; i < 64; ++i) EXPECT_EQ(received[i * 100'000 + 7], char('a' + i % 26));

    // A receiver that returns false breaks the download off, which counts as a failure.
    EXPECT_FALSE(Ask({.address = server.At("/large"), .receive = [](std::string_view) { return false; }}).IsGood());
}

TEST_F(Web, ADroppedTaskHangsUp) {
    {
        TaskScope tasks;
        const auto ask = [&]() -> Task<> { co_await Fetch({.address = server.At("/silent")}); };
        tasks.Run(ask);
        // Time for the request to reach the server before the scope drops the waiting task.
        for (int i = 0; i < 50; ++i) RunFrame();
    }
    for (int i = 0; i < 2000 && !sawHangUp; ++i) RunFrame();
    EXPECT_TRUE(sawHangUp);
}

TEST(Browser, OpensWebPagesOnly) {
    ConsoleRecord log;
    // Besides other schemes, this covers a web address with a space in it and a word that a
    // command line would read as an option. Each refusal is logged once.
    for (const auto address : {"file:///etc/passwd", "javascript:alert(1)", "https://a b", "", "--help"})
        EXPECT_FALSE(OpenInBrowser(address)) << address;
    EXPECT_EQ(log.Count("Not opened"), 5);
}

}  // namespace
