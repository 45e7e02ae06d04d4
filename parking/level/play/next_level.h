#pragma once
#include "common/base/single_class.h"
#include "parking/parking.h"

#include <functional>
#include <vector>

namespace parking {

/// Leads from one level to the next. Offers can be shown in between; they call GoOn when the player is done with them.
class NextLevel : public SingleClass<NextLevel> {
public:
    /// Why the player leaves the level.
    enum class From { Win, Skip, Declined, Challenge, LostChallenge };
    /// A function that may show an offer between two levels. If it does, it returns true, and GoOn must be called when
    /// the player is done. For From::Declined, `skin` is the courtyard skin that the player has just declined.
    using Offer = std::function<bool(From from, int skin)>;
    void Add(Offer offer) { offers.push_back(std::move(offer)); }

    /// Leaves the level. Returns true if the next one starts at once, and false if an offer is shown first. A skipped
    /// level counts as passed in both cases.
    bool Leave(From from, int skin = 0);
    /// Starts the next level, or a lost challenge again.
    void GoOn(From from);

private:
    std::vector<Offer> offers;
};

}  // namespace parking
