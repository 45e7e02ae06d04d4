#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/watersort.h"

namespace watersort {

/// Notifies listeners when the player restarts a level, leaves it, or has no pours left.
struct Setbacks : SingleClass<Setbacks> {
    Handlers<> onSetback;
};

}  // namespace watersort
