/*
 * Prepares the data of the home screen at each visit: stores the reached level, derives what the
 * path shows, then checks unlocks and events before the greeting.
 */
#include "watersort/home/menu/home_menu_ui_ctrl.h"

#include "watersort/base/sound/audio_ctrl.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

namespace watersort {

void HomeMenuUICtrl::OnInit(bool hasRisen, PageType page) {
    LevelControl& levels = LevelControl::Instance();
    AudioCtrl::PlayBgAudio();

    LevelData& data = levels.Data();
    data.curMaxLevelIndex = ReachedLevel();
    isPassLevelBack = hasRisen && data.curleveIndex > 1;
    curSelectLevelIndex = data.curleveIndex;
    // One behind after a newly passed level: with both indexes at 8, it is 7. Otherwise it equals
    // the stored progress.
    shownMaxLevel = data.curMaxLevelIndex - (isPassLevelBack && data.curleveIndex == data.curMaxLevelIndex);
    directOpenPage = page;
    levels.CheckModelUnlocks();
    ActivityLevelFactory::Instance().CheckStartActivityLevel();
    HomePopUps::Instance().Greet();
}

void HomeMenuUICtrl::StartGame() const { LevelControl::Instance().PlayLevel(curSelectLevelIndex); }

}  // namespace watersort
