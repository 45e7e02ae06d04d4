/*
 * Opens the calendar and fills the two pop-ups about trophies. Both pop-ups build the picture's
 * name from a two-digit month, so March gives "trophy-03".
 */
#include "watersort/extras/trophies/trophy_pop_ups.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tools/days.h"
#include "watersort/extras/trophies/trophy_chall_ui.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui.h"

#include <fmt/format.h>

namespace watersort {

// Without the calendar page, the calendar opens as a screen of its own. With it, the home screen
// must be open, otherwise the call does nothing. The page is shown first and then looked up, and
// the month is skipped if the page isn't found.
void OpenTrophyChallUI(Month month) {
    if (!Features().isOpenTrophyChall) {
        UIModule::Show<TrophyChallUI>(nullptr, month.year, month.month);
    } else if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) {
        home->pages.Show(PageType::TrophyPage);
        if (auto* page = UIModule::GetUI<TrophyChall_insertUI>()) page->Visit(month);
    }
}

// ---- how it works

void TrophyChaIntroUI::OnCreate() {
    MessagePopUp::OnCreate();
    SetTextures(Get<RawImage>("imgTrophy"), fmt::format("trophy-{:02}", MonthOf(Today()).month));
    Get("btnExit")->SetActive(!TrophyLevelCtrl::Instance().IsGuided());
}

void TrophyChaIntroUI::Leave() {
    MessagePopUp::Leave();
    // IsGuided stays true until EndGuide is called, which this pop-up doesn't do itself. Closing
    // it before then leads on to the calendar.
    if (TrophyLevelCtrl::Instance().IsGuided()) OpenTrophyChallUI();
}

// ---- won

void TrophyIntroUI::OnCreate() {
    MessagePopUp::OnCreate();
    const int year = GetArg<int>(0), month = GetArg<int>(1);
    SetTextures(Get<RawImage>("imgTrophy"), fmt::format("trophy-{:02}", month));
    Get<Text>("texGetTime")
        ->SetWords(LangModule::GetFormat("TrophyCad_T", {std::to_string(year), std::to_string(month)}));
}

}  // namespace watersort
