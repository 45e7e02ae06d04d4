#pragma once
#include "tools/levels/watersort/plan.h"

#include <string>
#include <vector>

namespace levels {

/// Returns one line per problem in the tables: rows that are not as planned, boards that break a rule, levels that
/// can't be won within their pours, and levels whose hint takes too long. Prints the solver's times.
std::vector<std::string> Check(const std::map<std::string, std::vector<LevelPlan>>& plan,
                               const std::map<std::string, watersort::LevelTable>& tables);

}  // namespace levels
