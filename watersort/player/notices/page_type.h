#pragma once
#include "watersort/watersort.h"

namespace watersort {

/// The pages of the home screen.
enum class PageType { SkinPage = 1, HomePage, TrophyPage, RankPage };

}  // namespace watersort
