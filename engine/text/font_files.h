#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace engine {

/// The list of families, and the bytes of a font by its file name.
std::optional<std::string> ReadFontList();
std::optional<std::string> ReadFontFile(std::string_view name);

}  // namespace engine
