#pragma once
#include "engine/core/math.h"
#include "framework/controllers/control_base.h"
#include "framework/tools/big_num.h"
#include "watersort/player/ranks/rank_item_data.h"
#include "watersort/player/ranks/rank_manager.h"

#include <string>

namespace watersort {

/// The player's rank and score. Wins improve both, and each day of absence costs some places. The rivals in the lists
/// are not saved, but generated when they are shown.
class RankControl : public ControlBase<RankControl>, public IControl {
public:
    void OnInit() override;

    int CurPlayerRank() const { return Data().playerCurRank; }
    void SetCurPlayerRank(int rank) { Data().playerCurRank = rank; }

    /// Returns the player's score in hundredths of a point.
    BigInteger CurPlayerScore() const;
    void AddPlayerScore(int points);

    /// Returns the player's row for a list, with this rank and score.
    RankItemData GetCurPlayerRankInfo(int rank, const BigInteger& score) const;

    /// Called at each start of the game. Takes away the places for the days that have passed. Returns false if it is
    /// still the same day.
    bool CheckOpenEvDayRankRefreshUI();

    static constexpr Color playerInfoColor{0xFC / 255.f, 0xFF / 255.f, 0xB6 / 255.f};
    static constexpr Color aiInfoColor_N{0x6D / 255.f, 0x69 / 255.f, 0xA1 / 255.f};  ///< colour of the rivals' names
    static constexpr Color aiInfoColor_R{0x00 / 255.f, 0xBF / 255.f,
                                         0xCF / 255.f};  ///< colour of the rivals' ranks and scores

private:
    static RankManager& Manager();
    static RankData& Data() { return Manager().data; }
};

}  // namespace watersort
