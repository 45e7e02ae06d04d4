#pragma once
#include <thread>

namespace engine {

/// Lets the main thread sleep until something happens to the window. While one lives, signals end the sleep as well.
class EventSleep {
public:
    EventSleep();
    ~EventSleep();
    EventSleep(const EventSleep&) = delete;

    /// What has happened is still to be taken.
    void Wait() const;
    /// May be called by a signal handler.
    static void End();

private:
    std::thread waker;
};

}  // namespace engine
