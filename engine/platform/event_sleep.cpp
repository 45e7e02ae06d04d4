#include "engine/platform/event_sleep.h"

#include <SDL_events.h>
#include <fcntl.h>
#include <unistd.h>

#include <utility>

namespace engine {

namespace {
/// A signal handler may write into a pipe, but not call SDL. So a thread reads this pipe and wakes SDL.
int pipeEnds[] = {-1, -1};

void Wake() {
    for (char sign; read(pipeEnds[0], &sign, 1) == 1;) {
        SDL_Event event{};
        event.type = SDL_USEREVENT;
        SDL_PushEvent(&event);
    }
}
}  // namespace

EventSleep::EventSleep() {
    if (pipe2(pipeEnds, O_CLOEXEC) == 0) waker = std::thread(Wake);
}

EventSleep::~EventSleep() {
    if (!waker.joinable()) return;
    close(std::exchange(pipeEnds[1], -1));
    waker.join();
    close(std::exchange(pipeEnds[0], -1));
}

void EventSleep::Wait() const { SDL_WaitEvent(nullptr); }

void EventSleep::End() {
    if (pipeEnds[1] >= 0) (void)!write(pipeEnds[1], "", 1);
}

}  // namespace engine
