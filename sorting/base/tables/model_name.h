#pragma once
#include "sorting/sorting.h"

#include <string>
#include <string_view>

namespace sorting {

/// Tables name models with a folder that says what they are: "Model/Thing/pot_1", "Prefabs/Chain_1".
inline std::string ModelName(std::string_view path) {
    for (const std::string_view folder : {"Model/", "Prefabs/"})
        if (path.starts_with(folder)) path.remove_prefix(folder.size());
    return std::string(path);
}

}  // namespace sorting
