/*
 * Shows a racer's head on the track, with a mark for the player and a flag for the place. SetData
 * stores whether places are shown, then calls RefreshInfo and RefreshRank in this order, because
 * RefreshRank reads the isPlayer that RefreshInfo sets.
 */
#include "watersort/extras/races/player_race_item.h"

#include "framework/screens/pictures.h"

#include <fmt/format.h>

namespace watersort {

void PlayerRaceItem::InitializeComponent() {
    head.SetImages(Get<Image>("Img_country"), Get<Image>("imgFrame"));
    imgName = Get("imgName");
    Img_rank = Get<Image>("Img_rank");
}

void PlayerRaceItem::SetData(const RaceJointData& racer, bool hasPlaces) {
    isRankShown = hasPlaces;
    RefreshInfo(racer);
    RefreshRank(racer.raceRank);
}

void PlayerRaceItem::RefreshInfo(const RaceJointData& racer) {
    isPlayer = racer.isPlayer;
    if (isPlayer)
        head.ShowPlayer();
    else
        head.ShowRival(racer.HeadName(), racer.imgFramName);
}

void PlayerRaceItem::RefreshRank(int rank) {
    // The player's mark is switched here and not in RefreshInfo, so after RefreshInfo alone it
    // still belongs to the previous racer.
    imgName->SetActive(isPlayer);
    Img_rank->object.SetActive(isRankShown);
    if (isRankShown) SetSprite(Img_rank, fmt::format("rankFlag_{:02}", rank), "CountryFlag");
}

}  // namespace watersort
