#include "watersort/extras/trophies/trophy_pop_ups.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/extras/trophies/trophy_chall_ui.h"
#include "watersort/extras/trophies/trophy_level_ctrl.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/banner/banner.h"

#include <fmt/format.h>

namespace watersort {

void OpenTrophyChallUI() {
    if (!Features().isOpenTrophyChall)
        UIModule::Show<TrophyChallUI>(nullptr, 0, 0);
    else if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>())
        home->pages.Show(PageType::TrophyPage);
}

// ---- how it works

void TrophyChaIntroUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().Show();
    SetTextures(Get<RawImage>("imgTrophy"), fmt::format("trophy-{:02}", MonthOf(Today()).month));
    Get("btnExit")->SetActive(!TrophyLevelCtrl::Instance().IsGuided());
}

void TrophyChaIntroUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&TrophyChaIntroUI::Leave>(this));
    AddClick(Get<Button>("btnBack"), Bind<&TrophyChaIntroUI::Leave>(this));
}

void TrophyChaIntroUI::CloseBefore() { Banner::Instance().Hide(); }

void TrophyChaIntroUI::Leave() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    CloseSelf();
    if (TrophyLevelCtrl::Instance().IsGuided()) OpenTrophyChallUI();
}

// ---- won

void TrophyIntroUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().Show();
    const int year = GetArg<int>(0), month = GetArg<int>(1);
    SetTextures(Get<RawImage>("imgTrophy"), fmt::format("trophy-{:02}", month));
    Get<Text>("texGetTime")
        ->SetWords(LangModule::GetFormat("TrophyCad_T", {std::to_string(year), std::to_string(month)}));
}

void TrophyIntroUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&TrophyIntroUI::Leave>(this));
    AddClick(Get<Button>("btnBack"), Bind<&TrophyIntroUI::Leave>(this));
}

void TrophyIntroUI::CloseBefore() { Banner::Instance().Hide(); }

void TrophyIntroUI::Leave() {
    AudioCtrl::PlayAudio(AudioDefine::btnSound);
    CloseSelf();
}

}  // namespace watersort
