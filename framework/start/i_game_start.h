#pragma once
#include "engine/scene/component.h"
#include "framework/framework.h"
#include "framework/resources/resources_info.h"

namespace framework {

class GameStartEntry;

/// The start of a game. GameStartEntry calls these functions in this order. The game may take many frames for the first
/// two, and ends each with the call named there.
class IGameStart : public Component {
public:
    /// Loads what the game needs first, and then calls LoadingUIShow().
    virtual void InitPatchManager() = 0;
    /// Reads the tables, and then calls InitConfigOver().
    virtual void InitConfig(ResourcesInfo& config) = 0;
    virtual void MnieGameProjectSetting() {}
    /// Registers the game's phases with ProcedureManager::Register.
    virtual void RegisterProcedure() {}
    /// Registers the game's controllers with MineGameLogicModule::RegisterLogicCtr.
    virtual void RegisterLogicCtr() {}
    /// Starts the first of the registered phases.
    virtual void StartGame() = 0;

protected:
    void LoadingUIShow();
    void InitConfigOver();

private:
    friend class GameStartEntry;
    Ref<GameStartEntry> entry;
};

}  // namespace framework
