#pragma once
#include <thread>

namespace engine {

/// Lets the main thread sleep until a window event or a signal arrives.
class EventSleep {
public:
    EventSleep();
    ~EventSleep();
    EventSleep(const EventSleep&) = delete;

    /// Sleeps until an event arrives, which stays in the queue.
    void Wait() const;
    /// Wakes the sleeping main thread. May be called from a signal handler.
    static void End();

private:
    std::thread waker;
};

}  // namespace engine
