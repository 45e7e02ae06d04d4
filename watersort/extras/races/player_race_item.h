#pragma once
#include "watersort/base/screens/pooled_item.h"
#include "watersort/extras/races/race_joint_data.h"
#include "watersort/extras/races/racer_head.h"

namespace watersort {

/// A racer on the track at home: his head, with his place if the track shows places.
class PlayerRaceItem : public PooledItem {
public:
    void SetData(const RaceJointData& racer, bool hasPlaces);
    /// Somebody else stands there now.
    void RefreshInfo(const RaceJointData& racer);
    void RefreshRank(int rank);

protected:
    void InitializeComponent() override;

private:
    RacerHead head;
    Ref<Object> imgName;  ///< marks the player's own
    Ref<Image> Img_rank;
    bool isPlayer = false, isRankShown = false;
};

}  // namespace watersort
