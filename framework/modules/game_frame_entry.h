#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"
#include "framework/modules/game_frame_module.h"

#include <list>
#include <string>
#include <typeinfo>
#include <vector>

namespace framework {

/// The running modules in order of their priority, and what concerns the application as a whole.
class GameFrameEntry : public Single<GameFrameEntry> {
public:
    // ---- modules

    /// The module of exactly this class, made when it is first asked for.
    template <class T>
    static T& GetModule() {
        if (T* found = HaveModule<T>()) return *found;
        return static_cast<T&>(Instance().Add(Owned<GameFrameModule>(new T())));
    }
    /// The module of exactly this class, if there is one.
    template <class T>
    static T* HaveModule() {
        return static_cast<T*>(Instance().Find(typeid(T)));
    }
    template <class T>
    static void ShutdownModule() {
        Instance().Shutdown(typeid(T));
    }
    static std::vector<Ref<GameFrameModule>> GetAllModule();

    /// The callback runs when the module is ready.
    static void Initialize(GameFrameModule& module, Delegate<void()> callback = {});
    static void Start();
    static void Update(float seconds, float realSeconds);
    static void LateUpdate();
    /// Shuts all modules down, the last one first, and forgets them.
    static void Shutdown();

    /// Called at the end of Shutdown.
    Handlers<> disposableActions;

    // ---- the application

    static void CommonSettings();

    /// Covers the screen, leaves what runs and opens the loader scene, which starts that game. A menu scene that is
    /// given becomes the one to come back to.
    static void StartGame(std::string appName, std::string menuScene = "");
    /// The same for a game that only the platform has, and shows. Engine type 1 is this application: that is refused.
    static void StartOtherEngineGame(int engineType, std::string gameName);
    static void BackToGameGameMenu();
    /// The home screen of a game has opened.
    static void EnterHomeUI();

    /// Somebody has a StandStill, or the window isn't in front.
    static bool IsPauseGame();

    std::string GameMenuSceneName;  ///< where the loader scene goes when it isn't a game
    bool IsGoGameMenu = false;

private:
    struct Slot {
        Owned<GameFrameModule> module;
        bool isGone = false;  ///< shut down while the list was being walked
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
