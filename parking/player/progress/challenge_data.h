#pragma once
#include "common/tables/table.h"
#include "engine/core/enum_names.h"
#include "parking/player/record/list_manager.h"

namespace parking {

/// A yard that is played with a few swipes only, and in the hard mode against the clock too.
struct ChallengeLevelConfig {
    int id = 0;
    int load_level_id = 0;  ///< its yard
    int level_id = 0;       ///< the player must have come so far
    int unlock_coin = 0, unlock_coin_hard = 0, step_limit = 0, reward_coin = 0, reward_coin_hard = 0;
    int hard_limit_time = 0;  ///< seconds
    int UniqueID() const { return id; }
};
DESCRIBE(ChallengeLevelConfig, id, load_level_id, level_id, unlock_coin, unlock_coin_hard, step_limit, reward_coin,
         reward_coin_hard, hard_limit_time)

enum class ChallengeStatus { NotBuy, FirstChallenge, ChallengeSuccess, ChallengeFail };
constexpr NameTable<ChallengeStatus, 4> NamesOf(ChallengeStatus) {
    return {{{ChallengeStatus::NotBuy, "NotBuy"},
             {ChallengeStatus::FirstChallenge, "FirstChallenge"},
             {ChallengeStatus::ChallengeSuccess, "ChallengeSuccess"},
             {ChallengeStatus::ChallengeFail, "ChallengeFail"}}};
}

struct ChallengeLevelData {
    int challengeID = 0;
    int status = 0, success_leftStep = 0;  ///< a ChallengeStatus, and the most swipes that were left at a win
    int status_hard = 0, success_leftStep_hard = 0, success_left_time_hard = 0;

    bool IsWon(bool isHard) const { return (isHard ? status_hard : status) == int(ChallengeStatus::ChallengeSuccess); }
};
DESCRIBE(ChallengeLevelData, challengeID, status, success_leftStep, status_hard, success_leftStep_hard,
         success_left_time_hard)

/// What the next win pays: the whole prize once, then half of it.
inline int NextPrize(const ChallengeLevelConfig& row, const ChallengeLevelData& record, bool isHard) {
    const int prize = isHard ? row.reward_coin_hard : row.reward_coin;
    return record.IsWon(isHard) ? prize / 2 : prize;
}

/// How the player did in each challenge.
class ChallengeLevelDataManager : public ListManager<ChallengeLevelData, &ChallengeLevelData::challengeID> {
public:
    ChallengeLevelDataManager() : ListManager("ChallengeLevelDataManager") {}

    /// Challenges won, in whatever mode.
    int SuccessCount() const {
        return int(std::ranges::count_if(Rows(), [](const ChallengeLevelData& row) {
            return TableOf<ChallengeLevelConfig>().Find(row.challengeID) && (row.IsWon(false) || row.IsWon(true));
        }));
    }
};

inline ChallengeLevelDataManager& Challenges() { return DataManagerPool::Of<ChallengeLevelDataManager>(); }

}  // namespace parking
