#pragma once
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

/// A box with a reward on the bar of task points. It can be opened when the player has enough points.
class AchievementBoxItem : public PooledItem {
public:
    /// `newPlace` is 0 for the first box shown.
    void SetData(int newPlace);
    void Refresh() override;

private:
    void OnCreate() override;
    void Open();

    int place = 0;
};

}  // namespace watersort
