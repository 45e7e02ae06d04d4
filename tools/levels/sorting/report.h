#pragma once
#include "tools/levels/sorting/closet.h"

namespace levels::shed {

/// Lets people play a closet and prints how they fare.
void ReportCloset(const Closet& closet);

/// The same for all, by stage and grade, as the tables in content/sorting/balance.md.
void ReportCurve(const Closets& closets);

}  // namespace levels::shed
