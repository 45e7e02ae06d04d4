#pragma once
#include "engine/core/math.h"
#include "sorting/base/tables/closet_config.h"

namespace sorting {

/// Where everything stands in a closet, read from its row.
struct ClosetPlan {
    struct Grid {
        int kind;
        int number;  ///< among those of its kind, from 1
        Vec3 place;
        bool isLocked;
    };
    struct Board {
        Vec3 place, size;
        float angle;
    };
    struct Basket {
        int group, item, count;
        int number;  ///< among those of its group, from 1
    };
    int fridge = 0;
    std::vector<Grid> grids;
    std::vector<Board> boards;
    std::string boardModel;
    std::vector<Basket> baskets;
    int chain = 0;  ///< the model of its lock; 0: nothing is locked

    /// What can't be understood is left out, with a line.
    static ClosetPlan Read(const ClosetConfig& row);
};

/// "1,2.5,-3"; none when one of them is no number.
std::vector<float> ReadNumbers(std::string_view text);

}  // namespace sorting
