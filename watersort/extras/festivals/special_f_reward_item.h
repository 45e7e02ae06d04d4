#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/festivals/festival.h"

namespace watersort {

/// The gift of one visit to a festival.
class SpecialFRewardItem : public PooledItem {
public:
    /// `newVisit` is 0 for the first visit.
    void SetData(Festival& newFestival, int newVisit);
    /// Shows whether the gift can be taken or has been taken.
    void RefreshGetState() const;

private:
    Ref<Festival> festival;
    int visit = 0;
};

}  // namespace watersort
