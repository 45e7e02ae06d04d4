/*
 * Both kinds of message go through one function, which logs the text, shows a box and returns the
 * number of the chosen button. If SDL can't show its box, the question is asked in the game's own
 * window, provided that it is open. Where nothing can be shown, the answer is to quit.
 */
#include "engine/platform/desktop_message.h"

#include "engine/core/console.h"
#include "engine/platform/window.h"
#include "engine/platform/window_message.h"

#include <SDL.h>

#include <vector>

namespace engine {

namespace {
constexpr int quit = 0, again = 1;

int Ask(const std::string& text, const std::vector<SDL_MessageBoxButtonData>& buttons) {
    Console::Error("{}", text);
    const Window& window = Window::Instance();
    if (window.IsHidden()) return quit;
    const SDL_MessageBoxData box{.flags = SDL_MESSAGEBOX_ERROR,
                                 .window = window.Handle(),
                                 .title = SDL_GetHint(SDL_HINT_APP_NAME),
                                 .message = text.c_str(),
                                 .numbuttons = int(buttons.size()),
                                 .buttons = buttons.data(),
                                 .colorScheme = nullptr};
    int answer = quit;
    // SDL sets the answer to -1 if the box is closed without a button. AsksToRetry therefore
    // compares with `again`, so that this counts as quitting.
    if (SDL_ShowMessageBox(&box, &answer) == 0) return answer;
    return window.IsOpen() ? AskInWindow(text, buttons) : quit;
}

constexpr uint32_t byEscape = SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT,
                   byEnter = SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT;
}  // namespace

void DesktopMessage::Show(const std::string& text) { Ask(text, {{byEscape | byEnter, quit, "Quit"}}); }

bool DesktopMessage::AsksToRetry(const std::string& text) {
    return Ask(text, {{byEscape, quit, "Quit"}, {byEnter, again, "Try again"}}) == again;
}

}  // namespace engine
