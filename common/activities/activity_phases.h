#pragma once
#include "common/activities/activity_config.h"
#include "common/activities/activity_save.h"
#include "common/statistics/statistics_event.h"

#include <optional>

namespace common {

/// What a statistic has to reach.
struct Condition {
    StatisticsEvent type{};
    std::optional<int> id;  ///< of the item or activity that is counted
    int64_t value = 0;

    bool Holds() const;
};
using Conditions = std::vector<Condition>;

/// Which conditions move an activity on, and where to.
struct ActivityPhases {
    explicit ActivityPhases(const PubActivityConfig& row);

    Conditions notice, launch, over, close;

    /// One step from a state; the same state when it stays.
    ActivityState Next(ActivityState state) const;
    /// Where one goes on that was left like this, maybe long ago.
    ActivityState Resume(ActivityState state) const;
};

/// None of several conditions fails.
bool Hold(const Conditions& conditions);

}  // namespace common
