#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <string>
#include <vector>

namespace framework {

// One list among several in a column of a table.

struct ListArrayInt {
    std::vector<int> datas;
};
DESCRIBE(ListArrayInt, datas)

struct ListArrayString {
    std::vector<std::string> datas;
};
DESCRIBE(ListArrayString, datas)

}  // namespace framework
