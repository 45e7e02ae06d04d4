#include "sorting/home/settlement/rank_item.h"

#include "framework/screens/pictures.h"
#include "framework/tools/big_num.h"

namespace sorting {

/// The player's own row has its name from the template, and no flag.
void RankItem::SetData(const RankItemData& data) {
    ShowRank(data.place.rank);
    ShowScore(data.place.score);
    if (data.place.isPlayer) return;
    texPlayerName->SetWords(data.name);
    SetSprite(imgCountry, data.countryN, "CountryFlag");
}

void RankItem::ShowRank(int rank) { texRank->SetWords(std::to_string(rank)); }
void RankItem::ShowScore(int64_t score) {
    texScore->SetWords(BigNumExtension::BigToString(score - score % RankPlace::star));
}

}  // namespace sorting
