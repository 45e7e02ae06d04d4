#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/festivals/festival.h"

namespace watersort {

/// The gift of one visit to a festival.
class SpecialFRewardItem : public PooledItem {
public:
    /// The first visit is 0.
    void SetData(Festival& newFestival, int newVisit);
    /// Whether it can be taken, or was.
    void RefreshGetState() const;

private:
    Ref<Festival> festival;
    int visit = 0;
};

}  // namespace watersort
