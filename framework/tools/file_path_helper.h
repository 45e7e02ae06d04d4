#pragma once
#include "framework/framework.h"

#include <string_view>

namespace framework {

/// Splits file paths, with slashes or backslashes.
class FilePathHelper {
public:
    static std::string_view GetFileName(std::string_view path) { return path.substr(path.find_last_of("/\\") + 1); }
    /// Returns the file's extension without the dot, or an empty string if there is none.
    static std::string_view GetExName(std::string_view path) {
        const std::string_view name = GetFileName(path);
        const size_t point = name.rfind('.');
        return point == std::string_view::npos ? std::string_view() : name.substr(point + 1);
    }
    /// Returns the path without its extension and the dot.
    static std::string_view RemoveExName(std::string_view path) {
        const size_t point = path.rfind('.');
        const bool isInName = point != std::string_view::npos && path.size() - point <= GetFileName(path).size();
        return isInName ? path.substr(0, point) : path;
    }
};

}  // namespace framework
