#include "watersort/level/props/board_props.h"

#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/screens/ui_module.h"
#include "watersort/base/board/redeal.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/level/speed/quick_pass.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/tips/tip_ui.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
CupCtrl& TheBoard() { return CupCtrl::Instance(); }
}  // namespace

// ---- undo

void RevoItemControl::Use(int amount) {
    if (TheBoard().Record().Steps().empty()) return ShowTips(LangModule::Get("MainFunUI_RevocationAll"));
    SavedProp::Use(amount);
}

void RevoItemControl::PropOperate() {
    const std::optional<Step> undone = TheBoard().Undo();
    UseOver();
    if (!undone) return;
    Pay();
    if (undone->type == PushWaterType::TapPush) {
        MainFunPropControl& tap = *host.Prop(ItemType::AddTap);
        // Only one tap can be open. If there is another one, the player gets the prop back.
        TheBoard().IsTapReady() ? tap.AddItemNum(1, true) : tap.UseDirect(1, false);
    }
    host.OnBoardChanged();
}

// ---- tap

std::string TapItemControl::GetGrayTipStr() const { return LangModule::Get("ItemAlreadyUse_Tip"); }

bool TapItemControl::IsCanClickItem() const { return !isStartUse && TheBoard().CheckWaterOperateIsOver(); }

void TapItemControl::Use(int amount) {
    const bool isTest = AdjustToolMono::Instance().IsRandomPassTest();
    if (Record().showGuideTime > 0 && !isTest && CurHaveNum() >= amount && IsCanClickItem()) {
        UIModule::Open("ItemUseGuideUI");
        return;
    }
    SavedProp::Use(amount);
}

void TapItemControl::UseAfterGuide() {
    Record().showGuideTime = std::max(0, Record().showGuideTime - 1);
    SavedProp::Use(1);
}

void TapItemControl::PropOperate() {
    TheBoard().SetTapReady(true);
    Pay();
    isUsing = true;
    host.OnBoardChanged();
}

/// An unused tap stays open, even if the game was closed meanwhile.
void TapItemControl::UseOver() { isStartUse = isUsing = TheBoard().IsTapReady(); }

// ---- hint

std::string TipItemControl::GetGuideStr() const { return LangModule::Get("MainFunUI_TipGuide"); }

void TipItemControl::UseFree() {
    if (!IsCanClickItem()) return;
    isFreeTip = true;
    UseDirect(1, false);
}

void TipItemControl::PropOperate() {
    tasks.Run(&TipItemControl::TellThatItThinks, this);
    TheBoard().FindWay(search, Bind<&TipItemControl::OnTipStepFound>(this));
}

/// Tells the player that a hint is being calculated, unless it is found within a few frames.
Task<> TipItemControl::TellThatItThinks() {
    for (int frames = Setting().tipStepWaitFram; frames > 0; --frames) co_await NextFrame();
    host.ShowBenchText(LangModule::Get("Tip_Calculate"));
}

void TipItemControl::OnTipStepFound(const Way& way) {
    tasks.Cancel();
    host.ShowBenchText("");
    if (!way.isFound && TheBoard().IsReplacementDue()) return tasks.Run(&TipItemControl::WaitForCup, this);
    if (!way.isFound) {
        isFreeTip ? QuickPass::Instance().StopQuickPass() : TakeStepBack();
        return UseOver();
    }
    if (way.moves.empty()) return UseOver();
    const Move move = way.moves.front();
    CLog::Log(fmt::format("使用提示:{}->{}", move.from, move.to));
    tasks.Run(&TipItemControl::Pour, this, move);
}

/// Waits for the next tube of an endless board, and then looks for a pour again.
Task<> TipItemControl::WaitForCup() {
    co_await Until([] { return !TheBoard().IsReplacementDue(); });
    PropOperate();
}

void TipItemControl::TakeStepBack() {
    if (Features().tipItemUsePop) return ShowTips(LangModule::Get("NoWay_btnTip"));
    if (TheBoard().Record().Steps().empty()) {
        host.ShowNoWayTip();
        return ShowTips(LangModule::Get("EndlessTipNoWay_Tip"));
    }
    host.Prop(ItemType::Revoca)->UseDirect(1, false);
    Pay();
    host.ShowBenchText(LangModule::Get("ClickTip_NoWay"), true);
    CLog::Log("使用提示：无解——撤回一步");
}

