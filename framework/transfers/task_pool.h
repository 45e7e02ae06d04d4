#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <memory>
#include <string>
#include <vector>

namespace framework {

/// A piece of work in a TaskPool, which is executed by an agent.
class TaskBase : public Tracked {
public:
    TaskBase(int serialId, int priority) : SerialId(serialId), Priority(priority) {}

    const int SerialId;
    int Priority;       ///< tasks with a higher priority start first
    bool Done = false;  ///< set by the agent when the task has ended, also after a failure
    virtual std::string Description() const { return ""; }
};

enum class StartTaskStatus { Done, CanResume, HasToWait, UnknownError };

/// Executes one task at a time, and is reused for further ones.
class ITaskAgent : public Tracked {
public:
    /// Starts a task. CanResume: the task runs until it is Done. HasToWait: it goes back to its place in the queue.
    /// Otherwise it ends at once.
    virtual StartTaskStatus Start(TaskBase& task) = 0;
    virtual void Update(float seconds, float realSeconds) = 0;
    /// Called when the agent's task has ended or is removed. The agent must release it.
    virtual void Reset() = 0;
};

/// Gives waiting tasks to free agents by priority, and deletes agents that have been idle for long. Code called by the
/// agents may add and remove tasks.
class TaskPool {
public:
    static constexpr float longestIdle = 300;  ///< seconds of game time after which an idle agent is deleted

    bool Paused = false;

    void AddAgent(Owned<ITaskAgent> agent);
    void AddTask(Owned<TaskBase> task);
    /// Changes the priority of a waiting task, which is queued behind those that already have it. Running tasks stay
    /// unchanged.
    void ChangeTaskPriority(int serialId, int priority);
    /// Removes a waiting or running task. Returns false if there is none with this id.
    bool RemoveTask(int serialId);
    void RemoveAllTasks();

    void Update(float seconds, float realSeconds);

    int FreeAgentCount() const { return int(free.size()); }
    int WorkingAgentCount() const { return int(working.size()); }
    int WaitingTaskCount() const { return int(waiting.size()); }
    int TotalAgentCount() const { return FreeAgentCount() + WorkingAgentCount(); }

    enum class TaskStatus { Todo, Doing, Done };
    struct TaskInfo {
        int SerialId;
        int Priority;
        TaskStatus Status;
        std::string Description;
    };
    /// Returns all tasks, the running ones first.
    std::vector<TaskInfo> GetAllTaskInfos() const;

private:
    struct FreeAgent {
        Owned<ITaskAgent> agent;
        float idle = 0;
    };
    struct Work {
        Owned<ITaskAgent> agent;
        Owned<TaskBase> task;
    };

    size_t PlaceOf(const ITaskAgent* agent) const;
    void EndWork(size_t place);
    void StepRunning(float seconds, float realSeconds);
    void StartWaiting();

    std::vector<FreeAgent> free;
    std::vector<Work> working;
    std::vector<Owned<TaskBase>> waiting;
    std::vector<Owned<TaskBase>> ended;  ///< ended tasks, deleted in the next frame: their code may still be running
};

}  // namespace framework
