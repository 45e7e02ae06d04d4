/*
 * Runs a Dear ImGui interface over the game. In each frame TakeInput passes Input to the host,
 * lays out the pages and finishes the ImGui frame; Draw later paints the data which that layout
 * left behind. The host, with its own ImGui context, is made when the windows are first found open
 * and is kept when they close. What ImGui claims is erased from Input, so TakeInput has to run
 * before the game reads it.
 */
#include "engine/debug/debug_windows.h"

#include "engine/application/renderer.h"
#include "engine/content/content.h"
#include "engine/core/game_registrations.h"
#include "engine/debug/pages.h"
#include "engine/platform/input.h"
#include "engine/platform/window.h"
#include "engine/render/overlay_drawing.h"

#include <SDL_keycode.h>
#include <fmt/format.h>
#include <imgui.h>

#include <algorithm>
#include <utility>

namespace engine {

/// Dear ImGui with its own state, fed from Input.
struct DebugWindows::Host {
    Host() : context(ImGui::CreateContext()) {
        ImGuiIO& io = ImGui::GetIO();
        // Without a file name, Dear ImGui neither loads nor saves window positions, so each start
        // begins with the default layout.
        io.IniFilename = nullptr;
        AddFonts(*io.Fonts);
        const std::pair<ImGuiKey, int> keys[] = {
            {ImGuiKey_Backspace, SDLK_BACKSPACE}, {ImGuiKey_Delete, SDLK_DELETE},    {ImGuiKey_Enter, SDLK_RETURN},
            {ImGuiKey_LeftArrow, SDLK_LEFT},      {ImGuiKey_RightArrow, SDLK_RIGHT},
        };
        // Dear ImGui looks up its named keys in KeysDown through this map, so both must be indexed
        // by KeyIndex. SDLK_LEFT is 0x40000050 and becomes 0x50 | 0x100 = 336; backspace stays 8.
        for (const auto& [key, code] : keys) io.KeyMap[key] = KeyIndex(code);
        drawing = std::make_unique<OverlayDrawing>();
    }
    ~Host() {
        // Released by hand, because members are destroyed only after this body, when the context
        // would already be gone.
        drawing.reset();
        ImGui::DestroyContext(context);
    }

    /// Adds the font of Dear ImGui, and one of ours for the Chinese in the log and on the testers' pages.
    void AddFonts(ImFontAtlas& fonts) {
        constexpr float size = 13;
        fonts.AddFontDefault();
        const auto file = Content::Instance().View("fonts/wqy-microhei.ttc");
        if (!file) return;
        ImFontGlyphRangesBuilder used;
        used.AddRanges(fonts.GetGlyphRangesChineseSimplifiedCommon());
        used.AddText("卓帧赋辑逻钮频");  // rare characters in our log lines
        used.BuildRanges(&letters);
        ImFontConfig config;
        // Merges the glyphs into the font added before, so the default font has to come first.
        config.MergeMode = true;
        // The bytes come from Content, so the atlas must not free them.
        config.FontDataOwnedByAtlas = false;
        fonts.AddFontFromMemoryTTF(const_cast<char*>(file->data()), int(file->size()), size, &config, letters.Data);
    }

    /// SDL marks keys without a character with a high bit; Dear ImGui has only 512 keys.
    static int KeyIndex(int code) { return (code & 0xff) | (code & SDLK_SCANCODE_MASK ? 0x100 : 0); }

    void Feed(const Input& input, double seconds) {
        ImGuiIO& io = ImGui::GetIO();
        const Window& window = Window::Instance();
        io.DisplaySize = {float(window.Width()), float(window.Height())};
        // Scale reads DisplaySize, which is why the size is set first. A height of 1500 gives 1.5;
        // 720 stays at 1.
        io.FontGlobalScale = Scale();
        // Dear ImGui needs a time above zero, even if no time has passed.
        io.DeltaTime = std::max(float(seconds), 1e-4f);
        // Input counts y from the bottom, Dear ImGui from the top: at height 720, y = 700 becomes
        // 20.
        const ImVec2 place{input.pointer.x, io.DisplaySize.y - input.pointer.y};
        // A finger can press where it wasn't before, but a widget must be hovered for a frame before it can be pressed.
        const bool comesFromAfar = input.WentDown() && (place.x != io.MousePos.x || place.y != io.MousePos.y);
        // A press at a new place is held back for one frame, in which the pointer just moves
        // there. isPressDue then delivers it in the next frame, even if the finger is already up.
        io.MouseDown[0] = !comesFromAfar && (input.IsPointerDown() || isPressDue);
        isPressDue = comesFromAfar;
        io.MousePos = place;
        io.MouseWheel = input.wheel.y;
        io.MouseWheelH = input.wheel.x;
        io.AddInputCharactersUTF8(input.typed.c_str());
        for (const KeyEvent& event : input.keys) io.KeysDown[KeyIndex(event.key)] = event.isDown;
    }

