/*
 * Makes the game's classes known to the framework and connects its parts. RegisterGame() enters
 * the content and registers screens, components, save managers and scenes by name or type.
 * RegisterControllers(), which GameStart calls, fills the hooks of singletons such as
 * LevelControl, NextLevel and GameParts with functions from the home, village and extras code. A
 * new screen, save manager or scene has to be added here before the framework can find it.
 */
#include "parking/start/registration.h"

#include "common/items/item_manager.h"
#include "common/kinds.h"
#include "common/statistics/game_statistics.h"
#include "engine/content/content.h"
#include "engine/scene/component_kind.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/screens.h"
#include "parking/base/screens/overlays.h"
#include "parking/base/tips/tip_text_ui.h"
#include "parking/extras/challenges/challenge_menu_ui.h"
#include "parking/extras/challenges/challenge_play_ui.h"
#include "parking/extras/challenges/challenge_results.h"
#include "parking/extras/mall/skin_mall_ui.h"
#include "parking/extras/mall/skin_shower.h"
#include "parking/extras/sign_in/sign_in_ui.h"
#include "parking/extras/try_outs/new_env_skin_ui.h"
#include "parking/extras/try_outs/try_out_ui.h"
#include "parking/extras/try_outs/try_outs.h"
#include "parking/home/guide/guide_system.h"
#include "parking/home/guide/guide_targets.h"
#include "parking/home/guide/guide_ui.h"
#include "parking/home/results/game_complete_ui.h"
#include "parking/home/results/game_level_fail_ui.h"
#include "parking/home/results/normal_mode.h"
#include "parking/home/settings/game_pause_ui.h"
#include "parking/home/settings/game_setting_ui.h"
#include "parking/home/village/build_ui.h"
#include "parking/home/village/decorate_ui.h"
#include "parking/home/village/kelp_setting_ui.h"
#include "parking/home/village/main_ui.h"
#include "parking/home/village/task_ui.h"
#include "parking/home/village/village_part.h"
#include "parking/home/village/village_reports.h"
#include "parking/level/hud/game_play_ui.h"
#include "parking/level/play/game_parts.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_end_ads.h"
#include "parking/level/play/next_level.h"
#include "parking/level/play/swipe_control.h"
#include "parking/level/play/white_mask_ui.h"
#include "parking/level/signs/game_show_sprite_ui.h"
#include "parking/player/lessons/guide_data.h"
#include "parking/player/progress/challenge_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/tasks/day_tasks.h"
#include "parking/player/tasks/game_tasks.h"
#include "parking/player/village/boosts.h"
#include "parking/player/village/build_areas.h"
#include "parking/player/village/decorate_offers.h"
#include "parking/player/village/village_purse.h"
#include "parking/player/village/village_time.h"
#include "parking/start/debug/test_functions.h"
#include "parking/start/loading_ui.h"
#include "parking/start/main_scene.h"

