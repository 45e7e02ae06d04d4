#pragma once
#include "framework/transfers/transfer_agent.h"
#include "framework/updates/kept_component.h"

#include <map>
#include <string>

namespace framework {

/// Asks the services of the games, some at a time and the urgent ones first. Nothing is tried twice.
///
///     const WebAnswer answer = co_await WebRequestManager::Instance().Ask({.address = address});
class WebRequestManager : public Component, public KeptComponent<WebRequestManager> {
public:
    static constexpr std::string_view ObjectName = "WebRequestManager";

    /// Its body is JSON, unless a header says otherwise. The time-out covers the whole request from the moment it is
    /// sent. Ends with its task.
    Task<WebAnswer> Ask(WebRequest request, int priority = 0);

    /// Goes with every request from now on that has no such header of its own, wherever it leads: nothing secret.
    void SetRequestHeader(const std::string& name, std::string value);
    void ClearRequestHeader() { headers.clear(); }
    /// How many may be under way at the same time; the others wait.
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