/// Pours by tapping the tubes, as a player does. The quick finish skips the pause between the two taps.
Task<> TipItemControl::Pour(Move move) {
    constexpr float shown = .3f;
    CupCtrl& board = TheBoard();
    // New tubes of an endless board may change the indices of these two.
    const Ref<Vessel> from = board.Cups()[move.from].get(), to = board.Cups()[move.to].get();
    // In a slow frame the player may have lifted a tube before the cover appeared.
    for (board.PutDown(); !from->IsIdle() || !to->IsIdle(); board.PutDown()) co_await NextFrame();
    board.Tap(*from.Get());
    if (!isFreeTip) co_await Seconds(shown);
    if (board.CurSelectCupItem() == from.Get()) {
        Pay();
        board.Tap(*to.Get());
    }
    co_await Until([&] { return board.CheckWaterOperateIsOver(); });
    UseOver();
    host.OnBoardChanged();
}

void TipItemControl::UseOver() {
    SavedProp::UseOver();
    isFreeTip = false;
    search.Cancel();
    tasks.Cancel();
}

// ---- extra tube

bool AddCupItemControl::IsUsedHere() const {
    return Has(Record().useAddCupLevels, LevelControl::Instance().CurLevelKey());
}

void AddCupItemControl::PropOperate() {
    Pay();
    AddOneCup(false);
}

void AddCupItemControl::AddOneCup(bool isFromRevive) {
    LevelControl& levels = LevelControl::Instance();
    auto& list = isFromRevive ? levels.Data().ReplayAddCupLevels : Record().useAddCupLevels;
    AddOnce(list, levels.CurLevelKey());
    TheBoard().AddCup();
    UseOver();
    host.OnBoardChanged();
    host.OnCupAdded();
}

/// The level keeps the tube, so the prop stays in use there.
void AddCupItemControl::UseOver() { isStartUse = isUsing = IsUsedHere(); }

bool AddCupItemControl::IsCanClickItem() const {
    return !LevelControl::Instance().isDemoShown && !IsUsedHere() && TheBoard().CheckWaterOperateIsOver();
}

std::string AddCupItemControl::IconName() const {
    const std::string_view own = TheBoard().Extra().icon;
    return own.empty() ? MainFunPropControl::IconName() : std::string(own);
}
std::string_view AddCupItemControl::NameKey() const {
    const std::string_view own = TheBoard().Extra().name;
    return own.empty() ? MainFunPropControl::NameKey() : own;
}
std::string AddCupItemControl::GetGuideStr() const {
    const std::string_view own = TheBoard().Extra().guide;
    return LangModule::Get(own.empty() ? "Guide_AddCup" : own);
}
std::string AddCupItemControl::GetGrayTipStr() const {
    if (const std::string_view own = TheBoard().Extra().inVain; !own.empty()) return LangModule::Get(own);
    return LangModule::Get(Features().isOpenDeadReplay ? "DeadReplay_AddD" : "MainFunUI_AddTip");
}

// ---- shuffle

void RearrItemControl::CheckUnlockItem() {
    if (Features().isAddRearrItem || Features().isUseReTap)
        SavedProp::CheckUnlockItem();
    else
        Data().isUnlock = false;
}

void RearrItemControl::PropOperate() { tasks.Run(&RearrItemControl::Shuffle, this); }

Task<> RearrItemControl::Shuffle() {
    constexpr float shaken = .5f;
    constexpr int testsPerTry = 5000;
    CupCtrl& board = TheBoard();
    const int tries = board.IsEndless() ? 1 : 12;  // an endless board has a pour after every deal
    // As with a hint, the player may have lifted a tube.
    for (; !board.IsAtRest(); co_await NextFrame()) board.PutDown();
    host.PlayReRankEff();
    board.PlayRearrAnim();

    // Looks for a deal that can be won and differs from the current one, so that the prop isn't wasted.
    const std::vector<Tube> before = board.Tubes();
    std::vector<Tube> dealt;
    Solver solver;
    for (int i = 0; i < tries; ++i) {
        dealt = Redeal(before);
        solver.Start(dealt);
        if (dealt != before && solver.Continue(testsPerTry) && solver.Answer().isFound) break;
        co_await NextFrame();
    }
    co_await Seconds(shaken);
    if (dealt != before) {  // shortly before the end there may be no other deal
        board.Redeal(std::move(dealt));
        Pay();
    }
    UseOver();
    host.OnBoardChanged();
}

void RearrItemControl::UseOver() {
    SavedProp::UseOver();
    tasks.Cancel();
}

}  // namespace watersort
