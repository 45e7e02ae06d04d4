#pragma once
#include "engine/platform/web.h"

#include <atomic>
#include <memory>
#include <mutex>
#include <string>
#include <thread>
#include <utility>
#include <vector>

namespace engine {

/// One request, shared by the game and the thread that serves it.
struct Transfer {
    Transfer(WebRequest asked, bool isStreamed) : request(std::move(asked)), isStreamed(isStreamed) {}

    const WebRequest request;
    const bool isStreamed;
    std::atomic<bool> isCancelled = false;

    std::mutex mutex;  ///< guards the fields below
    std::string arrived;
    WebAnswer answer;
    bool isDone = false;
};
using TransferPtr = std::shared_ptr<Transfer>;

/// Handles all requests on one thread. It ends when the last owner releases it.
class WebThread {
public:
    WebThread();
    ~WebThread();
    WebThread(const WebThread&) = delete;

    void Begin(TransferPtr transfer);
    /// Wakes the thread, so that it notices a new, changed or cancelled transfer.
    void Wake();

private:
    void Serve();

    std::mutex mutex;  ///< guards `begun`
    std::vector<TransferPtr> begun;
    std::atomic<bool> isEnding = false;
    void* all;  ///< curl's handle for many transfers at once
    std::thread thread;
};

}  // namespace engine
