/*
 * Keeps the top bar in step with the game by reacting to global events: it slides the bar in and
 * out, switches the title between the current level and the finished one, and runs the coin
 * counter. OnCreate registers the handlers and then calls OnLevelReady itself, so the bar starts
 * in its in-level state. SetTitle serves both states, and the coin count is read afresh from
 * ItemManager at each refresh.
 */
#include "sorting/home/title/title_ui.h"

#include "common/tables/table.h"
#include "engine/ui/looks.h"
#include "framework/language/lang_module.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/screens/clicks.h"
#include "framework/screens/ui_module.h"
#include "sorting/base/screens/my_outline.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/global_event_type.h"
#include "sorting/level/cupboard/scene_skin_pool.h"
#include "sorting/level/flow/level_control.h"
#include "sorting/player/coins/item_manager.h"

namespace sorting {

namespace {
LevelControl& Levels() { return LevelControl::Instance(); }
}  // namespace

void TitleUI::InitializeComponent() {
    top = Get("Top");
    imgGold = Get("imgGold");
    textLevel = Get<Text>("textLevel");
}

void TitleUI::OnCreate() {
    MsgDispatcher::AddEventListener(GlobalEventType::SetTitle, Bind<&TitleUI::OnSetTitle>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::ClickFridge, Bind<&TitleUI::OnClickFridge>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::Success, Bind<&TitleUI::OnSuccess>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::MoneyChange, Bind<&TitleUI::OnMoneyChange>(this));
    SceneSkinPool::Instance().onChanged.Add(Bind<&TitleUI::ShowOutline>(this));
    MoveControl& moves = MoveControl::Instance();
    moves.onGridOpened.Add(Bind<&TitleUI::OnGridOpened>(this));
    moves.onGridClosed.Add(Bind<&TitleUI::OnGridClosed>(this));
    // The init-capture copies only the pointer, which stays valid after the loop because the names
    // are string literals.
    for (const auto& [button, screen] : {std::pair("btnSetting", "SettingUI"), std::pair("btnLevel", "LevelUI"),
                                         std::pair("BtnHandBook", "HandBookUI")})
        AddClick(Get<Button>(button), {this, [this, name = screen] { OpenScreen(name); }});
    gold.Show(Get<Text>("textGold"), ItemManager::Instance().GetGoldCount());
    OnLevelReady();
}

/// Coins that were won in a level are only counted when they arrive.
void TitleUI::OnMoneyChange(const Args*) {
    if (!Levels().IsGameOver()) RefreshGold();
}

void TitleUI::RefreshGold() { gold.RunTo(ItemManager::Instance().GetGoldCount()); }

void TitleUI::OpenLater() { ShowUI(); }

void TitleUI::OpenScreen(const char* name) {
    // A click while the screen already exists does nothing, so it isn't opened a second time.
    if (UIModule::GetUI(name)) return;
    UIModule::Open(name);
}

// Restarts from 250 above the resting place at y = 0, wherever the bar was, so a slide that is
// still running has to be stopped first.
void TitleUI::ShowUI() {
    constexpr float above = 250;
    StopTweensOf(*top.Get());
    top->transform.SetAnchoredPosition({0, above});
    MoveYTo(*top.Get(), 0, .5f).Eased(Ease::OutCubic);
}

// There are three cases: no arguments hide the title, true shows the current level, and false
// shows the settled one.
void TitleUI::OnSetTitle(const Args* args) {
    if (!args) return ShowLevel(false);
    args->Get<bool>() ? OnLevelReady() : OnSettle();
}

void TitleUI::OnLevelReady() {
    SetTitle(true);
    RefreshGold();
    // A bar at rest has y = 0 and isn't slid in again. After OnSuccess has moved it towards 300,
    // it has to come back.
    if (top->transform.AnchoredPosition().y > 0) ShowUI();
}

/// Hides the level's name while the player puts things away.
void TitleUI::OnClickFridge(const Args*) { FadeTo(textLevel->object, 0, .5f); }

void TitleUI::OnSuccess(const Args*) {
    StopTweensOf(*top.Get());
    MoveYTo(*top.Get(), 300, .3f);
}

void TitleUI::OnSettle() {
    SetTitle(false);
    ShowUI();
}

void TitleUI::SetTitle(bool isInLevel) {
    const int level = isInLevel ? Progress().CurrentLevel : Levels().LastResult().level;
    // This switches on the name and both buttons, so it must come before the calls that hide the
    // buttons at settlement.
    ShowLevel(true);
    Get("btnLevel")->SetActive(isInLevel);
    Get("BtnHandBook")->SetActive(isInLevel);
    ShowOutline();
    // OnClickFridge may still be fading the name out. That fade is stopped here, and the one of 0
    // seconds below makes the text opaque again.
    StopTweensOf(textLevel->object);
    textLevel->SetWords(LangModule::GetFormat("MVK_MainUI_Level", {std::to_string(level)}));
    FadeTo(textLevel->object, 1, 0);
}

/// Gives the level's name an outline that stands out from the room behind it.
void TitleUI::ShowOutline() {
    constexpr std::string_view atSettlement = "#C27D90";
    // The room's colour counts only outside settlement and if the table has a row for the shown
    // skin. A colour that can't be parsed leaves the outline as it was.
    const bool isSettled = Levels().levelState == LevelControl::LevelState::Settle;
    const SceneSkinConfig* room = TableOf<SceneSkinConfig>().Find(SceneSkinPool::Instance().Shown());
    const auto colour = Color::Parse(room && !isSettled ? std::string_view(room->Color) : atSettlement);
    if (auto* outline = textLevel->object.Get<MyOutline>(); outline && colour) outline->SetOutlineColor(*colour);
}

/// This bar is above all screens and would get the back key first, so it leaves the key to their own buttons.
void TitleUI::SetTakesBackKey(bool takesBackKey) const { Get<Button>("btnSetting")->leadsBack = takesBackKey; }

void TitleUI::ShowLevel(bool isShown) const {
    SetTakesBackKey(isShown);
    for (const char* name : {"textLevel", "btnLevel", "BtnHandBook"}) Get(name)->SetActive(isShown);
}

}  // namespace sorting
