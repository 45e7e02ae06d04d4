#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/watersort.h"

namespace watersort {

/// Help that is offered during a level, for coins or for a video. It is given at most once, also if the pop-up is
/// already closed when the video ends.
class SecondChance : public SingleClass<SecondChance> {
public:
    void Offer(int newPrice, Delegate<void()> newHelp);
    void Withdraw() { isOffered = false; }

    bool CanAfford() const;
    /// Takes the price from the player's coins and gives the help. Returns false and does nothing if the player has too
    /// few coins or nothing is offered.
    bool Buy();
    void OnVideo(bool isWatched);

private:
    bool Give();

    int price = 0;
    Delegate<void()> help;
    bool isOffered = false;
};

}  // namespace watersort
