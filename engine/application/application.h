#pragma once
#include "engine/core/handlers.h"
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/platform/folder_lock.h"

#include <functional>
#include <string>

namespace engine {

/// How a program wants to run. A window, or with `hidden` the same picture without a display.
struct ApplicationOptions {
    std::string name = "game";  ///< of the folder for its data
    std::string title = "Game";
    int width = 0, height = 0;  ///< 0: as it was left, or as the screen allows
    bool hidden = false;
    std::string dataFolder;  ///< empty: by the desktop's convention
};

/// The window and the frame. While the window is not in front the game stands still.
class Application : public Single<Application> {
public:
    /// Opens the window and plays until somebody ends it. `start` makes the first objects. Gives the exit code.
    static int Run(const ApplicationOptions& options, const std::function<void()>& start);

    // The same step by step, for whoever keeps the time himself.

    /// Opens the window and lists what the engine knows. False when this machine cannot draw.
    bool Open(const ApplicationOptions& options);
    /// One frame of the given length, in the order that everything relies on.
    void RunFrame(double seconds);
    /// Shows the present state once more, without a step.
    void Draw();
    /// Tells everybody that it ends, so that they save.
    void Close();

    /// Ends after this frame, once everybody had the chance to save.
    void Quit() { isQuitting = true; }
    /// The same when nothing can go on. The desktop tells the player why.
    void Fail(const std::string& reason);
    bool IsQuitting() const { return isQuitting; }

    bool IsFocused() const { return isFocused; }
    void SetFocused(bool focused);
    void SetMinimised(bool minimised);

    float timeScale = 1;

    // Told in this order: focus or minimising, then quit.
    Handlers<bool> focusChanged;
    Handlers<bool> minimised;
    Handlers<> quitting;
    /// Escape, or the back button of a mouse, and no button in front leads back.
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
