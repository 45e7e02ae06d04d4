#pragma once
#include <string>
#include <string_view>

namespace engine {

/// Lines of the log may colour their words by tags, which show only where rich text does.
std::string WithoutColours(std::string_view text);

}  // namespace engine
