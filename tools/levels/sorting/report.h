#pragma once
#include "tools/levels/sorting/closet.h"

namespace levels::shed {

/// Lets simulated people play a closet and prints how many succeed.
void ReportCloset(const Closet& closet);

/// Prints the results of all closets by stage and grade, as the tables in content/sorting/balance.md.
void ReportCurve(const Closets& closets);

}  // namespace levels::shed
