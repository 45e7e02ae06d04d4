/*
 * Queues downloads and starts them from the frame update. Updata moves a request from the queue
 * into a task, and Run fetches it and reports to one of its two callbacks. `running` counts the
 * unfinished fetches and holds back the queue.
 */
#include "watersort/base/tools/web_request_tool.h"

#include "engine/platform/web.h"
#include "framework/log/c_log.h"

#include <fmt/format.h>

namespace watersort {

namespace {
constexpr int mostRunning = 3;
// In bytes: 8 << 20 is 8388608, or 8 MiB.
constexpr size_t largestFile = 8 << 20;
}  // namespace

void WebRequestTool::EequeueWebRequestData(std::string address, Delegate<void(const std::string&)> onDone,
                                           Delegate<void()> onFail) {
    waiting.push_back({std::move(address), std::move(onDone), std::move(onFail)});
}

void WebRequestTool::Updata(float, float) {
    // Each update starts one request at most, so three waiting requests need three updates.
    if (running >= mostRunning || waiting.empty()) return;
    WebRequestData next = std::move(waiting.front());
    waiting.pop_front();
    tasks.Run(&WebRequestTool::Run, this, std::move(next));
}

Task<> WebRequestTool::Run(WebRequestData request) {
    ++running;
    CLog::Log("开启Web请求:" + request.address);
    const WebAnswer answer =
        co_await Fetch({.address = request.address, .largest = largestFile, .followsRedirections = false});
    // Frees the place before the callbacks, so their work does not hold up the queue.
    --running;
    if (answer.IsGood()) {
        request.onDone(answer.body);
        CLog::Log("Web请求完成:" + request.address);
    } else {
        // Status 0 means that no HTTP answer arrived, which the log reports as a network error.
        const bool isAnswered = answer.status != 0;
        CLog::Warning(fmt::format("Web请求失败：{}:isHttpError-{}:isNetworkError-{}", request.address,
                                  isAnswered ? "True" : "False", isAnswered ? "False" : "True"));
        request.onFail();
    }
}

void WebRequestTool::OnDispose() {
    waiting.clear();
    tasks.Cancel();
    // Cancelled tasks don't get to their own decrement, and the places they held would stay taken.
    running = 0;
}

}  // namespace watersort
