#pragma once
#include <string>

namespace engine {

/// What was copied, here or in another program.
std::string ReadClipboard();
void WriteClipboard(const std::string& text);

}  // namespace engine
