#pragma once

namespace engine {}
namespace framework {}
namespace sdk {}
namespace common {}

/// The sorting game: a potting shed to tidy up. It sees the layers below it without prefix.
namespace sorting {
using namespace engine;
using namespace framework;
using namespace sdk;
using namespace common;
}  // namespace sorting
