/*
 * Turns a web request into a queued task and lets a coroutine wait for the answer. Ask completes
 * the headers, queues a Question and waits for its signal; Question::End stores the answer and
 * then gives the signal. Both sides share the Outcome, so it stays valid even if the pool deletes
 * the Question first.
 */
#include "framework/transfers/web_request_manager.h"

#include "engine/core/strings.h"
#include "framework/log/c_log.h"

#include <algorithm>

namespace framework {

class WebRequestManager::Question : public TransferTask {
public:
    struct Outcome {
        WebAnswer answer;
        Signal isKnown;
    };

    Question(int serialId, int priority, WebRequest asked)
        : TransferTask(serialId, priority), address(asked.address), request(std::move(asked)) {
        Timeout = float(std::exchange(request.timeout, 0));  // the agent measures it
    }
    std::string Description() const override { return address; }
    // Moves the request out, so it works only once; Description therefore uses the copy in
    // `address`.
    WebRequest Begin() override { return std::move(request); }
    void End(const WebAnswer& answer) override {
        outcome->answer = answer;
        outcome->isKnown.Tell();
    }

    const std::shared_ptr<Outcome> outcome = std::make_shared<Outcome>();

private:
    std::string address;
    WebRequest request;
};

/// Removes a request from the queue when the task that waits for it ends.
class WebRequestManager::Turn {
public:
    Turn(WebRequestManager& manager, int serialId) : manager(&manager), serialId(serialId) {}
    // Also runs when the waiting coroutine is destroyed early, which cancels the request. The
    // manager may be gone by then, hence the Ref.
    ~Turn() {
        if (manager) manager->queue.pool.RemoveTask(serialId);
    }
    Turn(const Turn&) = delete;

private:
    Ref<WebRequestManager> manager;
    int serialId;
};

void WebRequestManager::SetRequestHeader(const std::string& name, std::string value) {
    CLog::NetLog("SetRequestHeader:" + name);
    headers[name] = std::move(value);
}

Task<WebAnswer> WebRequestManager::Ask(WebRequest request, int priority) {
    constexpr size_t much = 10240;
    if (CLog::IsShowLog && request.body.size() > much)
        CLog::Error(
            fmt::format("{}传输的数据大于10KB，请优化数据存储: {} bytes", request.address, request.body.size()));
    // Adds a header only if no name matches, ignoring case. The request's own headers thus win
    // over `headers`, and both win over the default: "content-type" in either keeps "Content-Type"
    // out.
    const auto addMissing = [&](const std::string& name, const std::string& value) {
        const auto isIt = [&](const auto& own) { return EqualsIgnoringCase(own.first, name); };
        if (std::ranges::none_of(request.headers, isIt)) request.headers.emplace_back(name, value);
    };
    for (const auto& [name, value] : headers) addMissing(name, value);
    addMissing("Content-Type", "application/json;charset=UTF-8");
    Owned<Question> question(new Question(++lastSerialId, priority, std::move(request)));
    // Outcome and id are taken before the move empties `question`.
    const auto outcome = question->outcome;
    const Turn turn(*this, question->SerialId);
    queue.Add(std::move(question));
    co_await outcome->isKnown;
    co_return std::move(outcome->answer);
}

}  // namespace framework
