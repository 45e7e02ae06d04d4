/*
 * Controls the season's button on the home screen: whether it shows, its words, its icon and what
 * a press opens. The methods ask the controller for the phase each time instead of storing it.
 */
#include "watersort/extras/seasons/season_entry.h"

#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/seasons/online_level_ui.h"
#include "watersort/extras/seasons/season_pictures.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

bool SeasonEntry::IsShown() { return Seasons().IsAreadyUnlock() && Seasons().RefreshSeason() != Season::Phase::Hidden; }

std::string SeasonEntry::Words() {
    const bool isToCome = Seasons().RefreshSeason() == Season::Phase::Announced;
    return isToCome ? LangModule::Get("OnlineLevel_preBtnT") : GetTimeCountLangStr(Seasons().SecondsLeft());
}

void SeasonEntry::OnHomeOpened(Object& button) {
    ShowSeasonIcon(button.GetFirst<RawImage>(), Seasons().CurSeason()->config->iconIndex);
    // Only a running season that is still new queues a pop-up; an announced one doesn't.
    if (Seasons().RefreshSeason() == Season::Phase::Running && Seasons().IsNew())
        HomePopUps::Instance().AddInPopUI(newSeason);
}

// The bool becomes argument 0 of OnlineLevelUI, where true selects the announcement.
void SeasonEntry::OnPressed() { UIModule::Show<OnlineLevelUI>(Seasons().RefreshSeason() == Season::Phase::Announced); }

}  // namespace watersort
