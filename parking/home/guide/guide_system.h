#pragma once
#include "engine/core/args.h"
#include "framework/controllers/control_base.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/player/lessons/guide_data.h"

#include <vector>

namespace parking {

/// Shows the current step of the lessons, and notices when the player has done it.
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

    /// Returns the step on the screen if it ends in this way, and nullptr otherwise.
    const GuideConfig* Shown(GuideEnd end) const;
    void OnGold(const Args*) { CheckGold(); }
    void CheckGold();
    void OnButton(const Args* args);
    void OnTapped(Object* tapped);
    void OnTouch(float, float);

    int shown = 0;  ///< the step on the screen
    std::vector<Ref<GuideTarget>> lifted;
    TaskScope tasks;
};

}  // namespace parking
