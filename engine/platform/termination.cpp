/*
 * Turns the first termination signal into a flag that the program polls. Handlers and flag belong
 * to the whole process, so only one Termination should exist at a time.
 */
#include "engine/platform/termination.h"

#include "engine/platform/event_sleep.h"

#include <csignal>

namespace engine {

namespace {
constexpr int handled[] = {SIGTERM, SIGINT, SIGHUP};
volatile std::sig_atomic_t isAsked = 0;

void NoteEnd(int) {
    isAsked = 1;
    EventSleep::End();
    // Resets all three, so SIGINT after SIGTERM also ends the program.
    for (const int signal : handled) std::signal(signal, SIG_DFL);
}
}  // namespace

Termination::Termination() {
    isAsked = 0;
    for (const int signal : handled) std::signal(signal, NoteEnd);
}

Termination::~Termination() {
    for (const int signal : handled) std::signal(signal, SIG_DFL);
}

bool Termination::IsAsked() { return isAsked; }

}  // namespace engine
