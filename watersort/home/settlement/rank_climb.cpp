/*
 * Animates the player's rise in a short list of ranks. InitRankList() starts a task that loads the
 * rows, fills them with rivals and lays the player's row over the one with the old rank. When
 * `canMove` is set, the player's row is enlarged, the list rolls beneath it, and OnMoveStop() sets
 * it down at the new rank. If there are too few rivals to roll, the task goes straight to that
 * last step.
 */
#include "watersort/home/settlement/rank_climb.h"

#include "engine/ui/looks.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_table.h"

#include <algorithm>
#include <climits>

namespace watersort {

namespace {
constexpr int shownRows = 5;
constexpr float rowGap = 10, appearing = .15f;
}  // namespace

void RankClimb::InitRankList(CircleListCtrlMono& list, const GameSettleUICtrl::Climb& climb) {
    rankList = &list;
    list.tasks.Run(&RankClimb::Run, this, climb);
}

// Takes the climb by value, because the task goes on after the caller has returned, and `from` and
// `to` refer to this copy.
Task<> RankClimb::Run(GameSettleUICtrl::Climb climb) {
    const auto& [from, to] = climb;
    finalRank = to.rank;
    // A better rank has a smaller number, so rising from 100 to 95 gives 5 places.
    co_await LoadRows({.score = to.score - from.score, .places = from.rank - to.rank, .finalRank = to.rank});
    // LoadRows() stops early if a row can't be created. Then the list is neither filled nor faded
    // in.
    if (rankRows.size() <= shownRows || !playerRankRow) co_return;

    std::deque<HeDataType> rivals;
    for (const RankItemData& rival : DymicRankInfo(RankSetting().GM_RankGapRe, RankSetting().rankAnimUpMaxNum)
                                         .InitRandomRankInfo(shownRows, from, to))
        rivals.push_back({.data_str = WriteRankRow(rival)});
    // Rolling needs more rivals than fit into the list at once.
    const bool hasWay = rivals.size() > shownRows;

    rankList->SetInitData(ToSeconds(RankSetting().rankSliderT), ToSeconds(RankSetting().perItemSliderT), rowGap);
    std::vector<CircleListItemMono*> rows;
    for (const Ref<RankItemMono>& row : rankRows) rows.push_back(row.Get());
    rankList->InitItems(std::move(rows), std::move(rivals), false);
    rankList->onShowNewData = Bind<&RankClimb::OnShowNewData>(this);
    rankList->onMoveStop = Bind<&RankClimb::OnMoveStop>(this);
    // Combines the old rank with the new score. The rank changes while the list rolls.
    const RankItemData player = RankControl::Instance().GetCurPlayerRankInfo(from.rank, to.score);
    playerRankRow->ShowData({.data_str = WriteRankRow(player)});
    PlacePlayer(from.rank);
    FadeTo(rankList->object, 1, appearing);

    // Waiting comes after the preparation, so the rise starts when both the rows and the screen
    // are ready.
    co_await Until([this] { return canMove; });
    if (!hasWay) co_return OnMoveStop();
    const float y = playerRankRow->transform.AnchoredPosition().y;
    // The setting is in tenths: 12 means a scale of 1.2. The row keeps its height, and Roll()
    // follows when it has grown.
    playerRankRow->view.PlaySpecialShowAnim(float(RankSetting().playerItemscaleV) / 10, y, false,
                                            Bind<&RankClimb::Roll>(this));
}

Task<> RankClimb::LoadRows(RankGain gain) {
    // Creates seven rows: 0 to 5 for rivals, one more than is shown, and 6 for the player. There
    // is one per frame, which spreads the work.
    for (int i = 0; i <= shownRows + 1; ++i) {
        const Ref<Object> object = co_await RowPool::Instance().pool.Spawn("ui/MainMenu/items/RankItem");
        if (!object) co_return;
        const bool isPlayer = i > shownRows;
        object->PutInto(rankList->object);
        auto& row = object->GetOrAdd<RankItemMono>();
        row.BindItem(isPlayer ? &gain : nullptr);
        if (isPlayer)
            playerRankRow = &row;
        else
            rankRows.emplace_back(&row);
        co_await EndOfFrame();
    }
}

/// Places the player's row over the row with this rank.
void RankClimb::PlacePlayer(int rank) {
    Transform& player = playerRankRow->transform;
    playerRankRow->object.MoveToFront();
    player.SetPivot({.5f, 0});
    player.SetAnchor({.5f, 0});
    // Set after pivot and anchor, since the position is relative to them. If no row has this rank,
    // the player's row stays where it is.
    if (const RankItemMono* row = RowOf(rank)) player.SetAnchoredPosition(row->transform.AnchoredPosition());
}

RankItemMono* RankClimb::RowOf(int rank) const {
    for (const Ref<RankItemMono>& row : rankRows)
        if (row && row->view.RankIndex() == rank) return row.Get();
    return nullptr;
}

void RankClimb::Roll() { rankList->StartMove(); }

/// Keeps the player's rank next to that of the top row, also where the list skips ranks.
void RankClimb::OnShowNewData() {
    int highest = INT_MAX;
    for (const Ref<RankItemMono>& row : rankRows)
        if (row && row->view.RankIndex() > 0) highest = std::min(highest, row->view.RankIndex());
    playerRankRow->view.SetRank(highest + 1);
}

void RankClimb::OnMoveStop() {
    const RankItemMono* goal = RowOf(finalRank);
    // If the final rank isn't in the list, the player's row returns to its normal size at its
    // present height.
    const Transform& place = goal ? goal->transform : playerRankRow->transform;
    playerRankRow->view.PlaySpecialShowAnim(1, place.AnchoredPosition().y, true);
    for (const Ref<RankItemMono>& row : rankRows)
        if (row && row->view.RankIndex() >= finalRank) row->MoveToNext(ToSeconds(RankSetting().moveDownOneT));
}

}  // namespace watersort
