#pragma once
#include "common/tables/table.h"
#include "parking/parking.h"

#include <algorithm>

namespace parking {

struct ConstantConfig {
    int id = 0, value = 0;
    int UniqueID() const { return id; }
};
DESCRIBE(ConstantConfig, id, value)

/// Rows of that table.
enum class Constant {
    VideoGold = 1,
    TaskWait1 = 2,  ///< seconds; the next two are those of the other places
    HeartSeconds = 5,
    CarSpeed = 6,
    SwipeStart = 8,  ///< tenths of a pixel
};

/// Never below 1: the game divides by some of them.
inline int ValueOf(Constant constant) {
    const ConstantConfig* row = TableOf<ConstantConfig>().Find(int(constant));
    return row ? std::max(row->value, 1) : 1;
}

}  // namespace parking
