#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/festivals/festival.h"

namespace watersort {

/// Shows one of the gifts that the player can take on different days of a festival.
class SpecialFRewardItem : public PooledItem {
public:
    /// Shows a gift of the festival. `newVisit` is the index of the gift, from 0.
    void SetData(Festival& newFestival, int newVisit);
    /// Shows whether the gift can be taken or has been taken.
    void RefreshGetState() const;

private:
    Ref<Festival> festival;
    int visit = 0;
};

}  // namespace watersort
