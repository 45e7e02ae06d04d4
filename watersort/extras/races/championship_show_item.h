#pragma once
#include "watersort/extras/races/level_pro_item.h"

namespace watersort {

/// A row in the ranking of the championship: a racer with the number of completed tubes.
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
