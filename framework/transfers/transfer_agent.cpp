/*
 * Runs web requests on the agents of a TaskPool. Start launches the coroutine Carry, which sends
 * the request and calls Finish, while Update ends the task with an error when its time is up.
 * Reset detaches the agent from its task.
 */
#include "framework/transfers/transfer_agent.h"

#include "framework/log/c_log.h"

namespace framework {

StartTaskStatus TransferAgent::Start(TaskBase& given) {
    auto& next = static_cast<TransferTask&>(given);
    if (!next.CanStart()) return StartTaskStatus::HasToWait;
    task = &next;
    waited = 0;
    tasks.Run(&TransferAgent::Carry, this, task);
    return StartTaskStatus::CanResume;
}

Task<> TransferAgent::Carry(Ref<TransferTask> carried) {
    WebAnswer answer;
    try {
        answer = co_await Fetch(carried->Begin());
    } catch (const std::exception& error) {
        answer.error = error.what();
    }
    if (carried && task == carried) Finish(answer);  // a handler may have removed the task
}

void TransferAgent::Finish(const WebAnswer& answer) {
    // Set before End, whose handlers may remove the task: Reset must then not call Drop as well.
    task->Done = true;
    task->End(answer);
}

void TransferAgent::Update(float, float realSeconds) {
    if (!task || task->Done) return;
    waited += realSeconds;
    if (waited < task->Timeout) return;
    // Stops Carry, which could otherwise finish the task a second time.
    tasks.Cancel();
    Finish({.error = "Timeout"});
}

void TransferAgent::Reset() {
    tasks.Cancel();
    if (task && !task->Done) task->Drop();
    task = {};
}

void TransferQueue::Add(Owned<TransferTask> task) {
    // With 1 waiting task and 1 free agent, the new task needs another agent; at the limit it just
    // waits.
    if (pool.WaitingTaskCount() >= pool.FreeAgentCount()) {
        if (pool.TotalAgentCount() < mostAgents)
            pool.AddAgent(Owned<ITaskAgent>(new TransferAgent()));
        else
            CLog::GFDefaultLog(fmt::format("当前任务池最大任务代理数量为[{}],已达到最大上线", mostAgents));
    }
    pool.AddTask(std::move(task));
}

void TransferQueue::Step(float seconds) {
    // `lastTime` advances even while the pool is paused, so a pause doesn't count towards a
    // timeout.
    const double now = Frame::Current().realTime;
    pool.Update(seconds, float(now - std::exchange(lastTime, now)));
}

}  // namespace framework
