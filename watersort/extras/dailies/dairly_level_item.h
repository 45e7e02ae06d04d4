#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/dailies/stage_track.h"

namespace watersort {

/// A reward box on a progress bar. A tap opens it, or shows its contents if the player hasn't earned it yet.
class DairlyLevelItem : public PooledItem {
public:
    /// Called when the box shows its contents.
    Delegate<void(int stage)> onContentsShown;

    /// Shows the box of the stage `newStage`. `box` is its number on the bar, from 1, and decides its image.
    void SetData(StageTrack& newTrack, int newStage, int box);
    int Stage() const { return stage; }
    void Refresh() override;
    void ShowRewardInfo(bool isShown) const;

private:
    void OnCreate() override;
    void OnTap();

    StageTrack* track = nullptr;  ///< the game mode whose progress is shown
    int stage = 0;
};

}  // namespace watersort
