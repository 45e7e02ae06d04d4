/*
 * Announces the current contest, which is either a race or a championship, and starts it when the
 * player presses the button. Both kinds share this screen, so Refresh() picks the texts and
 * pictures by the level type. OpenLater() then brings in the racers' cards one after another.
 * OnStartClick() is connected to the button only when that loop has ended, and it also brings the
 * home screen up to date.
 */
#include "watersort/extras/races/race_start_ui.h"

#include "common/widgets/banner.h"
#include "framework/language/lang_module.h"
#include "framework/screens/clicks.h"
#include "framework/screens/pictures.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/home/menu/home_menu_ui.h"

namespace watersort {

void RaceStartUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    Contest::Current()->UpdateRaceInfo();
}

void RaceStartUI::Refresh() {
    const Contest& contest = *Contest::Current();
    const bool isRace = contest.activityLevelType == ActivityLevelType::RaceLevel;
    const std::string goal = std::to_string(contest.EndLevelIndex());
    SetSprite(Get<Image>("imgRank"), isRace ? "mvx_gkjs_jb1" : "mvx_jbs_hm", "RacePopUI");
    Get<Text>("texTitle")->SetWords(LangModule::Get(isRace ? "Race_Title" : "Championship_T"));
    Get("texLevel")->SetActive(isRace);
    Get<Text>("texLevel")->SetWords(LangModule::GetFormat("MainFunUI_Level", {goal}));
    // A race names its last level, while a championship shows how long it lasts. ChampionshipShowT
    // is in hours and becomes seconds here, so 24 would give 86400.
    Get<Text>("texTip")->SetWords(isRace ? LangModule::GetFormat("RaceStart_Tip", {goal})
                                         : LangModule::Get("EndlessTimeCount") +
                                               GetMinSecStr_H(Setting().ChampionshipShowT * 3600, true));
    if (!contest.Prizes().empty()) Get<Text>("texCoinNum")->SetWords(std::to_string(contest.Prizes().front()));
}

void RaceStartUI::OpenLater() {
    // In a quick test the contest starts at once, without cards or a click.
    if (AdjustToolMono::Instance().IsQuickPassTest()) return OnStartClick();
    tasks.Run(&RaceStartUI::LoadRaceItems, this);
}

/// Introduces the racers one by one, with the player in the middle. A card that can't be loaded is skipped. The start
/// button works once all racers are shown.
Task<> RaceStartUI::LoadRaceItems() {
    constexpr float gap = 24, between = .1f;
    constexpr float places[] = {-2, -1, 1, 2};
    const std::vector<int>& reelLengths = Setting().AIRandomNums;
    size_t rivals = 0;
    for (const RaceJointData& racer : Contest::Current()->Racers()) {
        // Rivals are numbered in list order and take the places -2, -1, 1 and 2. The player
        // doesn't use up a number. A fifth rival ends the loop.
        const size_t rival = racer.isPlayer ? 0 : rivals++;
        if (rival >= std::size(places)) break;
        Owned<PlayerRaceBigItem> card(new PlayerRaceBigItem());
        if (!co_await card->Spawn("ui/MainMenu/items/PlayerRaceBigItem", Get("objPlayer"))) continue;
        Transform& place = card->sceneObject->transform;
        // With cards 200 wide, the second rival stands at -1 * (200 + 24) = -224.
        place.SetAnchoredPosition({racer.isPlayer ? 0 : places[rival] * (place.Width() + gap), 0});
        card->Show(racer, rival < reelLengths.size() ? reelLengths[rival] : 0);
        raceItems.push_back(std::move(card));
        co_await Seconds(between);
    }
    AddClick(Get<Button>("btnStart"), Bind<&RaceStartUI::OnStartClick>(this));
}

void RaceStartUI::OnStartClick() {
    Contest& contest = *Contest::Current();
    contest.StartActivity();
    // The contest starts even if the home screen isn't open. The entries are refreshed after
    // StartActivity(), so that they can show the started contest.
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>()) {
        home->entries.Refresh();
        if (contest.EndLevelIndex() > 0) home->path.PeekAt(contest.EndLevelIndex());
    }
    CloseSelf();
}

}  // namespace watersort
