#pragma once
#include "framework/transfers/transfer_agent.h"
#include "framework/updates/singleton_component.h"

#include <map>
#include <string>

namespace framework {

/// Sends requests to the games' services, a limited number at a time and ordered by priority. Failed requests are not
/// retried.
///
///     const WebAnswer answer = co_await WebRequestManager::Instance().Ask({.address = address});
class WebRequestManager : public Component, public SingletonComponent<WebRequestManager> {
public:
    static constexpr std::string_view ObjectName = "WebRequestManager";

    /// Sends a request and waits for the answer. The body is JSON unless a header says otherwise. The timeout covers
    /// the whole request from the moment it is sent. The request is cancelled with the task that waits for it.
    Task<WebAnswer> Ask(WebRequest request, int priority = 0);

    /// Adds a header to all further requests that don't have it. It is sent to every address, so never use it for
    /// secrets.
    void SetRequestHeader(const std::string& name, std::string value);
    void ClearRequestHeader() { headers.clear(); }
    /// Sets how many requests may run at the same time. The others wait.
    void SetWorkingTaskCapacity(int most) { queue.mostAgents = most; }
    std::vector<TaskPool::TaskInfo> GetAllWebRequestInfos() const { return queue.pool.GetAllTaskInfos(); }

private:
    class Question;
    class Turn;
    void Step(float seconds) override { queue.Step(seconds); }

    TransferQueue queue;
    std::map<std::string, std::string> headers;
    int lastSerialId = 0;
};

}  // namespace framework
