#pragma once
#include "framework/start/game_start.h"
#include "parking/parking.h"

namespace parking {

/// Brings the game to life when the framework is ready for it.
class GameStart : public IGameStart {
    void InitPatchManager() override;
    void InitConfig(ResourcesInfo& config) override;
    void RegisterProcedure() override;
    void RegisterLogicCtr() override;
    void StartGame() override;
};

}  // namespace parking
