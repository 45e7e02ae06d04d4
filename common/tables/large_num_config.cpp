/*
 * Hands the unit names of the table to BigNumExtension, keyed by power of ten; a later duplicate
 * wins.
 */
#include "common/tables/large_num_config.h"

#include "common/tables/table.h"
#include "framework/tools/big_num.h"

namespace common {

void SetLargeNumUnits() {
    std::map<int, std::string> units;
    for (const LargeNumConfig& unit : TableOf<LargeNumConfig>()) units[unit.mag] = unit.magName;
    BigNumExtension::SetBigNumSymbol(std::move(units));
}

}  // namespace common
