#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/races/race_joint_data.h"
#include "watersort/extras/races/racer_head.h"

namespace watersort {

/// The head of a racer on the race track of the home screen, with the racer's place if the track shows places.
class PlayerRaceItem : public PooledItem {
public:
    void SetData(const RaceJointData& racer, bool hasPlaces);
    /// Shows the head of `racer` instead of the previous one. The place isn't updated.
    void RefreshInfo(const RaceJointData& racer);
    void RefreshRank(int rank);

protected:
    void InitializeComponent() override;

private:
    RacerHead head;
    Ref<Object> imgName;  ///< mark that is only shown for the player
    Ref<Image> Img_rank;
    bool isPlayer = false, isRankShown = false;
};

}  // namespace watersort
