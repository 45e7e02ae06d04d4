#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/watersort.h"

namespace watersort {

/// Gives the player the rewards for the coin jar's videos, even if its screen is closed when a video ends.
class JarVideos : public SingleClass<JarVideos> {
public:
    /// Adds some coins to the jar.
    void OnTopUp(bool isWatched);
    /// Gives the player all coins in the jar.
    void OnEmpty(bool isWatched);

    /// Called after the payment, so that the screen can show it.
    Delegate<void()> onToppedUp, onEmptied;
};

}  // namespace watersort
