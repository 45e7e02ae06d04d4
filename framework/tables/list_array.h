#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <string>
#include <vector>

namespace framework {

// An element of a table column that holds a list of lists.

struct ListArrayInt {
    std::vector<int> datas;
};
DESCRIBE(ListArrayInt, datas)

struct ListArrayString {
    std::vector<std::string> datas;
};
DESCRIBE(ListArrayString, datas)

}  // namespace framework
