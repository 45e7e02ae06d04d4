#pragma once
#include "engine/core/args.h"
#include "engine/core/describe.h"
#include "framework/start/i_game_start.h"

#include <string>

namespace framework {

/// Starts the framework for the game on the same object, step by step: modules, the game's own loading, its tables, its
/// phases and controllers. Then it updates the modules, pauses and saves, until "ExitGame".
class GameStartEntry : public Component {
public:
    std::string AppName;
    int gameId = 0;
    int langLibrary = 1, appDefaultLangType = 0;
    bool isShowInitGameLog = true;
    bool m_Fastmode = false;  ///< starts without controllers and save data

    /// Whether the player is in the game, which only then pauses and saves when it loses the focus. Set by the game's
    /// phases.
    static bool& EnterGame();

private:
    friend class IGameStart;

    void Created() override;
    void Step(float seconds) override;

    void OnVersionModuleReady();
    void OnAssetbundleModuleReady();
    void OnUIModuleReady();
    void OnCoreModulesReady();
    void LoadConfigBundle();
    void OnConfigBundleLoaded(ResourcesInfo& config);
    Task<> StartGameLogic();

    void OnFocus(bool isFocused);
    void OnQuit();
    void OnExitGame(const Args* args);
    /// Releases everything of the game, so that nothing remains for the next one.
    void Release();

    void ShowInitLog(std::string_view text) const;

    enum class Stage { Booting, Preloading, Running, Left };
    Stage stage = Stage::Booting;
    Ref<IGameStart> gameStart;
    double lastTime = Frame::Current().realTime;
};
DESCRIBE(GameStartEntry, AppName, gameId, langLibrary, appDefaultLangType, isShowInitGameLog, m_Fastmode)

}  // namespace framework
