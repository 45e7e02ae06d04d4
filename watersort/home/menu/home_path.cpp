/*
 * Builds the path from a limited set of rows and keeps it in step with the scroll view, the water
 * and the selected level. Load() starts Run(), which creates the rows and rebuilds them when the
 * view's height changes; scrolling reports back through OnSlide(). The path draws HomeMenuUICtrl's
 * shownMaxLevel, which may lag behind the real highest level after a win, until ShowNewLevel()
 * catches up. ShowRise() plays the steps in between. It shares the task scope `rise` with
 * PeekAt(), so ForceStopWaterUpAnim() can break off either one and jump to the result.
 */
#include "watersort/home/menu/home_path.h"

#include "framework/screens/base_ui.h"
#include "framework/screens/clicks.h"
#include "watersort/base/screens/utility_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/base/tools/seconds.h"
#include "watersort/home/menu/home_menu_ui_ctrl.h"
#include "watersort/home/menu/zigzag_level_item.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

namespace watersort {

namespace {

constexpr float unitsToNextLevel = 500;  ///< per second
constexpr float unitsToAnyLevel = 10000;

constexpr int openedLevel = 1004;  ///< effect id

/// Whether the second layout is on. Its water runs through pipes from level to level instead of rising beside the path.
bool HasPipes() { return AdjustToolMono::Instance().isOpenIOS_CSK; }

}  // namespace

void HomePath::InitializeComponent() {
    scroll = Get<UScrollRect>("objLevelItems");
    levelItemContent = Get("levelItemContent");
    objOnceEffBorn = Get("objOnceEffBorn");
    objOnceEffect = Get("objOnceEffect");
    imgSliderMask = Get<Image>("imgSliderMask");
    gotoPicture = Get<Image>("btnGoto");
    // With pipes the water object is never bound, so code that moves the water must check
    // HasPipes() first.
    if (!HasPipes()) water.BindObject(*sceneObject.Get());
    AddClick(Get<Button>("btnGoto"), Bind<&HomePath::GoToPresentLevel>(this));

    // The settings are percentages: 35 becomes 0.35. They go into the shared tool first, and
    // UpdateSlideParam() copies them from there to the scroll view, now and after each later
    // change.
    AdjustToolMono& tool = AdjustToolMono::Instance();
    tool.sliderMoveDisParam = float(Setting().sliderMoveDisRatio) / 100;
    tool.sliderInertiaSen = float(Setting().inertiaSliderSensitivity) / 100;
    tool.sliderInertiaMDis = float(Setting().scrollSlideInMoveP) / 100;
    tool.sliderParamsChanged.Add(Bind<&HomePath::UpdateSlideParam>(this));
    UpdateSlideParam();
}

void HomePath::UpdateSlideParam() {
    const AdjustToolMono& tool = AdjustToolMono::Instance();
    scroll->moveDisRatio = tool.sliderMoveDisParam;
    scroll->inertiaSliderSensitivity = tool.sliderInertiaSen;
    scroll->scrollSlideInMoveP = tool.sliderInertiaMDis;
}

// ---- the rows

void HomePath::Load(Delegate<void()> onLoaded) {
    // After a won level the mask makes Choose() ignore taps, until ShowRise() or
    // ForceStopWaterUpAnim() lifts it.
    imgSliderMask->SetEnabled(HomeMenuUICtrl::Instance().isPassLevelBack);
    tasks.Run(&HomePath::Run, this, std::move(onLoaded));
}

/// Creates the rows, and again whenever the height of the window has changed.
Task<> HomePath::Run(Delegate<void()> onLoaded) {
    for (;;) {
        // Measured before loading, so that a change of height while the rows are still being
        // created also leads to a rebuild.
        const float height = scroll->transform.Height();
        co_await LoadRows();
        // The delegate is swapped for an empty one, so the caller hears of the first loading only
        // and not of later rebuilds.
        std::exchange(onLoaded, {})();
        co_await Until([&] { return scroll->transform.Height() != height; });
        // The animations refer to rows, so they have to end before Recycle() destroys these.
        ForceStopWaterUpAnim();
        Recycle();
    }
}

Task<> HomePath::LoadRows() {
    const LevelControl& levels = LevelControl::Instance();
    const HomeMenuUICtrl& home = HomeMenuUICtrl::Instance();
    // Twice as many rows as fit on the screen. With a height of 1920 and a step of 300, 6.4 is
    // rounded up to 7, which gives 14 rows.
    const int count = 2 * int(std::ceil(UtilityHelper::UIScreenHeight() / HomeLevelItem::Step()));
    const int present = std::min(home.curSelectLevelIndex, home.shownMaxLevel);
    // Starts four levels below the present one, but not below level 1: present level 10 gives 6,
    // and 4 gives 1.
    const int first = present < 3 ? 1 : std::max(present - 4, 1);

    scroll->SetShowContent(HomeLevelItem::Step(), -(UtilityHelper::UIScreenHeight() + HomeLevelItem::Step()));
    scroll->InitData(count, present, PlaceOf(present), 1, levels.CurMaxLevelIndex() + Setting().TopShowLevelNum,
                     Bind<&HomePath::OnSlide>(this));
    scroll->SetBoundComPos(0, PlaceOf(1));
    for (int i = 0; i < count; ++i) {
        Owned<HomeLevelItem> row(HasPipes() ? new ZigzagLevelItem() : new HomeLevelItem());
        const std::string_view layout = AdjustToolMono::Instance().LayoutFolder();
        if (co_await row->Spawn(fmt::format("ui/{}/items/homelevelItem", layout), levelItemContent))
            AddRow(std::move(row), first + i);
        // One row per frame spreads the cost of creating them.
        co_await EndOfFrame();
    }
    // The water stands at the level shown so far, not at the real highest one, so that ShowRise()
    // can still lift it.
    if (!HasPipes()) water.StandAt(home.shownMaxLevel);
    scroll->StartRun();
    if (home.isPassLevelBack) rise.Run(&HomePath::ShowRise, this);
}

void HomePath::AddRow(Owned<HomeLevelItem> added, int level) {
    // The vector holds owners, so a row keeps its address when the vector grows, and the delegate
    // below may capture a reference to it.
    HomeLevelItem& row = *rows.emplace_back(std::move(added));
    row.RefreshShowIndex(level);
    row.onChosen = Delegate<void()>(this, [this, &row] { Choose(&row); });
    scroll->InitChildRect(row, int(rows.size()) - 1);
}

void HomePath::Recycle() {
    // The scroll view was given the rows by AddRow(), so it is stopped before they are destroyed.
    scroll->DisableScroll();
    rows.clear();
}

void HomePath::Close() {
    // The task and the flight go first, because RaiseFlag() holds a reference to a row while it
    // waits.
    rise.Close();
    KillTween(flagFlight);
    water.Close();
    Recycle();
    Dispose();
    InvalidateReferences();
}

HomeLevelItem* HomePath::ItemOf(int level) const {
    // Rows take on other levels as the path scrolls, so look a row up again after any wait instead
    // of keeping the pointer.
    const auto found = std::ranges::find(rows, level, [](const auto& row) { return row->ShowIndex(); });
    return found == rows.end() ? nullptr : found->get();
}

void HomePath::RefreshRows() {
    for (const Owned<HomeLevelItem>& row : rows) row->Refresh();
}

void HomePath::Choose(HomeLevelItem* row) {
    if (imgSliderMask->IsEnabled()) return;
    HomeMenuUICtrl::Instance().curSelectLevelIndex = row->ShowIndex();
    RefreshRows();
}

// ---- scrolling

/// Returns the height at which a level is shown: above the previous level, so that both are visible.
float HomePath::PlaceOf(int level) const {
    // Heights are negative, measured down from the upper edge of the content. With rows 200 high,
    // a step of 300 and content 1500 high, level 1 is placed at 200 + 60 - 1500 = -1240 and any
    // later level at -940.
    const float lowest = HomeLevelItem::Height() + HomeWater::floor - levelItemContent->transform.Height();
    return level < 2 ? lowest : lowest + HomeLevelItem::Step();
}

bool HomePath::ShowLevelPro(int level, float speed, Delegate<void()> onArrived) {
    return scroll->SetStartGoto(level, PlaceOf(level), speed, std::move(onArrived));
}

void HomePath::PeekAt(int level, float longer, Delegate<void()> onArrived) {
    constexpr float look = 1.2f;
    // Has to come before the flag is set: it ends with EndPeek(), which would otherwise clear the
    // new peek at once.
    ForceStopWaterUpAnim();
    isPeeking = true;
    rise.Run(&HomePath::GoThereAndBack, this, level, look + longer, std::move(onArrived));
}

Task<> HomePath::GoThereAndBack(int level, float look, Delegate<void()> onArrived) {
    ShowLevelPro(level, unitsToAnyLevel, std::move(onArrived));
    // The time runs from the start of the scrolling, not from the arrival. With `longer` = 0.8 the
    // way back begins after 2 seconds.
    co_await Seconds(look);
    const int present = HomeMenuUICtrl::Instance().shownMaxLevel;
    // Tries again until the scroll view accepts the movement. The peek ends on arrival, through
    // EndPeek().
    co_await Until([&] { return ShowLevelPro(present, unitsToAnyLevel, Bind<&HomePath::EndPeek>(this)); });
}

void HomePath::EndPeek() {
    // The flag is cleared before the call, so a handler already sees IsPeeking() as false, and a
    // second EndPeek() does nothing.
    if (std::exchange(isPeeking, false)) onPeeked();
}

void HomePath::OnSlide(ChildItem lowest, ChildItem) {
    // There may be no lowest row; then the water stays as it is. For a row at -1240 that is 200
    // high, the depth is 1240 + 200 + 60 = 1500.
    const Object* row = lowest.RectTrans();
    if (row && !HasPipes())
        water.Follow(lowest.ShowIndex(),
                     std::abs(row->transform.AnchoredPosition().y) + HomeLevelItem::Height() + HomeWater::floor);
    RefreshGotoBtn();
}

void HomePath::RefreshGotoBtn() {
    const HomeLevelItem* present = ItemOf(HomeMenuUICtrl::Instance().shownMaxLevel);
    // A level without a row counts as place 0, which is outside the visible range, so the button
    // appears.
    const float place = present ? present->RectTrans()->transform.AnchoredPosition().y : 0;
    gotoPicture->SetEnabled(place >= 0 || place <= -levelItemContent->transform.Height());
}

void HomePath::GoToPresentLevel() {
    HomeMenuUICtrl& home = HomeMenuUICtrl::Instance();
    // If the scroll view refuses, the selection stays unchanged too.
    if (!ShowLevelPro(home.shownMaxLevel, unitsToAnyLevel)) return;
    home.curSelectLevelIndex = home.shownMaxLevel;
    RefreshRows();
}

// ---- after a won level

Task<> HomePath::ShowRise() {
    HomeMenuUICtrl& home = HomeMenuUICtrl::Instance();
    const int level = LevelControl::Instance().CurLevelIndex();
    // True if the win opened a new level. If 7 is shown and 8 is the highest, the flag flies to
    // row 7, the water rises from 7 to 8, and ShowNewLevel() makes 8 the shown level. Otherwise
    // only the scrolling below remains.
    if (home.shownMaxLevel < LevelControl::Instance().CurMaxLevelIndex()) {
        const HomeLevelItem* won = ItemOf(home.shownMaxLevel);
        const bool isFirstTry = Has(LevelControl::Instance().Data().oncePassLvs, home.shownMaxLevel);
        if (won && isFirstTry) co_await RaiseFlag(*won);

        co_await RaiseWater(level);
        ShowNewLevel();
        if (const HomeLevelItem* opened = ItemOf(level)) ShowOpening(*opened);
    }
    // Waits until the scrolling has been accepted, not until it has arrived, so the mask is lifted
    // as the movement begins.
    co_await Until([&] { return ShowLevelPro(level, unitsToNextLevel, Bind<&HomePath::RefreshGotoBtn>(this)); });
    imgSliderMask->SetEnabled(false);
}

Task<> HomePath::RaiseWater(int level) {
    constexpr double alongPipe = .7;
    if (HasPipes()) {
        if (HomeLevelItem* opened = ItemOf(level)) opened->FillLine();
        // Shorter than the second that ZigzagLevelItem takes to fill its pipe, so the new level
        // opens while the water is still arriving.
        co_await RealSeconds(alongPipe);
    } else {
        water.Rise();
    }
    // The flight runs on its own after RaiseFlag(), so it is awaited here along with the water.
    // With pipes the water never rises, and only the flight counts.
    co_await Until([this] { return !water.IsRising() && !flagFlight.IsRunning(); });
}

/// Shows the flag in the middle and starts its flight. Doesn't wait for the end, so that the water can already rise.
Task<> HomePath::RaiseFlag(const HomeLevelItem& won) {
    // Hides the row's own flag while the flying one is on its way; LandFlag() shows it again.
    won.ShowOnceFlg(false);
    Object& flag = *objOnceEffect.Get();
    flag.SetActive(true);
    flag.transform.SetWorldPosition(objOnceEffBorn->transform.WorldPosition());
    flag.transform.SetScale(1);
    Sequence appearance;
    // The setting is a percentage: 150 lets the flag grow to 1.5 times its size before it shrinks
    // back to 1.
    appearance.Append(ScaleTo(flag, float(Setting().FlagShowSV) / 100, ToSeconds(Setting().FlagShowScaleUT)));
    appearance.Append(ScaleTo(flag, 1, ToSeconds(Setting().FlagShowScaleDT)));
    const Tween shown = appearance.Run(*this);
    co_await Until([&] { return !shown.IsRunning(); });
    flagFlight = MoveInWorldTo(flag, won.FlagPlace()->transform.WorldPosition(), ToSeconds(Setting().FlagMoveT))
                     .Eased(Ease::InOutCubic)
                     .Then(Bind<&HomePath::LandFlag>(this));
}

void HomePath::LandFlag() {
    objOnceEffect->SetActive(false);
    // The flag belongs to the level before the newest: if 8 is the highest, it lands on row 7.
    // That row may have scrolled away meanwhile, hence the check.
    if (const HomeLevelItem* won = ItemOf(LevelControl::Instance().CurMaxLevelIndex() - 1)) won->ShowOnceFlg(true);
}

void HomePath::ShowOpening(const HomeLevelItem& opened) const {
    EffectModule::Show(openedLevel, {.position = {0, -HomeLevelItem::Height() / 2, 0},
                                     .parent = opened.RectTrans(),
                                     .layer = SortingLayer::UIWindow,
                                     .order = HomeLevelItem::orderAbove});
}

void HomePath::ShowNewLevel() {
    // A reference into the shared state. It is written before RefreshRows(), because rows compare
    // their level with it.
    int& shown = HomeMenuUICtrl::Instance().shownMaxLevel;
    shown = LevelControl::Instance().CurMaxLevelIndex();
    if (!HasPipes()) water.StandAt(shown);
    RefreshRows();
}

void HomePath::ForceStopWaterUpAnim() {
    // Cancelled first, or the task would see the flight end and go on with its next step.
    rise.Cancel();
    KillTween(flagFlight);
    // A flag that is still visible was stopped while appearing or flying, so it lands now.
    if (objOnceEffect->IsActive()) LandFlag();
    // Comes before ShowNewLevel(), since a pipe that is still filling ignores a refresh.
    for (const Owned<HomeLevelItem>& row : rows) row->FinishLine();
    ShowNewLevel();
    imgSliderMask->SetEnabled(false);
    scroll->ForceStopAutoGoto();
    // Comes last, so that onPeeked finds the path in its final state.
    EndPeek();
}

}  // namespace watersort
