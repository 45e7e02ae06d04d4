#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "watersort/watersort.h"

namespace watersort {

/// Help that is offered in the middle of a level, for coins or for a video. It is given at most once, and also when its
/// pop-up is gone as the video ends.
class SecondChance : public SingleClass<SecondChance> {
public:
    void Offer(int newPrice, Delegate<void()> newHelp);
    void Withdraw() { isOffered = false; }

    bool CanAfford() const;
    /// False without enough coins; then nothing happens.
    bool Buy();
    void OnVideo(bool isWatched);

private:
    bool Give();

    int price = 0;
    Delegate<void()> help;
    bool isOffered = false;
};

}  // namespace watersort
