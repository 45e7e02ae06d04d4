/*
 * Builds the list of ranks around the player, one row per frame, in a coroutine. InitRankList()
 * clears the old rows and starts the loading; CloseUIBefore() stops it and returns the rows to the
 * pool.
 */
#include "watersort/ranks/rank_list.h"

#include "watersort/config/config_mgr.h"
#include "watersort/levels/level_control.h"
#include "watersort/ranks/dymic_rank_info.h"
#include "watersort/ranks/rank_control.h"

namespace watersort {

void RankList_insrtUICtrl::InitRankList(VerticalLayout_M& content) {
    CloseUIBefore();
    layout = &content;
    tasks.Run(&RankList_insrtUICtrl::LoadRankItems, this);
}

Task<> RankList_insrtUICtrl::LoadRankItems() {
    const NewRankSettingConfig& setting = ConfigMgr::Instance().newRankSettingConfig;
    const RankControl& ranks = RankControl::Instance();
    const RankPlace place{ranks.CurPlayerRank(), ranks.CurPlayerScore()};
    const RankItemData player = ranks.GetCurPlayerRankInfo(place.rank, place.score);
    const int up = setting.HM_UpPlayerNum, low = setting.HM_LowPlayerNum;
    // With 3 players above and 2 below, 6 rows are requested, and the player's place among them is
    // given as 4, counted from 1.
    std::vector<RankItemData> rows =
        DymicRankInfo(setting.HM_RankGapRag, 0).InitRandomRankInfo(up + low + 1, place, player, up + 1);

    // Goes from the last row to the first. The row is removed only after the body, so rows.back()
    // stays valid across both waits.
    for (; !rows.empty(); rows.pop_back()) {
        const Ref<Object> object = co_await LevelControl::Instance().normalPool.Spawn("ui/MainMenu/items/RankItem");
        // Without an object the loading ends here. Rows made so far stay in `rankItems` and are
        // recycled as usual.
        if (!object) co_return;
        object->PutInto(layout->object);
        object->MoveToFront();
        rankItems.emplace_back(new RankItem());
        rankItems.back()->InstantiateNoNewItem(*object.Get());
        rankItems.back()->SetData(rows.back(), rows.back().rankIndex == place.rank);
        layout->RefreshOneChildLayout(*object.Get());
        // Spreads the cost of creating rows over several frames.
        co_await EndOfFrame();
    }
}

void RankList_insrtUICtrl::CloseUIBefore() {
    // Stops the loading first, or it could add a row after the list was cleared.
    tasks.Cancel();
    for (const auto& row : rankItems) row->Recycle();
    rankItems.clear();
}

}  // namespace watersort
