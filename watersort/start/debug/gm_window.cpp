/*
 * Draws the testers' page with Dear ImGui. Draw has to run in each frame, since a widget call both
 * shows the control and tells whether it was used in that frame. Typed values stay in the members
 * between frames and take effect when a button is pressed, while the sliders for the path and the
 * race act at once. The changes go straight to the live controllers, settings and tables of the
 * running game.
 */
#include "watersort/start/debug/gm_window.h"

#include "common/base/utility_ways.h"
#include "common/tables/table.h"
#include "common/widgets/banner.h"
#include "engine/core/strings.h"
#include "framework/screens/ui_module.h"
#include "framework/start/game_start_entry.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/extras/races/contest.h"
#include "watersort/extras/seasons/online_level_ctrl.h"
#include "watersort/extras/sticks/stick_level_control.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/ads/ad_control.h"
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
    // The width follows the font size and holds for the fields of all sections, until PopItemWidth
    // takes it off the stack again. An early return between the two would leave the stack
    // unbalanced.
    ImGui::PushItemWidth(ImGui::GetFontSize() * 8);
    if (AdjustToolMono::Instance().isOpenLevelDebugModel) DrawLevel();
    DrawCoins();
    DrawProps();
    DrawSkins();
    DrawAds();
    DrawSticks();
    DrawRandomPlay();
    DrawSeason();
    DrawPathSliders();
    DrawRace();
    ImGui::PopItemWidth();
}

void GMWindow::DrawLevel() {
    // The text after "##" isn't shown. It only gives the field an id, which must differ from those
    // of the other fields in the window.
    ImGui::InputInt("##level", &skipLevelNumber);
    if (ButtonBehind("点击跳关")) SkipLevel(skipLevelNumber);
}

void GMWindow::SkipLevel(int level) {
    LevelControl& levels = LevelControl::Instance();
    // Levels of the stick mode have their own numbers, so the mode that is being played decides
    // what the number means.
    if (levels.CurLevelModelType == LevelModelType::StickLevel)
        StickLevelControl::Instance().PlayLevel(level);
    else
        levels.PlayLevel(level);
    // Closes all screens in the list except that of the level, so that none of them stays in front
    // of it.
    for (BaseUI* screen : UIModule::UIList())
        if (screen != UtilityHelper::LevelScreen()) UIModule::Close(*screen);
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
    // The field has no limits, so a negative amount reaches AddItemNum as well.
    for (const auto& [type, label] : props)
        if (ImGui::Button(label)) MainFunUICtrl::Instance().Prop(type)->AddItemNum(propAmount, false);
}

void GMWindow::DrawSkins() {
    if (!ImGui::Button("一键解锁所有皮肤")) return;
    // Kinds without a control give null, and their skins are passed over.
    for (const NewSkinConfig& skin : TableOf<NewSkinConfig>())
        if (NewSkinControl* control = NewSkinUIControl::KindOf(skin.skinType)) control->AddUnlockSkinId(skin.id);
}

void GMWindow::DrawAds() {
    ImGui::InputText("##tubes", &cupParam);
    // The button comes first in the condition because it must be drawn even while the field is
    // empty. With the order reversed, it would vanish until something is typed.
    if (ButtonBehind("设置完成试管在线参数（示例：0_2_10_20_35）") && !cupParam.empty())
        AdControl::Instance().SetMvxGamingInsertControlInsertADValue_GM(cupParam);

    ImGui::InputInt("##banner", &bannerMultiple);
    if (!ButtonBehind("点击设置banner倍数")) return;
    Banner::Instance().scale = float(bannerMultiple);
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
    // Each press switches random play on or off. The time is taken over on both occasions, but
    // only above 1000 ms: 60000 becomes 60 s, while 1000 or less keeps the former limit.
    tool.isStartRandomPassLevel = !tool.isStartRandomPassLevel;
    if (maxPassTime > 1000) tool.randomPassLevelMaxTime = float(maxPassTime) / 1000;
}

