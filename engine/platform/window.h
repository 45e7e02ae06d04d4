#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/render/pixels.h"

#include <string>

struct SDL_Window;

namespace engine {

/// The application's window and its OpenGL ES 3 context. A hidden window needs no display and draws the same.
class Window : public Single<Window> {
public:
    Window() = default;
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    /// Opens the window. If the width is 0, it opens where it was last, or as large as its screen allows. Returns false
    /// and logs the reason if this machine can't draw.
    bool Open(const std::string& title, int width, int height, bool isHidden);
    void Close();
    /// Saves the window's place for the next start, if it was opened without a size.
    void KeepPlace() const;
    /// Sets the icon in the title bar and the task bar.
    void SetIcon(const Pixels& picture);
    bool IsOpen() const { return context != nullptr; }
    bool IsHidden() const { return isHidden; }

    /// Returns the width in pixels, which may be smaller than the units of the desktop.
    int Width() const;
    int Height() const;
    Vec2 Size() const { return {Width(), Height()}; }
    /// Pixels per inch of the window's screen, or 96 if unknown.
    float Dpi() const;
    /// Refreshes per second of the window's screen, or 60 if unknown.
    float RefreshRate() const;
    /// Changes the size of the window, given in the units of the desktop.
    void Resize(int width, int height);

    /// Raises the window, if the desktop allows it.
    void ComeToFront();

    /// Shows the frame that was drawn since the last call.
    void Swap();

    SDL_Window* Handle() const { return window; }

private:
    SDL_Window* window = nullptr;
    void* context = nullptr;
    bool isHidden = true;  ///< also true before the window is opened
    bool hasOwnPlace = false;
};

}  // namespace engine
