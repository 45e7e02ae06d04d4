#pragma once
#include "engine/platform/shader_precompiler.h"

#include <functional>
#include <optional>
#include <vector>

namespace engine {

/// Makes the graphics driver compile its programs in advance. Otherwise it would compile one whenever something is
/// first drawn in a new way. Each way that games commonly need is tried here, without drawing anything visible. Several
/// threads compile the programs that are missing on disk.
class ShaderWarmUp {
public:
    ShaderWarmUp();
    /// Compiles the next program by drawing something invisible. Call this once per frame until it returns false.
    bool RunNext();

private:
    struct Trial {
        std::function<void()> here;
        ShaderPrecompiler::Piece elsewhere;
        bool isNeededAtOnce = false;
    };
    void Precompile();

    std::vector<Trial> trials;
    size_t next = 0;
    std::optional<ShaderPrecompiler> precompiler;
};

}  // namespace engine
