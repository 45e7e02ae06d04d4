#pragma once
#include "engine/platform/rehearsal.h"

#include <functional>
#include <optional>
#include <vector>

namespace engine {

/// Drivers build a program when something is first drawn in a new way. Here each way that games commonly need is tried
/// before, by drawing nothing with it. What is missing on disk is written by several threads at once.
class Trials {
public:
    Trials();
    /// The next one, if it is ready. False when there is none left.
    bool PlayNext();

private:
    struct Trial {
        std::function<void()> here;
        Rehearsal::Piece elsewhere;
        bool isNeededAtOnce = false;
    };
    void Rehearse();

    std::vector<Trial> trials;
    size_t next = 0;
    std::optional<Rehearsal> rehearsal;
};

}  // namespace engine
