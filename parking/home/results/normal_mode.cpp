/*
 * Turns the outcome of a numbered level into rewards, saved progress and a closing screen. OnWon
 * does the bookkeeping at once and leaves the result in `won`; OnCleared only presents it, so
 * OnWon has to run first. OnHitWalker reports the failure and shows its screen without touching
 * gold or progress. Both screens appear after the same delay, from coroutines that belong to
 * `tasks`.
 */
#include "parking/home/results/normal_mode.h"

#include "engine/ui/input_block.h"
#include "framework/screens/ui_module.h"
#include "parking/base/reports/game_reports.h"
#include "parking/base/sound/sounds.h"
#include "parking/base/tables/setting_config.h"
#include "parking/home/results/game_level_fail_ui.h"
#include "parking/level/hud/game_play_ui.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/level_control.h"
#include "parking/level/play/level_end_ads.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "parking/player/skins/skin_gain.h"
#include "parking/player/tasks/game_tasks.h"
#include "sdk/services/app_user_manager.h"

namespace parking {

namespace {
constexpr float resultDelay = .5f;
}

void NormalMode::OnWon() {
    const int level = CurrentLevel();
    // Filled before NextLevel() below, so that the screen and the report speak of the level just
    // won and not of the one after it.
    won = {level, ConfigOfLevel(level).reward, Skins().Earning().value_or(0)};
    Player().AddGold(won.reward, "completeNormalLevel");
    Tasks().AddTaskProgress(TaskKind::FinishNormalLevel);
    GrantLevelSkins(level);
    Levels().NextLevel();
    Skins().Collect(Levels().data.CumulativeFinish);
    DataManagerPool::Instance().SaveSoon();
    GameReports::GameComplete(level);
}

void NormalMode::OnCleared() {
    tasks.Run(CelebrateWin);
    tasks.Run(ShowResult, won);
}

Task<> NormalMode::ShowResult(GameCompleteUI::Result won) {
    // The block lives in the coroutine's frame, so it holds through the delay and the wait for the
    // screen, until the coroutine ends.
    const InputBlock block;
    co_await RealSeconds(resultDelay);
    GameCompleteUI& screen = UIModule::Show<GameCompleteUI>(won);
    LevelEndAdsControl::Instance().OnLevelEnd();
    // Compares the level stored in the result, because OnWon has already moved the progress on.
    if (won.level == Setting().EvaluateLevel) AppUserManager::Instance().ShowEvaluate_M();
    co_await screen.Await();
}

void NormalMode::StartAnew() { LevelControl::Instance().StartCurrentLevel(); }

void NormalMode::ShowHud() {
    constexpr int lastWithHand = 5;
    UIModule::Refresh(UIModule::Show<GamePlayUI>());
    if (CurrentLevel() <= lastWithHand) GameManager::Instance()->TipsGuide();
}

void NormalMode::OnHitWalker() {
    GameReports::GameFail(CurrentLevel());
    tasks.Run(ShowFailure);
}

Task<> NormalMode::ShowFailure() {
    const InputBlock block;
    co_await RealSeconds(resultDelay);
    GameLevelFailUI& screen = UIModule::Show<GameLevelFailUI>();
    LevelEndAdsControl::Instance().OnLevelEnd();
    co_await screen.Await();
}

Task<> CelebrateWin() {
    Sounds::Play(Sound::YardEmpty);
    Sounds::Vibrate();
    co_await Seconds(.1);
    Sounds::Vibrate();
}

}  // namespace parking
