/*
 * Fills a pop-up that either announces a season or invites the player to start it, depending on
 * the bool it was opened with. OnCreate sets icon, texts and buttons once, then starts a task that
 * rewrites the countdown every second. Start leads on to the puzzle screen.
 */
#include "watersort/extras/seasons/online_level_ui.h"

#include "common/widgets/banner.h"
#include "engine/ui/button.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/seasons/online_level_puzzle_ui.h"
#include "watersort/extras/seasons/season_pictures.h"
#include "watersort/player/levels/game_reports.h"

namespace watersort {

namespace {
constexpr auto reported = ActivityLevelType::OnlineTimeActivity;
}  // namespace

void OnlineLevelUI::InitializeComponent() {
    obj = Get("obj");
    texTime = Get<Text>("texTime");
}

void OnlineLevelUI::OnCreate() {
    UtilityPopUIBase::OnCreate();
    Banner::Instance().ShowWith(sceneObject);
    const bool isToCome = GetArg<bool>(0);
    if (Seasons().TakeAnnouncement()) {
        GameReports::ReportActivityUnlock(reported);
        if (isToCome) GameReports::ReportActivityWarmUp(reported);
    }
    // Without a season there is no table row to show, so the screen closes before the pointer is
    // followed and before the countdown starts.
    if (!Seasons().CurSeason()) return CloseSelf();

    const OnlineLvActivityConfig& season = *Seasons().CurSeason()->config;
    ShowSeasonIcon(Get<RawImage>("activityIcon"), season.iconIndex);
    Get<Text>("texTitle")->SetWords(LangModule::Get(isToCome ? "OnlineLevel_preTitle" : "OnlineLevel_startTitle"));
    Get<Text>("texActivityDesc")
        ->SetWords(LangModule::GetFormat(isToCome ? "OnlineLevel_DescriPre" : "OnlineLevel_DescriStart",
                                         {LangModule::Get(season.nameLangKey)}));
    // The flag makes the two buttons exclude each other: an announcement can only be confirmed, a
    // running season can be started.
    Get("btnOK")->SetActive(isToCome);
    Get("btnStart")->SetActive(!isToCome);
    if (!isToCome && Seasons().TakeGuide()) ShowGuideHand();
    tasks.Run(&OnlineLevelUI::RefreshTime, this);
}

/// Shows the time left. Closes the screen when the season begins or ends, since its text is wrong from then on.
Task<> OnlineLevelUI::RefreshTime() {
    // Turns the argument back into the phase that the texts were written for. Comparing with this,
    // rather than with the phase of the previous second, also closes the screen if the season had
    // already changed before the first check.
    const auto told = GetArg<bool>(0) ? Season::Phase::Announced : Season::Phase::Running;
    while (Seasons().RefreshSeason() == told) {
        texTime->SetWords(GetTimeCountLangStr(Seasons().SecondsLeft()));
        co_await RealSeconds(1);
    }
    CloseSelf();
}

void OnlineLevelUI::ShowGuideHand() { Get("imgGuiHand")->SetActive(true); }

void OnlineLevelUI::AfterOpenAnim() {
    AddClick(Get<Button>("btnExit"), Bind<&OnlineLevelUI::CloseSelf>(this));
    AddClick(Get<Button>("btnOK"), Bind<&OnlineLevelUI::CloseSelf>(this));
    AddClick(Get<Button>("btnStart"), Bind<&OnlineLevelUI::Start>(this));
}

void OnlineLevelUI::Start() {
    GameReports::ReportAcitivityEnter(reported);
    UIModule::Show<OnlineLevelPuzzleUI>();
    CloseSelf();
}

}  // namespace watersort
