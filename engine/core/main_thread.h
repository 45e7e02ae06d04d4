#pragma once
#include <cassert>
#include <thread>

namespace engine {

/// The thread that runs the game. Objects, callbacks and tasks belong to it alone.
inline const std::thread::id mainThread = std::this_thread::get_id();

inline bool IsMainThread() { return std::this_thread::get_id() == mainThread; }
inline void AssertMainThread() { assert(IsMainThread()); }

}  // namespace engine
