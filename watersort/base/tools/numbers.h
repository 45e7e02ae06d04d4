#pragma once
#include "engine/core/strings.h"
#include "watersort/watersort.h"

#include <string_view>
#include <vector>

namespace watersort {

/// Returns the numbers in a short text of a table or save, such as "2026/3/15" or "60_2". Parts that are not numbers
/// count as 0.
inline std::vector<int> NumbersIn(std::string_view text, char separator) {
    std::vector<int> numbers;
    for (const std::string_view each : Split(text, separator)) numbers.push_back(ParseNumber<int>(each).value_or(0));
    return numbers;
}

}  // namespace watersort
