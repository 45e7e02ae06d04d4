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

/// Ids of the rows in the table ConstantConfig. ValueOf returns their values.
enum class Constant {
    VideoGold = 1,
    TaskWait1 = 2,  ///< seconds until a new first task is offered; ids 3 and 4: the second and third task
    HeartSeconds = 5,
    CarSpeed = 6,
    SwipeStart = 8,  ///< how far a finger must move to send a car off, in tenths of a pixel
};

/// Returns the value of a constant. It is at least 1, even if the row is missing, since the game divides by some of
/// them.
inline int ValueOf(Constant constant) {
    const ConstantConfig* row = TableOf<ConstantConfig>().Find(int(constant));
    return row ? std::max(row->value, 1) : 1;
}

}  // namespace parking
