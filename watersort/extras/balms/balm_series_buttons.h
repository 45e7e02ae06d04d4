#pragma once
#include "common/base/single_class.h"
#include "engine/motion/tween.h"
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The parts of the level screen that belong to the lip balm series: the buttons between the path and the series, which
/// look like doors, and the number of balms in the box.
class BalmSeriesButtons : public SingleClass<BalmSeriesButtons> {
public:
    BalmSeriesButtons();
    /// Shows the current state of the doors and the box. Called for each level, and when a series begins or ends.
    void Refresh();

private:
    /// Widens and then closes the door, and calls `there`, which enters the other level.
    void GoThrough(std::string_view button, void (*there)());

    Tween shutting;
};

}  // namespace watersort
