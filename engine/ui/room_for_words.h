#pragma once

namespace engine {

class Text;

/// Whether words are short enough for their place: for their box, or for what lies around them.
bool HasRoom(const Text& text);

}  // namespace engine
