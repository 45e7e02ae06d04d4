#include "watersort/start/registration.h"

#include "common/kinds.h"
#include "common/statistics/game_statistics.h"
#include "engine/content/content.h"
#include "engine/debug/debug_windows.h"
#include "engine/scene/component_kind.h"
#include "framework/controllers/mine_game_logic_module.h"
#include "framework/data/data_manager_pool.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/scenes/scenes.h"
#include "framework/screens/screens.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/application_lang.h"
#include "watersort/base/tools/web_request_tool.h"
#include "watersort/extras/balms/game_settle_lipstick_ui.h"
#include "watersort/extras/balms/lipstick_level_control.h"
#include "watersort/extras/balms/lipstick_start_pop_ui.h"
#include "watersort/extras/basket/special_gift_ui.h"
#include "watersort/extras/dailies/dairly_chall_level_ui.h"
#include "watersort/extras/dailies/dairly_entry.h"
#include "watersort/extras/dailies/dairly_settle_ui.h"
#include "watersort/extras/dailies/every_chall_entry.h"
#include "watersort/extras/dailies/every_chall_level_ui.h"
#include "watersort/extras/day_reward/day_cards.h"
#include "watersort/extras/day_reward/day_wheel.h"
#include "watersort/extras/day_reward/ev_day_reward_ui.h"
#include "watersort/extras/day_reward/wheel_reward_ui.h"
#include "watersort/extras/drops/endgame_entry.h"
#include "watersort/extras/drops/endgame_level_control.h"
#include "watersort/extras/drops/endgame_select_ui.h"
#include "watersort/extras/drops/endgame_settle_ui.h"
#include "watersort/extras/endless/endless_entries.h"
#include "watersort/extras/endless/endless_screens.h"
#include "watersort/extras/festivals/festival_entry.h"
#include "watersort/extras/festivals/festival_ui.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/extras/hunts/hunt_entry.h"
#include "watersort/extras/hunts/n_treasure_level_ctrl.h"
#include "watersort/extras/hunts/n_treasure_ui.h"
#include "watersort/extras/hunts/treasure_level_ctrl.h"
#include "watersort/extras/hunts/treasure_tip_ui.h"
#include "watersort/extras/jar/save_port_ui.h"
#include "watersort/extras/races/championship_ctrl.h"
#include "watersort/extras/races/race_entries.h"
#include "watersort/extras/races/race_level_ctrl.h"
#include "watersort/extras/races/race_pro_show_ui.h"
#include "watersort/extras/races/race_result_ui.h"
#include "watersort/extras/races/race_start_ui.h"
#include "watersort/extras/seasons/block_texture.h"
#include "watersort/extras/seasons/mvpuzzle_show_ui.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/seasons/online_level_puzzle_ui.h"
#include "watersort/extras/seasons/online_level_ui.h"
#include "watersort/extras/seasons/picture_shelf.h"
#include "watersort/extras/seasons/season_entry.h"
#include "watersort/extras/sticks/ball_move_reader.h"
#include "watersort/extras/sticks/circle_list_mono.h"
#include "watersort/extras/sticks/main_fun_stick_model_ui.h"
#include "watersort/extras/sticks/stick_entry.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/extras/sticks/stick_model_level_ui.h"
#include "watersort/extras/trophies/trophy_chall_ui.h"
#include "watersort/extras/trophies/trophy_entry.h"
#include "watersort/extras/trophies/trophy_pop_ups.h"
#include "watersort/extras/trophies/trophy_shelf.h"
#include "watersort/extras/web_game/enter_h5_unlock_pop_ui.h"
#include "watersort/extras/web_game/h5_game_control.h"
#include "watersort/home/menu/first_pass_level_ui.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/home/menu/home_ui.h"
#include "watersort/home/menu/mode_unlock_ui.h"
#include "watersort/home/presents/gift_get_ui.h"
#include "watersort/home/retries/dead_replay_ui.h"
#include "watersort/home/retries/game_fail_ui.h"
#include "watersort/home/retries/game_relive_ui.h"
#include "watersort/home/retries/restart_pop_ups.h"
#include "watersort/home/settings/setting_ui.h"
#include "watersort/home/settlement/game_settle_ui.h"
#include "watersort/level/guides/force_guide.h"
#include "watersort/level/guides/guide_control.h"
#include "watersort/level/guides/guide_ui.h"
#include "watersort/level/guides/item_use_guide_ui.h"
#include "watersort/level/hud/com_cup_reward_ui.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/speed/three_ratio_ui_control.h"
#include "watersort/level/tubes/liquid_marks.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/banner/banner_test.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/items/prop_data.h"
#include "watersort/player/jar/save_port.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/path/normal_board.h"
#include "watersort/player/path/normal_level_control.h"
#include "watersort/player/progress/level_manager.h"
#include "watersort/player/ranks/rank_control.h"
#include "watersort/player/ranks/rank_list_insert_ui.h"
#include "watersort/player/rewards/get_task_reward_ui.h"
#include "watersort/player/rewards/reward_mv_puzzle_show.h"
#include "watersort/player/rewards/reward_shower.h"
#include "watersort/player/skins/new_skin_manager.h"
#include "watersort/player/skins/new_skin_ui.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/skins/unlock_ui.h"
#include "watersort/player/tasks/achievement_ui.h"
#include "watersort/player/tasks/task_control.h"
#include "watersort/player/tips/tip_ui.h"
#include "watersort/start/debug/auto_play.h"
#include "watersort/start/debug/gm_window.h"
#include "watersort/start/loading_ui.h"
#include "watersort/start/main_scene.h"
#include "watersort/start/old_saves/old_saves.h"

