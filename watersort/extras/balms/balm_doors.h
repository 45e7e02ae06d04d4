#pragma once
#include "common/base/single_class.h"
#include "engine/motion/tween.h"
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The parts of the level screen that belong to the lip balm series: the doors that lead from the path to the series
/// and back, and the number of balms in the box.
class BalmDoors : public SingleClass<BalmDoors> {
public:
    BalmDoors();
    /// Shows the current state of the doors and the box. Called for each level, and when a series begins or ends.
    void Refresh();

private:
    /// Widens and then closes the door, and calls `there`, which enters the other level.
    void GoThrough(std::string_view button, void (*there)());

    Tween shutting;
};

}  // namespace watersort
