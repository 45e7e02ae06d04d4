#pragma once

namespace engine {

/// Shows the debug page with frame times, draw calls and memory.
void ShowFramePage();

/// Shows the debug page with the tree of objects, and the components and fields of the selected object.
void ShowObjectPage();

}  // namespace engine
