/*
 * Sorts the season pictures into one group per year, walking the list from its end.
 */
#include "watersort/extras/seasons/picture_shelf.h"

#include "watersort/extras/seasons/online_level_ctrl.h"

namespace watersort {

std::vector<CollectedYear> PictureYears() {
    const OnlineALevelCtrl& seasons = OnlineALevelCtrl::Instance();
    const std::vector<SeasonPicture> pictures = seasons.Collection();
    std::vector<CollectedYear> years;
    for (int place = int(pictures.size()) - 1; place >= 0; --place) {
        const int year = pictures[size_t(place)].year;
        // Only the newest group is compared, so pictures of a year must be neighbours: 2025, 2026,
        // 2026 becomes 2026 with two and 2025 with one.
        if (years.empty() || years.back().year != year) years.push_back({.year = year});
        years.back().things.push_back(seasons.OnShelf(place));
    }
    return years;
}

}  // namespace watersort
