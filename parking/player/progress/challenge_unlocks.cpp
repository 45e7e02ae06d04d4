/*
 * Derives from the challenge table and the player's records what is open and what the player could
 * buy.
 */
#include "parking/player/progress/challenge_unlocks.h"

namespace parking {

// Counts table rows, so the record of a removed challenge doesn't add to the wins.
int ChallengeUnlocks::Won(int lastId) {
    return int(std::ranges::count_if(TableOf<ChallengeLevelConfig>(), [&](const ChallengeLevelConfig& row) {
        return row.id <= lastId && Challenges().Get(row.id).IsWon(false);
    }));
}

bool ChallengeUnlocks::HasAffordable(int level, int gold) {
    const bool isAllOpen = IsAllOpen(), isHardOpen = IsHardOpen();
    return std::ranges::any_of(TableOf<ChallengeLevelConfig>(), [&](const ChallengeLevelConfig& row) {
        if (level < row.level_id || (!isAllOpen && row.id > firstOnes)) return false;
        const ChallengeLevelData record = Challenges().Get(row.id);
        if (record.status == int(ChallengeStatus::NotBuy)) return row.unlock_coin <= gold;
        // Hard mode is for sale once the challenge is won in normal mode; status 0 is NotBuy.
        const bool isHardOffered = isHardOpen && record.IsWon(false) && record.status_hard == 0;
        return isHardOffered && row.unlock_coin_hard <= gold;
    });
}

}  // namespace parking
