#pragma once
#include "engine/core/handlers.h"
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/platform/folder_lock.h"

#include <functional>
#include <string>

namespace engine {

/// Options for Application::Run(). With `hidden`, it needs no display, but draws the same image.
struct ApplicationOptions {
    std::string name = "game";  ///< names the default data folder
    std::string title = "Game";
    int width = 0, height = 0;  ///< size of the window; 0: as in the last run, or as large as the screen allows
    bool hidden = false;
    std::string dataFolder;  ///< where saved files go; empty: the desktop's usual place
};

/// Opens the window and runs the game frame by frame. The game pauses while the window has no focus.
class Application : public Single<Application> {
public:
    /// Opens the window and runs until the application ends. `start` creates the first objects. Returns the exit code.
    static int Run(const ApplicationOptions& options, const std::function<void()>& start);

    // Run() step by step, for code that controls the time itself.

    /// Opens the window and registers the engine's components. Returns false if the machine cannot draw, or if the
    /// application is already running with the same data folder.
    bool Open(const ApplicationOptions& options);
    /// Runs one frame: handles events, advances the game by this time, and draws.
    void RunFrame(double seconds);
    /// Draws the current state again without advancing the game.
    void Draw();
    /// Ends the application: saves the window's place, then calls `focusChanged` and `quitting` to save the game.
    void Close();

    /// Ends the application after this frame, when all listeners have had the chance to save.
    void Quit() { isQuitting = true; }
    /// Shows the reason for a fatal error in a message box, and then ends the application with exit code 1.
    void Fail(const std::string& reason);
    bool IsQuitting() const { return isQuitting; }

    bool IsFocused() const { return isFocused; }
    void SetFocused(bool focused);
    void SetMinimised(bool minimised);

    float timeScale = 1;

    // Called in this order: focus or minimising, then quit.
    Handlers<bool> focusChanged;
    Handlers<bool> minimised;
    Handlers<> quitting;
    /// Called for Escape or the back button of a mouse, if no button in front handles it.
    Handlers<> backPressed;

    /// Seconds that the last frame took: for its steps, and for drawing.
    struct Figures {
        double steps = 0, drawing = 0;
    };
    const Figures& LastFrame() const { return figures; }

private:
    bool StandsStill() const { return !isFocused || isMinimised; }
    void TakeKeys();
    void Step(double seconds);
    void StepFixed(double gameSeconds);

    Figures figures;
    double fixedTime = 0;  ///< seconds of game time that no fixed step has covered yet
    Vec2 lastSize{0};      ///< size of the window in the last frame, in pixels
    FolderLock folder;
    int exitCode = 0;
    bool isOpen = false, isFocused = true, isMinimised = false, isQuitting = false;
};

}  // namespace engine
