#pragma once
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

/// A box with a reward on the bar of task points. It can be opened when the player has enough points.
class AchievementBoxItem : public PooledItem {
public:
    /// Shows the box at this position on the bar, from 0 on the left.
    void SetData(int newPlace);
    void Refresh() override;

private:
    void OnCreate() override;
    void Open();

    int place = 0;
};

}  // namespace watersort