/// Changes the next season, as long as it isn't announced yet.
void GMWindow::DrawSeason() {
    OnlineALevelCtrl& seasons = OnlineALevelCtrl::Instance();
    const std::optional<Season>& next = seasons.CurSeason();
    if (!next || next->At(UtilityWays::GetCurDataTime()) != Season::Phase::Hidden) return;
    ImGui::InputText("设置限时活动预热时间：年-月-日-时-分-秒（eg:2023-1-1-23-0-0）", &announced);
    ImGui::InputText("设置限时活动开始时间：年-月-日-时-分-秒（eg:2023-1-1-23-0-0）", &begins);
    ImGui::InputText("设置限时活动结束时间：年-月-日-时-分-秒（eg:2023-1-1-23-0-0））", &ends);
    ImGui::InputText("设置拼图id(eg:1001-1002)(可使用测试id:1001、1002、1003)", &chapters);
    // The button only appears once all four fields are filled.
    if (announced.empty() || begins.empty() || ends.empty() || chapters.empty()) return;
    if (!ImGui::Button("点击设置限时活动配置")) return;

    // This is the row in the table itself, not a copy. The change therefore lasts only as long as
    // the loaded table, and the calendar has to be read again afterwards.
    OnlineLvActivityConfig& row = *TableOf<OnlineLvActivityConfig>().Find(next->config->id);
    const std::pair<std::string*, const std::string*> days[] = {
        {&row.ActivityPreData, &announced}, {&row.ActivityStartData, &begins}, {&row.ActivityEndData, &ends}};
    for (const auto& [day, typed] : days) {
        std::string date = *typed;
        // The fields are typed with dashes, but the date is checked and stored with slashes:
        // "2023-1-1-23-0-0" becomes "2023/1/1/23/0/0".
        std::ranges::replace(date, '-', '/');
        // A date that can't be parsed leaves the old one in place, while the other two are still
        // applied.
        if (ParseConfigDate(date)) *day = date;
    }
    std::vector<int> known;
    // Parts that are no number or have no chapter in the table are dropped. From "1001-x-1003",
    // 1001 and 1003 remain if both have a row.
    for (const std::string_view part : Split(chapters, '-'))
        if (const auto id = ParseNumber<int>(part); id && TableOf<OnlineLvChapterConfig>().Find(*id))
            known.push_back(*id);
    // If no id is left, the season keeps its former chapters.
    if (!known.empty()) row.chapterIDs = known;
    seasons.ReadCalendar();
}

void GMWindow::DrawPathSliders() {
    AdjustToolMono& tool = AdjustToolMono::Instance();
    bool isChanged = ImGui::SliderFloat("滑动距离增倍参数", &tool.sliderMoveDisParam, 1, 3, "%.1f");
    // The operator |= evaluates its right side in any case. With ||, a change to the first slider
    // would keep the others from being drawn in that frame.
    isChanged |= ImGui::SliderFloat("惯性灵敏度", &tool.sliderInertiaSen, 1, 10, "%.1f");
    isChanged |= ImGui::SliderFloat("惯性距离（单位：item）", &tool.sliderInertiaMDis, 1, 20, "%.1f");
    if (isChanged) tool.sliderParamsChanged();
}

void GMWindow::DrawRace() {
    Contest* const contest = Contest::Current();
    if (!contest || !contest->IsInActivity()) return;
    ImGui::TextUnformatted("竞赛ai进度：");
    for (const RaceJointData& racer : contest->Racers()) {
        if (racer.isPlayer) continue;
        // The slider needs a number that it can write to, and the racer is const. The copy takes
        // the new value, and Move passes it to the race.
        int progress = racer.racePro;
        if (ImGui::SliderInt(std::string(racer.Name()).c_str(), &progress, 0, contest->Finish()))
            contest->Move(racer, progress);
    }
}

}  // namespace watersort
