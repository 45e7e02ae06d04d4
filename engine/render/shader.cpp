/*
 * Builds shader programs whose fragment text declares its own material inputs. The constructor
 * translates these declarations into uniforms, compiles and links, then looks up where each input
 * lies. Take() later walks the same list of inputs to set them from a material. If a step fails,
 * `program` stays 0 and the inputs get the location -1.
 */
#include "engine/render/shader.h"

#include "engine/core/console.h"
#include "engine/core/strings.h"

#include <GLES3/gl3.h>
#include <SDL_video.h>

#include <utility>

namespace engine {

namespace {
// Returns 0 after logging if the text doesn't compile. Messages longer than the buffer are cut
// off.
uint32_t Compile(std::string_view name, GLenum kind, const std::string& text) {
    const uint32_t shader = glCreateShader(kind);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint isCompiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &isCompiled);
    if (isCompiled) return shader;
    char reason[1024] = "";
    glGetShaderInfoLog(shader, sizeof reason, nullptr, reason);
    Console::Error("Shader {}: {}", name, Trim(reason));
    glDeleteShader(shader);
    return 0;
}

thread_local int compiled = 0;  ///< shaders since the last UnloadIdleCompiler
}  // namespace

Shader::Shader(std::string_view name, const std::string& vertexText, const std::string& fragmentText) {
    const uint32_t vertex = Compile(name, GL_VERTEX_SHADER, vertexText);
    // Both texts are compiled even if the first fails, so that one run logs the errors of both.
    // Only the fragment text may contain declarations.
    const uint32_t fragment = Compile(name, GL_FRAGMENT_SHADER, Declared(fragmentText));
    if (vertex && fragment) {
        program = glCreateProgram();
        glAttachShader(program, vertex);
        glAttachShader(program, fragment);
        glLinkProgram(program);
        GLint isLinked = 0;
        glGetProgramiv(program, GL_LINK_STATUS, &isLinked);
        if (!isLinked) {
            char reason[1024] = "";
            glGetProgramInfoLog(program, sizeof reason, nullptr, reason);
            Console::Error("Shader {}: {}", name, Trim(reason));
            // Setting `program` to 0 makes IsUsable() return false and keeps the destructor from
            // deleting it again.
            glDeleteProgram(std::exchange(program, 0));
        }
    }
    // Deleting 0 is ignored, and shaders attached to a program live on until that is deleted.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    for (Input& input : inputs) input.place = PlaceOf(input.name.c_str());
    ++compiled;
}

void Shader::UnloadIdleCompiler() {
    static bool isResting = true;
    // If a frame compiled 2 shaders, this call only notes that the compiler is in use. The next
    // call finds a count of 0 and releases it, and further calls do nothing until a shader is
    // compiled again.
    const bool wasNeeded = std::exchange(compiled, 0) > 0;
    if (!wasNeeded && !isResting) glReleaseShaderCompiler();
    isResting = !wasNeeded;
}

Shader::~Shader() {
    if (program && SDL_GL_GetCurrentContext()) glDeleteProgram(program);
}

std::string Shader::Declared(const std::string& text) {
    std::string result;
    for (const std::string_view line : Split(text, '\n')) {
        // Declarations must start at the first column. Other lines pass unchanged, and each line
        // yields one line, so line numbers in the driver's messages still fit the text.
        const bool isValue = line.starts_with("value "), isTexture = line.starts_with("texture ");
        if (isValue || isTexture) {
            // Takes what lies between the first space and the semicolon: "value _Bright = 1.5;"
            // gives "_Bright" and "1.5". The default becomes (1.5, 0, 0, 0) and the line "uniform
            // vec4 _Bright;", so shaders read a single number from x.
            const auto parts = Split(Trim(line.substr(line.find(' ') + 1, line.find(';') - line.find(' ') - 1)), '=');
            Input& input = inputs.emplace_back(Input{std::string(Trim(parts[0])), isTexture});
            if (parts.size() > 1) {
                int i = 0;
                // Numbers after the fourth are ignored, and one that can't be parsed counts as 0.
                for (const std::string_view number : Split(Trim(parts[1]), ' '))
                    if (i < 4) input.otherwise[i++] = ParseNumber<float>(number).value_or(0);
            }
            result += (isTexture ? "uniform sampler2D " : "uniform vec4 ") + input.name + ";";
        } else {
            result += line;
        }
        result += '\n';
    }
    return result;
}

void Shader::Use() const { glUseProgram(program); }

// OpenGL ignores values set at location -1, so callers needn't check for inputs that don't exist.
int Shader::PlaceOf(const char* input) const { return program ? glGetUniformLocation(program, input) : -1; }

// Call Use() first, as uniforms are written into the program in use. Inputs that the material
// lacks are set too, to their default or to no texture, so nothing remains from the previous
// material. Each texture input takes a unit even if it is empty: two of them with `firstUnit` 2
// use units 2 and 3.
void Shader::Take(const Material& material, int firstUnit) const {
    for (const Input& input : inputs) {
        if (input.isTexture) {
            const auto found = material.textures.find(input.name);
            const TexturePtr texture = found == material.textures.end() ? nullptr : found->second;
            if (texture) texture->Fetch();  // in full resolution, as its size on the screen is unknown
            glActiveTexture(GL_TEXTURE0 + firstUnit);
            glBindTexture(GL_TEXTURE_2D, texture ? texture->Id() : 0);
            glUniform1i(input.place, firstUnit++);
        } else {
            const auto found = material.values.find(input.name);
            const Vec4& value = found == material.values.end() ? input.otherwise : found->second;
            glUniform4fv(input.place, 1, &value.x);
        }
    }
}

}  // namespace engine
