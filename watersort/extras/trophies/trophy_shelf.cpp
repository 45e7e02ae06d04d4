/*
 * Builds the shelf of trophies by walking back month by month from today to the calendar's first
 * month and grouping the months by year. Each trophy's picture and its reaction to a press depend
 * on whether its month is full.
 */
#include "watersort/extras/trophies/trophy_shelf.h"

#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/lang_config_helper.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/extras/trophies/trophy_pop_ups.h"

#include <fmt/format.h>

namespace watersort {

namespace {
CollectedThing TrophyOf(Month month) {
    const bool isWon = TrophyLevelCtrl::Instance().Calendar().IsFull(month);
    const std::string picture = fmt::format("trophy-{:02}{}", month.month, isWon ? "" : "-off");
    // Captures copies, since the press comes after this function has returned. Whether the trophy
    // is won is fixed when the shelf is built.
    const auto open = [month, isWon] {
        if (isWon)
            UIModule::Show<TrophyIntroUI>(month.year, month.month);
        else
            OpenTrophyChallUI(month);
    };
    return {.showPicture = [picture](const Ref<RawImage>& image) { SetTextures(image, picture); },
            .time = LangConfigHelper::GetMonthLang(month.month, false),
            .onPressed = {&TrophyLevelCtrl::Instance(), open}};
}
}  // namespace

std::vector<CollectedYear> TrophyYears() {
    std::vector<CollectedYear> years;
    for (Month month = MonthOf(Today()); month >= TrophyCalendar::FirstMonth(); month = month.Plus(-1)) {
        // Months come in falling order, so comparing with the last group is enough: the December
        // that follows a January starts a new year.
        if (years.empty() || years.back().year != month.year) years.push_back({.year = month.year});
        years.back().things.push_back(TrophyOf(month));
    }
    return years;
}

}  // namespace watersort
