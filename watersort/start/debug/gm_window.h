#pragma once
#include "common/base/single_class.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// A page of the debug windows on which testers can skip levels, add coins and props, and adjust events.
class GMWindow : public SingleClass<GMWindow> {
public:
    void Draw();
    /// Starts the level with this number, even if the player hasn't reached it. During a level of the bead garden this
    /// is one of the bead garden, otherwise one of the path.
    static void SkipLevel(int level);

private:
    void DrawLevel();
    void DrawCoins();
    void DrawProps();
    void DrawSkins();
    void DrawAds();
    void DrawSticks();
    void DrawRandomPlay();
    void DrawSeason();
    void DrawPathSliders();
    void DrawRace();

    int skipLevelNumber = 1;
    int coinAmount = 100;
    int propAmount = 1;
    int bannerMultiple = 1;
    int maxPassTime = 60'000;  ///< longest time for a level in random play, in ms
    std::string cupParam;
    std::string announced, begins, ends, chapters;  ///< dates and puzzle ids that the tester enters for the next season
};

}  // namespace watersort
