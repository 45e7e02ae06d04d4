#pragma once
#include "engine/core/console.h"
#include "engine/core/main_thread.h"

#include <algorithm>
#include <coroutine>
#include <exception>
#include <functional>
#include <optional>
#include <utility>
#include <vector>

namespace engine {

// A coroutine that can wait while the game goes on. It runs at once up to its first wait, and ends with its scope:
//
//     Task<> Level::Load(std::string name) {
//         co_await Seconds(.5);
//         const WebAnswer answer = co_await Fetch({.address = name});
//         ...
//     }
//     tasks.Run(&Level::Load, this, "garden");
//
// NextFrame(), EndOfFrame(), Seconds(.5), RealSeconds(2), Until([&] { return isLoaded; }), a Signal and other tasks can
// be waited for.

namespace detail {
struct TaskState;
}

/// Counts frames and time, and resumes waiting tasks at two points of each frame.
class Frame {
public:
    /// Base class of everything a task can wait for. It removes itself from its list when the task is cancelled.
    class Wait {
    public:
        Wait() = default;
        Wait(const Wait&) = delete;
        ~Wait();

        bool await_ready() const { return false; }
        void await_resume() const {}

    protected:
        virtual bool IsOver(const Frame& frame) = 0;
        template <class State>
        void Enter(std::vector<Wait*>& moment, std::coroutine_handle<State> task) {
            list = &moment;
            handle = task;
            state = &task.promise();
            since = Frame::Current().number;
            moment.push_back(this);
        }

    private:
        friend class Frame;
        friend class Signal;
        std::vector<Wait*>* list = nullptr;
        std::coroutine_handle<> handle;
        detail::TaskState* state = nullptr;
        uint64_t since = 0;
    };

    static Frame& Current() {
        AssertMainThread();
        static Frame frame;
        return frame;
    }

    uint64_t number = 0;
    double time = 0;      ///< seconds of game time since the application was opened; stands still during a pause
    double realTime = 0;  ///< seconds of all frames since then, also during a pause
    std::vector<Wait*> duringFrame, atFrameEnd;

    void Begin(double gameSeconds, double realSeconds) {
        ++number;
        time += gameSeconds;
        realTime += realSeconds;
    }
    void StepTasks() { GoOn(duringFrame); }
    void EndFrame() { GoOn(atFrameEnd); }

private:
    template <class T>
    friend class Task;
    friend class TaskScope;

    void GoOn(std::vector<Wait*>& moment);
    bool IsRunning(const detail::TaskState* task) const;

    detail::TaskState* running = nullptr;          ///< the task that GoOn has resumed
    std::vector<std::coroutine_handle<>> retired;  ///< tasks cancelled while they ran; destroyed at their next wait
};

template <std::vector<Frame::Wait*> Frame::* moment>
class NextMoment : public Frame::Wait {
public:
    template <class State>
    void await_suspend(std::coroutine_handle<State> task) {
        Enter(Frame::Current().*moment, task);
    }

private:
    bool IsOver(const Frame&) override { return true; }
};
using NextFrame = NextMoment<&Frame::duringFrame>;
using EndOfFrame = NextMoment<&Frame::atFrameEnd>;

template <double Frame::* clock>
class TimePassed : public Frame::Wait {
public:
    explicit TimePassed(double seconds) : end(Frame::Current().*clock + seconds) {}
    template <class State>
    void await_suspend(std::coroutine_handle<State> task) {
        Enter(Frame::Current().duringFrame, task);
    }

private:
    bool IsOver(const Frame& frame) override { return frame.*clock >= end; }
    double end;
};
using Seconds = TimePassed<&Frame::time>;
using RealSeconds = TimePassed<&Frame::realTime>;

class Until : public Frame::Wait {
public:
    explicit Until(std::function<bool()> condition) : condition(std::move(condition)) {}
    bool await_ready() const { return condition(); }
    void await_resume() const {
        if (error) std::rethrow_exception(error);
    }
    template <class State>
    void await_suspend(std::coroutine_handle<State> task) {
        Enter(Frame::Current().duringFrame, task);
    }

private:
    /// Whether the condition is true. If it throws, the wait ends, and the exception is rethrown in the waiting task.
    bool IsOver(const Frame&) override {
        try {
            return condition();
        } catch (...) {
            error = std::current_exception();
            return true;
        }
    }
    std::function<bool()> condition;
    std::exception_ptr error;
};

/// A one-time event. Any number of tasks can `co_await loaded;` and continue in the task step after loaded.Tell().
class Signal {
public:
    ~Signal() { Tell(); }
    void Tell() {
        told = true;
        for (Frame::Wait* wait : std::exchange(waits, {}))
            if (wait) (wait->list = &Frame::Current().duringFrame)->push_back(wait);
    }
    auto operator co_await() { return Answer(*this); }

private:
    class Answer : public Frame::Wait {
    public:
        explicit Answer(Signal& signal) : signal(signal) {}
        bool await_ready() const { return signal.told; }
        template <class State>
        void await_suspend(std::coroutine_handle<State> task) {
            Enter(signal.waits, task);
        }

