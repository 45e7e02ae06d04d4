#pragma once
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

/// A box on the bar of task points. It opens at its number.
class AchievementBoxItem : public PooledItem {
public:
    /// 0 is the first one that is shown.
    void SetData(int newPlace);
    void Refresh() override;

private:
    void OnCreate() override;
    void Open();

    int place = 0;
};

}  // namespace watersort
