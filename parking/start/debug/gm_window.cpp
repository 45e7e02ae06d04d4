/*
 * Draws a panel of test controls with ImGui and applies each one in the same frame in which it is
 * clicked. Draw calls one method per group, and each of these both shows its widgets and acts on
 * them. Typed numbers are held in members between frames and mostly take effect only when the
 * button beside them is pressed. The changes go straight to the player's data, the running yard or
 * the application.
 */
#include "parking/start/debug/gm_window.h"

#include "engine/application/application.h"
#include "framework/settings/app_setting.h"
#include "framework/start/game_start_entry.h"
#include "parking/base/tables/process_control.h"
#include "parking/extras/challenges/challenge_mode.h"
#include "parking/level/play/game_manager.h"
#include "parking/level/play/level_control.h"
#include "parking/player/progress/challenge_data.h"
#include "parking/player/progress/level_data.h"
#include "parking/player/record/user_data.h"
#include "parking/player/skins/skin_data.h"
#include "sdk/tools/sdk_tool_manager.h"

#include <imgui.h>

#include <algorithm>

namespace parking {

namespace {

/// A button behind its field, in one line.
bool ButtonBehind(const char* label) {
    ImGui::SameLine();
    return ImGui::Button(label);
}

/// Those that the player has not come to yet stay as they are.
void WinChallenges(int first, int last) {
    for (const ChallengeLevelConfig& row : TableOf<ChallengeLevelConfig>()) {
        if (row.id < first || row.id > last || row.level_id >= CurrentLevel()) continue;
        // This is a copy, so the new status only counts once it is passed to Save.
        ChallengeLevelData record = Challenges().Get(row.id);
        record.status = int(ChallengeStatus::ChallengeSuccess);
        Challenges().Save(record);
    }
}

void ForgetChallenges(bool isHard) {
    // Loops over a copy of the rows, so that saving can't disturb the iteration. Normal and hard
    // results share a record, and only the fields of the chosen kind are cleared.
    for (ChallengeLevelData record : std::vector(Challenges().Rows())) {
        if (isHard)
            record.status_hard = record.success_leftStep_hard = record.success_left_time_hard = 0;
        else
            record.status = record.success_leftStep = 0;
        Challenges().Save(record);
    }
}

}  // namespace

void GMWindow::Draw() {
    if (!GameStartEntry::EnterGame()) return;
    // Every push needs its pop, so a return between the two would leave ImGui's width stack
    // unbalanced.
    ImGui::PushItemWidth(ImGui::GetFontSize() * 8);
    DrawSpeed();
    DrawLevel();
    DrawGold();
    DrawChallenges();
    DrawSkins();
    DrawDevice();
    ImGui::PopItemWidth();
}

void GMWindow::DrawSpeed() {
    constexpr std::pair<const char*, float> speeds[] = {{"0.5", .5f}, {"1", 1}, {"2", 2}, {"3", 3}, {"4", 4}, {"8", 8}};
    auto& speed = Application::Instance().timeScale;
    for (const auto& [label, factor] : speeds) {
        // Exact comparison works because the buttons assign these same constants. If the speed has
        // another value, no button is selected.
        if (ImGui::RadioButton(label, speed == factor)) speed = factor;
        ImGui::SameLine();
    }
    ImGui::TextUnformatted("设置游戏速度");
}

void GMWindow::DrawLevel() {
    GameManager* const yard = GameManager::Instance();
    // The button comes last in the condition, so it is drawn only while a normal yard exists.
    if (yard && LevelControl::Instance().IsNormal() && ImGui::Button("快速通关")) yard->Win();
    ImGui::InputInt("##level", &level);
    // Here the button comes first, so it is drawn in other modes too but does nothing there.
    if (!ButtonBehind("设置关卡ID") || !LevelControl::Instance().IsNormal()) return;
    Levels().Jump(level);
    LevelControl::Instance().StartCurrentLevel();
}

void GMWindow::DrawGold() {
    ImGui::InputInt("##gold", &gold);
    if (ButtonBehind("添加金币")) Player().AddGold(gold, "GM");
    // Adding the negative balance brings it to 0: with 750 gold, -750 is added.
    if (ButtonBehind("重置金币")) Player().AddGold(-Player().GetGold(), "GM");
    if (!ImGui::Button("重置签到天数")) return;
    Player().data.SignInDay = 0;
    Player().data.SignDataStr.clear();
    DataManagerPool::Instance().SaveSoon();
}

void GMWindow::DrawChallenges() {
    if (ChallengeMode& challenge = CurrentChallenge(); challenge.IsPlayed()) {
        if (ImGui::Button("增加步数")) challenge.AddSteps(1);
        if (ButtonBehind("减少步数")) challenge.AddSteps(-1);
    }
    const int count = TableOf<ChallengeLevelConfig>().Count();
    // InputInt returns true only when the value was edited, and the clamp then keeps it from 1 to
    // the number of rows. The two ends aren't compared with each other; if the first is larger,
    // WinChallenges matches no row.
    if (ImGui::InputInt("##first", &firstChallenge)) firstChallenge = std::clamp(firstChallenge, 1, count);
    ImGui::SameLine();
    if (ImGui::InputInt("##last", &lastChallenge)) lastChallenge = std::clamp(lastChallenge, 1, count);
    if (ButtonBehind("普通挑战通关>>>关卡>>范围")) WinChallenges(firstChallenge, lastChallenge);
    if (ImGui::Button("重置所有普通挑战关卡数据")) ForgetChallenges(false);
    if (ButtonBehind("重置所有困难挑战关卡数据")) ForgetChallenges(true);
}

void GMWindow::DrawSkins() {
    if (!ImGui::Button("一键解锁所有皮肤")) return;
    for (const SkinMallConfig& skin : TableOf<SkinMallConfig>()) Skins().SetStatus(skin.skin_id, SkinStatus::Owned);
    // Runs after the loop, when all skins in the table have been set to owned.
    Skins().ChooseEarning();
}

void GMWindow::DrawDevice() {
    ImGui::InputInt("##ms", &vibrationTime);
    ImGui::SameLine();
    ImGui::InputInt("##strength", &vibrationLevel);
    if (ButtonBehind("测试震动")) SDKToolManager::Instance().VibrateStatic_Override(vibrationTime, vibrationLevel);
    ImGui::InputInt("##channel", &channel);
    if (ButtonBehind("渠道流程配置(下一关开始生效)：0-A 1-B 2-C 3-D"))
        ProcessControl::Instance().curProcess =
            ProcessControl::GetProcessConfig(int(AppSetting::Instance().EPlatformType), channel);
}

}  // namespace parking
