#pragma once
#include <algorithm>
#include <vector>

namespace watersort {

// Save records keep numbers of levels, skins and tasks in plain lists.

inline bool Has(const std::vector<int>& list, int value) { return std::ranges::find(list, value) != list.end(); }
inline void AddOnce(std::vector<int>& list, int value) {
    if (!Has(list, value)) list.push_back(value);
}

}  // namespace watersort
