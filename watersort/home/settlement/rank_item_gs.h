#pragma once
#include "engine/motion/tween.h"
#include "framework/tools/big_num.h"
#include "watersort/player/ranks/rank_item.h"

#include <string_view>

namespace watersort {

/// What a won level has brought the player in the ranks.
struct RankGain {
    BigInteger score;
    int places = 0;
    int finalRank = 1;
};

/// A line of the climb after a won level. The player's counts down to his new rank and shows his gain.
class RankItem_gs : public RankItem {
public:
    /// None for everybody else.
    void SetGain(const RankGain* gain);
    /// "rank;picture;name;score"
    void RefreshDataShow(std::string_view row);
    void SetRank(int rank);
    int RankIndex() const { return Data().rankIndex; }

    /// Grows or shrinks the line and moves it to that height. At the end of the climb the gain fades away.
    void PlaySpecialShowAnim(float scale, float y, bool isFinal, Delegate<void()> onDone = {});

private:
    Tween show;
    int minShowRank = 0;  ///< the player's line never shows a better one
};

}  // namespace watersort
