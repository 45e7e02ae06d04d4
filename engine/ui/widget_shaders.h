#pragma once
#include "engine/render/shader.h"

#include <map>
#include <memory>
#include <string>
#include <tuple>

namespace engine {

/// The programs that draw widgets: the common one, and those of materials. Each comes for no, one, few and many
/// textures: building them takes a while on the first start, and reading many textures takes some on machines without a
/// card.
class WidgetShaders {
public:
    static constexpr int mostTextures = 8;

    struct Program {
        explicit Program(std::unique_ptr<Shader> shader, int textures = 0);
        std::unique_ptr<Shader> shader;
        int textures;  ///< it reads
        int view, canvas, seconds, isFlat, isPlain;
        bool moves;  ///< it looks different with time, or reads textures of a material
    };
    /// The common program for a material whose shader is missing or broken.
    const Program& For(const Material* material, int textures, bool hasGlyphs);
    /// Writes the outline of masks into the stencil.
    const Program& Cutter();
    int Count() const { return int(programs.size()); }

private:
    std::unique_ptr<Program> Make(std::string_view name, int textures, bool hasGlyphs) const;

    std::map<std::tuple<std::string, int, bool>, std::unique_ptr<Program>> programs;
    std::unique_ptr<Program> cutter;
};

}  // namespace engine
