#pragma once
#include "engine/core/math.h"
#include "sorting/base/tables/closet_config.h"

namespace sorting {

/// The layout of a closet, parsed from its table row: compartments, boards, baskets and lock.
struct ClosetPlan {
    struct Grid {
        int kind;
        int number;  ///< counts the compartments of this kind, from 1
        Vec3 place;
        bool isLocked;
    };
    struct Board {
        Vec3 place, size;
        float angle;
    };
    struct Basket {
        int group, item, count;
        int number;  ///< counts the baskets of this group, from 1
    };
    int fridge = 0;
    std::vector<Grid> grids;
    std::vector<Board> boards;
    std::string boardModel;
    std::vector<Basket> baskets;
    int chain = 0;  ///< number of the lock's model; 0: nothing is locked

    /// Parses a table row. Skips entries that can't be parsed, and logs an error for each.
    static ClosetPlan Read(const ClosetConfig& row);
};

/// Reads a list such as "1,2.5,-3". Returns an empty list if one of its parts isn't a number.
std::vector<float> ReadNumbers(std::string_view text);

}  // namespace sorting
