#pragma once
#include "common/tables/table.h"
#include "engine/core/enum_names.h"
#include "parking/player/record/list_manager.h"

namespace parking {

/// A challenge: a yard with a limited number of swipes, and in hard mode also a time limit.
struct ChallengeLevelConfig {
    int id = 0;
    int load_level_id = 0;  ///< number of its yard
    int level_id = 0;       ///< the level that the player must have reached
    int unlock_coin = 0, unlock_coin_hard = 0, step_limit = 0, reward_coin = 0, reward_coin_hard = 0;
    int hard_limit_time = 0;  ///< time limit in hard mode, in seconds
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
    int status = 0, success_leftStep = 0;  ///< a ChallengeStatus, and the most swipes left after a win
    int status_hard = 0, success_leftStep_hard = 0, success_left_time_hard = 0;

    bool IsWon(bool isHard) const { return (isHard ? status_hard : status) == int(ChallengeStatus::ChallengeSuccess); }
};
DESCRIBE(ChallengeLevelData, challengeID, status, success_leftStep, status_hard, success_leftStep_hard,
         success_left_time_hard)

/// Returns the gold for the next win: the full prize for the first one, and half of it afterwards.
inline int NextPrize(const ChallengeLevelConfig& row, const ChallengeLevelData& record, bool isHard) {
    const int prize = isHard ? row.reward_coin_hard : row.reward_coin;
    return record.IsWon(isHard) ? prize / 2 : prize;
}

/// The player's results in the challenges.
class ChallengeLevelDataManager : public ListManager<ChallengeLevelData, &ChallengeLevelData::challengeID> {
public:
    ChallengeLevelDataManager() : ListManager("ChallengeLevelDataManager") {}

    /// Returns the number of challenges that were won in at least one mode.
    int SuccessCount() const {
        return int(std::ranges::count_if(Rows(), [](const ChallengeLevelData& row) {
            return TableOf<ChallengeLevelConfig>().Find(row.challengeID) && (row.IsWon(false) || row.IsWon(true));
        }));
    }
};

inline ChallengeLevelDataManager& Challenges() { return DataManagerPool::Of<ChallengeLevelDataManager>(); }

}  // namespace parking
