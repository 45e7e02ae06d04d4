/*
 * Runs a challenge from the loading of its yard to the win or loss. Start loads the layout and
 * sets the limits, and Begin puts up the play screen. Swipes and time then use up the limits, and
 * OnStep declares the loss once they are exhausted and the cars have come to rest. On a win, OnWon
 * saves and pays the prize, which OnCleared later passes to the success screen.
 */
#include "parking/extras/challenges/challenge_mode.h"

#include "common/base/single_class.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/ui_module.h"
#include "parking/base/reports/game_reports.h"
#include "parking/extras/challenges/challenge_play_ui.h"
#include "parking/extras/challenges/challenge_results.h"
#include "parking/global_event_type.h"
#include "parking/home/results/normal_mode.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/next_level.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_gain.h"
#include "parking/player/tasks/game_tasks.h"

#include <algorithm>

namespace parking {

namespace {
constexpr int moreSteps = 3, moreSeconds = 15;  ///< for a video
}

bool ChallengeLimits::Step(float time) {
    // The clock also stands still once the swipes are used up, so the last moving cars can't turn
    // that loss into one by time.
    if (!runs || !seconds || *seconds < 1 || steps < 1) return false;
    // Frame times add up until a second is full: 0.75 plus 0.5 takes off one second and keeps
    // 0.25. One call takes off one second at most.
    passed += time;
    if (passed < 1) return false;
    passed -= 1;
    --*seconds;
    return true;
}

std::optional<ChallengeFailReason> ChallengeLimits::Exhausted() const {
    // Time goes before swipes if both are used up, and GoOn relies on this to decide what to
    // refill.
    if (seconds && *seconds < 1) return ChallengeFailReason::OutTime;
    if (steps < 1) return ChallengeFailReason::OutStep;
    return std::nullopt;
}

ChallengeMode& CurrentChallenge() {
    struct Kept : SingleClass<Kept> {
        ChallengeMode mode;
    };
    return Kept::Instance().mode;
}

// ---- begin and end

bool ChallengeMode::Start(int newId, bool hard, bool isRetry) {
    const ChallengeLevelConfig* row = TableOf<ChallengeLevelConfig>().Find(newId);
    if (!row) return false;
    // If the yard can't be started, the fields below stay unchanged, so a challenge that is being
    // played keeps its id and limits.
    if (!LevelControl::Instance().StartLayout(row->load_level_id, *this, Bind<&ChallengeMode::Begin>(this)))
        return false;
    id = newId;
    isHard = hard;
    // Replaces all limits, which also stops the clock and drops the time limit of an earlier hard
    // challenge.
    limits = {.steps = row->step_limit};
    if (isHard) limits.seconds = row->hard_limit_time;
    if (!isRetry) GameReports::StartMode(Kind());
    GameReports::GameStart(id);
    return true;
}

void ChallengeMode::Begin() {
    lastDrive.reset();
    UIModule::CloseForName("pym_GamePlayUI");
    // The title is filled in Refresh and not in OnCreate, so showing the screen isn't enough.
    UIModule::Refresh(UIModule::Show<GameChallengePlayUI>());
}

void ChallengeMode::Leave() {
    UIModule::Close<GameChallengePlayUI>();
    NextLevel::Instance().GoOn(NextLevel::From::Challenge);
}

void ChallengeMode::GoOn() {
    if (limits.Exhausted() == ChallengeFailReason::OutTime)
        limits.seconds = moreSeconds;
    else
        limits.steps = moreSteps;
    // After a loss by time there may be no swipes left either. Without this one, the challenge
    // would be lost again at once.
    limits.steps = std::max(limits.steps, 1);
    // The clock waits for the next swipe, as at the start.
    limits.runs = false;
    GameManager::Instance()->GoOn();
    GameReports::GameRelive(id);
    Begin();
}

bool ChallengeMode::IsNearlyWon() const { return GameManager::Instance()->CarsLeft() <= moreSteps; }

bool ChallengeMode::IsPlayed() const { return LevelControl::Instance().Plays(*this); }

void ChallengeMode::AddSteps(int steps) {
    limits.steps = std::max(limits.steps + steps, 1);
    MsgDispatcher::SendMessage(GlobalEventType::OnChallengeStepChange);
}

// ---- what happens

void ChallengeMode::OnSwipe() {
    limits.OnSwipe();
    MsgDispatcher::SendMessage(GlobalEventType::OnChallengeStepChange);
    // The last swipe may still empty the yard, so input is blocked but the loss is left to OnStep.
    if (limits.Exhausted()) lastDrive.emplace();
}

void ChallengeMode::OnStep(float seconds) {
    const GameManager& manager = *GameManager::Instance();
    // The time can't run out any more once the yard is empty.
    if (manager.IsYardEmpty()) limits.runs = false;
    if (limits.Step(seconds)) {
        MsgDispatcher::SendMessage(GlobalEventType::OnCLGHardTimeLimitChallenge);
        if (limits.Exhausted()) lastDrive.emplace();
    }
    if (const auto reason = limits.Exhausted(); reason && manager.IsAtRest() && !manager.HasEnded()) Fail(*reason);
}

void ChallengeMode::OnWon() {
    const ChallengeLevelConfig& row = *TableOf<ChallengeLevelConfig>().Find(id);
    ChallengeLevelData record = Challenges().Get(id);
    // The prize depends on the record, so it has to be worked out before the win is entered there.
    prize = NextPrize(row, record, isHard);
    int& best = isHard ? record.success_leftStep_hard : record.success_leftStep;
    best = std::max(best, limits.steps);
    if (isHard) record.success_left_time_hard = std::max(record.success_left_time_hard, limits.seconds.value_or(0));
    (isHard ? record.status_hard : record.status) = int(ChallengeStatus::ChallengeSuccess);
    Challenges().Save(record);
    Player().AddGold(prize, "completeChallengeLevel");
    // Counted after the save, so that this win is included.
    GrantChallengeSkins(Challenges().SuccessCount());
    Tasks().AddTaskProgress(TaskKind::FinishCLGLevel);
    GameReports::GameComplete(id);
}

void ChallengeMode::OnCleared() {
    lastDrive.reset();
    UIModule::Close<GameChallengePlayUI>();
    UIModule::Show<GameChallengeSuccessUI>(prize);
    tasks.Run(CelebrateWin);
}

void ChallengeMode::Fail(ChallengeFailReason reason) {
    // Gives input back, which the result screen needs for its buttons.
    lastDrive.reset();
    GameManager::Instance()->End();
    ChallengeLevelData record = Challenges().Get(id);
    // Losing a replay doesn't take away an earlier win.
    if (!record.IsWon(isHard)) {
        (isHard ? record.status_hard : record.status) = int(ChallengeStatus::ChallengeFail);
        Challenges().Save(record);
    }
    GameReports::GameFail(id, ToName(reason));
    UIModule::Close<GameChallengePlayUI>();
    UIModule::Show<GameChallengeFailUI>(reason);
}

}  // namespace parking
