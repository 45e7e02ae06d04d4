/*
 * Tells the framework which screens, components, tables, save managers and controllers make up the
 * game, in two steps. RegisterGame handles what can be listed before the scene exists.
 * RegisterControllers needs the scene, because AdjustToolMono gives the layout folder; it adds the
 * remaining screens first and then the controllers, whose order matters. Screens go in as a class
 * with a path, while components, tables and save managers go in by type alone. The functions keep
 * no state of their own and only pass entries on to shared registries.
 */
#include "watersort/start/registration.h"

#include "common/kinds.h"
#include "common/statistics/game_statistics.h"
#include "common/tables/large_num_config.h"
#include "common/tables/rival_config.h"
#include "engine/content/content.h"
#include "engine/debug/debug_windows.h"
#include "engine/scene/component_kind.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/messages/global_event_type.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/screens.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/screens/banner_test.h"
#include "watersort/base/screens/pointing_hand.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/application_lang.h"
#include "watersort/base/switches/features.h"
#include "watersort/base/switches/process_config.h"
#include "watersort/base/tables/plain_tables.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/base/tools/registering.h"
#include "watersort/base/tools/web_request_tool.h"
#include "watersort/extras/balms/room.h"
#include "watersort/extras/basket/room.h"
#include "watersort/extras/dailies/room.h"
#include "watersort/extras/day_reward/room.h"
#include "watersort/extras/drops/room.h"
#include "watersort/extras/endless/room.h"
#include "watersort/extras/festivals/room.h"
#include "watersort/extras/gifts/room.h"
#include "watersort/extras/hunts/room.h"
#include "watersort/extras/jar/room.h"
#include "watersort/extras/races/room.h"
#include "watersort/extras/seasons/room.h"
#include "watersort/extras/sticks/room.h"
#include "watersort/extras/trophies/room.h"
#include "watersort/extras/web_game/room.h"
#include "watersort/home/menu/first_pass_level_ui.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_ui.h"
#include "watersort/home/presents/gift_get_ui.h"
#include "watersort/home/retries/dead_replay_ui.h"
#include "watersort/home/retries/game_fail_ui.h"
#include "watersort/home/retries/game_relive_ui.h"
#include "watersort/home/retries/restart_pop_ups.h"
#include "watersort/home/settings/setting_ui.h"
#include "watersort/home/settlement/game_settle_ui.h"
#include "watersort/level/guides/force_guide.h"
#include "watersort/level/guides/guide_config.h"
#include "watersort/level/guides/guide_control.h"
#include "watersort/level/guides/guide_ui.h"
#include "watersort/level/guides/item_use_guide_ui.h"
#include "watersort/level/hud/com_cup_reward_ui.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/level/tubes/liquid_marks.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/levels/activity_names.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_board.h"
#include "watersort/player/path/normal_level_control.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/ranks/rank_config.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_list_insert_ui.h"
#include "watersort/player/ranks/rival_config.h"
#include "watersort/player/rewards/award_config.h"
#include "watersort/player/rewards/get_task_reward_ui.h"
#include "watersort/player/rewards/reward_mv_puzzle_show.h"
#include "watersort/player/rewards/reward_shower.h"
#include "watersort/player/skins/cup_size_config.h"
#include "watersort/player/skins/new_skin_manager.h"
#include "watersort/player/skins/new_skin_ui.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/skins/skin_config.h"
#include "watersort/player/skins/unlock_ui.h"
#include "watersort/player/tasks/achievement_ui.h"
#include "watersort/player/tasks/task_config.h"
#include "watersort/player/tasks/task_control.h"
#include "watersort/player/tips/tip_ui.h"
#include "watersort/start/debug/auto_play.h"
#include "watersort/start/debug/gm_window.h"
#include "watersort/start/loading_ui.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/old_saves/old_saves.h"

