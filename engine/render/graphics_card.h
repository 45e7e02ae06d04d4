#pragma once

namespace engine {

/// Whether a graphics card draws. Otherwise the CPU does, and every pixel costs time. Call this with an open window.
bool HasGraphicsCard();

}  // namespace engine
