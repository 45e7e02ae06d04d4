/*
 * Matches waiting tasks with free agents in each Update and moves them through three lists:
 * `waiting`, sorted by falling priority, `working` and `ended`. Agents may call code that adds or
 * removes tasks in the middle of a loop, so the loops check their positions again after calling an
 * agent. Ended tasks are kept until the next Update that isn't paused.
 */
#include "framework/transfers/task_pool.h"

#include "framework/exception.h"

#include <algorithm>

namespace framework {

namespace {
auto Has(int serialId) {
    return [serialId](const Owned<TaskBase>& task) { return task->SerialId == serialId; };
}
}  // namespace

void TaskPool::AddAgent(Owned<ITaskAgent> agent) {
    if (!agent) throw GameFrameException("Task agent is invalid.");
    free.push_back({std::move(agent)});
}

void TaskPool::AddTask(Owned<TaskBase> task) {
    // Finds the place behind all tasks of the same or a higher priority: a new 3 added to 5, 3, 1
    // becomes the third of 5, 3, 3, 1.
    const auto place =
        std::ranges::find_if(waiting, [&](const Owned<TaskBase>& other) { return other->Priority < task->Priority; });
    waiting.insert(place, std::move(task));
}

void TaskPool::ChangeTaskPriority(int serialId, int priority) {
    const auto found = std::ranges::find_if(waiting, Has(serialId));
    if (found == waiting.end() || (*found)->Priority == priority) return;
    Owned<TaskBase> task = std::move(*found);
    waiting.erase(found);
    task->Priority = priority;
    AddTask(std::move(task));
}

bool TaskPool::RemoveTask(int serialId) {
    if (const auto found = std::ranges::find_if(waiting, Has(serialId)); found != waiting.end()) {
        waiting.erase(found);
        return true;
    }
    const auto found = std::ranges::find_if(working, Has(serialId), &Work::task);
    if (found == working.end()) return false;
    EndWork(found - working.begin());
    return true;
}

void TaskPool::RemoveAllTasks() {
    waiting.clear();
    while (!working.empty()) EndWork(0);
}

size_t TaskPool::PlaceOf(const ITaskAgent* agent) const {
    return std::ranges::find_if(working, [&](const Work& work) { return work.agent.get() == agent; }) - working.begin();
}

// Takes the pair out of `working` before Reset, whose code may change that list and make `place`
// stale. The task is only parked in `ended`, as the call may come from its own code.
void TaskPool::EndWork(size_t place) {
    Work work = std::move(working[place]);
    working.erase(working.begin() + place);
    work.agent->Reset();
    free.push_back({std::move(work.agent)});
    ended.push_back(std::move(work.task));
}

void TaskPool::Update(float seconds, float realSeconds) {
    if (Paused) return;
    ended.clear();
    StepRunning(seconds, realSeconds);
    StartWaiting();
    for (FreeAgent& agent : free) agent.idle += seconds;
    std::erase_if(free, [](const FreeAgent& agent) { return agent.idle >= longestIdle; });
}

void TaskPool::StepRunning(float seconds, float realSeconds) {
    for (size_t i = 0; i < working.size();) {
        if (working[i].task->Done) {
            EndWork(i);
            continue;
        }
        ITaskAgent* agent = working[i].agent.get();
        agent->Update(seconds, realSeconds);
        // Moves on only if the slot still holds this agent. If B in A, B, C has removed itself, C
        // is now at place 1 and gets its update next.
        if (i < working.size() && working[i].agent.get() == agent) ++i;
    }
}

void TaskPool::StartWaiting() {
    for (size_t i = 0; i < waiting.size() && !free.empty();) {
        ITaskAgent* agent = free.front().agent.get();
        working.push_back({std::move(free.front().agent), std::move(waiting[i])});
        free.erase(free.begin());
        waiting.erase(waiting.begin() + i);

        const StartTaskStatus status = agent->Start(*working.back().task);
        const size_t place = PlaceOf(agent);
        // The task is running, or it was removed during Start and PlaceOf returned the size. `i`
        // stays, since the next waiting task has moved up to it.
        if (status == StartTaskStatus::CanResume || place == working.size()) continue;
        if (status == StartTaskStatus::HasToWait) {
            // Puts the task back where it was, clamped because the list may have shrunk, and steps
            // past it so that a blocked task doesn't hold up later ones. EndWork then only
            // recycles the agent.
            i = std::min(i, waiting.size());
            waiting.insert(waiting.begin() + i++, std::move(working[place].task));
        }
        EndWork(place);
    }
}

std::vector<TaskPool::TaskInfo> TaskPool::GetAllTaskInfos() const {
    std::vector<TaskInfo> infos;
    const auto add = [&](const TaskBase& task, TaskStatus status) {
        infos.push_back({task.SerialId, task.Priority, status, task.Description()});
    };
    for (const Work& work : working) add(*work.task, work.task->Done ? TaskStatus::Done : TaskStatus::Doing);
    for (const auto& task : waiting) add(*task, TaskStatus::Todo);
    return infos;
}

}  // namespace framework
