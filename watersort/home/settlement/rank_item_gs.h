#pragma once
#include "engine/motion/tween.h"
#include "framework/tools/big_num.h"
#include "watersort/player/ranks/rank_item.h"

#include <string_view>

namespace watersort {

/// The player's gain in the ranks after a won level.
struct RankGain {
    BigInteger score;
    int places = 0;
    int finalRank = 1;
};

/// A row of the ranks on the result screen. The player's row counts down to the new rank and shows the gain.
class RankItem_gs : public RankItem {
public:
    /// Prepares the row: for the player with this gain, or for another player if `gain` is nullptr.
    void SetGain(const RankGain* gain);
    /// Shows data of the form "rank;picture;name;score".
    void RefreshDataShow(std::string_view row);
    void SetRank(int rank);
    int RankIndex() const { return Data().rankIndex; }

    /// Animates the row to this scale and the height `y`. `isFinal`: also shows the player's new rank and fades out the
    /// gain.
    void PlaySpecialShowAnim(float scale, float y, bool isFinal, Delegate<void()> onDone = {});

private:
    Tween show;
    int minShowRank = 0;  ///< best rank that the row may show: the player's new rank, or 0 in other rows
};

}  // namespace watersort
