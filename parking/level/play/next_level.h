#pragma once
#include "common/base/single_class.h"
#include "parking/parking.h"

#include <functional>
#include <vector>

namespace parking {

/// Leads from one level to the next. Offers can be shown in between; they call GoOn when the player is done with them.
class NextLevel : public SingleClass<NextLevel> {
public:
    /// Why the player goes on.
    enum class From { Win, Skip, Declined, Challenge, LostChallenge };
    /// Returns true if it shows something; then it has to call GoOn later. For From::Declined, `skin` is the declined
    /// courtyard.
    using Offer = std::function<bool(From from, int skin)>;
    void Add(Offer offer) { offers.push_back(std::move(offer)); }

    /// Leaves the level and returns whether the next one starts at once. A skipped level is passed even if an offer
    /// comes first.
    bool Leave(From from, int skin = 0);
    /// Starts the next level, or a lost challenge again.
    void GoOn(From from);

private:
    std::vector<Offer> offers;
};

}  // namespace parking
