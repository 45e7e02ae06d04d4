#include "engine/platform/process.h"
#include "engine/platform/window.h"

#include <GLES3/gl3.h>
#include <fmt/format.h>

/// Prints what a program holds that has a window and draws nothing: nearly all of it is the graphics driver.
int main() {
    engine::Window window;
    if (!window.Open("empty", 540, 960, true)) return 1;
    glClear(GL_COLOR_BUFFER_BIT);
    glFinish();
    fmt::print("{:<40} {:7.3f} MB\n", "empty window", double(engine::ResidentMemory()) / 1e6);
}
