#pragma once
#include "engine/core/task.h"
#include "framework/controllers/control_base.h"
#include "framework/modules/game_frame_module.h"

#include <vector>

namespace framework {

/// Initialises, updates and ends the controllers of the running game, in the order in which they were registered.
class MineGameLogicModule : public GameFrameModule {
public:
    int Priority() const override { return 12; }

    void RegisterLogicCtr(IControl& control, bool initNow = false);
    /// Loads the save data, waits for the login and initialises the controllers. In fast mode (`initControls` is false)
    /// does none of this.
    Task<> InitCtrl(bool initControls);

    void Update(float seconds, float realSeconds) override;
    void Shutdown() override;

private:
    std::vector<IControl*> controls;
};

}  // namespace framework
