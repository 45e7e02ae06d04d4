#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/watersort.h"

namespace watersort {

/// Gives the player the rewards for the coin jar's videos, even if its screen is closed when a video ends.
class JarVideos : public SingleClass<JarVideos> {
public:
    /// Called when the video for more coins in the jar has ended. If it was watched, adds some coins to the jar.
    void OnTopUp(bool isWatched);
    /// Called when the video for emptying the jar has ended. If it was watched, gives the player all coins in the jar.
    void OnEmpty(bool isWatched);

    /// Called after a watched video has added coins to the jar, or has emptied it.
    Delegate<void()> onToppedUp, onEmptied;
};

}  // namespace watersort
