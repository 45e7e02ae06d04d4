#pragma once

namespace engine {

/// Without one the processor draws, and every pixel costs time. Needs an open window.
bool HasGraphicsCard();

}  // namespace engine
