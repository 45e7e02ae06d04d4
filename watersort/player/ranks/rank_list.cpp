/*
 * Builds the rows around the player's place. InitRankList clears the former rows, keeps the layout
 * and starts a coroutine that spawns one row per frame; CloseUIBefore stops it and drops the rows.
 */
#include "watersort/player/ranks/rank_list.h"

#include "watersort/player/ranks/dymic_rank_info.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_table.h"

namespace watersort {

void RankList_insrtUICtrl::InitRankList(VerticalLayout_M& content) {
    CloseUIBefore();
    layout = &content;
    tasks.Run(&RankList_insrtUICtrl::LoadRankItems, this);
}

Task<> RankList_insrtUICtrl::LoadRankItems() {
    const NewRankSettingConfig& setting = RankSetting();
    const RankControl& ranks = RankControl::Instance();
    const RankPlace place{ranks.CurPlayerRank(), ranks.CurPlayerScore()};
    const RankItemData player = ranks.GetCurPlayerRankInfo(place.rank, place.score);
    const int up = setting.HM_UpPlayerNum, low = setting.HM_LowPlayerNum;
    // The 1 is the player's own row between the rivals above and below: 3 up and 2 low give 6
    // rows.
    std::vector<RankItemData> rows =
        DymicRankInfo(setting.HM_RankGapRag, 0).InitRandomRankInfo(up + low + 1, place, player, up + 1);

    for (; !rows.empty(); rows.pop_back()) {
        Owned<RankItem> item(new RankItem());
        // If a row can't be spawned, the list keeps the rows added so far.
        if (!co_await item->Spawn("ui/MainMenu/items/RankItem", &layout->object)) co_return;
        item->SetData(rows.back(), rows.back().rankIndex == place.rank);
        item->sceneObject->MoveToFront();
        layout->RefreshOneChildLayout(*item->sceneObject.Get());
        rankItems.push_back(std::move(item));
        co_await EndOfFrame();
    }
}

void RankList_insrtUICtrl::CloseUIBefore() {
    // Cancelled first, so that the coroutine adds no row after the list is emptied.
    tasks.Cancel();
    rankItems.clear();
}

}  // namespace watersort
