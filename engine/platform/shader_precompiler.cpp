/*
 * Works through a list of drawing jobs on background threads. Each thread owns one hidden window
 * with a context, and takes the next index from the shared counter `next`, so that no job is drawn
 * twice. Other threads follow the progress through the atomic flags in `isOver`.
 */
#include "engine/platform/shader_precompiler.h"

#include <SDL_video.h>

#include <algorithm>

namespace engine {

struct ShaderPrecompiler::HiddenWindow {
    HiddenWindow() {
        SDL_Window* const shown = SDL_GL_GetCurrentWindow();
        const SDL_GLContext own = SDL_GL_GetCurrentContext();
        window = SDL_CreateWindow("", 0, 0, 1, 1, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
        if (window) context = SDL_GL_CreateContext(window);
        SDL_GL_MakeCurrent(shown, own);
    }
    ~HiddenWindow() {
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
    }
    HiddenWindow(const HiddenWindow&) = delete;
    HiddenWindow& operator=(const HiddenWindow&) = delete;

    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
};

ShaderPrecompiler::ShaderPrecompiler(std::vector<Piece> newPieces)
    : pieces(std::move(newPieces)), isOver(pieces.size()) {
    const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 4u) - 1;
    for (unsigned i = 0; i < count; ++i) hiddenWindows.push_back(std::make_unique<HiddenWindow>());
    for (const auto& hidden : hiddenWindows) threads.emplace_back([this, &hidden] { DrawIn(*hidden); });
}

ShaderPrecompiler::~ShaderPrecompiler() {
    // Threads now find no further piece. clear() then joins them, which must happen before the
    // windows they draw in are destroyed.
    next = pieces.size();
    threads.clear();
}

void ShaderPrecompiler::DrawIn(const HiddenWindow& hidden) {
    const bool canDraw = hidden.context && SDL_GL_MakeCurrent(hidden.window, hidden.context) == 0;
    for (size_t piece; (piece = next++) < pieces.size();) {
        if (canDraw) pieces[piece]();
        // Also set if there is no context and nothing was drawn, since WaitFor would otherwise
        // block forever.
        isOver[piece] = true;
        isOver[piece].notify_all();
    }
    // Releases the context, so that the destroying thread can delete it.
    if (canDraw) SDL_GL_MakeCurrent(hidden.window, nullptr);
}

}  // namespace engine
