#pragma once
#include "engine/core/handlers.h"
#include "engine/core/session.h"

#include <functional>
#include <string>

namespace engine {

/// How a program wants to run. A window, or with `hidden` the same picture without a display.
struct ApplicationOptions {
    std::string name = "moonlit-garden";  ///< of the folders for data
    std::string title = "Moonlit Garden";
    int width = 540, height = 960;
    bool hidden = false;
    std::string contentFolder;  ///< empty: beside the program
    std::string dataFolder;     ///< empty: by the desktop's convention
};

/// The window and the frame. While the window is not in front the game stands still.
class Application : public Single<Application> {
public:
    /// Opens the window and lists what the engine knows. `start` makes the first objects.
    static int Run(const ApplicationOptions& options, const std::function<void()>& start);

    /// One frame of the given length, in the order that everything relies on.
    void RunFrame(double seconds);

    /// Ends after this frame, once everybody had the chance to save.
    void Quit();
    bool IsQuitting() const { return isQuitting; }

    bool IsFocused() const { return isFocused; }
    void SetFocused(bool focused);

    float timeScale = 1;

    // Told in this order: focus or minimising, then quit.
    Handlers<bool> focusChanged;
    Handlers<bool> minimised;
    Handlers<> quitting;
    /// Escape, and the back button of a mouse.
    Handlers<> backPressed;

    int Width() const { return width; }
    int Height() const { return height; }
    void Resize(int newWidth, int newHeight);

private:
    int width = 0, height = 0;
    bool isFocused = true, isQuitting = false;
};

}  // namespace engine
