#pragma once
#include <SDL_messagebox.h>

#include <span>
#include <string>

namespace engine {

/// Plain words and buttons in the window of the application, for desktops without a box of their own. They need none
/// of the content. Gives the button that was pressed.
int AskInWindow(const std::string& text, std::span<const SDL_MessageBoxButtonData> buttons);

}  // namespace engine
