#pragma once
#include "watersort/extras/races/level_pro_item.h"

namespace watersort {

/// A racer in the championship, with the number of completed tubes instead of a lane.
class ChampionshipShowItem : public LevelProItem {
public:
    void RefreshPro(float levels, int rank) override;

private:
    void InitializeComponent() override;
    void ShowOwner(bool isPlayer) override;

    Ref<Image> imgBg, imgRank, imgReward;
    Ref<Text> texValue, texCoinValue;
};

}  // namespace watersort