namespace parking {

namespace {

// Ties each screen class to the path of its template, so that callers of UIModule::Show name only
// the class. The compiler can't check the paths, and they needn't match the class: GamePlayUI uses
// "pym_GamePlayUI", and SkinMallUI uses "SkinMall_01UI". Renaming a class therefore must not
// change its path.
void RegisterScreens() {
    Screens::Register<LoadingUI>("MainMenu/Pym_LoadingUI");
    Screens::Register<SceneSwitchUI>("MainMenu/SceneSwitchUI");
    Screens::Register<MessageBoxUI>("MainMenu/MessageBoxUI");
    Screens::Register<FlyGoldUI>("MainMenu/FlyGoldUI");
    Screens::Register<GameShowSpriteUI>("MainMenu/GameShowSpriteUI");
    Screens::Register<WhiteMaskUI>("MainMenu/WhiteMaskUI");
    Screens::Register<ChangeGameUI>("MainMenu/ChangeGameUI");
    Screens::Register<GamePlayUI>("MainMenu/pym_GamePlayUI");
    Screens::Register<GameCompleteUI>("MainMenu/pym_GameComplete_01UI");
    Screens::Register<GameLevelFailUI>("MainMenu/GameLevelFailUI");
    Screens::Register<GameChallengeMenuUI>("MainMenu/GameChallengeMenu_01UI");
    Screens::Register<GameChallengePlayUI>("MainMenu/GameChallengePlayUI");
    Screens::Register<GameChallengeSuccessUI>("MainMenu/GameChallengeSuccessUI");
    Screens::Register<GameChallengeFailUI>("MainMenu/GameChallengeFailUI");
    Screens::Register<GetMoreLivesUI>("MainMenu/GetMoreLivesUI");
    Screens::Register<SkinMallUI>("MainMenu/SkinMall_01UI");
    Screens::Register<NewEnvSkinUI>("MainMenu/NewEnvSkinUI");
    Screens::Register<TryOutUI>("MainMenu/TryOutUI");
    Screens::Register<TryOutOverUI>("MainMenu/TryOutOverUI");
    Screens::Register<SignInUI>("MainMenu/SignInUI");
    Screens::Register<GamePauseUI>("MainMenu/GamePauseUI");
    Screens::Register<GameSettingUI>("MainMenu/GameSettingUI");

    Screens::Register<TipTextUI>("TipUI/TipTextUI");
    Screens::Register<MainUI>("MainUI/MainUI");
    Screens::Register<TaskUI>("MainUI/TaskUI");
    Screens::Register<BuildUI>("MainMenu/BuildUI");
    Screens::Register<DecorateUI>("MainMenu/DecorateUI");
    Screens::Register<KELPSettingUI>("MainMenu/KELPSettingUI");
    Screens::Register<GuideUI>("Guide/GuideUI");
}

void RegisterComponents() {
    // Adds the kinds that come from the common code. The lines below add the game's own.
    RegisterCommonKinds();
    ComponentKinds::Register<GameEmoji>();
    ComponentKinds::Register<GuideArrowTargetUI>();
    ComponentKinds::Register<GuideArrowTarget3DUI>();
    ComponentKinds::Register<SkinShower>();
    ComponentKinds::Register<SwipeControl>();
}

// Puts each manager under the same game name, the one that BuildMainScene() also passes on, so the
// list below can't mix up names.
template <class Manager>
void RegisterSave() {
    DataManagerPool::Instance().Register<Manager>(std::string(gameName));
}
// Lists the managers whose data DataManagerPool is to handle for this game. ItemManager and
// GameStatisticsManager come from the common code, but are registered under this game's name like
// the others.
void RegisterSaveManagers() {
    RegisterSave<DayTaskDataManager>();
    RegisterSave<GameTaskDataManager>();
    RegisterSave<SkinDataManager>();
    RegisterSave<UserDataManager>();
    RegisterSave<LevelDatamanager>();
    RegisterSave<ChallengeLevelDataManager>();
    RegisterSave<ItemManager>();

    RegisterSave<PlayerDataManager>();
    RegisterSave<BuffManager>();
    RegisterSave<StimulateManager>();
    RegisterSave<BuildAreaManager>();
    RegisterSave<DecorateManager>();
    RegisterSave<GuideManager>();
    RegisterSave<GameStatisticsManager>();
}

}  // namespace

void RegisterGame() {
    // Selects this game's content before anything is registered that refers to it by path.
    Content::Instance().Enter("parking");
    RegisterScreens();
    RegisterComponents();
    RegisterSaveManagers();
    // Only the builder functions are handed over, and nothing is built yet. ProcedureStarGame
    // loads "Game" by this name, so the two strings must stay the same.
    Scenes::Register("MineGameMain", BuildMainScene);
    Scenes::Register("Game", BuildLevelScene);
}

// Meant to run once: a second call would replace normalMode, to which the first ShowHud handler is
// bound.
void RegisterControllers() {
    LevelControl& levels = LevelControl::Instance();
    Owned<NormalMode> normal(new NormalMode());
    // The handler is bound to the object itself, so it must be taken from the local owner before
    // the move below. The move changes only who owns the object, and LevelControl then keeps it
    // alive for the handler.
    levels.onNormalLevel.Add(Bind<&NormalMode::ShowHud>(normal.get()));
    // ShowIfDue() belongs to no object, so the handler is tied to LevelControl, whose event it
    // answers.
    levels.onNormalLevel.Add(Delegate<void()>(&levels, SignInUI::ShowIfDue));
    levels.normalMode = std::move(normal);
    NextLevel::Instance().Add(TryOuts::Offer);
    // The keys are the values that GameParts::Current() is compared with, for example by the test
    // function that wins a level.
    GameParts::Instance().Add(GamePart::Levels, CourtyardPart());
    GameParts::Instance().Add(GamePart::Village, VillagePart());
    // Stores the function and not its result, so the door can ask for news again whenever it needs
    // to.
    VillageDoor::Instance().hasNews = HasVillageNews;
    LevelEndAdsControl::Instance();  // created early, since a video in the first level counts too

    // These three go to the framework's logic module, whereas the objects above are reached
    // through hooks of the game's own singletons.
    auto& controls = GameFrameEntry::GetModule<MineGameLogicModule>();
    controls.RegisterLogicCtr(VillageTime::Instance());
    controls.RegisterLogicCtr(VillageReports::Instance());
    controls.RegisterLogicCtr(GuideSystem::Instance());
    // The buttons look up what they change only when they are used, so this call depends on none
    // of the lines above.
    AddTestFunctions();
}

}  // namespace parking
