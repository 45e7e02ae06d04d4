/*
 * Serves HTTP on a loopback port so that tests can try a client against chosen answers. The
 * constructor starts one thread that accepts connections and gives each its own thread, which
 * reads a single request, passes it to the answer function and closes the connection. Answers can
 * therefore run at the same time, and whatever they share must allow that. The destructor sets
 * isEnding, which the waiting loops check every few milliseconds, and then joins the accepting
 * thread, which first joins all the others.
 */
#pragma once
#include <fmt/format.h>

#include <arpa/inet.h>
#include <netinet/in.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <atomic>
#include <chrono>
#include <functional>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

/// A request as the test server has read it.
struct WebCall {
    std::string path, head, body;

    // Finds a header by its exact spelling, including case, and returns an empty string if it is
    // absent. The leading line break keeps a name from matching the end of a longer one.
    std::string Header(std::string_view name) const {
        const size_t begin = head.find("\r\n" + std::string(name) + ": ");
        if (begin == std::string::npos) return "";
        // The 4 covers the line break, the colon and the space. After "GET / HTTP/1.1", "Host" is
        // found at 14 and its value begins at 22.
        const size_t value = begin + 4 + name.size();
        return head.substr(value, head.find("\r\n", value) - value);
    }
};

/// A small server on this machine that behaves as well or badly as its answer function. It ends after ten minutes or
/// two hundred calls, whatever happens to the test.
class WebServer {
public:
    /// The connection to a client. Every call fails once the client has hung up or the server ends.
    class Line {
    public:
        bool Send(std::string_view bytes) const {
            while (!bytes.empty()) {
                if (server.isEnding) return false;
                pollfd ready{client, POLLOUT, 0};
                // The short wait lets a client that has stopped reading hold this thread for only
                // 20 ms before isEnding is checked again.
                if (poll(&ready, 1, 20) == 0) continue;
                // Without MSG_NOSIGNAL, writing to a closed connection would raise SIGPIPE and end
                // the test program. The call may take only part of the bytes, so the loop sends
                // the rest.
                const ssize_t count = ::send(client, bytes.data(), bytes.size(), MSG_NOSIGNAL | MSG_DONTWAIT);
                if (count <= 0) return false;
                bytes.remove_prefix(size_t(count));
            }
            return true;
        }
        bool Answer(std::string_view body, std::string_view status = "200 OK") const {
            return Send(fmt::format("HTTP/1.1 {}\r\nConnection: close\r\nContent-Length: {}\r\n\r\n{}", status,
                                    body.size(), body));
        }
        bool HasHungUp() const {
            char next;
            // Zero means that the client closed its side. An open but silent connection gives -1,
            // and peeking leaves a waiting byte unread.
            return recv(client, &next, 1, MSG_PEEK | MSG_DONTWAIT) == 0;
        }
        /// Waits up to ten seconds for a condition. Returns whether it was met.
        bool WaitFor(const std::function<bool()>& condition) const {
            for (int i = 0; i < 2000 && !server.isEnding; ++i) {
                if (condition()) return true;
                std::this_thread::sleep_for(std::chrono::milliseconds(5));
            }
            return false;
        }

    private:
        friend class WebServer;
        // Holds a reference and a borrowed socket, which Serve closes after the answer, so a Line
        // must not be kept longer.
        Line(WebServer& server, int client) : server(server), client(client) {}
        WebServer& server;
        int client;
    };
    using Answer = std::function<void(const WebCall& call, const Line& line)>;

    /// Each call is answered on its own thread.
    explicit WebServer(Answer answer) : answer(std::move(answer)), listener(socket(AF_INET, SOCK_STREAM, 0)) {
        // The port stays zero, which lets the system choose a free one; getsockname then tells
        // which.
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        if (bind(listener, reinterpret_cast<sockaddr*>(&address), size) != 0 || listen(listener, 32) != 0)
            throw std::runtime_error("no port for the test server");
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        port = ntohs(address.sin_port);
        thread = std::thread([this] { Serve(); });
    }
    ~WebServer() {
        isEnding = true;
        thread.join();
        close(listener);
    }
    WebServer(const WebServer&) = delete;

    std::string At(std::string_view path = "") const { return fmt::format("http://127.0.0.1:{}{}", port, path); }

private:
    static constexpr int mostCalls = 200;
    static constexpr size_t largestCall = 1 << 20;

    void Serve() {
        const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(10);
        std::vector<std::thread> calls;
        // Finished calls stay in the vector until the end, so its size counts all connections
        // accepted so far.
        while (!isEnding && int(calls.size()) < mostCalls && std::chrono::steady_clock::now() < end) {
            pollfd waiting{listener, POLLIN, 0};
            if (poll(&waiting, 1, 20) <= 0) continue;
            if (const int client = accept(listener, nullptr, nullptr); client >= 0)
                calls.emplace_back([this, client] {
                    Talk(client);
                    close(client);
                });
        }
        for (std::thread& call : calls) call.join();
    }

    void Talk(int client) {
        const timeval patience{2, 0};
        // A client that sends nothing for two seconds makes recv fail, and its call ends without
        // an answer.
        setsockopt(client, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
        std::string text;
        const auto readMore = [&] {
            char piece[4096];
            const ssize_t count = recv(client, piece, sizeof piece, 0);
            if (count > 0) text.append(piece, size_t(count));
            return count > 0 && text.size() < largestCall;
        };
        while (text.find("\r\n\r\n") == std::string::npos)
            if (!readMore()) return;
        const size_t bodyBegin = text.find("\r\n\r\n") + 4;
        WebCall call{.head = text.substr(0, bodyBegin)};
        const std::string length = call.Header("Content-Length");
        // Part of the body may have come with the head. With bodyBegin 80 and a length of 10,
        // reading goes on until there are 90 bytes.
        while (text.size() - bodyBegin < (length.empty() ? 0 : std::stoul(length)))
            if (!readMore()) return;
        call.body = text.substr(bodyBegin);
        // In "GET /rose HTTP/1.1" the path begins at 4 and the next space is at 9, which leaves
        // "/rose".
        const size_t path = text.find(' ') + 1;
        call.path = text.substr(path, text.find(' ', path) - path);
        answer(call, Line(*this, client));
    }

    Answer answer;
    int listener;
    uint16_t port = 0;
    std::atomic<bool> isEnding = false;
    std::thread thread;
};
