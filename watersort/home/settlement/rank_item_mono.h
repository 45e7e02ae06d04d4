#pragma once
#include "common/widgets/circle_list.h"
#include "watersort/home/settlement/rank_item_gs.h"

namespace watersort {

/// Shows a RankItem_gs as a row of a circular list. The player's row isn't part of the list and is moved separately.
class RankItemMono : public CircleListItemMono {
public:
    void BindItem(const RankGain* gain);
    void ShowData(const HeDataType& data) override { view.RefreshDataShow(data.data_str); }
    void MoveToNext(float seconds) override;

    RankItem_gs view;
};
DESCRIBE(RankItemMono)

}  // namespace watersort
