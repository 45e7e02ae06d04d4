/*
 * Runs one guide step at a time, held in `current` as a pointer to a row of the GuideConfig table.
 * Events of the level, the tubes and the touch input lead to CheckGuide, which looks for a due
 * row. StartGuide then flags a prop for its bubble or, in a forced step, raises the target above
 * the cover and shows GuideUI. GuideOver ends the step and may chain to the next one through
 * CheckGuide. Objects raised during a chain stay raised until it ends.
 */
#include "watersort/level/guides/guide_control.h"

#include "common/tables/table.h"
#include "framework/data/data_manager_pool.h"
#include "framework/input/input_manager.h"
#include "framework/screens/ui_module.h"
#include "watersort/level/guides/guide_ui.h"
#include "watersort/level/hud/main_fun_ui.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>

namespace watersort {

namespace {
GuideData& Data() { return DataManagerPool::Of<GuideManager>().data; }
}  // namespace

void GuideControl::OnInit() {
    current = nullptr;
    idleTime = 0;
    restarts = 0;
    InputManager::Instance().onTouchBegin.Add(Bind<&GuideControl::OnTouch>(this));
    CupCtrl::Instance().onTap.Add(Bind<&GuideControl::OnCupTapped>(this));
    MainFunUICtrl& level = MainFunUICtrl::Instance();
    level.onLevelReady.Add(Bind<&GuideControl::OnLevelStart>(this));
    level.onLevelOver.Add(Bind<&GuideControl::OnLevelOver>(this));
    level.onRestarted.Add(Bind<&GuideControl::OnRestarted>(this));
    level.onCupAdded.Add(Bind<&GuideControl::OnCupAdded>(this));
}

// ---- events that start a guide

void GuideControl::OnLevelStart() {
    idleTime = 0;
    CheckGuide(GuideStart::Level, 1, LevelControl::Instance().CurLevelIndex(), ItemType::AddCup);
}

// MainFunUI::Refresh also raises this event before it loads tubes, so neither a step nor the
// restart count carries over to the next level.
void GuideControl::OnLevelOver() {
    restarts = 0;
    GuideOver(false);
}

void GuideControl::OnRestarted() {
    ++restarts;
    // A forced step starts over from the level's first step. The restart is still counted.
    if (IsForced()) {
        GuideOver(false);
        OnLevelStart();
    } else if (CheckGuide(GuideStart::ConfigArgs, 1, restarts, ItemType::AddCup)) {
        restarts = 0;
    }
}

void GuideControl::Updata(float, float realSeconds) {
    const MainFunUICtrl& level = MainFunUICtrl::Instance();
    if (current || !level.View() || level.IsFullMask() || !level.tipItemControl.IsUnlock()) return;
    idleTime += realSeconds;
    // The cast drops fractions: with a GuideStartParam of 10, 9.9 seconds count as 9 and aren't
    // due, 10.0 are.
    if (CheckGuide(GuideStart::ConfigArgs, 1, int(idleTime), ItemType::TipItem)) idleTime = 0;
}

void GuideControl::OnTouch(float, float) {
    idleTime = 0;
    if (current && !IsForced()) GuideOver(false);
}

// Starts the first row in table order that fits, so the order of rows decides between several.
// `item` is ignored for guides that start with a level. The result is also true if the step found
// no target, since StartGuide has then already moved on or cleaned up.
bool GuideControl::CheckGuide(GuideStart start, int step, int value, ItemType item) {
    if (LevelControl::Instance().isDemoShown || (IsForced() && step == 1) ||
        LevelControl::Instance().CurLevelModelType != LevelModelType::NormalModel)
        return false;
    const GuideConfig* guide = TableOf<GuideConfig>().First([&](const GuideConfig& each) {
        return each.GuideStartType == start && each.GuideStep == step &&
               (start == GuideStart::Level || each.GuideTargetParam == int(item)) && IsDue(each, value);
    });
    if (guide) StartGuide(*guide);
    return guide;
}

// A tube's row needs exactly its start value, while a prop's row is due from that value on if the
// prop is unlocked and not in use.
bool GuideControl::IsDue(const GuideConfig& guide, int value) const {
    if (guide.GuideTargetType == GuideTarget::Cup) return value == guide.GuideStartParam;
    const MainFunPropControl* prop = MainFunUICtrl::Instance().Prop(ItemType(guide.GuideTargetParam));
    if (!prop || !prop->IsUnlock() || prop->isUsing || value < guide.GuideStartParam) return false;
    return guide.IsForceGuide != 1 || IsAddCupDue(guide, value);
}

/// Players who have already used the extra tube need no guide to it. In a level with hidden colours, the guide is
/// postponed to the next one.
bool GuideControl::IsAddCupDue(const GuideConfig& guide, int level) const {
    int& postponed = Data().addCupGuideShowLevel;
    const bool isItsLevel = level == guide.GuideStartParam || level == postponed;
    if (guide.GuideTargetParam != int(ItemType::AddCup) || !isItsLevel) return false;
    if (MainFunUICtrl::Instance().addCupItemControl.WasEverUsed()) return false;
    if (!LevelControl::Instance().CurIsMaskLevel()) return true;
    // If the guide belongs to level 10 and that level has hidden colours, 11 is noted. Should 11
    // have them too, it becomes 12.
    postponed = level + 1;
    return false;
}

// ---- a step

void GuideControl::StartGuide(const GuideConfig& guide) {
    current = &guide;
    MainFunPropControl* prop = guide.GuideTargetType == GuideTarget::Prop
                                   ? MainFunUICtrl::Instance().Prop(ItemType(guide.GuideTargetParam))
                                   : nullptr;
    if (!IsForced()) {
        if (prop) prop->isShowTipGuide = true;
        return;
    }
    target = FindTarget(guide);
    // A step without a target would leave the player with nothing to tap, so it's skipped in
    // favour of the next.
    if (!target) return GuideOver(true);
    if (prop) prop->isStartForceGuide = true;
    Raise(*target.Get());
    UIModule::Refresh(UIModule::Show<GuideUI>());
}

Object* GuideControl::FindTarget(const GuideConfig& guide) const {
    // A negative number becomes a huge one here, so the check against the size rejects it as well.
    const auto number = size_t(guide.GuideTargetParam);
    if (guide.GuideTargetType == GuideTarget::Cup) {
        const auto& cups = CupCtrl::Instance().Cups();
        return number < cups.size() ? cups[number]->View().sceneObject.Get() : nullptr;
    }
    const MainFunUI* view = MainFunUICtrl::Instance().View();
    return view ? view->PropButton(ItemType(guide.GuideTargetParam)) : nullptr;
}

void GuideControl::OnCupTapped(Vessel& cup) {
    if (IsForced() && current->GuideTargetType == GuideTarget::Cup && current->GuideTargetParam == cup.Index())
        GuideOver(true);
}

void GuideControl::OnCupAdded() {
    if (IsForced() && current->GuideTargetType == GuideTarget::Prop) GuideOver(true);
}

void GuideControl::GuideOver(bool next) {
    // Cleared first, so that IsForced() is false and CheckGuide accepts a new step. A repeated
    // call finds nothing to end.
    const GuideConfig* over = std::exchange(current, nullptr);
    if (!over) return;
    target = nullptr;
    if (MainFunPropControl* prop = MainFunUICtrl::Instance().Prop(ItemType(over->GuideTargetParam));
        prop && over->GuideTargetType == GuideTarget::Prop)
        prop->isShowTipGuide = prop->isStartForceGuide = false;
    // The next row is looked up with this row's start value. If it starts, the cover stays open
    // and the raised objects stay in front.
    if (next && over->IsForceGuide == 1 &&
        CheckGuide(over->GuideStartType, over->GuideStep + 1, over->GuideStartParam, ItemType::AddCup))
        return;
    LowerAll();
    UIModule::Close<GuideUI>();
}

// ---- in front of the dark cover

/// Draws an object in front of the cover. Those raised before stay there, but don't take taps any more.
void GuideControl::Raise(Object& object) {
    constexpr int aboveTheDark = 11;
    for (const Raised& each : raised)
        if (each.canvas) each.canvas->taps = false;
    Canvas* canvas = object.Get<Canvas>();
    const bool isAdded = !canvas;
    if (isAdded) canvas = &object.Add<Canvas>();
    // The old layer and order must be noted before they are overwritten below.
    raised.push_back({canvas, isAdded, canvas->layer, canvas->order});
    canvas->layer = SortingLayer::UITip;
    canvas->order = aboveTheDark;
    canvas->taps = true;
}

void GuideControl::LowerAll() {
    // The list is emptied at once. Canvases destroyed in the meantime, such as those of replaced
    // tubes, are skipped.
    for (const Raised& each : std::exchange(raised, {})) {
        if (!each.canvas) continue;
        each.canvas->layer = each.layer;
        each.canvas->order = each.order;
        each.canvas->taps = true;
        if (each.isAdded) each.canvas->object.Remove(*each.canvas.Get());
    }
}

}  // namespace watersort
