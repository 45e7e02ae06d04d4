#include "watersort/home/settlement/rank_item_mono.h"

namespace watersort {

void RankItemMono::BindItem(const RankGain* gain) {
    view.InstantiateNoNewItem(object);
    view.SetGain(gain);
}

void RankItemMono::MoveToNext() {
    CircleListItemMono::MoveToNext();
    view.SetRank(view.RankIndex() + 1);
}

void RankItemMono::Recycle() {
    StopTweensOf(object);
    transform.SetScale(1);
    view.Recycle();
}

}  // namespace watersort
