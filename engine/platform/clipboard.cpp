/*
 * Passes text between the program and SDL's clipboard.
 */
#include "engine/platform/clipboard.h"

#include <SDL.h>

namespace engine {

std::string ReadClipboard() {
    char* found = SDL_GetClipboardText();
    // Copied before SDL frees its buffer; null becomes an empty string.
    const std::string text = found ? found : "";
    SDL_free(found);
    return text;
}

void WriteClipboard(const std::string& text) { SDL_SetClipboardText(text.c_str()); }

}  // namespace engine
