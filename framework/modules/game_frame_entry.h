#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "framework/modules/game_frame_module.h"

#include <list>
#include <string>
#include <typeinfo>
#include <vector>

namespace framework {

/// Manages the running modules by priority, and the change from one game to another.
class GameFrameEntry : public Single<GameFrameEntry> {
public:
    // ---- modules

    /// Returns the module of exactly this class. Creates it on the first call.
    template <class T>
    static T& GetModule() {
        if (T* found = HaveModule<T>()) return *found;
        return static_cast<T&>(Instance().Add(Owned<GameFrameModule>(new T())));
    }
    /// Returns the module of exactly this class, or nullptr if it doesn't exist yet.
    template <class T>
    static T* HaveModule() {
        return static_cast<T*>(Instance().Find(typeid(T)));
    }
    template <class T>
    static void ShutdownModule() {
        Instance().Shutdown(typeid(T));
    }
    static std::vector<Ref<GameFrameModule>> GetAllModule();

    /// Initialises a module and calls back when it is ready.
    static void Initialize(GameFrameModule& module, Delegate<void()> callback = {});
    static void Start();
    static void Update(float seconds, float realSeconds);
    static void LateUpdate();
    /// Shuts down all modules in reverse order and deletes them.
    static void Shutdown();

    /// Called when the player leaves a game, after all modules are shut down.
    Handlers<> disposableActions;

    // ---- the application

    static void CommonSettings();

    /// Covers the screen, leaves the running game and opens the loader scene, which starts the new one. A given menu
    /// scene becomes the one to return to.
    static void StartGame(std::string appName, std::string menuScene = "");
    /// Leaves the running game and starts one that the platform runs. `engineType` 1 stands for this application and is
    /// refused: use StartGame.
    static void StartOtherEngineGame(int engineType, std::string gameName);
    static void BackToGameGameMenu();
    /// Tells the platform that the home screen of a game has opened.
    static void EnterHomeUI();

    /// Returns true while a PauseHold exists or the window is in the background.
    static bool IsPauseGame();

    std::string GameMenuSceneName;  ///< the scene to which players return from a game
    bool IsGoGameMenu = false;

private:
    struct Slot {
        Owned<GameFrameModule> module;
        bool isGone = false;  ///< shut down, and removed from the list after the current iteration
    };
    class Walk;

    GameFrameModule& Add(Owned<GameFrameModule> module);
    GameFrameModule* Find(const std::type_info& type);
    void Shutdown(const std::type_info& type);

    std::list<Slot> modules;
    int walks = 0;
    bool isStarted = false;
    int homeOpenings = 0;
};

}  // namespace framework
