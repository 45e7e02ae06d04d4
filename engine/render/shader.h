#pragma once
#include "engine/core/math.h"
#include "engine/render/material.h"

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

/// A program for the graphics card. Its text can declare the inputs that a material sets, with their default values:
///
///     value _Bright = 1.5;
///     texture _MaskTex;
class Shader {
public:
    /// Compiles the program. If that fails, logs an error with this name, and IsUsable() returns false.
    Shader(std::string_view name, const std::string& vertexText, const std::string& fragmentText);
    ~Shader();
    Shader(const Shader&) = delete;
    Shader& operator=(const Shader&) = delete;

    /// Call this once per frame. After a frame without compiling, it unloads the driver's compiler, which takes
    /// megabytes. Loading it again takes a while.
    static void UnloadIdleCompiler();

    bool IsUsable() const { return program != 0; }
    void Use() const;
    /// Whether the shader declares textures that a material can set.
    bool HasTextures() const { return std::ranges::any_of(inputs, &Input::isTexture); }
    /// Returns the location of an input. Ask once and keep the result.
    int PlaceOf(const char* input) const;
    /// Sets the inputs to the values of a material. Its textures use the texture units from `firstUnit` on.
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