    /// Enlarges the text on screens with many pixels.
    static float Scale() { return std::max(1.f, ImGui::GetIO().DisplaySize.y / 1000); }

    // The atlas keeps a pointer to these ranges until it is built, so they can't be local to
    // AddFonts.
    ImVector<ImWchar> letters;
    ImGuiContext* context;
    std::unique_ptr<OverlayDrawing> drawing;
    bool isLaidOut = false, isPressDue = false;
};

DebugWindows::DebugWindows() { pages = {{"Frames", ShowFramePage}, {"Objects", ShowObjectPage}}; }

// Defined here because unique_ptr needs the complete Host to delete it.
DebugWindows::~DebugWindows() = default;

void DebugWindows::Add(std::string title, std::function<void()> show) {
    // Captures a copy of the title, and must stay before the line that moves it away.
    GameRegistrations::Instance().Add([this, title] { Remove(title); });
    pages.push_back({std::move(title), std::move(show)});
}

bool DebugWindows::Remove(std::string_view title) {
    return std::erase_if(pages, [&](const Page& page) { return page.title == title; }) > 0;
}

bool DebugWindows::Select(std::string_view title) {
    if (std::ranges::find(pages, title, &Page::title) == pages.end()) return false;
    // Kept until ShowPages next lays out the tabs.
    selected = title;
    return isOpen = true;
}

void DebugWindows::TakeInput(double seconds) {
    Input& input = Input::Instance();
    for (const KeyEvent& event : input.keys)
        if (opensByKey && event.key == SDLK_F1 && event.isDown && !event.isRepeated) Toggle();
    if (!isOpen) return;
    // Needed before any ImGui call below, since the host creates the context.
    if (!host) host = std::make_unique<Host>();
    host->Feed(input, seconds);
    ImGui::NewFrame();
    ShowPages();
    ImGui::Render();
    host->isLaidOut = true;

    if (ImGui::GetIO().WantCaptureMouse) {
        input.touches.clear();
        input.wheel = Vec2(0);
    }
    if (ImGui::GetIO().WantTextInput) {
        input.typed.clear();
        input.keys.clear();
    }
}

void DebugWindows::ShowPages() {
    const ImVec2 screen = ImGui::GetIO().DisplaySize;
    ImGui::SetNextWindowSize({std::min(460 * Host::Scale(), screen.x), screen.y * .6f}, ImGuiCond_FirstUseEver);
    ImGui::SetNextWindowPos({0, 0}, ImGuiCond_FirstUseEver);
    // Dear ImGui identifies the window by what follows "###", so it stays the same window while
    // the number of frames per second changes.
    const std::string title =
        fmt::format("{:.0f} FPS  {}{}###debug", ImGui::GetIO().Framerate, build, opensByKey ? "  F1" : "");
    ImGui::PushStyleColor(ImGuiCol_Text, hasErrors() ? ImVec4(1, .3f, .3f, 1) : ImVec4(1, 1, 1, 1));
    const bool isUnfolded = ImGui::Begin(title.c_str());
    // Popped before the pages are shown, so that only the title turns red.
    ImGui::PopStyleColor();
    if (isUnfolded && ImGui::BeginTabBar("pages")) {
        // Taken out so that it counts for one frame; otherwise the user could not switch to
        // another tab. While the window is folded, the wish is kept.
        const std::string wanted = std::exchange(selected, "");
        const std::vector<Page> shown = pages;  // a page may add or remove others
        for (const Page& page : shown) {
            const ImGuiTabItemFlags flags = page.title == wanted ? ImGuiTabItemFlags_SetSelected : 0;
            if (!ImGui::BeginTabItem(page.title.c_str(), nullptr, flags)) continue;
            page.show();
            ImGui::EndTabItem();
        }
        ImGui::EndTabBar();
    }
    // Must follow Begin even if the window is folded, unlike EndTabBar and EndTabItem, which need
    // a successful begin.
    ImGui::End();
}

void DebugWindows::Draw() {
    // The windows may have been opened after TakeInput, when there is no layout to draw yet.
    if (!isOpen || !host || !host->isLaidOut) return;
    host->drawing->Draw(*ImGui::GetDrawData(), Renderer::Instance().scale);
    Renderer::Instance().ForgetPicture();
}

}  // namespace engine
