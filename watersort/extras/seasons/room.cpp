/*
 * Connects the seasons with the rest of the game. Tables, the component kind, screens, the save
 * and the activity name are registered directly, while the level mode, the home button and the
 * collection's pictures are set up in a callback given to AtStart.
 */
#include "watersort/extras/seasons/room.h"

#include "engine/scene/component_kind.h"
#include "framework/screens/screens.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/base/tools/registering.h"
#include "watersort/extras/seasons/block_texture.h"
#include "watersort/extras/seasons/chapter_config.h"
#include "watersort/extras/seasons/mvpuzzle_show_ui.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/seasons/online_level_puzzle_ui.h"
#include "watersort/extras/seasons/online_level_ui.h"
#include "watersort/extras/seasons/picture_shelf.h"
#include "watersort/extras/seasons/season_entry.h"
#include "watersort/home/menu/home_entry.h"
#include "watersort/player/levels/activity_names.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/rewards/collection.h"

namespace watersort {

void RegisterSeasons() {
    RegisterTable<OnlineLvActivityConfig>();
    RegisterTable<OnlineLvChapterConfig>();
    ComponentKinds::Register<BlockTexture>();
    Screens::Register<OnlineLevelUI>("MainMenu/OnlineLevelUI");
    Screens::Register<OnlineLevelPuzzleUI>("MainMenu/OnlineLevelPuzzleUI");
    Screens::Register<MvpuzzleShowUI>("MainMenu/MvpuzzleShowUI");
    RegisterSave<OnlineALevelManager>();
    NameActivity(ActivityLevelType::OnlineTimeActivity, &SettingConfig::TimeLimitedActivityName);
    AtStart([] {
        // LevelControl takes ownership of the controller. Other code, such as the lambda below,
        // reaches it through Instance().
        LevelControl::Instance().AddMode(Owned<LevelMode>(new OnlineALevelCtrl()));
        HomeEntryList::Instance().Add<SeasonEntry>();
        // Hands over two functions instead of their results, so the unlock state and the pictures
        // are read when they are asked for.
        Collection::Instance().pictures = {[] { return OnlineALevelCtrl::Instance().IsAreadyUnlock(); }, PictureYears};
    });
}

}  // namespace watersort
