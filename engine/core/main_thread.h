#pragma once
#include <pthread.h>

#include <cassert>

namespace engine {

/// The thread that runs the game. Objects, callbacks and tasks may be used only there.
inline const pthread_t mainThread = pthread_self();

inline bool IsMainThread() { return pthread_equal(pthread_self(), mainThread) != 0; }
inline void AssertMainThread() { assert(IsMainThread()); }

}  // namespace engine
