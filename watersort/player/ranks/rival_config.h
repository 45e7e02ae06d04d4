#pragma once
#include "common/tables/rival_config.h"
#include "watersort/watersort.h"

namespace watersort {

/// How often the names of generated rivals come from a certain language.
struct HeadAINameConfigConfig {
    AINameLangeType id = AINameLangeType::EN;
    int randomWeigInA = 0, randomWeigInG = 0;  ///< weights; only the second one is used

    AINameLangeType UniqueID() const { return id; }
};
DESCRIBE(HeadAINameConfigConfig, id, randomWeigInA, randomWeigInG)

}  // namespace watersort
