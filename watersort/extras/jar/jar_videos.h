#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/watersort.h"

namespace watersort {

/// What the videos of the jar bring. It is paid also when its screen is gone by then.
class JarVideos : public SingleClass<JarVideos> {
public:
    /// Some more coins for the jar.
    void OnTopUp(bool isWatched);
    /// All that is in it for the player.
    void OnEmpty(bool isWatched);

    /// The screen shows what has changed.
    Delegate<void()> onToppedUp, onEmptied;
};

}  // namespace watersort
