/*
 * Gives testers direct access to the live game: the level being played, the player's record, the
 * challenges and the skins. AddTestFunctions ties each label to a helper or a short lambda, and
 * TestFunctions passes on the text or numbers that were typed in. The helpers look up the
 * singletons when they run, so they act on the state at that moment.
 */
#include "parking/start/debug/test_functions.h"

#include "common/console/test_functions.h"
#include "engine/application/application.h"
#include "engine/core/strings.h"
#include "framework/settings/app_setting.h"
#include "parking/base/tables/process_control.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/game_parts.h"
#include "parking/level/play/level_control.h"
#include "parking/player/progress/challenge_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <algorithm>

namespace parking {

namespace {

/// Wins the current level or challenge.
void WinLevel() {
    // Nothing happens without a GameManager, or while another part such as the village is current.
    GameManager* const yard = GameManager::Instance();
    if (yard && GameParts::Instance().Current() == GamePart::Levels) yard->Win();
}

// Text that isn't a number leaves the speed as it was. Numbers are clamped, so 0 gives 0.5 and
// can't stop the game, and 20 gives 8.
void SetSpeed(const std::string& text) {
    constexpr float slowest = .5f, fastest = 8;
    if (const auto speed = ParseNumber<float>(text))
        Application::Instance().timeScale = std::clamp(*speed, slowest, fastest);
}

// A negative number takes steps away, which is how the button for fewer steps uses it.
void AddSteps(int steps) {
    if (CurrentChallenge().IsPlayed()) CurrentChallenge().AddSteps(steps);
}

void GoToLevel(int level) {
    // Returns before the jump, so the current level also stays unchanged when no normal level can
    // be started.
    if (!LevelControl::Instance().IsNormal()) return;
    Levels().Jump(level);
    LevelControl::Instance().StartCurrentLevel();
}

void ForgetSignIn() {
    Player().data.SignInDay = 0;
    Player().data.SignDataStr.clear();
    DataManagerPool::Instance().SaveSoon();
}

/// Leaves out challenges that the player hasn't reached yet.
void WinChallenges(int first, int last) {
    for (const ChallengeLevelConfig& row : TableOf<ChallengeLevelConfig>()) {
        // Both ends of the range count, but a challenge must belong to a level before the current
        // one: at level 10, rows with a level_id up to 9 are won.
        if (row.id < first || row.id > last || row.level_id >= CurrentLevel()) continue;
        ChallengeLevelData record = Challenges().Get(row.id);
        record.status = int(ChallengeStatus::ChallengeSuccess);
        Challenges().Save(record);
    }
}

void ForgetChallenges(bool isHard) {
    // Loops over a copy of the rows, so that saving a record can't disturb the loop.
    for (ChallengeLevelData record : std::vector(Challenges().Rows())) {
        if (isHard)
            record.status_hard = record.success_leftStep_hard = record.success_left_time_hard = 0;
        else
            record.status = record.success_leftStep = 0;
        Challenges().Save(record);
    }
}

void OwnAllSkins() {
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>()) Skins().SetStatus(skin.skin_id, SkinStatus::Owned);
    Skins().ChooseEarning();
}

void ChooseGroup(int group) {
    ProcessControl::Instance().curProcess =
        ProcessControl::GetProcessConfig(int(AppSetting::Instance().EPlatformType), group);
}

// Fits a function without parameters to a button that passes text, and drops the text.
void Add(const char* name, void (*function)()) {
    TestFunctions::Add(name, [function](const std::string&) { function(); });
}

}  // namespace

void AddTestFunctions() {
    TestFunctions::Add("设置游戏速度", SetSpeed);
    Add("快速通关", WinLevel);
    TestFunctions::AddWithNumber("设置关卡ID", GoToLevel);
    TestFunctions::AddWithNumber("添加金币", [](int gold) { Player().AddGold(gold, "GM"); });
    // Adds the negative of what the player owns, so 350 gold becomes 0 through the usual
    // AddGold().
    Add("重置金币", [] { Player().AddGold(-Player().GetGold(), "GM"); });
    Add("重置签到天数", ForgetSignIn);
    TestFunctions::AddWithNumber("增加步数", AddSteps);
    TestFunctions::AddWithNumber("减少步数", [](int steps) { AddSteps(-steps); });
    TestFunctions::AddWithNumber("普通挑战通关>>>对应的关卡", [](int id) { WinChallenges(id, id); });
    TestFunctions::AddWithNumbers("普通挑战通关>>>关卡>>范围", WinChallenges);
    Add("重置所有普通挑战关卡数据", [] { ForgetChallenges(false); });
    Add("重置所有困难挑战关卡数据", [] { ForgetChallenges(true); });
    Add("一键解锁所有皮肤", OwnAllSkins);
    TestFunctions::AddWithNumbers("测试震动", [](int milliseconds, int strength) {
        SDKToolManager::Instance().VibrateStatic_Override(milliseconds, strength);
    });
    TestFunctions::AddWithNumber("渠道流程配置(下一关开始生效)：0-A 1-B 2-C 3-D", ChooseGroup);
}

}  // namespace parking
