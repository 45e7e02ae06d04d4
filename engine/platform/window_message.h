#pragma once
#include <SDL_messagebox.h>

#include <span>
#include <string>

namespace engine {

/// Shows a text and buttons in the application's window, for desktops without message boxes. Works without the game's
/// content. Returns the id of the button that was pressed.
int AskInWindow(const std::string& text, std::span<const SDL_MessageBoxButtonData> buttons);

}  // namespace engine
