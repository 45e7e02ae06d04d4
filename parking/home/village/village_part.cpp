/*
 * Switches to the village and back, and tells whether a visit is worthwhile. Enter prepares the
 * places and the scene before it opens the screen and informs the lessons; Leave closes the
 * windows, hides the scene and changes the music.
 */
#include "parking/home/village/village_part.h"

#include "parking/base/reports/game_reports.h"
#include "parking/base/sound/sounds.h"
#include "parking/home/village/main_ui.h"
#include "parking/home/village/places.h"
#include "parking/home/village/village_scene.h"
#include "parking/level/play/village_door.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/tasks/game_tasks.h"
#include "parking/player/village/build_areas.h"

namespace parking {

namespace {

void Enter() {
    VillageDoor::hasEntered.Set(1);
    // Comes before Places::Enter, which updates the places and should already find those of the
    // current level open.
    Village().OpenUpTo(CurrentLevel());
    VillageScene::Instance().Show(true);
    Places::Instance().Enter();
    UIModule::Show<MainUI>();
    GameReports::StartMode(GameReports::Mode::Village);
    Sounds::PlayMusic(Sound::VillageMusic);
    Lessons().OnPart(int(GamePart::Village));
    Lessons().OnStepOver();
}

/// Closes the visible windows. Hidden ones belong to the courtyard.
void Leave() {
    for (BaseUI* screen : UIModule::UIList())
        if (screen->UINode == EUINode::UIWindow && screen->IsVisible()) UIModule::Close(*screen);
    VillageScene::Instance().Show(false);
    Sounds::PlayMusic(Sound::YardMusic);
}

}  // namespace

GameParts::Part VillagePart() { return {Enter, Leave}; }

bool HasVillageNews() {
    if (Tasks().IsAnyComplete() || VillageDoor::hasEntered.Get() == 0) return true;
    // A price of 500 is news from exactly 500 gold on. Without a next house the answer is false.
    const DecorateConfig* house = Village().NextHouse();
    return house && house->price <= Player().GetGold();
}

}  // namespace parking
