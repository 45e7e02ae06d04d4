#pragma once
#include <functional>
#include <vector>

namespace engine {

/// Draws on several threads at once, each with a window that nobody sees, and returns when all of it is drawn. Without a
/// graphics card the driver writes a program for each new way to draw, which takes longer than a frame. It keeps them on
/// disk: what was rehearsed comes quickly in every other window.
void Rehearse(const std::vector<std::function<void()>>& pieces);

}  // namespace engine
