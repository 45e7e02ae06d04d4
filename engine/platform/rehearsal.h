#pragma once
#include <atomic>
#include <functional>
#include <memory>
#include <thread>
#include <vector>

namespace engine {

/// Draws beside the running game, on several threads, each with a window that nobody sees. Without a graphics card the
/// driver writes a program for each new way to draw, which takes longer than a frame. It keeps them on disk: what was
/// rehearsed comes quickly in every other window.
class Rehearsal {
public:
    using Piece = std::function<void()>;

    explicit Rehearsal(std::vector<Piece> pieces);
    /// Leaves out what has not begun.
    ~Rehearsal();

    bool IsOver(size_t piece) const { return isOver[piece]; }
    void WaitFor(size_t piece) const { isOver[piece].wait(false); }

private:
    struct Stage;
    void PlayOn(const Stage& stage);

    const std::vector<Piece> pieces;
    std::vector<std::atomic<bool>> isOver;
    std::atomic<size_t> next = 0;
    std::vector<std::unique_ptr<Stage>> stages;
    std::vector<std::jthread> threads;
};

}  // namespace engine
