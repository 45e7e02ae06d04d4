#pragma once
#include "common/widgets/circle_list.h"
#include "watersort/home/settlement/rank_item_gs.h"

namespace watersort {

/// A line of the climb as a row of its circular list. The player's stands beside the list and is moved by itself.
class RankItemMono : public CircleListItemMono {
public:
    void BindItem(const RankGain* gain);
    void ShowData(const HeDataType& data) override { view.RefreshDataShow(data.data_str); }
    void MoveToNext(float seconds) override;

    RankItem_gs view;
};
DESCRIBE(RankItemMono)

}  // namespace watersort
