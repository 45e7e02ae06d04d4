#include "sorting/start/registration.h"

#include "common/kinds.h"
#include "common/statistics/game_statistics.h"
#include "engine/content/content.h"
#include "engine/scene/component_kind.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/screens.h"
#include "sorting/base/screens/my_outline.h"
#include "sorting/home/restart/restart_ui.h"
#include "sorting/home/settlement/settle_ui.h"
#include "sorting/home/title/fly_ui.h"
#include "sorting/home/title/title_ui.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/level/guide/guide_ui.h"
#include "sorting/level/hud/main_ui.h"
#include "sorting/player/coins/item_manager.h"
#include "sorting/start/loading_ui.h"
#include "sorting/start/main_scene.h"

namespace sorting {

namespace {

void RegisterScreens() {
    Screens::Register<LoadingUI>("LoadingUI");
    Screens::Register<MainUI>("MainUI");
    Screens::Register<GuideUI>("GuideUI");
    Screens::Register<TitleUI>("TitleUI");
    Screens::Register<FlyUI>("FlyUI");
    Screens::Register<RestartUI>("RestartUI");
    Screens::Register<SettleUI>("SettleUI");
}

void RegisterComponents() {
    RegisterCommonKinds();
    ComponentKinds::Register<MyOutline>();
    ComponentKinds::Register<SwingMono>();
}

template <class Manager>
void RegisterSave() {
    DataManagerPool::Instance().Register<Manager>(std::string(gameName));
}
void RegisterSaveManagers() {
    RegisterSave<LevelDataManager>();
    RegisterSave<ItemManager>();
    RegisterSave<GameStatisticsManager>();
}

}  // namespace

void RegisterGame() {
    Content::Instance().Enter("sorting");
    RegisterScreens();
    RegisterComponents();
    RegisterSaveManagers();
    Scenes::Register("MineGameMain", BuildMainScene);
}

void RegisterControllers() {
    const auto add = [](IControl& control) {
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(control);
    };
    add(MoveControl::Instance());
    add(GuideControl::Instance());
    add(LevelControl::Instance());
}

}  // namespace sorting
