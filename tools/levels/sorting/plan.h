#pragma once
#include "tools/levels/sorting/lists.h"

namespace levels::shed {

/// The plan for a closet: a line of content/sorting/levels/plan.csv.
struct LevelPlan {
    int level = 0;
    std::string grade;
    int winners = 100;  ///< % of people of all skills who should finish at the first try
    int free = 0;       ///< % of the things that it could hold but doesn't
    int shape = 0, height = 0;
    int least = 0, most = 0;  ///< number of things
    bool hasLockedDrawer = false;
    bool hasSleeper = false;

    bool IsTreasure() const { return grade == "treasure"; }
    bool IsEasy() const { return grade == "light" || IsTreasure(); }
    bool IsHard() const { return grade.ends_with("hard"); }
    /// Lessons are set by hand, never generated.
    bool IsLesson() const { return grade == "lesson"; }
};

std::vector<LevelPlan> ReadPlan();

}  // namespace levels::shed