namespace watersort {

namespace {

// These screens have a fixed path, whatever the layout, so they can be registered before the scene
// exists. The path is written out as text: renaming a class doesn't change it, and moving a screen
// to another folder needs a change here.
void RegisterScreens() {
    Screens::Register<LoadingUI>("MainMenu/LoadingUI");
    Screens::Register<SettingUI>("MainMenu/SettingUI");
    Screens::Register<NewSkinUI>("MainMenu/NewSkinUI");
    Screens::Register<UnlockUI>("MainMenu/UnlockUI");
    Screens::Register<GameSettleUI>("MainMenu/GameSettleUI");
    Screens::Register<GameReliveUI>("MainMenu/GameReliveUI");
    Screens::Register<GameFailUI>("MainMenu/GameFailUI");
    Screens::Register<GameEndPopUI>("MainMenu/GameEndPopUI");
    Screens::Register<DeadReplayUI>("MainMenu/DeadReplayUI");
    Screens::Register<GameRestartUI>("MainMenu/GameRestartUI");
    Screens::Register<GameContinueUI>("MainMenu/GameContinueUI");
    Screens::Register<ContinueGameUI>("MainMenu/ContinueGameUI");
    Screens::Register<FirstPassLevelUI>("MainMenu/FirstPassLevelUI");
    Screens::Register<RankList_insertUI>("MainMenu/RankList_insertUI");
    Screens::Register<AchievementUI>("MainMenu/AchievementUI");
    Screens::Register<GuideUI>("MainMenu/GuideUI");
    Screens::Register<ForceGuideUI>("MainMenu/ForceGuideUI");
    Screens::Register<ItemUseGuideUI>("MainMenu/ItemUseGuideUI");
    Screens::Register<ComEffPreViewPopUI>("MainMenu/ComEffPreViewPopUI");
    Screens::Register<QuickPassPopUI>("MainMenu/QuickPassPopUI");
    Screens::Register<ThreeRatioPopUI>("MainMenu/ThreeRatioPopUI");
    Screens::Register<TipUI>("MainMenu/TipUI");
    Screens::Register<NComCupRewardUI>("MainMenu/NComCupRewardUI");
    Screens::Register<ComCupRewardGetUI>("MainMenu/ComCupRewardGetUI");
    Screens::Register<ComCupRewardUI>("MainMenu/ComCupRewardUI");
    Screens::Register<GiftGetUI>("MainMenu/GiftGetUI");
    Screens::Register<GetTaskRewardUI>("MainMenu/GetTaskRewardUI");
}

/// Registers screens that exist in both layouts. The layout is only known once the scene exists.
void RegisterLayout() {
    // Made a string so that the screen names can be appended: a folder "A" gives "A/HomeUI". The
    // three paths are fixed at this moment, so a later change of layout doesn't reach them until
    // this runs again.
    const std::string layout(AdjustToolMono::Instance().LayoutFolder());
    Screens::Register<HomeUI>(layout + "/HomeUI");
    Screens::Register<HomeMenuUI>(layout + "/HomeMenuUI");
    Screens::Register<MainFunUI>(layout + "/MainFunUI");
}

// The common kinds go in first, followed by the components of this game. These have no path,
// unlike the screens.
void RegisterComponents() {
    RegisterCommonKinds();
    ComponentKinds::Register<ApplicationLang>();
    ComponentKinds::Register<Liquid>();
    ComponentKinds::Register<LiquidMarks>();
    ComponentKinds::Register<EventPermeate>();
    ComponentKinds::Register<PointingHand>();
    ComponentKinds::Register<RankItemMono>();
    ComponentKinds::Register<BannerTest>();
    ComponentKinds::Register<RewardShower>();
    ComponentKinds::Register<RewardMvPuzzleShow>();
}

/// Tables of rows; the settings are a single record.
void RegisterTables() {
    // SettingConfig is deliberately absent from this list: ReadTables asks for it separately,
    // through NeedsRecord, before it reads any table.
    RegisterTable<AINameConfig>();
    RegisterTable<MLanguageImageConfig>();
    RegisterTable<ProcesChannelConfig>();
    RegisterTable<CountryConfigConfig>();
    RegisterTable<OnlineValueConfig>();
    RegisterTable<HeadAINameConfigConfig>();
    RegisterTable<NormalAwardConfig>();
    RegisterTable<AnimaGuideConfig>();
    RegisterTable<GuideConfig>();
    RegisterTable<TaskTypeConfig>();
    RegisterTable<TaskConfig>();
    RegisterTable<RankSubConfig>();
    RegisterTable<RankSubAConfig>();
    RegisterTable<RankSubBConfig>();
    RegisterTable<UIMonitorConfigConfig>();
    RegisterTable<LargeNumConfig>();
    RegisterTable<ProcessDyConfig>();
    RegisterTable<NewSkinConfig>();
    RegisterTable<CupSizeVConfig>();
    RegisterTable<ItemConfig>();
    RegisterTable<WaterColorConfig>();
}

// Lists managers of this game together with GameStatisticsManager, which comes from the common
// layer. The extras register through their own rooms, so a manager that isn't found here may be
// listed there.
void RegisterSaveManagers() {
    RegisterSave<LevelManager>();
    RegisterSave<NormalBoardManager>();
    RegisterSave<RevoItemManager>();
    RegisterSave<TapItemManager>();
    RegisterSave<TipItemManager>();
    RegisterSave<AddCupManager>();
    RegisterSave<RearrItemManager>();
    RegisterSave<GuideManager>();
    RegisterSave<ThreeRatioUIManager>();
    RegisterSave<ADManager>();
    RegisterSave<CupSkinManager>();
    RegisterSave<BgSkinManager>();
    RegisterSave<HeadSkinManager>();
    RegisterSave<HeadFrameSkinManager>();
    RegisterSave<ComEffectSkinManager>();
    RegisterSave<RankManager>();
    RegisterSave<TaskManager>();
    RegisterSave<NewSkinUIManager>();
    RegisterSave<GameStatisticsManager>();

    // Records of the first editions.
    RegisterSave<HomeLevelDataManager>();
    // The older managers are registered in the same way as the current ones, so both sets are
    // present side by side, such as SkinManager here and CupSkinManager above.
    RegisterSave<PropManager>();
    RegisterSave<RaceManager>();
    RegisterSave<SkinManager>();
    RegisterSave<SkinUIManager>();
}

// Hands over pointers to members, not the names themselves. Such a pointer only says which field
// of SettingConfig to read, so no settings record has to be loaded yet.
void NameActivities() {
    NameActivity(ActivityLevelType::ArchiActivity, &SettingConfig::ArchiActivityName);
    NameActivity(ActivityLevelType::DeadReplay, &SettingConfig::DeadReplayName);
}

/// Registers the optional features. If several are new to the player, the guides to their buttons at home follow this
/// order.
void RegisterExtras() {
    // If dailies and the jar are both new to a player, for example, the guide for dailies comes
    // before the one for the jar. Moving a line therefore changes what players see, even though
    // the same features are registered.
    RegisterDailies();
    RegisterTrophies();
    RegisterEndless();
    RegisterDrops();
    RegisterSticks();
    RegisterSeasons();
    RegisterWebGame();
    RegisterDayReward();
    RegisterRaces();
    RegisterHunts();
    RegisterBasket();
    RegisterFestivals();
    RegisterBalms();
    RegisterGifts();
    RegisterJar();
}

}  // namespace

void RegisterGame() {
    // Comes before the registrations, so that all of them run with the content of this game
    // already entered.
    Content::Instance().Enter("watersort");
    RegisterScreens();
    RegisterComponents();
    RegisterTables();
    RegisterSaveManagers();
    NameActivities();
    RegisterExtras();
    // Passes the function without calling it. The scene is built later, which is why the screens
    // that depend on the layout can't be registered here and wait for RegisterControllers.
    Scenes::Register("MineGameMain", BuildMainScene);
    // The window is fetched inside the lambda each time it is drawn, so registering it doesn't
    // touch GMWindow yet.
    DebugWindows::Instance().Add("GM", [] { GMWindow::Instance().Draw(); });
}

void RegisterControllers() {
    // Goes first, so that HomeUI, HomeMenuUI and MainFunUI have their paths before any controller
    // is added.
    RegisterLayout();
    // Takes the controller by reference and hands that reference to the module, so no controller
    // is copied here.
    const auto add = [](IControl& control) {
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(control);
    };
    add(WebRequestTool::Instance());
    // Stands before the level, rank, ad, guide and task controllers, so its initialisation is over
    // when theirs begin. Keep it above any controller that relies on the result.
    add(OldSaveControl::Instance());
    // The mode is added before LevelControl is registered, so LevelControl already has it when it
    // is initialised. Owned takes over the new object, and the mode isn't passed to add itself.
    LevelControl::Instance().AddMode(Owned<LevelMode>(new NormalLevelControl()));
    add(LevelControl::Instance());
    add(RankControl::Instance());
    add(AdControl::Instance());
    add(GuideControl::Instance());
    add(ThreeRatioUIControl::Instance());
    add(TaskControl::Instance());
    // Runs after the controllers above have been added and before AutoPlay. A controller that a
    // start function adds is therefore initialised after TaskControl and before AutoPlay.
    RunStartFunctions();
    add(AutoPlay::Instance());
    // Reads the first argument of the event as a BaseUI pointer, so whoever sends OpenUI has to
    // put the opened screen there. The change applies to the scene object of that screen.
    const auto changeFont = [](const Args* screen) { UtilityHelper::ChangeFont(screen->Get<BaseUI*>(0)->sceneObject); };
    // The listener is tied to AdjustToolMono, and the lambda captures nothing, so it doesn't
    // depend on locals of this function after it returns.
    MsgDispatcher::AddEventListener(framework::GlobalEventType::OpenUI, {&AdjustToolMono::Instance(), changeFont});
}

}  // namespace watersort
