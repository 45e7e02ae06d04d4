#pragma once
#include "engine/core/math.h"
#include "engine/core/session.h"
#include "engine/render/pixels.h"

#include <string>

struct SDL_Window;

namespace engine {

/// The window of the application with its graphics context, OpenGL ES 3. A hidden one needs no display and draws the
/// same.
class Window : public Single<Window> {
public:
    Window() = default;
    ~Window();
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    /// False, with a line saying why, when this machine cannot draw. Without a size it stands where it was left, or as
    /// large as its screen allows.
    bool Open(const std::string& title, int width, int height, bool isHidden);
    void Close();
    /// The next start without a size opens it as it stands now.
    void KeepPlace() const;
    /// For its title bar and the task bar.
    void SetIcon(const Pixels& picture);
    bool IsOpen() const { return context != nullptr; }
    bool IsHidden() const { return isHidden; }

    /// In pixels, which may be smaller than the units in which the desktop counts.
    int Width() const;
    int Height() const;
    Vec2 Size() const { return {Width(), Height()}; }
    /// Pixels to an inch of its screen; 96 when that doesn't say.
    float Dpi() const;
    /// Pictures that its screen shows in a second; 60 when that doesn't say.
    float RefreshRate() const;
    /// In the units of the desktop.
    void Resize(int width, int height);

    /// As far as the desktop lets it.
    void ComeToFront();

    /// Shows what was drawn since the last call.
    void Swap();

    SDL_Window* Handle() const { return window; }

private:
    SDL_Window* window = nullptr;
    void* context = nullptr;
    bool isHidden = true;  ///< also before it is opened: nobody sees what isn't there
    bool hasOwnPlace = false;
};

}  // namespace engine
