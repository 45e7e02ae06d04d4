#pragma once
#include "framework/start/game_start.h"
#include "sorting/sorting.h"

namespace sorting {

/// Brings the game to life when the framework is ready for it.
class GameStart : public IGameStart {
    void InitPatchManager() override;
    void InitConfig(ResourcesInfo& config) override;
    void RegisterProcedure() override;
    void RegisterLogicCtr() override;
    void StartGame() override;
};

}  // namespace sorting
