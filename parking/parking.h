#pragma once
#include <string_view>

namespace engine {}
namespace framework {}
namespace sdk {}
namespace common {}

/// The parking game. It sees the layers below it without prefix.
namespace parking {
using namespace engine;
using namespace framework;
using namespace sdk;
using namespace common;

/// In folders, saves, reports and at the platform.
constexpr std::string_view gameName = "Proj_Pym";
}  // namespace parking
