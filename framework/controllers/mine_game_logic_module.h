#pragma once
#include "framework/controllers/control_base.h"
#include "framework/modules/game_frame_module.h"

#include <vector>

namespace framework {

/// Starts, steps and ends the controllers of the running game, in the order in which it listed them.
class MineGameLogicModule : public GameFrameModule {
public:
    int Priority() const override { return 12; }

    void RegisterLogicCtr(IControl& control, bool initNow = false);
    /// Makes the save data and then starts the controllers; neither in fast mode.
    void InitCtrl(bool initControls);

    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

private:
    std::vector<IControl*> controls;
};

}  // namespace framework
