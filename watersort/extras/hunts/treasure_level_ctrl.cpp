/*
 * Runs a hunt in which a box waits at the start level and its key at a later end level of the main
 * path. CheckStartActivityLevel() queues the notice that fits the record: an unspent key, a lost
 * key, or, by way of the base class, a new box. GoForKey() then starts the time and shows the way
 * to the key. Winning the key raises keyNum and moves both levels on, while a lost key is moved
 * only after the player has seen the notice. The methods share one record, so its levels, time and
 * keyNum together tell which stage the hunt is in.
 */
#include "watersort/extras/hunts/treasure_level_ctrl.h"

#include "common/widgets/activie_ctrl.h"
#include "engine/motion/tween.h"
#include "framework/data/data_manager_pool.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "sdk/report/report_manager.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/texts/time_texts.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/extras/hunts/treasure_tip_ui.h"
#include "watersort/home/menu/home_menu_ui.h"
#include "watersort/player/events/activity_level_factory.h"
#include "watersort/player/levels/game_reports.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>

namespace watersort {

namespace {
// The functions supply the BoxTip from which TreasureTipUI chooses its panel and picture.
constexpr PopUIType boxFound{13, "GetTreaseBoxUI", "TreasureTipUI", [] { return Args(BoxTip::BoxFind); }};
constexpr PopUIType keyFound{14, "GetTreaseKeyUI", "TreasureTipUI", [] { return Args(BoxTip::FindKey); }};
}  // namespace

TreasureLevelCtrl* TreasureLevelCtrl::Current() {
    // The cast isn't checked, so the event under this type must be a TreasureLevelCtrl.
    return static_cast<TreasureLevelCtrl*>(ActivityLevelFactory::Instance().Event(ActivityLevelType::TreasureBoxLevel));
}

TreasureLevelData& TreasureLevelCtrl::Data() { return DataManagerPool::Of<TreasureLevelManager>().data; }

HuntData* TreasureLevelCtrl::Record() const {
    // Data() doesn't look at this switch, so only callers that go through Record() notice that the
    // hunt is off.
    if (Features().isOpenNTreasure) return nullptr;
    TreasureLevelData& data = Data();
    // An end level of 0 marks a record that was never set up, so the first access fills it in.
    // With BoxStartLevel 10 and BoxStartToKey 5, the box is at 10 and the key at 15.
    if (data.endLevelIndex == 0) {
        data.startLevelIndex = Setting().BoxStartLevel;
        data.endLevelIndex = data.startLevelIndex + Setting().BoxStartToKey;
    }
    return &data;
}

// ---- the search

void TreasureLevelCtrl::CheckStartActivityLevel() {
    if (!IsOpen()) return;
    // The player went past the key's level without starting the hunt. Both levels must move on
    // first, or the box would be offered at a level that lies behind the player.
    if (!IsInActivity() && ReachedLevel() > EndLevelIndex()) MoveOn();
    HomePopUps& popUps = HomePopUps::Instance();
    // The order matters: an unspent key comes before a lost one, and a new box is considered only
    // if there is neither. The key's notice is queued again at each check until keyNum is back at
    // 0.
    if (Data().keyNum > 0)
        popUps.AddInPopUI(keyFound);
    else if (IsLate())
        popUps.AddInPopUI(keyLost);
    else
        ActivityLevelCtrl::CheckStartActivityLevel();
}

void TreasureLevelCtrl::BeginEvent() { HomePopUps::Instance().AddInPopUI(boxFound); }

void TreasureLevelCtrl::InitStartTreasureLevel() {
    if (!IsOpen()) return;
    // If the hunt starts before the box's level is reached, the box moves back to the player, and
    // the key keeps its usual distance. With level 8 reached, a start of 10 and a distance of 5,
    // the levels become 8 and 13.
    if (ReachedLevel() < StartLevelIndex()) SetLevelsFrom(ReachedLevel(), Setting().BoxStartToKey);
    // Refilling the time also ends the late state after a loss, because IsLate() asks for a
    // running hunt with less than one second left.
    Data().curTimeCount = Setting().BoxKeyTime;
    Begin();
}

void TreasureLevelCtrl::GoForKey() {
    InitStartTreasureLevel();
    HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
    // The hunt has already begun here. Without the home screen only the animation is left out.
    if (!home) return;
    home->entries.Refresh();
    home->path.PeekAt(EndLevelIndex(), ToSeconds(Setting().HomeMenu_KeyFlyT), Bind<&TreasureLevelCtrl::FlyKey>(this));
}

/// Lets the key fly from the box to its level.
void TreasureLevelCtrl::FlyKey() {
    const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
    HomeLevelItem* goal = home ? home->path.ItemOf(EndLevelIndex()) : nullptr;
    if (!goal) return;
    const Object& place = *goal->Get("Img_Key").Get();
    const Ref<Object> box = home->Get("btnTreasureBox");
    Object& key = place.Copy(box.Get());  // not below the row, which is reused with everything in it
    // The row's own key is hidden while the copy flies, so that the player doesn't see two.
    // Refreshing the row after the landing brings its marks up to date.
    goal->Get<ActivieCtrlMono>("Img_Key")->SetActive(false);
    key.transform.SetScale(1);  // on a winding path the original may be mirrored, in a mirrored parent
    key.transform.SetWorldPosition(box->transform.WorldPosition());
    MoveInWorldTo(key, place.transform.WorldPosition(), ToSeconds(Setting().HomeMenu_KeyFlyT))
        .Eased(Ease::InOutCubic)
        .Then(Delegate<void()>(&key, [row = Ref<HomeLevelItem>(goal), landed = &key] {
            landed->Destroy();
            if (row) row->Refresh();
        }));
}

void TreasureLevelCtrl::ShakeKey() {
    const HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>();
    // Without a row for the key's level there is nothing to shake.
    if (const HomeLevelItem* goal = home ? home->path.ItemOf(EndLevelIndex()) : nullptr)
        PunchAngle(*goal->Get("Img_Key").Get(), float(Setting().keyShakeAngleR), ToSeconds(Setting().keyShakeT),
                   Setting().keyShakeVibrato);
}

void TreasureLevelCtrl::ShowGoal() {
    constexpr float unitsASecond = 10000;
    if (HomeMenuUI* home = UIModule::GetUI<HomeMenuUI>())
        home->path.ShowLevelPro(EndLevelIndex(), unitsASecond, Bind<&TreasureLevelCtrl::ShakeKey>(this));
}

/// Also updates the time that is shown beside the key.
void TreasureLevelCtrl::OnSecond() {
    // The base class runs first because it may change the state of the hunt, which is read only
    // afterwards.
    Hunt::OnSecond();
    const HomeMenuUI* home = IsInActivity() ? UIModule::GetUI<HomeMenuUI>() : nullptr;
    if (const HomeLevelItem* goal = home ? home->path.ItemOf(EndLevelIndex()) : nullptr)
        goal->Get<Text>("txt_LevelTime")->SetWords(GetMinSecStr(CurTimeCount(), false));
}

void TreasureLevelCtrl::OnTimeUp() { HomePopUps::Instance().AddAndShow(keyLost); }

void TreasureLevelCtrl::OnLossSeen() {
    // The key must move before GoForKey(), which scrolls and flies to the end level as it is at
    // that moment.
    ResetLevel();
    GoForKey();
}

void TreasureLevelCtrl::OnEventLevelStarted() {
    ReportManager::Instance().StartGameModel(MineGameModel::LevelModel);
    GameReports::ReportActivityStart(activityLevelType, StartLevelIndex(), EndLevelIndex());
}

// ---- the key

/// If the time is up, the event isn't over yet: the player must first be told that the key has moved.
void TreasureLevelCtrl::EndEvent() {
    if (IsLate()) return;
    Data().isInActivity = false;
    Data().curTimeCount = 0;
    // The key stays in this count until TakeGift() spends it, so it doesn't depend on the levels,
    // which move on at once.
    ++Data().keyNum;
    MoveOn();
    HomePopUps::Instance().AddInPopUI(keyFound);
}

void TreasureLevelCtrl::MoveOn() {
    const ActivityLevelCtrl* gift = ActivityLevelFactory::Instance().Event(ActivityLevelType::GiftLevel);
    CLog::Log(fmt::format("更新宝箱关卡前：{}:{}：{}", StartLevelIndex(), EndLevelIndex(),
                          gift ? gift->StartLevelIndex() : 0));
    // The next box comes CompleteNextBox levels after the key, but not behind the player. With the
    // key at 15 and CompleteNextBox 3 that is 18, or 25 if level 25 is already reached.
    MoveTo(std::max(EndLevelIndex() + Setting().CompleteNextBox, ReachedLevel()), Setting().BoxStartToKey);
    CLog::Log(fmt::format("更新宝箱关卡后：{}:{}", StartLevelIndex(), EndLevelIndex()));
}

void TreasureLevelCtrl::ResetLevel() {
    if (!IsOpen()) return;
    // The second argument is a distance from the start level, which stays as it is. With a start
    // of 10, level 15 reached and FailNextBox 3, the distance is 8 and the key moves to 18.
    SetLevelsFrom(StartLevelIndex(), ReachedLevel() + Setting().FailNextBox - StartLevelIndex());
    GameReports::ReportActivityReset(activityLevelType, StartLevelIndex(), EndLevelIndex());
}

std::vector<PathMark> TreasureLevelCtrl::MarksAt(int level) const {
    // The box is marked only while no hunt runs, and the key only while one does, so a level never
    // gets both marks.
    if (!IsInActivity() && level == StartLevelIndex()) return {{"Img_box"}};
    if (IsInActivity() && level == EndLevelIndex()) return {{"Img_Key"}, {"imgT", GetMinSecStr(CurTimeCount(), false)}};
    return {};
}

std::vector<RewardRange> TreasureLevelCtrl::DrawGifts(bool, int count) const {
    // Gifts for a video are drawn in the same way as others, so the first argument is ignored.
    return InitRandomReward(Setting().treasureRewardIDs, false, count);
}

bool TreasureLevelCtrl::TakeGift() {
    // False means that no key was spent, so the caller must not give a gift.
    if (Data().keyNum < 1) return false;
    --Data().keyNum;
    return true;
}

}  // namespace watersort