    private:
        bool IsOver(const Frame&) override { return true; }
        Signal& signal;
    };
    std::vector<Frame::Wait*> waits;
    bool told = false;
};

namespace detail {
struct TaskState {
    std::coroutine_handle<> waiter = std::noop_coroutine();
    TaskState* parent = nullptr;  ///< the task that waits for this one
    bool isCancelled = false;
    std::exception_ptr error;

    std::suspend_never initial_suspend() noexcept { return {}; }
    auto final_suspend() noexcept {
        struct HandBack {
            std::coroutine_handle<> waiter;
            bool await_ready() noexcept { return false; }
            std::coroutine_handle<> await_suspend(std::coroutine_handle<>) noexcept { return waiter; }
            void await_resume() noexcept {}
        };
        return HandBack{IsEnding() ? std::noop_coroutine() : waiter};
    }
    void unhandled_exception() { error = std::current_exception(); }

private:
    /// Whether this task, or one that waits for it, was cancelled while it ran.
    bool IsEnding() const { return isCancelled || (parent && parent->IsEnding()); }
};

template <class T>
struct TaskResult : TaskState {
    std::optional<T> value;
    void return_value(T result) { value = std::move(result); }
    T Take() { return std::move(*value); }
};

template <>
struct TaskResult<void> : TaskState {
    void return_void() {}
    void Take() {}
};
}  // namespace detail

/// A coroutine that runs at once up to its first wait. co_await returns its value or throws its exception. Destroying a
/// Task cancels it and everything it waits for.
template <class T = void>
class [[nodiscard]] Task {
public:
    struct promise_type : detail::TaskResult<T> {
        Task get_return_object() { return Task(std::coroutine_handle<promise_type>::from_promise(*this)); }
    };

    Task(Task&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    Task& operator=(Task&& other) noexcept {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Task() {
        if (!handle) return;
        Frame& frame = Frame::Current();
        if (frame.IsRunning(&handle.promise())) {
            handle.promise().isCancelled = true;  // ends at its next wait
            frame.retired.push_back(handle);
        } else {
            handle.destroy();
        }
    }

    bool IsDone() const { return handle.done(); }

    struct Awaiter {
        Task task;
        bool await_ready() const { return task.handle.done(); }
        template <class State>
        void await_suspend(std::coroutine_handle<State> waiter) {
            task.handle.promise().waiter = waiter;
            task.handle.promise().parent = &waiter.promise();
        }
        T await_resume() {
            auto& state = task.handle.promise();
            if (state.parent) Frame::Current().running = state.parent;
            if (state.error) std::rethrow_exception(state.error);
            return state.Take();
        }
    };

    /// Only for temporaries, as in `co_await Load()`: the waiting task owns the one it waits for.
    auto operator co_await() && { return Awaiter{std::move(*this)}; }

private:
    friend class TaskScope;
    explicit Task(std::coroutine_handle<promise_type> handle) : handle(handle) {}
    std::coroutine_handle<promise_type> handle;
};

/// Owns the running tasks of a screen, a level or a game, and cancels them when it is destroyed.
class TaskScope {
public:
    ~TaskScope() { Close(); }

    /// Starts routine(args...) and keeps both until the task ends: Run(&Level::Load, this, name).
    template <class Routine, class... Args>
    void Run(Routine routine, Args... args) {
        if (isClosed) return;
        std::erase_if(tasks, [](const Task<>& old) { return old.IsDone(); });
        const size_t before = cancels;
        Task<> task = Keep(std::move(routine), std::move(args)...);
        if (!task.IsDone() && cancels == before) tasks.push_back(std::move(task));
    }

    /// Cancels every task. If the caller is one of them, it ends at its next wait.
    void Cancel() {
        ++cancels;
        std::exchange(tasks, {}).clear();
    }

    /// Cancels every task. From then on, Run() does nothing.
    void Close() {
        isClosed = true;
        Cancel();
    }

private:
    template <class Routine, class... Args>
    static Task<> Keep(Routine routine, Args... args) {
        try {
            co_await std::invoke(routine, args...);
        } catch (const std::exception& error) {
            Console::Write(Severity::Exception, std::string("task failed: ") + error.what());
        }
    }

    size_t cancels = 0;
    std::vector<Task<>> tasks;
    bool isClosed = false;
};

inline Frame::Wait::~Wait() {
    if (list) std::ranges::replace(*list, this, nullptr);  // not erased, as GoOn may be iterating over the list
}

inline bool Frame::IsRunning(const detail::TaskState* task) const {
    for (const detail::TaskState* state = running; state; state = state->parent)
        if (state == task) return true;
    return false;
}

/// Resumes every task whose wait is over. Tasks that begin to wait during this call are checked in the next frame.
inline void Frame::GoOn(std::vector<Wait*>& moment) {
    for (size_t i = 0, count = moment.size(); i < count; ++i) {
        Wait* wait = moment[i];
        if (!wait || (&moment == &duringFrame && wait->since == number) || !wait->IsOver(*this)) continue;
        moment[i] = nullptr;
        wait->list = nullptr;
        running = wait->state;
        wait->handle.resume();
        running = nullptr;
        for (std::coroutine_handle<> task : std::exchange(retired, {})) task.destroy();
    }
    std::erase(moment, nullptr);
}

}  // namespace engine
