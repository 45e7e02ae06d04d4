#pragma once

namespace engine {

/// Without a graphics card the CPU draws, and every pixel costs time. Needs an open window.
bool HasGraphicsCard();

}  // namespace engine
