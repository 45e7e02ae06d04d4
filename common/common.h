#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}

/// What the games share above the bridge to the platform.
namespace common {
using namespace engine;
using namespace framework;
using namespace sdk;
}  // namespace common
