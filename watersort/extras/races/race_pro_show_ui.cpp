/*
 * Shows the standings as lanes that are loaded one after another and swap places when the ranks
 * change. OpenLater starts the loading, which creates an item for each racer and binds the buttons
 * at the end. From OnCreate on, RefreshRankInfo updates the lanes loaded so far. The championship
 * reuses all this with its own item, template and measure of progress, and adds a countdown that
 * closes the screen.
 */
#include "watersort/extras/races/race_pro_show_ui.h"

#include "common/widgets/banner.h"
#include "engine/motion/tween.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "watersort/base/switches/application_lang.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/championship_show_item.h"

#include <algorithm>

namespace watersort {

namespace {
float HeightOf(int rank) {
    // Lanes hang downwards from the top: place 1 is at 0, place 3 at -260.
    constexpr float distance = 130;
    return -float(rank - 1) * distance;
}
}  // namespace

void RaceProShowUI::OnCreate() {
    Banner::Instance().ShowWith(sceneObject);
    Contest::Current()->onRanksChanged.Add(Bind<&RaceProShowUI::RefreshRankInfo>(this));
}

void RaceProShowUI::Refresh() {
    const std::string goal = std::to_string(Contest::Current()->EndLevelIndex());
    Get<Text>("texTip")->SetWords(LangModule::GetFormat("RacePro_Goal", {goal}));
}

void RaceProShowUI::OpenLater() { tasks.Run(&RaceProShowUI::LoadLevelProItems, this); }

float RaceProShowUI::ProgressOf(const RaceJointData& racer) const {
    // The lower limit of 1 avoids a division by zero.
    return float(racer.racePro) / float(std::max(Contest::Current()->Finish(), 1));
}

Task<> RaceProShowUI::LoadLevelProItems() {
    for (const RaceJointData& racer : Contest::Current()->Racers()) {
        Owned<LevelProItem> item = MakeItem();
        // A lane whose template can't be loaded is left out, and the others still appear.
        if (!co_await item->Spawn(std::string(ItemTemplate()), Get("objPro"))) continue;
        item->sceneObject->transform.SetAnchoredPosition({0, HeightOf(racer.raceRank)});
        item->SetData({.rank = racer.raceRank,
                       .nameKey = std::string(racer.HeadName()),
                       .name = std::string(racer.Name()),
                       .proRatio = ProgressOf(racer),
                       .imgFrameName = racer.imgFramName},
                      racer.isPlayer);
        // The lane is added only once its object exists and is filled, because RefreshRankInfo may
        // run between two loads and uses the object of each line.
        lines.push_back({std::move(item), racer.infoName, racer.isPlayer});
    }
    OnProItemsLoaded();
}

void RaceProShowUI::OnProItemsLoaded() {
    for (const std::string_view button : {"btnOK", "btnExit"})
        AddClick(Get<Button>(button), Bind<&RaceProShowUI::CloseSelf>(this));
    // Goes through the virtual OnMaskClick, so a press beside the window closes the race screen,
    // but in the championship only hides the description.
    AddClick(Get("imgMask"), Bind<&RaceProShowUI::OnMaskClick>(this));
}

void RaceProShowUI::RefreshRankInfo() {
    constexpr float overtaking = .3f;
    const std::vector<RaceJointData> racers = Contest::Current()->Racers();
    for (const Line& line : lines) {
        const auto racer = std::ranges::find_if(racers, [&](const RaceJointData& each) {
            // The lanes keep their loading order while Racers() is sorted anew, so racers are
            // matched by identity and not by index. The player is matched by the flag, so a
            // gardener with the same infoName can't be taken for the player.
            return line.isPlayer ? each.isPlayer : !each.isPlayer && each.infoName == line.infoName;
        });
        if (racer == racers.end()) continue;
        line.item->RefreshPro(ProgressOf(*racer), racer->raceRank);
        // The lane slides to its new place, while RefreshPro has already changed its flag and
        // progress.
        MoveYTo(*line.item->sceneObject.Get(), HeightOf(racer->raceRank), overtaking).Eased(Ease::InOutSine);
    }
}

// ---- the championship

void ChampionshipProShowUI::OnCreate() {
    RaceProShowUI::OnCreate();
    // The time left changes without any change of rank, so it needs a message of its own besides
    // onRanksChanged.
    MsgDispatcher::AddEventListener(RefreshChampionTShow, {this, [this](const Args*) { Refresh(); }});
}

void ChampionshipProShowUI::Refresh() {
    const int left = static_cast<const ChampionshipCtrl*>(Contest::Current())->CurShowTimeCount();
    Get<Text>("texTime")->SetWords(GetMinSecStr_H(left, true));
    // Once the time has run out, there are no standings left to follow.
    if (left < 1) CloseSelf();
}

// The item has to fit the template named by ItemTemplate, since its components are looked up there
// by name.
Owned<LevelProItem> ChampionshipProShowUI::MakeItem() const { return Owned<LevelProItem>(new ChampionshipShowItem()); }

void ChampionshipProShowUI::OnProItemsLoaded() {
    RaceProShowUI::OnProItemsLoaded();
    AddClick(Get<Button>("btnDescri"), Bind<&ChampionshipProShowUI::OnDescriClick>(this));
}

void ChampionshipProShowUI::OnDescriClick() { Get("objDescrib")->SetActive(!Get("objDescrib")->IsActive()); }

void ChampionshipProShowUI::OnMaskClick() { Get("objDescrib")->SetActive(false); }

}  // namespace watersort
