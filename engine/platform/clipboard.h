#pragma once
#include <string>

namespace engine {

/// Returns the text in the system's clipboard, or an empty string if there is none.
std::string ReadClipboard();
void WriteClipboard(const std::string& text);

}  // namespace engine
