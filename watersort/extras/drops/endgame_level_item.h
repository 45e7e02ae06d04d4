#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

/// A level in the list of the last drops.
class EndgameLevelItem : public PooledItem {
public:
    Delegate<void(int level)> onClick;

    void SetData(int newLevel);
    /// Updates the highlight that shows whether the level is selected.
    void Refresh() override;

private:
    void OnCreate() override;

    int level = 0;
};

}  // namespace watersort
