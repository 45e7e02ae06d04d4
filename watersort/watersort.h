#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}
namespace common {}

/// The water-sort game. It sees the layers below it without prefix.
namespace watersort {
using namespace engine;
using namespace framework;
using namespace sdk;
using namespace common;
}  // namespace watersort