namespace watersort {

namespace {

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
    Screens::Register<SpecialGiftUI>("MainMenu/SpecialGiftUI");
    Screens::Register<SavePortUI>("MainMenu/SavePortUI");
    ModeUnlockUI::Add({"SavePortUnlockPopUI", "", SavePort::Unlock});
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
    Screens::Register<EveryChallLevelUI>("MainMenu/EveryChallLevelUI");
    Screens::Register<DairlyChallLevelUI>("MainMenu/DairlyChallLevelUI");
    Screens::Register<GameSettle_DairlyModeUI>("MainMenu/GameSettle_DairlyModeUI");
    Screens::Register<TrophyChall_insertUI>("MainMenu/TrophyChall_insertUI");
    Screens::Register<TrophyChallUI>("MainMenu/TrophyChallUI");
    Screens::Register<TrophyChaIntroUI>("MainMenu/TrophyChaIntroUI");
    Screens::Register<TrophyIntroUI>("MainMenu/TrophyIntroUI");
    Screens::Register<EndgameSelectUI>("MainMenu/EndgameSelectUI");
    Screens::Register<Endgame_GameSettleUI>("MainMenu/Endgame_GameSettleUI");
    Screens::Register<EndLessEndUI>("MainMenu/EndLessEndUI");
    Screens::Register<GameSettle_EndLessUI>("MainMenu/GameSettle_EndLessUI");
    Screens::Register<EndlessRestartPopUI>("MainMenu/EndlessRestartPopUI");
    Screens::Register<MainFun_StickModelUI>("MainMenu/MainFun_StickModelUI");
    Screens::Register<StickModelLevelUI>("MainMenu/StickModelLevelUI");
    Screens::Register<LipstickStartPopUI>("MainMenu/LipstickStartPopUI");
    Screens::Register<GameSettle_LipstickUI>("MainMenu/GameSettle_LipstickUI");
    Screens::Register<OnlineLevelUI>("MainMenu/OnlineLevelUI");
    Screens::Register<OnlineLevelPuzzleUI>("MainMenu/OnlineLevelPuzzleUI");
    Screens::Register<MvpuzzleShowUI>("MainMenu/MvpuzzleShowUI");
    Screens::Register<EnterH5UnlockPopUI>("MainMenu/EnterH5UnlockPopUI");
    Screens::Register<GiftGetUI>("MainMenu/GiftGetUI");
    Screens::Register<GetTaskRewardUI>("MainMenu/GetTaskRewardUI");
    Screens::Register<WheelRewardUI>("MainMenu/WheelRewardUI");
    Screens::Register<EvDayRewardUI>("MainMenu/EvDayRewardUI");
    Screens::Register<RaceStartUI>("MainMenu/RaceStartUI");
    Screens::Register<RaceProShowUI>("MainMenu/RaceProShowUI");
    Screens::Register<ChampionshipProShowUI>("MainMenu/ChampionshipProShowUI");
    Screens::Register<RaceCompleSucUI>("MainMenu/RaceCompleSucUI");
    Screens::Register<RaceCompleFailUI>("MainMenu/RaceCompleFailUI");
    Screens::Register<TreasureTipUI>("MainMenu/TreasureTipUI");
    Screens::Register<NTreasureBoxFindUI>("MainMenu/NTreasureBoxFindUI");
    Screens::Register<OpenNTreasurePopUI>("MainMenu/OpenNTreasurePopUI");
    Screens::Register<NewYearActivityUI>("MainMenu/NewYearActivityUI");
    Screens::Register<NewYearNoticeUI>("MainMenu/NewYearNoticeUI");
    Screens::Register<NewYearLvGameSucUI>("MainMenu/NewYearLvGameSucUI");
    Screens::Register<ValentineActivityUI>("MainMenu/ValentineActivityUI");
    Screens::Register<ValentineNoticeUI>("MainMenu/ValentineNoticeUI");
    Screens::Register<ValentineGameSucUI>("MainMenu/ValentineGameSucUI");
}

/// Screens that there are in both layouts. Only with the scene it is known which one is wanted.
void RegisterLayout() {
    const std::string layout(AdjustToolMono::Instance().LayoutFolder());
    Screens::Register<HomeUI>(layout + "/HomeUI");
    Screens::Register<HomeMenuUI>(layout + "/HomeMenuUI");
    Screens::Register<MainFunUI>(layout + "/MainFunUI");
}

/// What is announced at home when the player has come far enough.
void RegisterUnlocks() {
    ModeUnlockUI::Add(
        {"EveryChallUnlockPopUI", "btnNEveryChallModel", [] { EveryChallLevelCrtl::Instance().Unlock(); }});
    ModeUnlockUI::Add({"DairlyModelUnlockPopUI", "", [] { DairlyLevelControl::Instance().Unlock(); }});
    ModeUnlockUI::Add({"TrophyChallUnlockPopUI", "", [] { TrophyLevelCtrl::Instance().Unlock(); }});
    ModeUnlockUI::Add({"EndLessUnlockPopUI", "btnEndLessModel", [] { EndlessMode::Instance().Unlock(); },
                       [] { return EndlessMode::Instance().UnlockWords(); }});
    ModeUnlockUI::Add({"EndgameLevelUnlockPopUI", "", [] { EndgameLevelControl::Instance().Unlock(); }});
    ModeUnlockUI::Add({"StickModelUnlockPopUI", "btnStickLevelModel", [] { StickLevelControl::Instance().Unlock(); }});
}

void RegisterComponents() {
    RegisterCommonKinds();
    ComponentKinds::Register<ApplicationLang>();
    ComponentKinds::Register<Liquid>();
    ComponentKinds::Register<LiquidMarks>();
    ComponentKinds::Register<EventPermeate>();
    ComponentKinds::Register<RankItemMono>();
    ComponentKinds::Register<BannerTest>();
    ComponentKinds::Register<RewardShower>();
    ComponentKinds::Register<RewardMvPuzzleShow>();
    ComponentKinds::Register<BallMoveReader>();
    ComponentKinds::Register<CircleListMono>();
    ComponentKinds::Register<BlockTexture>();
}

template <class Manager>
void RegisterSave() {
    DataManagerPool::Instance().Register<Manager>(std::string(gameName));
}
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
    RegisterSave<EvDayRewardMgr>();
    RegisterSave<WheelEvDayRewardManager>();
    RegisterSave<GiftLevelManager>();
    RegisterSave<SpecialGiftUIManager>();
    RegisterSave<EveryChallManager>();
    RegisterSave<DairlyLevelManager>();
    RegisterSave<TrophyLevelManager>();
    RegisterSave<EndgameLevelManager>();
    RegisterSave<EndlessLevelManager>();
    RegisterSave<StickLevelManager>();
    RegisterSave<LipstickLevelManager>();
    RegisterSave<OnlineALevelManager>();
    RegisterSave<H5GaneEntryManager>();
    RegisterSave<RaceLevelManager>();
    RegisterSave<ChampionshipManger>();
    RegisterSave<NTreasureLevelManager>();
    RegisterSave<TreasureLevelManager>();
    RegisterSave<NewYearLevelManager>();
    RegisterSave<ValentineDayLevelManager>();

