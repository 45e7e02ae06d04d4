/*
 * Empties the SDL event queue on each call and sorts the events into closing, window changes and
 * input. Input is passed on only while the application counts as focused, and IsFocused() is asked
 * again for each event, because the focus itself changes through events in the same queue. Pointer
 * positions are converted to window pixels on the way.
 */
#include "engine/application/window_events.h"

#include "engine/application/application.h"
#include "engine/application/renderer.h"
#include "engine/platform/input.h"
#include "engine/platform/window.h"

#include <SDL.h>

namespace engine {

namespace {

/// Converts the desktop's units, with y pointing down, to pixels from the lower left.
Vec2 ToPixels(int x, int y) {
    // In a window of 400 by 300 units with 800 by 600 pixels, (0, 0) becomes (1, 599): adding a
    // half aims at the middle of the unit.
    const Window& window = Window::Instance();
    int width = 1, height = 1;
    SDL_GetWindowSize(window.Handle(), &width, &height);
    const Vec2 share = (Vec2(x, y) + .5f) / Vec2(width, height);
    return Vec2(share.x, 1 - share.y) * window.Size();
}

void TakeWindowChange(Application& application, uint8_t change) {
    // A hidden window counts as focused until code calls SetFocused().
    if (Window::Instance().IsHidden()) return;
    switch (change) {
        case SDL_WINDOWEVENT_FOCUS_LOST: return application.SetFocused(false);
        case SDL_WINDOWEVENT_FOCUS_GAINED: return application.SetFocused(true);
        case SDL_WINDOWEVENT_MINIMIZED: return application.SetMinimised(true);
        case SDL_WINDOWEVENT_EXPOSED: return Renderer::Instance().ForgetPicture();
        case SDL_WINDOWEVENT_MAXIMIZED:
        case SDL_WINDOWEVENT_RESTORED: return application.SetMinimised(false);
        default: return;
    }
}

void TakeInput(Input& input, const SDL_Event& event) {
    switch (event.type) {
        case SDL_MOUSEMOTION: return input.MovePointer(ToPixels(event.motion.x, event.motion.y));
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            const bool isDown = event.type == SDL_MOUSEBUTTONDOWN;
            if (event.button.button == SDL_BUTTON_X1) return input.ChangeKey({SDLK_AC_BACK, isDown});
            // Apart from X1, which acts as the back key, and the left button, mouse buttons are
            // ignored.
            if (event.button.button != SDL_BUTTON_LEFT) return;
            // PressPointer() is given no position, so the pointer must be moved to the place of
            // the click first.
            input.MovePointer(ToPixels(event.button.x, event.button.y));
            return input.PressPointer(isDown);
        }
        case SDL_MOUSEWHEEL: return input.TurnWheel({event.wheel.preciseX, event.wheel.preciseY});
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            return input.ChangeKey({event.key.keysym.sym, event.type == SDL_KEYDOWN, event.key.repeat != 0});
        case SDL_TEXTINPUT: return input.Type(event.text.text);
        case SDL_TEXTEDITING: return input.Compose(event.edit.text);
        default: return;
    }
}

}  // namespace

void TakeWindowEvents(Application& application) {
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        if (event.type == SDL_QUIT)
            application.Quit();
        else if (event.type == SDL_WINDOWEVENT)
            TakeWindowChange(application, event.window.event);
        else if (application.IsFocused())
            TakeInput(Input::Instance(), event);
    }
}

}  // namespace engine
