#pragma once
#include "tools/levels/parking/plan.h"

namespace levels::courtyard {

/// The measurements of a yard, and how well simulated players do there.
struct Measured {
    LevelPlan levelPlan;
    std::string line;  ///< its line in list.csv
    double cars = 0;
    double search = 0;    ///< cars a player looks at before finding one that can leave
    double careless = 0;  ///< swipes of a careless player per necessary swipe
};
std::vector<Measured> Measure(const std::vector<LevelPlan>& levelPlans);

/// Returns the whole content of list.csv.
std::string ListOf(const std::vector<Measured>& yards);

/// Prints the averages by kind of yard and range of levels, as a Markdown table.
void PrintCurve(const std::vector<Measured>& yards);

}  // namespace levels::courtyard
