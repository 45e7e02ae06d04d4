/*
 * Detects drawing by the CPU by looking for the names of known software renderers in the one that
 * OpenGL reports.
 */
#include "engine/render/graphics_card.h"

#include "engine/core/strings.h"

#include <GLES3/gl3.h>

namespace engine {

namespace {
bool FindGraphicsCard() {
    const std::string name = ToLower(reinterpret_cast<const char*>(glGetString(GL_RENDERER)));
    return name.find("llvmpipe") == name.npos && name.find("softpipe") == name.npos &&
           name.find("software") == name.npos && name.find("swiftshader") == name.npos;
}
}  // namespace

bool HasGraphicsCard() {
    // Asked once, then kept for the whole run.
    static const bool hasOne = FindGraphicsCard();
    return hasOne;
}

}  // namespace engine
