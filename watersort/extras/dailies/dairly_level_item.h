#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/dailies/stage_track.h"

namespace watersort {

/// A box on the bar of a StageTrack. A tap opens it, or shows its contents if it can't be opened.
class DairlyLevelItem : public PooledItem {
public:
    /// Called when the box shows its contents.
    Delegate<void(int stage)> onContentsShown;

    /// `box` is the number of the box on the bar, from 1, which decides its image.
    void SetData(StageTrack& newTrack, int newStage, int box);
    int Stage() const { return stage; }
    void Refresh() override;
    void ShowRewardInfo(bool isShown) const;

private:
    void OnCreate() override;
    void OnTap();

    StageTrack* track = nullptr;  ///< a mode of the running game
    int stage = 0;
};

}  // namespace watersort
