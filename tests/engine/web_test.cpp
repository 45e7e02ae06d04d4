#include "engine/platform/web.h"
#include "engine/core/console.h"
#include "engine/core/session.h"

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <thread>

using namespace engine;

namespace {

/// A small server on this machine that behaves as badly as it is told to.
class Server {
public:
    Server() : listener(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        bind(listener, reinterpret_cast<sockaddr*>(&address), size);
        listen(listener, 8);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
        thread = std::thread([this] { Serve(); });
    }
    ~Server() {
        isEnding = true;
        shutdown(listener, SHUT_RDWR);
        thread.join();
        close(listener);
    }
    std::string At(std::string_view path) const { return fmt::format("http://127.0.0.1:{}{}", port, path); }

    std::atomic<bool> sawHangUp = false;

private:
    void Serve() {
        for (int client; (client = accept(listener, nullptr, nullptr)) >= 0; close(client)) Answer(client);
    }

    void Answer(int client) {
        std::string request;
        char piece[4096];
        while (request.find("\r\n\r\n") == std::string::npos) {
            const ssize_t count = recv(client, piece, sizeof piece, 0);
            if (count <= 0) return;
            request.append(piece, size_t(count));
        }
        const auto send = [&](const std::string& text) {
            return ::send(client, text.data(), text.size(), MSG_NOSIGNAL) == ssize_t(text.size());
        };
        const std::string path = request.substr(request.find(' ') + 1, request.find(" HTTP") - request.find(' ') - 1);
        if (path == "/echo") send("HTTP/1.0 200 OK\r\n\r\n" + request);
        if (path == "/missing") send("HTTP/1.0 404 No\r\n\r\nnobody home");
        if (path == "/cut") send("HTTP/1.0 200 OK\r\nContent-Length: 100\r\n\r\nhalf");
        if (path == "/local") send("HTTP/1.0 302 Found\r\nLocation: file:///etc/hostname\r\n\r\n");
        if (path == "/large") send("HTTP/1.0 200 OK\r\n\r\n");
        if (path == "/large")
            for (int i = 0; i < 64 && send(std::string(100'000, char('a' + i % 26))); ++i) {
            }
        if (path == "/silent")
            while (!isEnding && !sawHangUp) {
                timeval wait{0, 10'000};
                setsockopt(client, SOL_SOCKET, SO_RCVTIMEO, &wait, sizeof wait);
                sawHangUp = recv(client, piece, sizeof piece, 0) == 0;
            }
    }

    int listener;
    uint16_t port = 0;
    std::atomic<bool> isEnding = false;
    std::thread thread;
};

class Web : public testing::Test {
protected:
    static void RunFrame() {
        Frame::Current().Begin(.01, .01);
        Frame::Current().StepTasks();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }

    static WebAnswer Ask(WebRequest request) {
        WebAnswer answer;
        TaskScope tasks;
        bool isDone = false;
        const auto ask = [&]() -> Task<> {
            answer = co_await Fetch(std::move(request));
            isDone = true;
        };
        tasks.Run(ask);
        EXPECT_FALSE(isDone) << "never inside the call";
        for (int i = 0; i < 10'000 && !isDone; ++i) RunFrame();
        EXPECT_TRUE(isDone);
        return answer;
    }

    Session session;
    Server server;
};

TEST_F(Web, PostsAndReads) {
    const WebAnswer answer = Ask({.address = server.At("/echo"), .body = "a=1", .headers = {{"X-Game", "garden"}}});
    EXPECT_TRUE(answer.IsGood()) << answer.error;
    EXPECT_EQ(answer.status, 200);
    EXPECT_TRUE(answer.body.starts_with("POST /echo")) << answer.body;
    EXPECT_NE(answer.body.find("X-Game: garden"), std::string::npos);
}

TEST_F(Web, EveryFailureIsAnAnswer) {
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
        {{.address = "http://127.0.0.1:1/"}, 0, "connect"},
        {{.address = "gopher://127.0.0.1/"}, 0, "protocol"},
        {{.address = "/no/such file"}, 0, "file"},
    };
    for (const auto& each : cases) {
        const WebAnswer answer = Ask(each.request);
        EXPECT_FALSE(answer.IsGood()) << each.request.address;
        EXPECT_EQ(answer.status, each.status) << each.request.address;
        EXPECT_NE(answer.error.find(each.reason), std::string::npos) << each.request.address << ": " << answer.error;
    }
}

TEST_F(Web, ReadsPlainPathsAndFileAddresses) {
    const std::string path = std::filesystem::temp_directory_path() / "a name with ä, # and %20";
    std::ofstream(path) << "words";
    EXPECT_EQ(Ask({.address = path}).body, "words");
    std::filesystem::remove(path);
    EXPECT_EQ(Ask({.address = "file:///dev/null"}).status, 200);
}

TEST_F(Web, StreamsInOrderOnTheMainThreadWhileTheGameDawdles) {
    std::string received;
    const WebAnswer answer = Ask({.address = server.At("/large"), .receive = [&](std::string_view piece) {
                                      EXPECT_TRUE(IsMainThread());
                                      EXPECT_LT(piece.size(), 2u << 20) << "the sender waits for the game";
                                      received += piece;
                                      std::this_thread::sleep_for(std::chrono::milliseconds(5));
                                      return true;
                                  }});
    EXPECT_TRUE(answer.IsGood()) << answer.error;
    ASSERT_EQ(received.size(), 6'400'000u);
    for (size_t i = 0; i < 64; ++i) EXPECT_EQ(received[i * 100'000 + 7], char('a' + i % 26));

    EXPECT_FALSE(Ask({.address = server.At("/large"), .receive = [](std::string_view) { return false; }}).IsGood());
}

TEST_F(Web, ADroppedTaskHangsUp) {
    {
        TaskScope tasks;
        const auto ask = [&]() -> Task<> { co_await Fetch({.address = server.At("/silent")}); };
        tasks.Run(ask);
        for (int i = 0; i < 50; ++i) RunFrame();
    }
    for (int i = 0; i < 2000 && !server.sawHangUp; ++i) RunFrame();
    EXPECT_TRUE(server.sawHangUp);
}

TEST(Browser, OpensWebPagesOnly) {
    ConsoleRecord log;
    for (const auto address : {"file:///etc/passwd", "javascript:alert(1)", "https://a b", "", "--help"})
        EXPECT_FALSE(OpenInBrowser(address)) << address;
    EXPECT_EQ(log.Count("Not opened"), 5);
}

}  // namespace
