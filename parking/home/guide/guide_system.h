#pragma once
#include "engine/core/args.h"
#include "framework/controllers/control_base.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/player/lessons/guide_data.h"

#include <vector>

namespace parking {

/// Shows the current step of the tutorial, and ends it when the player has done what it asks for.
class GuideSystem : public IControl, public ControlBase<GuideSystem> {
public:
    void OnInit() override;
    void OnDispose() override;

private:
    void Follow();
    bool IsReady(const GuideConfig& step) const;
    Task<> Run(GuideConfig step);
    Task<> Show(GuideConfig step);
    Task<> FollowTarget(GuideConfig step);
    void End();

    /// Returns the tutorial step on the screen if it ends in this way, or else nullptr.
    const GuideConfig* Shown(GuideEnd end) const;
    void OnGold(const Args*) { CheckGold(); }
    void CheckGold();
    void OnButton(const Args* args);
    void OnTapped(Object* tapped);
    void OnTouch(float, float);

    int shown = 0;  ///< id of the tutorial step on the screen; 0: none
    std::vector<Ref<GuideTarget>> lifted;
    TaskScope tasks;
};

}  // namespace parking