    // Of the first editions.
    RegisterSave<HomeLevelDataManager>();
    RegisterSave<PropManager>();
    RegisterSave<RaceManager>();
    RegisterSave<SkinManager>();
    RegisterSave<SkinUIManager>();
    RegisterSave<GameStatisticsManager>();
}

/// Beside the numbered path; the first one to which a level belongs has its name in the reports.
void RegisterEvents() {
    ActivityLevelFactory& events = ActivityLevelFactory::Instance();
    events.Add(Owned<ActivityLevelCtrl>(new RaceLevelCtrl()));
    events.Add(Owned<ActivityLevelCtrl>(new TreasureLevelCtrl()));
    events.Add(Owned<ActivityLevelCtrl>(new GiftLevelCtrl()));
    events.Add(Owned<ActivityLevelCtrl>(new NTreasureLevelCtrl()));
    events.Add(Owned<ActivityLevelCtrl>(new ChampionshipCtrl()));
}

void AddModes() {
    LevelControl& levels = LevelControl::Instance();
    levels.AddMode(Owned<LevelMode>(new NormalLevelControl()));
    levels.AddMode(Owned<LevelMode>(new EveryChallLevelCrtl()));
    levels.AddMode(Owned<LevelMode>(new DairlyLevelControl()));
    levels.AddMode(Owned<LevelMode>(new TrophyLevelCtrl()));
    levels.AddMode(EndlessMode::Make());
    levels.AddMode(Owned<LevelMode>(new EndgameLevelControl()));
    levels.AddMode(Owned<LevelMode>(new StickLevelControl()));
    levels.AddMode(Owned<LevelMode>(new LipstickLevelControl()));
    levels.AddMode(Owned<LevelMode>(new OnlineALevelCtrl()));
    Festival::AddAll();
}

