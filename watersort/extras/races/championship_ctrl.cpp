/*
 * Runs a contest that ends by time and not at a finish, and counts completed tubes.
 * CheckStartActivityLevel() offers a championship when one is due, StartActivity() lets its time
 * run, and OnSecond() counts down and ends it. Each level won adds the player's tubes and lets
 * some rivals answer. Between two championships the same record counts the hours and levels until
 * the next. Ranking and prizes are left to Contest.
 */
#include "watersort/extras/races/championship_ctrl.h"

#include "common/base/utility_ways.h"
#include "framework/data/data_manager_pool.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/global_event_type.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/notices/home_pop_ups.h"

#include <algorithm>
#include <climits>

namespace watersort {

namespace {
constexpr PopUIType championshipStart{26, "ChampionshipStartUI", "RaceStartUI"};
constexpr PopUIType championshipWon{27, "ChampionshipSucUI", "RaceCompleSucUI"};
constexpr PopUIType championshipLost{28, "ChampionshipFailUI", "RaceCompleFailUI"};
constexpr int hour = 3600;

/// Returns a random number from a range, both ends included, or 0 if the setting has no range.
int RandomBetween(const std::vector<int>& range) {
    return range.size() < 2 ? 0 : RandomHelper::Random(range[0], range[1]);
}
}  // namespace

ChampionshipCtrl::ChampionshipCtrl() : Contest(ActivityLevelType::ChampionshipLevel) {
    MsgDispatcher::AddEventListener(GlobalEventType::RefreshComCupNumInChamp,
                                    {this, [this](const Args*) { ShowTubes(); }});
}

ChampionshipData& ChampionshipCtrl::Data() { return DataManagerPool::Of<ChampionshipManger>().data; }
RaceLevelData* ChampionshipCtrl::Record() const { return Features().isOpenChampionship ? &Data() : nullptr; }
const std::vector<int>& ChampionshipCtrl::Paces() const { return Setting().ChampionshipAI_T; }
const PopUIType& ChampionshipCtrl::ResultPopUp(bool hasWon) const {
    return hasWon ? championshipWon : championshipLost;
}
const std::vector<int>& ChampionshipCtrl::Prizes() const { return Setting().ChampionshipReward; }
// No score reaches this, so the limits that Contest sets at the finish have no effect here.
int ChampionshipCtrl::Finish() const { return INT_MAX; }
// The number of steps is ignored: a rival with three steps due gets one random amount, just like a
// rival with one.
int ChampionshipCtrl::ProgressOf(int) const { return RandomBetween(Setting().ChampionshipAI_TV); }

// ---- from one championship to the next

void ChampionshipCtrl::CheckStartActivityLevel() {
    // AnnounceResult() is true as long as the last result hasn't been taken, which keeps a new
    // championship from being offered before that.
    if (!IsOpen() || AnnounceResult()) return;
    ChampionshipData& data = Data();
    // Once set, this stays set. With ChampionshipStart 20 it takes level 21.
    data.isAlreadyUnlock |= ReachedLevel() > Setting().ChampionshipStart;
    if (IsInActivity()) {
        if (data.curShowTimeCount < 1) EndEvent();
        return;
    }
    // A time above 0 without a running championship means that one is on offer. It is offered
    // again at each check without losing time, since OnSecond() counts down only after the start.
    // A ChampionshipShowT of 24 gives 86400 seconds.
    if (data.curShowTimeCount < 1 && IsNextDue()) data.curShowTimeCount = Setting().ChampionshipShowT * hour;
    if (data.curShowTimeCount > 0) HomePopUps::Instance().AddInPopUI(championshipStart);
}

/// The first championship comes at once, the others after some hours and some levels.
bool ChampionshipCtrl::IsNextDue() const {
    const ChampionshipData& data = Data();
    if (!data.isAlreadyUnlock) return false;
    if (data.lastEndTimeStamp == 0) return true;
    // The time stamps are in milliseconds, so the difference is divided by 1000 before it is
    // compared with the hours in seconds.
    const int64_t rest = UtilityWays::GetCurTimeSpan() - data.lastEndTimeStamp;
    // If the clock now shows a time before the last end, the hours count as over. Otherwise the
    // player would have to wait until the clock had caught up. The levels are still required.
    const bool isClockSetBack = rest < 0;
    return (isClockSetBack || rest / 1000 >= int64_t(Setting().ChampionshipTcd) * hour) &&
           data.culComLevelAfterCD >= Setting().ChampionshipLcd;
}

void ChampionshipCtrl::UpdateRaceInfo() {
    Data().playerGetNum = 0;
    Contest::UpdateRaceInfo();
}

void ChampionshipCtrl::StartActivity() {
    // Sets the point from which the time runs down, so the hours in which the championship was
    // only on offer aren't taken off.
    Data().lastTimeStampShow = UtilityWays::GetCurTimeSpan();
    Contest::StartActivity();
}

void ChampionshipCtrl::OnSecond() {
    if (!IsInActivity()) return;
    ChampionshipData& data = Data();
    RunDown(data.curShowTimeCount, data.lastTimeStampShow);
    // The rivals move before the time is tested, so their last steps still count when EndEvent()
    // fixes the player's rank.
    Contest::OnSecond();
    if (data.curShowTimeCount < 1) EndEvent();
    MsgDispatcher::SendMessage(RefreshChampionTShow);
}

void ChampionshipCtrl::EndEvent() {
    ChampionshipData& data = Data();
    // The time must be 0, or the next check would offer a championship again without the wait. The
    // levels for that wait are counted from here.
    data.curShowTimeCount = data.culComLevelAfterCD = 0;
    data.lastEndTimeStamp = UtilityWays::GetCurTimeSpan();
    Contest::EndEvent();
}

// ---- levels

void ChampionshipCtrl::CheckEndActivityLevel() {
    if (!IsOpen()) return;
    if (!IsInActivity()) {
        // Adds 1 for a level after unlocking and 0 before, so earlier levels don't shorten the
        // wait.
        Data().culComLevelAfterCD += Data().isAlreadyUnlock;
        return;
    }
    const int tubes = std::max(CupCtrl::Instance().NeededCups(), 0);
    Data().playerGetNum += tubes;
    AnswerPlayer(tubes);
    // Sent only once, after the player and the rivals have their new numbers.
    onRanksChanged();
}

void ChampionshipCtrl::ShowTubes() {
    const MainFunUI* screen = UIModule::GetUI<MainFunUI>();
    if (!screen || !screen->isInstance) return;
    const LevelControl& levels = LevelControl::Instance();
    // The counter is hidden in other modes and when an earlier level is played again.
    const bool isOnPath = levels.CurLevelModelType == LevelModelType::NormalModel;
    screen->Get("objChampionCupNum ")
        ->SetActive(IsInActivity() && isOnPath && levels.CurLevelIndex() == ReachedLevel());
    const CupCtrl& board = CupCtrl::Instance();
    screen->Get<Text>("texChampionshipGNum")->SetWords(fmt::format("{}/{}", board.CompletedCups(), board.NeededCups()));
}

/// Lets some gardeners complete about as many tubes as the player just has. The leader has the best chance.
void ChampionshipCtrl::AnswerPlayer(int tubes) {
    const std::vector<int>& chances = Setting().ChampionshipAI_P;
    const std::vector<int>& spread = Setting().ChampionshipAI_PV;
    if (spread.size() < 2) return;
    std::vector<RaceJointData> racers = Racers();
    std::erase_if(racers, &RaceJointData::isPlayer);
    // Without the player, index 0 is the best rival, so a chance belongs to a place and not to a
    // certain racer. Rivals beyond the list of chances gain nothing. For 8 tubes and a spread of 2
    // and 3 the gain is 6 to 11; for 1 tube it is 0 to 4, as the lower end can't be negative.
    for (size_t i = 0; i < std::min(racers.size(), chances.size()); ++i)
        if (RandomHelper::RandomPercent(chances[i]))
            racers[i].racePro += RandomHelper::Random(std::max(tubes - spread[0], 0), std::max(tubes + spread[1], 0));
    RankRacers(racers, Finish());
    SetRacers(racers);
}

}  // namespace watersort
