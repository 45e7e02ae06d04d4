#pragma once
#include "engine/core/handlers.h"
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/platform/folder_lock.h"

#include <functional>
#include <string>

namespace engine {

/// How to run the application: in a window, or with `hidden` without a display but with the same image.
struct ApplicationOptions {
    std::string name = "game";  ///< of its data folder
    std::string title = "Game";
    int width = 0, height = 0;  ///< 0: as in the last run, or as large as the screen allows
    bool hidden = false;
    std::string dataFolder;  ///< empty: by the desktop's convention
};

/// The window and the frames of the application. The game pauses while the window is not in front.
class Application : public Single<Application> {
public:
    /// Opens the window and runs until the application ends. `start` creates the first objects. Returns the exit code.
    static int Run(const ApplicationOptions& options, const std::function<void()>& start);

    // Run() step by step, for code that controls the time itself.

    /// Opens the window and registers the engine's components. Returns false if the machine cannot draw, or if the
    /// application is already running with the same data folder.
    bool Open(const ApplicationOptions& options);
    /// Runs one frame of the given length, in the order that everything relies on.
    void RunFrame(double seconds);
    /// Draws the current state again, without a step.
    void Draw();
    /// Tells all listeners that the application ends, so that they save.
    void Close();

    /// Ends the application after this frame, when all listeners have had the chance to save.
    void Quit() { isQuitting = true; }
    /// Ends the application after a fatal error, and shows the player the reason in a message of the desktop.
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

    /// Processor time of the last frame, in seconds.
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
    double fixedTime = 0;  ///< game time that no fixed step has used yet
    Vec2 lastSize{0};      ///< of the window, in the last frame
    FolderLock folder;
    int exitCode = 0;
    bool isOpen = false, isFocused = true, isMinimised = false, isQuitting = false;
};

}  // namespace engine
