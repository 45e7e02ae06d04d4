#pragma once
#include "common/base/single_class.h"
#include "engine/core/delegate.h"
#include "engine/core/handlers.h"
#include "watersort/base/board/tube.h"
#include "watersort/player/ranks/dymic_rank_info.h"

#include <vector>

namespace watersort {

/// Books the end of a won level, all of it in one call: whatever happens on the screen afterwards, the player has his
/// level, his coins and his place, once.
class GameSettleUICtrl : public SingleClass<GameSettleUICtrl> {
public:
    void GameSettleInit();
    /// The same for what does not end with a level: a run, a day. All else stays as it is.
    void PayRun(int coins, int jarCoins);
    /// A level has been booked.
    Handlers<> onBooked;

    // ---- what the last booking has brought

    /// The path has grown: the level was new to the player, or he has skipped it.
    bool HasPassed() const { return isLevelUp || wasSkipped; }
    bool WasSkipped() const { return wasSkipped; }

    struct Payment {
        int before = 0;  ///< the player's coins until then
        int coins = 0, jarCoins = 0;
        bool isJarFull = false;
    };
    /// 0 coins where the level pays nothing.
    const Payment& Paid() const { return payment; }

    struct Climb {
        RankPlace from, to;
    };
    bool IsRankShown() const { return isRankShown; }
    const Climb& RankClimb() const { return climb; }

    // ---- the coins again, times a factor, for a video

    /// The video has ended. Pays at most once for each win, also when its screen is gone by then.
    void OnRatioVideo(bool isWatched);
    int pickedRatio = 1;
    /// It was paid, or not.
    Delegate<void(bool)> onRatioVideoOver;

private:
    void GoOn();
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
