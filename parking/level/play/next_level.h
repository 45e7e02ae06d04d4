#pragma once
#include "common/base/single_class.h"
#include "parking/parking.h"

#include <functional>
#include <vector>

namespace parking {

/// The way from one level to the next. Something may come between them: who offers it here goes on by itself later.
class NextLevel : public SingleClass<NextLevel> {
public:
    /// Why the player goes on.
    enum class From { Win, Skip, Declined, Challenge, LostChallenge };
    /// True when it has something to show; it calls GoOn when the player is through. `skin` was declined.
    using Offer = std::function<bool(From from, int skin)>;
    void Add(Offer offer) { offers.push_back(std::move(offer)); }

    /// Tells whether the player goes on at once. A skipped level is passed by then, whatever comes between.
    bool Leave(From from, int skin = 0);
    /// A lost challenge begins again.
    void GoOn(From from);

private:
    std::vector<Offer> offers;
};

}  // namespace parking
