#pragma once
#include "engine/core/describe.h"
#include "framework/framework.h"

#include <vector>

namespace framework {

/// One list among several in a column of a table.
struct ListArrayInt {
    std::vector<int> datas;
};
DESCRIBE(ListArrayInt, datas)

}  // namespace framework
