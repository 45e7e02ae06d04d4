/*
 * Ties the movement of a list row to its rank, which grows by one per move.
 */
#include "watersort/home/settlement/rank_item_mono.h"

namespace watersort {

void RankItemMono::BindItem(const RankGain* gain) {
    view.Borrow(object);
    view.SetGain(gain);
}

void RankItemMono::MoveToNext(float seconds) {
    CircleListItemMono::MoveToNext(seconds);
    view.SetRank(view.RankIndex() + 1);
}

}  // namespace watersort
