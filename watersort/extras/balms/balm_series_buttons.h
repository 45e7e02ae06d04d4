#pragma once
#include "common/base/single_class.h"
#include "engine/motion/tween.h"
#include "watersort/watersort.h"

#include <string_view>

namespace watersort {

/// The controls of the lip balm series on the level screen: buttons shaped like doors, which switch between the series
/// and the main path, and a bar with the number of finished balms.
class BalmSeriesButtons : public SingleClass<BalmSeriesButtons> {
public:
    BalmSeriesButtons();
    /// Updates the door buttons and the number of finished balms. Called when a level appears, and when the series
    /// changes.
    void Refresh();

private:
    /// Animates the pressed door button and then calls `there`, which switches to the other level. The player stays if
    /// the current level has ended meanwhile.
    void GoThrough(std::string_view button, void (*there)());

    Tween shutting;
};

}  // namespace watersort
