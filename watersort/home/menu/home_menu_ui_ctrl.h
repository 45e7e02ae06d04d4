#pragma once
#include "common/base/single_class.h"
#include "engine/core/math.h"
#include "watersort/player/notices/page_type.h"

#include <optional>

namespace watersort {

/// The data of the home screen that is kept between visits, since the screen itself is created again for each visit.
class HomeMenuUICtrl : public SingleClass<HomeMenuUICtrl> {
public:
    /// Called when the home screen opens. `hasRisen`: the player has just passed a new level of the path. `page` is
    /// shown first.
    void OnInit(bool hasRisen, PageType page);
    /// Starts the selected level.
    void StartGame() const;

    int curSelectLevelIndex = 1;
    /// The highest level that the path shows as reached. After a won level, it only catches up with the saved progress
    /// when the water beside the path has risen.
    int shownMaxLevel = 1;
    bool isPassLevelBack = false;
    PageType directOpenPage = PageType::HomePage;

    /// Coins that a level has just paid. They fly to the counter at home, which starts with the former number.
    struct WonCoins {
        int before;  ///< the player's coins before the payment
        Vec3 from;   ///< start of the flight, in world coordinates
    };
    std::optional<WonCoins> wonCoins;
    /// World position at which the result screen has shown the player's gain in the championship. When home opens, a
    /// crown flies from there. Empty if there was no gain.
    std::optional<Vec3> championshipPosInGs;
};

}  // namespace watersort
