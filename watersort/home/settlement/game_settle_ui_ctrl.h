#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "engine/core/handlers.h"
#include "watersort/base/board/tube.h"
#include "watersort/player/ranks/dymic_rank_info.h"

#include <vector>

namespace watersort {

/// Saves the result of a won level in one call, so that the player gets progress, coins and rank exactly once, whatever
/// happens on the screen afterwards.
class GameSettleUICtrl : public SingleClass<GameSettleUICtrl> {
public:
    void GameSettleInit();
    /// Pays coins for something other than a level, such as an endless run. `jarCoins` go into the coin jar. Progress
    /// and rank don't change.
    void PayRun(int coins, int jarCoins);
    /// Called when a won level has changed the player's progress, coins and rank.
    Handlers<> onBooked;

    // ---- results of the last booking

    /// Whether the player has reached a new level of the path, by winning or skipping the previous one.
    bool HasPassed() const { return isLevelUp || wasSkipped; }
    bool WasSkipped() const { return wasSkipped; }

    struct Payment {
        int before = 0;  ///< the player's coins before the payment
        int coins = 0, jarCoins = 0;
        bool isJarFull = false;
    };
    /// Returns what was paid last. `coins` is 0 if the level pays nothing.
    const Payment& Paid() const { return payment; }

    struct Climb {
        RankPlace from, to;
    };
    bool IsRankShown() const { return isRankShown; }
    const Climb& RankClimb() const { return climb; }

    // ---- the coins multiplied by a factor, for a video

    /// Called when the video that multiplies the coins has ended. Pays the additional coins if the player has watched
    /// it, at most once for each win and even if the screen is already closed.
    void OnRatioVideo(bool isWatched);
    int pickedRatio = 1;
    /// Called when the video that multiplies the coins has ended, with whether the player has watched it.
    Delegate<void(bool)> onRatioVideoOver;

private:
    void BookProgress();
    void PayLevel();
    void Pay(int coins, int jarCoins);
    void BookRank();

    bool isLevelUp = false, wasSkipped = false, isRankShown = false;
    bool isRatioOffered = false;
    Payment payment;
    Climb climb;
};

inline GameSettleUICtrl& Settlement() { return GameSettleUICtrl::Instance(); }

}  // namespace watersort
