#pragma once
#include "tools/levels/sorting/lists.h"

namespace levels::shed {

/// What a closet should be: a line of content/sorting/levels/plan.csv.
struct Wish {
    int level = 0;
    std::string grade;
    int winners = 100;  ///< of a hundred people of all skills so many finish at the first try
    int free = 0;       ///< % of the things that it could hold, and doesn't
    int shape = 0, height = 0;
    int least = 0, most = 0;  ///< things
    bool hasSpare = false;    ///< a drawer is locked
    bool hasSleeper = false;

    bool IsTreasure() const { return grade == "treasure"; }
    bool IsEasy() const { return grade == "light" || IsTreasure(); }
    bool IsHard() const { return grade.ends_with("hard"); }
    /// Set by hand, never drawn.
    bool IsLesson() const { return grade == "lesson"; }
};

std::vector<Wish> ReadPlan();

}  // namespace levels::shed
