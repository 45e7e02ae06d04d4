#pragma once
#include "sorting/sorting.h"

#include <string>
#include <string_view>

namespace sorting {

/// Returns a path from a table without its first folder, as the name of a model: "Thing/pot_1" for "Model/Thing/pot_1".
inline std::string ModelName(std::string_view path) {
    for (const std::string_view folder : {"Model/", "Prefabs/"})
        if (path.starts_with(folder)) path.remove_prefix(folder.size());
    return std::string(path);
}

}  // namespace sorting
