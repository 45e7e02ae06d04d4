#pragma once
#include "engine/platform/web.h"
#include "framework/transfers/task_pool.h"

namespace framework {

/// A web request in a queue.
class TransferTask : public TaskBase {
public:
    using TaskBase::TaskBase;

    float Timeout = 30;  ///< seconds from its start to its end

    virtual bool CanStart() const { return true; }
    /// Called when the task starts. Returns the request to send; an exception becomes the error of the answer.
    virtual WebRequest Begin() = 0;
    virtual void End(const WebAnswer& answer) = 0;
    /// Called in place of End if the task is removed after Begin.
    virtual void Drop() {}
};

/// Sends one request at a time.
class TransferAgent : public ITaskAgent {
public:
    StartTaskStatus Start(TaskBase& task) override;
    void Update(float seconds, float realSeconds) override;
    void Reset() override;

private:
    Task<> Carry(Ref<TransferTask> carried);
    void Finish(const WebAnswer& answer);

    Ref<TransferTask> task;
    float waited = 0;
    TaskScope tasks;
};

/// A queue of web requests, ordered by priority. Agents are created when they are needed, up to `mostAgents`.
class TransferQueue {
public:
    void Add(Owned<TransferTask> task);
    void Step(float seconds);

    TaskPool pool;
    int mostAgents = 20;

private:
    double lastTime = Frame::Current().realTime;
};

}  // namespace framework
