#pragma once
#include "common/base/single_class.h"
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// A page of the debug windows on which testers change the game as they need it.
class GMWindow : public SingleClass<GMWindow> {
public:
    void Draw();
    /// Plays a level, whether the player has reached it or not: of the bead garden if the player is there, otherwise of
    /// the path.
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
    int maxPassTime = 60'000;  ///< ms
    std::string cupParam;
    std::string announced, begins, ends, chapters;  ///< of the next season
};

}  // namespace watersort
