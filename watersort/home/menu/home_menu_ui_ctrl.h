#pragma once
#include "common/base/single_class.h"
#include "engine/core/math.h"
#include "watersort/player/notices/page_type.h"

#include <optional>

namespace watersort {

/// What home knows from visit to visit, and how it is left for a level. The screen itself comes and goes.
class HomeMenuUICtrl : public SingleClass<HomeMenuUICtrl> {
public:
    /// The screen has opened, after a level by which the player has risen or not.
    void OnInit(bool hasRisen, PageType page);
    /// Enters the level that was chosen.
    void StartGame() const;

    int curSelectLevelIndex = 1;
    /// The highest level as the path shows it. After a won one it follows the saved progress when the water has risen.
    int shownMaxLevel = 1;
    bool isPassLevelBack = false;
    PageType directOpenPage = PageType::HomePage;

    /// Coins that a level has just paid. The counter at home begins with what there was before, and they fly to it.
    struct WonCoins {
        int before;  ///< the player's coins without them
        Vec3 from;   ///< of the world
    };
    std::optional<WonCoins> wonCoins;
    /// Where the last level has shown what it brings in the championship: a crown flies home from there.
    std::optional<Vec3> championshipPosInGs;
};

}  // namespace watersort
