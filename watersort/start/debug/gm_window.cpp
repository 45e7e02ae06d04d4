#include "watersort/start/debug/gm_window.h"

#include "common/tables/table.h"
#include "framework/screens/ui_module.h"
#include "framework/start/game_start_entry.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/ads/ad_control.h"
#include "watersort/player/banner/banner.h"
#include "watersort/player/items/purse.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/skins/new_skin_ui_control.h"

#include <imgui.h>
#include <imgui_stdlib.h>

#include <algorithm>

namespace watersort {

namespace {
/// A button behind its field, in one line.
bool ButtonBehind(const char* label) {
    ImGui::SameLine();
    return ImGui::Button(label);
}
}  // namespace

void GMWindow::Draw() {
    if (!GameStartEntry::EnterGame()) return;
    ImGui::PushItemWidth(ImGui::GetFontSize() * 8);
    if (AdjustToolMono::Instance().isOpenLevelDebugModel) DrawLevel();
    DrawCoins();
    DrawProps();
    DrawSkins();
    DrawAds();
    DrawSticks();
    DrawRandomPlay();
    DrawPathSliders();
    ImGui::PopItemWidth();
}

void GMWindow::DrawLevel() {
    ImGui::InputInt("##level", &skipLevelNumber);
    if (!ButtonBehind("点击跳关")) return;
    LevelControl& levels = LevelControl::Instance();
    levels.Data().curMaxLevelIndex = std::max(levels.Data().curMaxLevelIndex, skipLevelNumber);
    levels.PlayLevel(skipLevelNumber);
    UIModule::CloseAllExclude<MainFunUI>();
}

void GMWindow::DrawCoins() {
    ImGui::InputInt("##coins", &coinAmount);
    if (ButtonBehind("点击增加金币(不会即时刷新显示)")) Purse::AddCoin(coinAmount);
    if (ImGui::Button("点击快速通过当前关卡")) LevelControl::Instance().ShowSettlement();
}

void GMWindow::DrawProps() {
    constexpr std::pair<ItemType, const char*> props[] = {{ItemType::TipItem, "点击增加提示道具"},
                                                          {ItemType::RearrItem, "点击增加重排"},
                                                          {ItemType::AddTap, "点击增加水龙头道具"},
                                                          {ItemType::Revoca, "点击增加撤回道具"},
                                                          {ItemType::AddCup, "点击增加空试管道具"}};
    ImGui::InputInt("##props", &propAmount);
    for (const auto& [type, label] : props)
        if (ImGui::Button(label)) MainFunUICtrl::Instance().Prop(type)->AddItemNum(propAmount, false);
}

void GMWindow::DrawSkins() {
    if (!ImGui::Button("一键解锁所有皮肤")) return;
    for (const NewSkinConfig& skin : TableOf<NewSkinConfig>())
        if (NewSkinControl* control = NewSkinUIControl::KindOf(skin.skinType)) control->AddUnlockSkinId(skin.id);
}

void GMWindow::DrawAds() {
    ImGui::InputText("##tubes", &cupParam);
    if (ButtonBehind("设置完成试管在线参数（示例：0_2_10_20_35）") && !cupParam.empty())
        AdControl::Instance().SetMvxGamingInsertControlInsertADValue_GM(cupParam);

    ImGui::InputInt("##banner", &bannerMultiple);
    if (!ButtonBehind("点击设置banner倍数")) return;
    Banner::Instance().height = Banner::FullHeight() * float(bannerMultiple);
}

void GMWindow::DrawSticks() {
    bool& showsTips = AdjustToolMono::Instance().stickModelOpenTip;
    if (ImGui::Button(showsTips ? "点击显示烧烤模式游戏中飘字提示" : "点击开启烧烤模式游戏中飘字提示"))
        showsTips = !showsTips;
}

void GMWindow::DrawRandomPlay() {
    AdjustToolMono& tool = AdjustToolMono::Instance();
    ImGui::InputInt("##time", &maxPassTime);
    if (!ButtonBehind("点击开始随机点击过关(填写最大通关时长（ms），默认60s")) return;
    tool.isStartRandomPassLevel = !tool.isStartRandomPassLevel;
    if (maxPassTime > 1000) tool.randomPassLevelMaxTime = float(maxPassTime) / 1000;
}

void GMWindow::DrawPathSliders() {
    AdjustToolMono& tool = AdjustToolMono::Instance();
    bool isChanged = ImGui::SliderFloat("滑动距离增倍参数", &tool.sliderMoveDisParam, 1, 3, "%.1f");
    isChanged |= ImGui::SliderFloat("惯性灵敏度", &tool.sliderInertiaSen, 1, 10, "%.1f");
    isChanged |= ImGui::SliderFloat("惯性距离（单位：item）", &tool.sliderInertiaMDis, 1, 20, "%.1f");
    if (isChanged) tool.sliderParamsChanged();
}

}  // namespace watersort
