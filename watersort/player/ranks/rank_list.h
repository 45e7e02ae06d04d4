#pragma once
#include "common/widgets/vertical_layout.h"
#include "engine/core/task.h"
#include "watersort/player/ranks/rank_item.h"

#include <vector>

namespace watersort {

/// Fills a list with the player and the rivals next to them in the ranks, the best one at the top.
class RankList_insrtUICtrl {
public:
    /// Fills the list, adding one row per frame from the top.
    void InitRankList(VerticalLayout_M& content);
    void CloseUIBefore();

private:
    Task<> LoadRankItems();

    Ref<VerticalLayout_M> layout;
    std::vector<Owned<RankItem>> rankItems;
    TaskScope tasks;
};

}  // namespace watersort
