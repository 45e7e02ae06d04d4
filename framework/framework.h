#pragma once

/// What every game of the application stands on: modules, messages, states, save data, tables, pools and tools.
namespace engine {}
namespace framework {
using namespace engine;
}
