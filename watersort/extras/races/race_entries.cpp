/*
 * Connects the contest with the home screen: a track with a head for each racer, and a button with
 * the championship's time left. Each time home opens, RaceEntry builds new heads and binds
 * RefreshRacers to onRanksChanged, which from then on moves them. ChampionshipEntry keeps no state
 * of the contest, but asks the controller for the time and takes the crown's starting point from
 * HomeMenuUICtrl.
 */
#include "watersort/extras/races/race_entries.h"

#include "engine/motion/tween.h"
#include "engine/scene/outlet.h"
#include "engine/scene/template.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/race_pro_show_ui.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"

#include <algorithm>

namespace watersort {

// ---- the race

bool RaceEntry::IsShown() { return ActivityLevelFactory::Instance().IsRunning(ActivityLevelType::RaceLevel); }

void RaceEntry::OnHomeOpened(Object& panel) {
    Object& track = *panel.Find("objPlayers");
    // The old items belong to an earlier opening of the home screen, so they are given up before
    // new ones are made.
    for (const auto& racer : racers) racer->Dispose();
    racers.clear();
    for (size_t i = 0; i < Contest::Current()->Racers().size(); ++i) {
        racers.emplace_back(new PlayerRaceItem());
        racers.back()->InstantiateNoNewItem(Template::Get("ui/MainMenu/items/PlayerRaceItem").Instantiate(&track));
    }
    // The contest outlives the home screen. Without the removal, each opening would add one more
    // call of RefreshRacers.
    Contest::Current()->onRanksChanged.Remove(Bind<&RaceEntry::RefreshRacers>(this));
    Contest::Current()->onRanksChanged.Add(Bind<&RaceEntry::RefreshRacers>(this));
    RefreshRacers();
}

/// The leader is drawn last, over the others.
void RaceEntry::RefreshRacers() {
    const std::vector<RaceJointData> all = Contest::Current()->Racers();
    for (size_t i = 0; i < std::min(racers.size(), all.size()); ++i) {
        // Heads aren't tied to racers: each refresh deals them out again. Of five heads, racers[4]
        // gets all[0], the leader.
        const RaceJointData& racer = all[all.size() - 1 - i];
        // Ranks can change while home is closed, when the heads' objects are gone but the handler
        // is still bound.
        if (!racers[i]->sceneObject) return;  // home is closed
        Transform& place = racers[i]->sceneObject->transform;
        // The head's own height is subtracted so that it stays on the track at the finish. With a
        // track of 800, a head of 100 and 5 of 10 levels won, it stands at 700 * 0.5 = 350.
        const float way = racers[i]->sceneObject->Parent()->transform.Height() - place.Height();
        const float share = float(racer.racePro) / float(std::max(Contest::Current()->Finish(), 1));
        racers[i]->SetData(racer, true);
        place.SetAnchoredPosition({0, way * share});
    }
}

void RaceEntry::OnPressed() { UIModule::Show<RaceProShowUI>(); }

// ---- the championship

bool ChampionshipEntry::IsShown() {
    return ActivityLevelFactory::Instance().IsRunning(ActivityLevelType::ChampionshipLevel);
}

std::string ChampionshipEntry::Words() {
    // The cast is unchecked and relies on Current() being the championship.
    return GetMinSecStr_H(static_cast<ChampionshipCtrl*>(Contest::Current())->CurShowTimeCount(), true);
}

void ChampionshipEntry::OnHomeOpened(Object& button) {
    HomeMenuUICtrl& home = HomeMenuUICtrl::Instance();
    // Taking the position also clears it, even if the next line returns, so that the crown flies
    // at most once for each stored position.
    const std::optional<Vec3> from = std::exchange(home.championshipPosInGs, {});
    if (!from || home.directOpenPage != PageType::HomePage) return;
    const Ref<Object> flag = UIModule::GetUI<HomeMenuUI>()->Get("objChampionFlag");
    flag->transform.SetWorldPosition(*from);
    championFlagFly.emplace(*flag.Get(), button, Delegate<void()>());
    championFlagFly->StartFlyCoin();
}

void ChampionshipEntry::OnPressed() { UIModule::Show<ChampionshipProShowUI>(); }

}  // namespace watersort
