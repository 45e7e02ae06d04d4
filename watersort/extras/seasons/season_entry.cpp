#include "watersort/extras/seasons/season_entry.h"

#include "framework/language/lang_module.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/seasons/online_level_ui.h"
#include "watersort/extras/seasons/season_pictures.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

namespace {
OnlineALevelCtrl& Mode() { return OnlineALevelCtrl::Instance(); }
}  // namespace

bool SeasonEntry::IsShown() { return Mode().IsAreadyUnlock() && Mode().RefreshSeason() != Season::Phase::Hidden; }

std::string SeasonEntry::Words() {
    const bool isToCome = Mode().RefreshSeason() == Season::Phase::Announced;
    return isToCome ? LangModule::Get("OnlineLevel_preBtnT") : GetTimeCountLangStr(Mode().SecondsLeft());
}

void SeasonEntry::OnHomeOpened(Object& button) {
    ShowSeasonIcon(button.GetFirst<RawImage>(), Mode().CurSeason()->config->iconIndex);
    if (Mode().RefreshSeason() == Season::Phase::Running && Mode().IsNew())
        HomePopUps::Instance().AddInPopUI(newSeason);
}

void SeasonEntry::OnPressed() { UIModule::Show<OnlineLevelUI>(Mode().RefreshSeason() == Season::Phase::Announced); }

}  // namespace watersort
