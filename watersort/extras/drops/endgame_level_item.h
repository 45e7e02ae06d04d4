#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

/// One of the last drops in their list.
class EndgameLevelItem : public PooledItem {
public:
    Delegate<void(int level)> onClick;

    void SetData(int newLevel);
    /// Shows whether it is the chosen one.
    void Refresh() override;

private:
    void OnCreate() override;

    int level = 0;
};

}  // namespace watersort
