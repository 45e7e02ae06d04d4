#pragma once
#include "engine/core/ref.h"
#include "framework/framework.h"

#include <memory>
#include <string>
#include <vector>

namespace framework {

/// A piece of work that waits for an agent.
class TaskBase : public Tracked {
public:
    TaskBase(int serialId, int priority) : SerialId(serialId), Priority(priority) {}

    const int SerialId;
    int Priority;       ///< higher ones come first
    bool Done = false;  ///< said by the agent, also when it has failed
    virtual std::string Description() const { return ""; }
};

enum class StartTaskStatus { Done, CanResume, HasToWait, UnknownError };

/// Does one task at a time, again and again.
class ITaskAgent : public Tracked {
public:
    /// CanResume keeps the task until it is Done; HasToWait leaves it in its place; otherwise it ends here.
    virtual StartTaskStatus Start(TaskBase& task) = 0;
    virtual void Update(float seconds, float realSeconds) = 0;
    /// Forgets its task, finished or not.
    virtual void Reset() = 0;
};

/// Gives waiting tasks to free agents, by priority, and lets idle agents go. Tasks may be added and removed by what its
/// agents call.
class TaskPool {
public:
    static constexpr float longestIdle = 300;  ///< seconds of game time

    bool Paused = false;

    void AddAgent(Owned<ITaskAgent> agent);
    void AddTask(Owned<TaskBase> task);
    /// Only of a waiting task. It comes behind those that had that priority before.
    void ChangeTaskPriority(int serialId, int priority);
    /// Waiting or running. False when it isn't here.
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
    /// The running ones first.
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
    std::vector<Owned<TaskBase>> ended;  ///< kept to the next frame: their code may still be running
};

}  // namespace framework
