/*
 * Fills one row of a rank list, for the player or a rival. InitializeComponent() must have found
 * the parts of the template before anything is shown. SetData() does both steps, while Prepare()
 * and ShowInfo() can also be called separately, in this order.
 */
#include "watersort/player/ranks/rank_item.h"

#include "engine/ui/alpha_group.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/skins/skin_table.h"

namespace watersort {

void RankItem::InitializeComponent() {
    texRank = Get<Text>("texRank");
    texPlayerName = Get<Text>("texPlayerName");
    texValue = Get<Text>("texValue");
    head.SetImages(Get<Image>("imgCountry"), Get<Image>("imgCountryFram"));
    imgPlayerBg = Get("imgPlayerBg");
    imgRankUpShow = Get("imgRankUpShow");
    imgScoreShow = Get("imgScoreShow");
    texRankUp = Get<Text>("texRankUp");
    texScoreUp = Get<Text>("texScoreUp");
}

void RankItem::SetData(const RankItemData& newData, bool isPlayersRow) {
    Prepare(isPlayersRow);
    ShowInfo(newData);
}

void RankItem::Prepare(bool isPlayersRow) {
    isPlayer = isPlayersRow;
    data = {};
    const Color numbers = isPlayer ? RankControl::playerInfoColor : RankControl::aiInfoColor_R;
    texRank->SetColor(numbers);
    texValue->SetColor(numbers);
    texPlayerName->SetColor(isPlayer ? RankControl::playerInfoColor : RankControl::aiInfoColor_N);
    imgPlayerBg->SetActive(isPlayer);
    // A reused row may still show its badges, so they are made transparent.
    for (const Ref<Object>& badge : {imgRankUpShow, imgScoreShow}) badge->Get<AlphaGroup>()->alpha = 0;
}

void RankItem::ShowRank(int rank) {
    data.rankIndex = rank;
    texRank->SetWords(std::to_string(rank));
}

void RankItem::ShowInfo(const RankItemData& newData) {
    data = newData;
    ShowRank(data.rankIndex);
    texPlayerName->SetWords(data.name);
    texValue->SetWords(data.score);
    // Uses what Prepare() has stored. The player's head comes from the skins in use, not from
    // countryN.
    if (isPlayer)
        head.ShowPlayer();
    else
        head.ShowRival(data.countryN, SkinTable::Instance().HeadFrameOf(data.name));
}

void RankItem::Recycle() {
    // Stops the head from following the player's skins before the row goes back to the pool.
    head.Recycle();
    PooledItem::Recycle();
}

}  // namespace watersort
