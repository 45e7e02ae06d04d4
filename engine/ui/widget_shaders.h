#pragma once
#include "engine/render/shader.h"

#include <map>
#include <memory>
#include <string>

namespace engine {

/// The programs that draw widgets: the common one, and those of materials. Each comes for one, few and many textures:
/// building them takes a while on the first start, and reading many textures takes some on machines without a card.
class WidgetShaders {
public:
    static constexpr int mostTextures = 8;
    /// How many the program for so many textures reads.
    static int UnitsFor(int textures) { return textures <= 1 ? 1 : textures <= 4 ? 4 : mostTextures; }

    struct Program {
        explicit Program(std::unique_ptr<Shader> shader);
        std::unique_ptr<Shader> shader;
        int view, canvas, seconds, isFlat, isPlain;
        bool hasOwnLife;  ///< it looks different with time or with the values of a material
    };
    /// The common program for a material whose shader is missing or broken.
    const Program& For(const Material* material, int textures);
    /// Writes the outline of masks into the stencil.
    const Program& Cutter();

private:
    std::unique_ptr<Program> Make(std::string_view name, int textures) const;

    std::map<std::pair<std::string, int>, std::unique_ptr<Program>> programs;
    std::unique_ptr<Program> cutter;
};

}  // namespace engine