/// What there is to be seen on the pages of the collection.
void RegisterCollection() {
    Collection& collection = Collection::Instance();
    collection.pictures = {[] { return OnlineALevelCtrl::Instance().IsAreadyUnlock(); }, PictureYears};
    collection.trophies = {[] { return TrophyLevelCtrl::Instance().IsAreadyUnlock(); }, TrophyYears};
}

/// Buttons beside the path.
void RegisterEntries() {
    HomeEntryList& entries = HomeEntryList::Instance();
    entries.Add<EveryChallEntry>();
    entries.Add<DairlyEntry>();
    entries.Add<TrophyEntry>();
    entries.Add<TrophyTabEntry>();
    entries.Add<EndlessEntry>();
    entries.Add<TimedEndlessEntry>();
    entries.Add<EndgameEntry>();
    entries.Add<StickEntry>();
    entries.Add<SeasonEntry>();
    entries.Add<H5Entry>();
    entries.Add<WheelEntry>();
    entries.Add<RaceEntry>();
    entries.Add<ChampionshipEntry>();
    entries.Add<HuntEntry>();
    entries.Add<SpecialGiftEntry>();
    entries.Add<NewYearEntry>();
    entries.Add<ValentineEntry>();
}

}  // namespace

void RegisterGame() {
    Content::Instance().Enter("watersort");
    RegisterScreens();
    RegisterUnlocks();
    RegisterComponents();
    RegisterSaveManagers();
    Scenes::Register("MineGameMain", BuildMainScene);
    DebugWindows::Instance().Add("GM", [] { GMWindow::Instance().Draw(); });
}

void RegisterControllers() {
    RegisterLayout();
    RegisterEvents();
    RegisterEntries();
    RegisterCollection();
    WheelEvDayRewardControl::Instance();
    EvDayRewardCtrl::Instance();
    SpecialGiftUIControl::Instance();
    const auto add = [](IControl& control) {
        GameFrameEntry::GetModule<MineGameLogicModule>().RegisterLogicCtr(control);
    };
    add(WebRequestTool::Instance());
    add(OldSaveControl::Instance());
    AddModes();
    add(LevelControl::Instance());
    add(RankControl::Instance());
    add(AdControl::Instance());
    add(GuideControl::Instance());
    add(ThreeRatioUIControl::Instance());
    add(TaskControl::Instance());
    add(H5GaneEntryControl::Instance());
    add(AutoPlay::Instance());
}

}  // namespace watersort
