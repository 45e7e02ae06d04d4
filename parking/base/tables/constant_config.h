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

/// Rows of the table ConstantConfig.
enum class Constant {
    VideoGold = 1,
    TaskWait1 = 2,  ///< seconds until the first place offers a new task; the next two rows are for the other places
    HeartSeconds = 5,
    CarSpeed = 6,
    SwipeStart = 8,  ///< tenths of a pixel
};

/// Returns a value of the table, but at least 1, since the game divides by some of them.
inline int ValueOf(Constant constant) {
    const ConstantConfig* row = TableOf<ConstantConfig>().Find(int(constant));
    return row ? std::max(row->value, 1) : 1;
}

}  // namespace parking
