#pragma once

namespace engine {

class Text;

/// Whether a text is short enough for its place: for its own box, or for its parent.
bool HasRoom(const Text& text);

}  // namespace engine
