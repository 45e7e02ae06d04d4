#pragma once
#include "sorting/sorting.h"

#include <string>
#include <string_view>

namespace sorting {

/// Removes the folder that tables write before the name of a model, as in "Model/Thing/pot_1" and "Prefabs/Chain_1".
inline std::string ModelName(std::string_view path) {
    for (const std::string_view folder : {"Model/", "Prefabs/"})
        if (path.starts_with(folder)) path.remove_prefix(folder.size());
    return std::string(path);
}

}  // namespace sorting
