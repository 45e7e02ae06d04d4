#pragma once
#include "common/activities/activity_config.h"
#include "common/activities/activity_save.h"
#include "common/statistics/statistics_event.h"

#include <optional>

namespace common {

/// A condition of an activity: a value that a statistics event has to reach.
struct Condition {
    StatisticsEvent type{};
    std::optional<int> id;  ///< id of the item or activity that the event counts
    int64_t value = 0;

    bool Holds() const;
};
using Conditions = std::vector<Condition>;

/// The conditions under which an activity enters its phases.
struct ActivityPhases {
    explicit ActivityPhases(const PubActivityConfig& row);

    Conditions notice, launch, over, close;

    /// Returns the next phase, or the same one if the activity stays in it.
    ActivityState Next(ActivityState state) const;
    /// Returns the phase in which a saved activity continues, possibly after a long time. Unless a new round begins,
    /// conditions on the minutes since its notice count as met.
    ActivityState Resume(ActivityState state, bool isNewRound) const;
};

/// Whether all conditions hold. True if there are none.
bool Hold(const Conditions& conditions);

}  // namespace common
