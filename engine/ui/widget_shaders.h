#pragma once
#include "engine/render/shader.h"

#include <map>
#include <memory>
#include <string>
#include <tuple>

namespace engine {

/// The programs that draw widgets: the common one, and those of materials. Each exists for no, one, few and many
/// textures: compiling them all takes long on the first start, and reading many is slow without a graphics card.
class WidgetShaders {
public:
    static constexpr int mostTextures = 8;

    struct Program {
        explicit Program(std::unique_ptr<Shader> shader, int textures = 0);
        std::unique_ptr<Shader> shader;
        int textures;  ///< number of textures that it reads
        int view, canvas, seconds, isFlat, isPlain;
        bool moves;  ///< changes over time, or reads textures of a material
    };
    /// Returns the program for a material and number of textures. If the material's shader is missing or broken,
    /// returns the common one.
    const Program& For(const Material* material, int textures, bool hasGlyphs);
    /// Returns the program that writes the outlines of masks into the stencil buffer.
    const Program& Cutter();
    int Count() const { return int(programs.size()); }

private:
    std::unique_ptr<Program> Make(std::string_view name, int textures, bool hasGlyphs) const;

    std::map<std::tuple<std::string, int, bool>, std::unique_ptr<Program>> programs;
    std::unique_ptr<Program> cutter;
};

}  // namespace engine
