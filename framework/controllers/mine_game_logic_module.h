#pragma once
#include "engine/core/task.h"
#include "framework/controllers/control_base.h"
#include "framework/modules/game_frame_module.h"

#include <vector>

namespace framework {

/// Starts, steps and ends the controllers of the running game, in the order in which it listed them.
class MineGameLogicModule : public GameFrameModule {
public:
    int Priority() const override { return 12; }

    void RegisterLogicCtr(IControl& control, bool initNow = false);
    /// Makes the save data, lets the player log in and then starts the controllers; none of it in fast mode.
    Task<> InitCtrl(bool initControls);

    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

private:
    std::vector<IControl*> controls;
};

}  // namespace framework
