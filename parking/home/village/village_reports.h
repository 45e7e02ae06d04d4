#pragma once
#include "framework/controllers/control_base.h"
#include "parking/player/village/boosts.h"

namespace parking {

/// Reports to the statistics what the player does in the village.
class VillageReports : public IControl, public ControlBase<VillageReports> {
public:
    void OnInit() override;
    void Updata(float seconds, float realSeconds) override;

    static void BoostShown(Boost boost);
    static void BoostWatched(Boost boost);

private:
    void OnPiece(int piece);
    void OnLessons();
    int lesson = 0;  ///< the tutorial step that was reported last
};

}  // namespace parking
