#pragma once
#include "framework/framework.h"

/// The one bridge from the games to the platform below them: ads, reports, facts about the application, and tools.
namespace sdk {
using namespace framework;
}
