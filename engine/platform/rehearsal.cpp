/*
 * Runs pieces of drawing on worker threads, each with its own hidden window and graphics context.
 * The windows are created on the constructing thread. The threads then draw the pieces in order by
 * counting up `next`, and set a flag in `isOver` after each.
 */
#include "engine/platform/rehearsal.h"

#include <SDL_video.h>

#include <algorithm>

namespace engine {

struct Rehearsal::Stage {
    Stage() {
        SDL_Window* const shown = SDL_GL_GetCurrentWindow();
        const SDL_GLContext own = SDL_GL_GetCurrentContext();
        window = SDL_CreateWindow("", 0, 0, 1, 1, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
        if (window) context = SDL_GL_CreateContext(window);
        // Creating a context also makes it current. The caller gets its own back, which leaves the
        // new one free for its thread.
        SDL_GL_MakeCurrent(shown, own);
    }
    ~Stage() {
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
    }
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
};

Rehearsal::Rehearsal(std::vector<Piece> newPieces) : pieces(std::move(newPieces)), isOver(pieces.size()) {
    // Gives one to three threads: 4 - 1 = 3 for eight processors, 2 - 1 = 1 if the number is
    // unknown (0).
    const unsigned count = std::clamp(std::thread::hardware_concurrency(), 2u, 4u) - 1;
    for (unsigned i = 0; i < count; ++i) stages.push_back(std::make_unique<Stage>());
    for (const auto& stage : stages) threads.emplace_back([this, &stage] { PlayOn(*stage); });
}

Rehearsal::~Rehearsal() {
    next = pieces.size();
    threads.clear();
}

void Rehearsal::PlayOn(const Stage& stage) {
    const bool canDraw = stage.context && SDL_GL_MakeCurrent(stage.window, stage.context) == 0;
    for (size_t piece; (piece = next++) < pieces.size();) {
        if (canDraw) pieces[piece]();
        isOver[piece] = true;
        isOver[piece].notify_all();
    }
    if (canDraw) SDL_GL_MakeCurrent(stage.window, nullptr);
}

}  // namespace engine
