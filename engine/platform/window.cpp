/*
 * Opens the game's window with SDL, gives it an OpenGL ES 3 context and reports the size and
 * properties of its screen. Open chooses a video driver, a place and the context in that order, as
 * each step depends on the one before. The context marks the window as open: Close does nothing
 * without it, so Open cleans up its own failures. Queries without a window return usable defaults
 * instead of failing.
 */
#include "engine/platform/window.h"

#include "engine/core/console.h"
#include "engine/platform/desktop_message.h"
#include "engine/platform/window_place.h"

#include <SDL.h>

#include <algorithm>
#include <cstdlib>
#include <string_view>

namespace engine {

namespace {
/// Whether a Wayland desktop with a high-resolution screen would enlarge an X11 window, which makes it blurry.
bool IsEnlargedByDesktop() {
    // Creates a hidden window of 100 units on Wayland and counts its pixels: 200 would mean a
    // scale of 2. It starts and quits SDL's video itself, so it has to run before the real start.
    // If any step fails, the answer is false.
    constexpr int side = 100;
    if (!std::getenv("WAYLAND_DISPLAY") || SDL_VideoInit("wayland") != 0) return false;
    int pixels = 0;
    SDL_Window* trial = SDL_CreateWindow("", 0, 0, side, side, SDL_WINDOW_HIDDEN | SDL_WINDOW_ALLOW_HIGHDPI);
    if (trial) SDL_GetWindowSizeInPixels(trial, &pixels, nullptr);
    SDL_DestroyWindow(trial);
    SDL_VideoQuit();
    return pixels > side;
}
}  // namespace

Window::~Window() { Close(); }

bool Window::Open(const std::string& title, int width, int height, bool hidden) {
    Close();
    isHidden = hidden;
    // SDL reads this hint when video starts, so it comes before that. With null, SDL chooses by
    // itself. An environment variable SDL_VIDEODRIVER takes precedence over the hint, which is why
    // the check for the offscreen driver below leaves that case alone.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, isHidden ? "offscreen" : IsEnlargedByDesktop() ? "wayland,x11" : nullptr);
    SDL_SetMainReady();
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        Console::Error("Cannot open a window: {}", SDL_GetError());
        return false;
    }
    // If no other driver works, SDL uses the offscreen one, and the game would run invisibly.
    if (!isHidden && !std::getenv("SDL_VIDEODRIVER") && SDL_GetCurrentVideoDriver() == std::string_view("offscreen")) {
        Console::Error("Cannot open a window: there is no display");
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return false;
    }
    // These attributes only affect windows and contexts created after them.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // the renderer has its own depth buffer
    WindowPlace place;
    // There are three cases: a given width centres the window, a visible window without one takes
    // the saved place, and a hidden one without a width keeps the defaults of WindowPlace, 540 by
    // 960.
    if (width > 0) place = {SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height};
    hasOwnPlace = !isHidden && width <= 0;
    if (hasOwnPlace) place = WindowPlace::AtStart();
    const uint32_t flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                           (place.isMaximised ? SDL_WINDOW_MAXIMIZED : 0);
    window = SDL_CreateWindow(title.c_str(), place.x, place.y, place.width, place.height, flags);
    if (window) context = SDL_GL_CreateContext(window);
    if (context) {
        // A hidden window has no screen refresh to wait for.
        SDL_GL_SetSwapInterval(isHidden ? 0 : 1);
        if (!isHidden) SDL_SetWindowMinimumSize(window, WindowPlace::leastSide, WindowPlace::leastSide);
        return true;
    }
    // The text picks up SDL's error before the cleanup below can replace it.
    DesktopMessage::Show(std::string("The game needs OpenGL ES 3, which can't be used on this computer:\n") +
                         SDL_GetError());
    // Close would return early here, as there is no context.
    if (window) SDL_DestroyWindow(std::exchange(window, nullptr));
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
    return false;
}

void Window::Close() {
    if (!context) return;
    // The context goes before its window. Both pointers become null, so a second call does
    // nothing.
    SDL_GL_DeleteContext(std::exchange(context, nullptr));
    SDL_DestroyWindow(std::exchange(window, nullptr));
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

void Window::KeepPlace() const {
    if (!hasOwnPlace || !window) return;
    // Starts from the saved place, so that a maximised window keeps its earlier position and size
    // for when it is restored. This has to happen before Close, which clears `window`.
    WindowPlace place = WindowPlace::AtStart();
    place.isMaximised = (SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED) != 0;
    if (!place.isMaximised) {
        int above = 0, left = 0;
        SDL_GetWindowBordersSize(window, &above, &left, nullptr, nullptr);
        SDL_GetWindowPosition(window, &place.x, &place.y);
        // SDL reports the corner of the content, but the place is that of the title bar. Content
        // at y = 130 below a bar of 30 is saved as 100.
        place.x -= left;
        place.y -= above;
        SDL_GetWindowSize(window, &place.width, &place.height);
    }
    place.Keep();
}

void Window::SetIcon(const Pixels& picture) {
    // The surface borrows the picture's memory, so nothing is copied here, and SDL needs the cast
    // though it only reads. The picture must have 4 bytes per pixel without gaps between rows. The
    // window keeps its own copy of the icon, so the surface can be freed.
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint8_t*>(picture.data.data()), picture.width, picture.height, 32,
                                           picture.width * 4, SDL_PIXELFORMAT_RGBA32);
    if (window && surface) SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

int Window::Width() const {
    int width = 0;
    if (window) SDL_GL_GetDrawableSize(window, &width, nullptr);
    // At least 1, so that callers can divide by it, even without a window.
    return std::max(width, 1);
}

int Window::Height() const {
    int height = 0;
    if (window) SDL_GL_GetDrawableSize(window, nullptr, &height);
    return std::max(height, 1);
}

float Window::Dpi() const {
    float dpi = 0;
    const bool isKnown = window && SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dpi, nullptr, nullptr) == 0;
    return isKnown && dpi > 0 ? dpi : 96;
}

float Window::RefreshRate() const {
    SDL_DisplayMode mode{};
    const bool isKnown = window && SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0;
    // SDL gives a rate of 0 if the screen doesn't tell it.
    return isKnown && mode.refresh_rate > 0 ? float(mode.refresh_rate) : 60;
}

void Window::Resize(int width, int height) {
    if (window) SDL_SetWindowSize(window, width, height);
}

void Window::ComeToFront() {
    if (!window) return;
    // Raising doesn't restore a minimised window, so that comes first.
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_MINIMIZED) SDL_RestoreWindow(window);
    SDL_RaiseWindow(window);
}

void Window::Swap() {
    if (window && !isHidden) SDL_GL_SwapWindow(window);
}

}  // namespace engine
