#include "engine/platform/process.h"
#include "engine/platform/window.h"

#include <GLES3/gl3.h>
#include <fmt/format.h>

/// Prints the memory used by a program with an empty window. Nearly all of it belongs to the graphics driver.
int main() {
    engine::Window window;
    if (!window.Open("empty", 540, 960, true)) return 1;
    glClear(GL_COLOR_BUFFER_BIT);
    glFinish();
    fmt::print("{:<40} {:7.3f} MB\n", "empty window", double(engine::ResidentMemory()) / 1e6);
}
