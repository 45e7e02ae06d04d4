#pragma once
#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "sorting/player/ranks/rivals.h"

namespace sorting {

/// A row of the ranking list, with the rank, name, score and flag of a player.
class RankItem : public Component {
public:
    Ref<Text> texRank, texPlayerName, texScore;
    Ref<Image> imgCountry;

    void SetData(const RankItemData& data);
    void ShowRank(int rank);
    void ShowScore(int64_t score);
};
DESCRIBE(RankItem, texRank, texPlayerName, texScore, imgCountry)

}  // namespace sorting
