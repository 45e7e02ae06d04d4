#pragma once
#include "engine/ui/text.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/ranks/head_picture.h"
#include "watersort/player/ranks/rank_item_data.h"

namespace watersort {

/// A row in a list of ranks: rank, head, name and score. The player's row shows the skins in use.
class RankItem : public PooledItem {
public:
    void SetData(const RankItemData& newData, bool isPlayersRow);
    const RankItemData& Data() const { return data; }
    void Recycle() override;

protected:
    void InitializeComponent() override;
    /// Sets the colours of the row for the player or for a rival. Called before ShowInfo().
    void Prepare(bool isPlayersRow);
    void ShowInfo(const RankItemData& newData);
    void ShowRank(int rank);

    Ref<Object> imgRankUpShow, imgScoreShow;
    Ref<Text> texRankUp, texScoreUp;

private:
    HeadPicture head;
    Ref<Text> texRank, texPlayerName, texValue;
    Ref<Object> imgPlayerBg;

    RankItemData data;
    bool isPlayer = false;
};

}  // namespace watersort
