#pragma once
#include "engine/core/math.h"
#include "engine/render/material.h"

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// A program of the graphics card. What it takes can be said in the text itself, with the value it has if nobody gives
/// another one:
///
///     value _Bright = 1.5;
///     texture _MaskTex;
class Shader {
public:
    /// The name stands in the lines that say what is wrong with the text.
    Shader(std::string_view name, const std::string& vertexText, const std::string& fragmentText);
    ~Shader();
    Shader(const Shader&) = delete;
    Shader& operator=(const Shader&) = delete;

    /// Once a frame. The driver's compiler keeps megabytes, and takes a while to come back: it goes when a frame hasn't
    /// needed it.
    static void RestCompiler();

    bool IsUsable() const { return program != 0; }
    void Use() const;
    /// Whether its text declares textures.
    bool HasTextures() const { return std::ranges::any_of(inputs, &Input::isTexture); }
    /// Places of common inputs; to be asked for once.
    int PlaceOf(const char* input) const;
    /// Gives it the values of a material. Its textures take the units from `firstUnit` on.
    void Take(const Material& material, int firstUnit) const;

private:
    struct Input {
        std::string name;
        bool isTexture = false;
        Vec4 otherwise{0};
        int place = -1;
    };
    std::string Declared(const std::string& text);

    std::vector<Input> inputs;
    uint32_t program = 0;
};

}  // namespace engine
