/*
 * Shows a message over the whole window and blocks until a button is chosen. Each round of
 * AskInWindow takes keys and signals, then the mouse, then draws the text and buttons with ImGui,
 * which also tells whether one was clicked. It has an ImGui context of its own, so the state of
 * the caller's context stays untouched. The window must be open with its OpenGL context current.
 */
#include "engine/platform/window_message.h"

#include "engine/platform/termination.h"
#include "engine/platform/window.h"
#include "engine/render/overlay_drawing.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <imgui.h>

#include <algorithm>
#include <optional>

namespace engine {

namespace {
// Also limits how long a termination signal goes unnoticed, and redraws an idle message about 20
// times a second.
constexpr int pause = 50;  ///< milliseconds to wait for an event

// Finds the first button marked for this key. Without one there is no answer, so the key, or
// closing the window, has no effect.
std::optional<int> ButtonOfKey(uint32_t key, std::span<const SDL_MessageBoxButtonData> buttons) {
    const auto found = std::ranges::find_if(buttons, [&](const auto& each) { return (each.flags & key) != 0; });
    return found == buttons.end() ? std::nullopt : std::optional(found->buttonid);
}

/// Returns the button chosen by a key, by closing the window or by a termination signal.
std::optional<int> TakeEvents(std::span<const SDL_MessageBoxButtonData> buttons) {
    SDL_Event event;
    // Waits for the first event only, then empties the queue. Events that aren't handled here are
    // dropped, so they don't reach the game later.
    for (bool isThere = SDL_WaitEventTimeout(&event, pause) != 0; isThere; isThere = SDL_PollEvent(&event) != 0) {
        const int key = event.type == SDL_KEYDOWN ? event.key.keysym.sym : 0;
        if (event.type == SDL_QUIT || key == SDLK_ESCAPE)
            return ButtonOfKey(SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, buttons);
        if (key == SDLK_RETURN) return ButtonOfKey(SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, buttons);
    }
    return Termination::IsAsked() ? ButtonOfKey(SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, buttons) : std::nullopt;
}

void TakePointer() {
    const Window& window = Window::Instance();
    ImGuiIO& io = ImGui::GetIO();
    int x = 0, y = 0, width = 1, height = 1;
    io.MouseDown[0] = (SDL_GetMouseState(&x, &y) & SDL_BUTTON_LMASK) != 0;
    SDL_GetWindowSize(window.Handle(), &width, &height);
    io.DisplaySize = {float(window.Width()), float(window.Height())};
    // SDL gives the mouse in desktop units, ImGui expects pixels. In a window 500 units and 1000
    // pixels wide, x = 100 becomes 200.
    io.MousePos = {float(x) * io.DisplaySize.x / float(width), float(y) * io.DisplaySize.y / float(height)};
    // Text grows with the window: 1000 pixels of height double it, and below 500 it keeps its
    // normal size.
    io.FontGlobalScale = std::max(1.f, io.DisplaySize.y / 500);
}

std::optional<int> ShowWords(const std::string& text, std::span<const SDL_MessageBoxButtonData> buttons) {
    std::optional<int> answer;
    ImGui::NewFrame();
    ImGui::SetNextWindowPos({0, 0});
    ImGui::SetNextWindowSize(ImGui::GetIO().DisplaySize);
    ImGui::Begin("message", nullptr, ImGuiWindowFlags_NoDecoration | ImGuiWindowFlags_NoMove);
    // The format keeps percent signs in the text from being read as placeholders.
    ImGui::TextWrapped("%s", text.c_str());
    ImGui::NewLine();
    for (const SDL_MessageBoxButtonData& button : buttons)
        if (ImGui::Button(button.text)) answer = button.buttonid;
    ImGui::End();
    ImGui::Render();
    return answer;
}
}  // namespace

int AskInWindow(const std::string& text, std::span<const SDL_MessageBoxButtonData> buttons) {
    ImGuiContext* before = ImGui::GetCurrentContext();
    ImGuiContext* own = ImGui::CreateContext();
    ImGui::SetCurrentContext(own);
    // Keeps ImGui from reading or writing a settings file.
    ImGui::GetIO().IniFilename = nullptr;
    std::optional<int> answer;
    // `drawing` lives across all rounds and is destroyed at the end of the loop, while its ImGui
    // context still exists.
    for (OverlayDrawing drawing; !answer;) {
        answer = TakeEvents(buttons);
        // Sets the display size, which ImGui needs before a new frame starts, so it runs even if
        // there is an answer already.
        TakePointer();
        if (const auto pressed = ShowWords(text, buttons)) answer = pressed;
        // Framebuffer 0 is the window itself. The game may have left another one bound.
        glBindFramebuffer(GL_FRAMEBUFFER, 0);
        glClear(GL_COLOR_BUFFER_BIT);
        drawing.Draw(*ImGui::GetDrawData());
        Window::Instance().Swap();
    }
    ImGui::DestroyContext(own);
    ImGui::SetCurrentContext(before);
    // Makes the application show its frame again, in place of the message.
    SDL_Event lost{.type = SDL_WINDOWEVENT};
    lost.window.event = SDL_WINDOWEVENT_EXPOSED;
    SDL_PushEvent(&lost);
    return *answer;
}

}  // namespace engine
