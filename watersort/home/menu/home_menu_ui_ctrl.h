#pragma once
#include "common/base/single_class.h"
#include "engine/core/math.h"
#include "watersort/player/notices/page_type.h"

#include <optional>

namespace watersort {

/// The state that home keeps from one visit to the next, while its screen is created for each visit.
class HomeMenuUICtrl : public SingleClass<HomeMenuUICtrl> {
public:
    /// Called when the screen opens. `hasRisen`: the player has just passed a new level of the path.
    void OnInit(bool hasRisen, PageType page);
    /// Starts the selected level.
    void StartGame() const;

    int curSelectLevelIndex = 1;
    /// The highest level that the path shows as reached. After a won level it follows the saved progress once the water
    /// has risen.
    int shownMaxLevel = 1;
    bool isPassLevelBack = false;
    PageType directOpenPage = PageType::HomePage;

    /// Coins that a level has just paid. They fly to the counter at home, which starts with the former number.
    struct WonCoins {
        int before;  ///< the player's coins before the payment
        Vec3 from;   ///< start of the flight, in world coordinates
    };
    std::optional<WonCoins> wonCoins;
    /// World position at which the settlement has shown the gain in the championship. A crown flies home from there.
    std::optional<Vec3> championshipPosInGs;
};

}  // namespace watersort
