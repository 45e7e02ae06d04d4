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

/// A row of the climb after a won level. The player's row counts down to the new rank and shows the gain.
class RankItem_gs : public RankItem {
public:
    /// `gain` is nullptr for all but the player.
    void SetGain(const RankGain* gain);
    /// Shows data of the form "rank;picture;name;score".
    void RefreshDataShow(std::string_view row);
    void SetRank(int rank);
    int RankIndex() const { return Data().rankIndex; }

    /// Scales the row and moves it to the height `y`. At the end of the climb the gain fades out.
    void PlaySpecialShowAnim(float scale, float y, bool isFinal, Delegate<void()> onDone = {});

private:
    Tween show;
    int minShowRank = 0;  ///< the player's row never shows a better rank
};

}  // namespace watersort
