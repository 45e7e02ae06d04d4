#pragma once
#include "engine/core/delegate.h"
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/dailies/stage_track.h"

namespace watersort {

/// A box on the bar of a track: a tap tells what is in it, or opens it.
class DairlyLevelItem : public PooledItem {
public:
    /// It tells what is in it.
    Delegate<void(int stage)> onAsked;

    /// The boxes of a track look better and better.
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
