#pragma once
#include "tools/levels/watersort/plan.h"

#include <string>
#include <vector>

namespace levels {

/// What is wrong with the tables, a line each: rows that are not as planned, boards that break a rule, levels that
/// cannot be won within their pours or that keep a player waiting for a hint. Prints the solver's times.
std::vector<std::string> Check(const std::map<std::string, std::vector<Wish>>& plan,
                               const std::map<std::string, watersort::LevelTable>& tables);

}  // namespace levels
