#include "engine/platform/web.h"

#include "engine/core/session.h"
#include "engine/platform/web_thread.h"

namespace engine {

namespace {

/// Keeps the thread for the session. It is started with the first request.
struct Web : Single<Web> {
    std::shared_ptr<WebThread> thread = std::make_shared<WebThread>();
};

/// Cancels the transfer when the task that waits for it is destroyed.
class Asked {
public:
    Asked(WebRequest request, bool isStreamed)
        : transfer(std::make_shared<Transfer>(std::move(request), isStreamed)), thread(Web::Instance().thread) {
        thread->Begin(transfer);
    }
    ~Asked() { Cancel(); }
    Asked(const Asked&) = delete;

    void Cancel() {
        transfer->isCancelled = true;
        thread->Wake();
    }

    /// Fetches what has arrived since the last call. Returns true if the transfer is complete.
    bool Take(std::string& piece) {
        piece.clear();
        const std::lock_guard lock(transfer->mutex);
        if (transfer->isStreamed || transfer->isDone) piece.swap(transfer->arrived);
        if (transfer->isStreamed && !piece.empty() && !transfer->isDone) thread->Wake();
        return transfer->isDone;
    }

    const TransferPtr transfer;

private:
    const std::shared_ptr<WebThread> thread;
};

}  // namespace

Task<WebAnswer> Fetch(WebRequest request) {
    // Not passed to the other thread, because the callback's data belong to the main thread.
    const auto receive = std::exchange(request.receive, nullptr);
    const bool isStreamed = bool(receive);
    Asked asked(std::move(request), isStreamed);
    std::string piece;
    for (bool isDone = false; !isDone;) {
        co_await NextFrame();
        isDone = asked.Take(piece);
        if (receive && !piece.empty() && !receive(piece)) {
            asked.Cancel();
            co_return WebAnswer{.error = "cancelled by the receiver"};
        }
    }
    WebAnswer answer = std::move(asked.transfer->answer);
    if (!receive) answer.body = std::move(piece);
    co_return answer;
}

}  // namespace engine
