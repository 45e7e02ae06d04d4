#pragma once
#include "common/widgets/single_class.h"
#include "watersort/player/events/activity_level_ctrl.h"

namespace watersort {

/// Owns the events of the numbered path and asks them in turn.
class ActivityLevelFactory : public SingleClass<ActivityLevelFactory> {
public:
    Owned<ActivityLevelCtrl> raceLevelCtrl, treasureLevelCtrl, giftLevelCtrl, nTreasureLevelCtrl, chanpionshipTCtrl;

    /// A level of the path begins. Exactly one report says so, with the event's name if it belongs to one.
    void StartActivityLevel();
    /// A level was won. The championship and the newer hunt count only those that were new to the player.
    void CheckEndActivityLevel(bool levelUp);

private:
    friend class SingleClass<ActivityLevelFactory>;
    ActivityLevelFactory();
};

}  // namespace watersort
