/*
 * Shows the number of the current challenge and the swipes and seconds that are left. It keeps no
 * copy of them: each event makes it read the limits from CurrentChallenge again.
 */
#include "parking/extras/challenges/challenge_play_ui.h"

#include "framework/language/lang_module.h"
#include "framework/time/time_helper.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/global_event_type.h"
#include "parking/home/settings/game_pause_ui.h"
#include "parking/level/hud/way_out.h"

namespace parking {

void GameChallengePlayUI::OnCreate() {
    AddWayOut(Get<Button>("btn_cancel"), Bind<&GameChallengePlayUI::Cancel>(this));
    AddClick(Get<Button>("btn_pause"), Delegate<void()>(this, [] { UIModule::Show<GamePauseUI>(); }));
    // Swipes and seconds are announced by separate events, but both redraw all the limits.
    MsgDispatcher::AddEventListener(GlobalEventType::OnChallengeStepChange, Bind<&GameChallengePlayUI::OnChange>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::OnCLGHardTimeLimitChallenge,
                                    Bind<&GameChallengePlayUI::OnChange>(this));
}

void GameChallengePlayUI::Refresh() {
    Get<Text>("challengeTitle")->SetWords(LangModule::GetFormat("1039", {std::to_string(CurrentChallenge().Id())}));
    ShowLimits();
}

void GameChallengePlayUI::ShowLimits() {
    const ChallengeLimits& limits = CurrentChallenge().Limits();
    Get<Text>("challengeStepText")->SetWords(LangModule::GetFormat("1034", {std::to_string(limits.steps)}));
    // Without a time limit the clock is hidden, and the 0 used below isn't seen.
    Get("objLimit")->SetActive(limits.seconds.has_value());
    const int seconds = limits.seconds.value_or(0);
    // Split into minutes and seconds: 125 becomes 2 and 5.
    Get<Text>("challengeLimitText")->SetWords(TimeHelper::ToMMSS(std::array{seconds / 60, seconds % 60}));
}

void GameChallengePlayUI::Cancel() { CurrentChallenge().Leave(); }

}  // namespace parking
