#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"

namespace watersort {

/// A box on the bar of finished days: a tap tells what is in it, or opens it.
class DairlyLevelItem : public PooledItem {
public:
    /// It tells what is in it.
    Delegate<void(int stage)> onAsked;

    /// The stage is a number of days; the boxes look better and better.
    void SetData(int newStage, int box);
    int Stage() const { return stage; }
    void Refresh() override;
    void ShowRewardInfo(bool isShown) const;
    void Recycle() override;

private:
    void OnCreate() override;
    void OnTap();

    int stage = 0;
};

}  // namespace watersort
