#pragma once

namespace engine {

/// Frame times, draw calls and memory.
void ShowFramePage();

/// The tree of objects, with the components of the chosen one and their fields.
void ShowObjectPage();

}  // namespace engine
