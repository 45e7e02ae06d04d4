#pragma once
#include "engine/platform/web.h"
#include "framework/transfers/task_pool.h"

namespace framework {

/// A request that waits for its turn.
class TransferTask : public TaskBase {
public:
    using TaskBase::TaskBase;

    float Timeout = 30;  ///< seconds from its start to its end

    virtual bool CanStart() const { return true; }
    /// What this throws is the answer's error.
    virtual WebRequest Begin() = 0;
    virtual void End(const WebAnswer& answer) = 0;
    /// Taken away after its beginning; End isn't called then.
    virtual void Drop() {}
};

/// Carries one request after the other.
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

/// Requests under way and waiting ones, the urgent ones first. Agents are made when they are needed.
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
