#pragma once
#include <atomic>
#include <functional>
#include <memory>
#include <thread>
#include <vector>

namespace engine {

/// Draws things in advance while the game runs, on several threads with a hidden window each. Without a graphics card
/// the driver compiles a program for each new way to draw, which takes longer than a frame. It caches the programs on
/// disk, so that what was drawn here is fast in every other window.
class ShaderPrecompiler {
public:
    using Piece = std::function<void()>;

    explicit ShaderPrecompiler(std::vector<Piece> pieces);
    /// Waits for the pieces that have begun, and skips the others.
    ~ShaderPrecompiler();

    bool IsOver(size_t piece) const { return isOver[piece]; }
    void WaitFor(size_t piece) const { isOver[piece].wait(false); }

private:
    struct HiddenWindow;
    void DrawIn(const HiddenWindow& hidden);

    const std::vector<Piece> pieces;
    std::vector<std::atomic<bool>> isOver;
    std::atomic<size_t> next = 0;
    std::vector<std::unique_ptr<HiddenWindow>> hiddenWindows;
    std::vector<std::jthread> threads;
};

}  // namespace engine
