/*
 * Checks an address before handing it to SDL, and logs why a page was not opened. With a hidden
 * window it only logs the address and counts that as success.
 */
#include "engine/platform/browser.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"
#include "engine/platform/window.h"

#include <SDL.h>

#include <algorithm>

namespace engine {

namespace {
bool IsWebAddress(std::string_view address) {
    const std::string lower = ToLower(address);
    const bool isWeb = lower.starts_with("http://") || lower.starts_with("https://");
    // Spaces and control characters are refused. As unsigned char, the bytes of UTF-8 letters are
    // above 127 rather than negative, so they pass.
    return isWeb && std::ranges::none_of(address, [](unsigned char each) { return each <= ' ' || each == 127; });
}
}  // namespace

bool OpenInBrowser(std::string_view address) {
    if (!IsWebAddress(address)) {
        Console::Warning("Not opened in the browser, because it is not an http or https address: {}", address);
        return false;
    }
    if (Window::Instance().IsHidden()) {
        Console::Info("Browser: {}", address);
        return true;
    }
    // SDL needs a terminating zero, which a string_view need not have.
    if (SDL_OpenURL(std::string(address).c_str()) == 0) return true;
    Console::Warning("Cannot open {} in the browser: {}", address, SDL_GetError());
    return false;
}

}  // namespace engine
