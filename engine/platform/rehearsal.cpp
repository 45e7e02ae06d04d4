#include "engine/platform/rehearsal.h"

#include <SDL_video.h>

#include <algorithm>
#include <atomic>
#include <thread>

namespace engine {

namespace {
struct Stage {
    Stage() {
        SDL_Window* const shown = SDL_GL_GetCurrentWindow();
        const SDL_GLContext own = SDL_GL_GetCurrentContext();
        window = SDL_CreateWindow("", 0, 0, 1, 1, SDL_WINDOW_OPENGL | SDL_WINDOW_HIDDEN);
        if (window) context = SDL_GL_CreateContext(window);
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
}  // namespace

void Rehearse(const std::vector<std::function<void()>>& pieces) {
    const std::vector<Stage> stages(std::clamp(std::thread::hardware_concurrency(), 2u, 4u) - 1);
    std::atomic<size_t> next = 0;
    std::vector<std::jthread> threads;
    for (const Stage& stage : stages)
        threads.emplace_back([&] {
            if (!stage.context || SDL_GL_MakeCurrent(stage.window, stage.context) != 0) return;
            for (size_t piece; (piece = next++) < pieces.size();) pieces[piece]();
            SDL_GL_MakeCurrent(stage.window, nullptr);
        });
}

}  // namespace engine
