#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "engine/core/handlers.h"
#include "watersort/base/board/tube.h"
#include "watersort/player/ranks/dymic_rank_info.h"

#include <vector>

namespace watersort {

/// Books the result of a won level in one call. So the player gets progress, coins and rank exactly once, whatever
/// happens on the screen afterwards.
class GameSettleUICtrl : public SingleClass<GameSettleUICtrl> {
public:
    void GameSettleInit();
    /// Pays coins for something other than a level, such as an endless run or a day. Progress and rank don't change.
    void PayRun(int coins, int jarCoins);
    /// Called when a level has been booked.
    Handlers<> onBooked;

    // ---- results of the last booking

    /// Whether the path has grown: the player has won a new level, or skipped one.
    bool HasPassed() const { return isLevelUp || wasSkipped; }
    bool WasSkipped() const { return wasSkipped; }

    struct Payment {
        int before = 0;  ///< the player's coins before the payment
        int coins = 0, jarCoins = 0;
        bool isJarFull = false;
    };
    /// 0 coins if the level pays nothing.
    const Payment& Paid() const { return payment; }

    struct Climb {
        RankPlace from, to;
    };
    bool IsRankShown() const { return isRankShown; }
    const Climb& RankClimb() const { return climb; }

    // ---- the coins multiplied by a factor, for a video

    /// Called when the video has ended. Pays at most once for each win, also if the screen is already closed.
    void OnRatioVideo(bool isWatched);
    int pickedRatio = 1;
    /// Called after the video, with whether it was watched.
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
