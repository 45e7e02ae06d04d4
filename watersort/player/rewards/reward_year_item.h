#pragma once
#include "engine/core/task.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/player/rewards/collection.h"

#include <vector>

namespace watersort {

/// A year of the collection. Its height adapts to the content.
class RewardYearItem : public PooledItem {
public:
    Task<> Fill(CollectedYear year, bool arePictures);

private:
    std::vector<Owned<PooledItem>> things;
};

}  // namespace watersort
