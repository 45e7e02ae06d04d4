/*
 * Steps through a tutorial lesson as a small state machine. Check() picks the level's lesson and
 * its first step; the handlers bound in OnInit() compare what the player did with the current step
 * and call NextGuide(), which moves on and, at the end, saves the lesson as completed.
 * SetGuideStep() changes the step and tells the listeners. The same step limits what may be
 * touched, through AllowsClosing() and the two conditions handed to MoveControl, so a new step
 * needs a decision there as well as a handler that ends it.
 */
#include "sorting/level/guide/guide_control.h"

#include "framework/messages/msg_dispatcher.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/global_event_type.h"

#include <algorithm>
#include <optional>
#include <vector>

namespace sorting {

namespace {

/// A lesson. It starts with the doors closed.
struct Lesson {
    int level;
    // Completion flag in the saved progress. It goes by lesson, not by level: the lesson of level
    // 4 uses thirdLevelGuide.
    bool LevelData::* isOver;
    std::vector<GuideStep> steps;
};

// Returns the lessons of the variant that is switched on. Both lists are static, so LessonOf() can
// hand out pointers into them. stepsDone counts within the chosen list, so the variant has to stay
// the same during a lesson.
const std::vector<Lesson>& Lessons() {
    using enum GuideStep;
    static const std::vector<Lesson> threeShortOnes{
        {1,
         &LevelData::firstLevelGuide,
         {ClickGuide, ChooseGrid, ChooseBasket, PutItemSlider, CloseGride, ChooseGrid2, ChooseBasket2, PutItemSlider2,
          FillGridFull, NextLevel}},
        {2, &LevelData::secondLevelGuide, {FirstLevelGuideFinish, ChooseGrid3, Recall, RecallSlider}},
        {4, &LevelData::thirdLevelGuide, {SeconedLevelGuideFinish, ClickStorage, ChooseGrid4, ClickTidy}}};
    static const std::vector<Lesson> oneLongOne{
        {1,
         &LevelData::firstLevelGuide,
         {ClickGuide, ChooseGrid, ChooseBasket, PutItemSlider, CloseGride, ChooseGrid2, ChooseBasket2, PutItemSlider2,
          Recall, RecallSlider, ChooseBasket3}},
        {2, &LevelData::secondLevelGuide, {FirstLevelGuideFinish, BacketSlider}}};
    return ProcessControl::Instance().IsNewGuideStep() ? threeShortOnes : oneLongOne;
}

// Returns null for a level without a lesson, such as 3, and for one whose lesson is completed.
// NextGuide() therefore finds the current lesson only until it sets the flag.
const Lesson* LessonOf(int level) {
    const auto found = std::ranges::find(Lessons(), level, &Lesson::level);
    return found == Lessons().end() || Progress().*found->isOver ? nullptr : &*found;
}

/// Returns the index of a step in a lesson, or nullopt if the lesson doesn't contain it.
std::optional<int> PlaceOf(GuideStep step, const Lesson& lesson) {
    const auto found = std::ranges::find(lesson.steps, step);
    return found == lesson.steps.end() ? std::nullopt : std::optional(int(found - lesson.steps.begin()));
}

}  // namespace

void GuideControl::OnInit() {
    MoveControl& moves = Moves();
    moves.allowsGrid = [this](const GridEntity& grid) { return AllowsGrid(grid); };
    moves.allowsBasket = [this](const ItemGroupEntity& basket) { return AllowsBasket(basket); };
    MsgDispatcher::AddEventListener(GlobalEventType::ClickFridge, Bind<&GuideControl::OnDoorsOpened>(this));
    MsgDispatcher::AddEventListener(GlobalEventType::Success, Bind<&GuideControl::OnSuccess>(this));
    moves.onGridOpened.Add(Bind<&GuideControl::OnGridOpened>(this));
    moves.onBasketChosen.Add(Bind<&GuideControl::OnBasketChosen>(this));
    moves.onSwipeEnd.Add(Bind<&GuideControl::OnSwipeEnd>(this));
    moves.onRowMoved.Add({this, [this] { Done(GuideStep::BacketSlider); }});
}

bool GuideControl::HasLesson(int level) { return LessonOf(level) != nullptr; }

void GuideControl::Check(int newLevel) {
    level = newLevel;
    const Lesson* lesson = LessonOf(level);
    stepsDone = 0;
    SetGuideStep(lesson ? lesson->steps.front() : GuideStep::None);
}

// Leaves stepsDone alone: after a jump, NextGuide() continues at the lesson's next counted step,
// or with None if the level has no lesson.
void GuideControl::SetGuideStep(GuideStep other) {
    step = other;
    MsgDispatcher::SendMessage(GlobalEventType::OnGuideUpdate);
}

bool GuideControl::HasBeenShown(GuideStep what) const {
    for (const Lesson& lesson : Lessons()) {
        const auto place = PlaceOf(what, lesson);
        if (!place) continue;
        // An empty optional is less than any value, so a current step from outside the lesson
        // counts as before its start. Example: at ChooseBasket (place 2), ChooseGrid (1) has been
        // shown and PutItemSlider (3) hasn't.
        if (IsGuiding() && lesson.level == level) return PlaceOf(step, lesson) >= place;
        return Progress().*lesson.isOver || std::max(Progress().unlockLevel, level) > lesson.level;
    }
    return !IsGuiding();
}

void GuideControl::NextGuide() {
    const Lesson* lesson = LessonOf(level);
    // The increment only happens if there is a lesson. With 4 steps, the call that raises
    // stepsDone from 3 to 4 ends it.
    const bool isOver = !lesson || ++stepsDone == lesson->steps.size();
    if (isOver && lesson) {
        Progress().*lesson->isOver = true;
        DataManagerPool::Instance().SaveSoon();
    }
    SetGuideStep(isOver ? GuideStep::None : lesson->steps[stepsDone]);
}

// ---- what may be touched

bool GuideControl::AllowsGrid(const GridEntity& grid) const {
    switch (step) {
        case GuideStep::ChooseGrid:
        case GuideStep::ChooseGrid3: return grid.content.type == GridType::Tops;
        case GuideStep::ChooseGrid2: return grid.content.type == GridType::Drawer;
        case GuideStep::None:
        case GuideStep::FillGridFull:
        case GuideStep::NextLevel:
        case GuideStep::ChooseGrid4: return true;
        default: return false;
    }
}

bool GuideControl::AllowsBasket(const ItemGroupEntity& basket) const {
    switch (step) {
        case GuideStep::ChooseBasket: return basket.itemType == ItemType::Tops;
        case GuideStep::ChooseBasket2: return basket.itemType == ItemType::Simple;
        case GuideStep::None:
        case GuideStep::FillGridFull:
        case GuideStep::NextLevel:
        case GuideStep::ChooseGrid4:
        case GuideStep::ChooseBasket3: return true;
        default: return false;
    }
}

// ClickTidy isn't among them, because tidying needs the compartment that was opened in
// ChooseGrid4.
bool GuideControl::AllowsClosing() const {
    return step == GuideStep::None || step == GuideStep::CloseGride || step == GuideStep::FillGridFull ||
           step == GuideStep::NextLevel || step == GuideStep::ChooseGrid4;
}

// ---- what the player has done

void GuideControl::OnDoorsOpened(const Args*) {
    if (!IsGuiding()) return;
    NextGuide();
    // Skips the request for a storage box if the level already has one: level 4 then goes on to
    // ChooseGrid4 at once.
    if (step == GuideStep::ClickStorage && RecordOfLevel(level).StorageNum > 0) NextGuide();
}

/// A level can end before its lesson does.
void GuideControl::OnSuccess(const Args*) { SetGuideStep(GuideStep::None); }

void GuideControl::OnGridOpened() {
    const GridEntity& grid = *Moves().curGridEntity.Get();
    for (const GuideStep choice : {GuideStep::ChooseGrid, GuideStep::ChooseGrid2, GuideStep::ChooseGrid3})
        if (step == choice) return NextGuide();
    // Empty compartments and the storage box may be opened in this step but don't complete it.
    if (step == GuideStep::ChooseGrid4 && !grid.isStorage && !grid.content.IsEmpty()) NextGuide();
}

void GuideControl::OnBasketChosen() {
    if (!Moves().selectedBasket) return;
    for (const GuideStep choice : {GuideStep::ChooseBasket, GuideStep::ChooseBasket2, GuideStep::ChooseBasket3})
        if (step == choice) return NextGuide();
}

void GuideControl::OnSwipeEnd() {
    const ClosetBoard& board = *Moves().Board();
    const auto fits = [&](const Ref<GridEntity>& grid) {
        return std::ranges::any_of(board.row.Baskets(), [&](const Ref<ItemGroupEntity>& basket) {
            return board.HasRoomFor(*grid.Get(), *basket.Get());
        });
    };
    // In the short lesson, this step lasts until nothing more fits into the compartment.
    const bool isFilling = step == GuideStep::PutItemSlider || step == GuideStep::PutItemSlider2;
    // With no compartment open this is false, so a filling step counts as finished.
    const bool hasRoom = Moves().curGridEntity && fits(Moves().curGridEntity);
    // NextGuide() changes the step, so the checks below see the new one and a single swipe can
    // finish several steps. In the long lesson, RecallSlider leads to ChooseBasket3, which ends at
    // once if a basket is still selected.
    if (isFilling && (!hasRoom || !ProcessControl::Instance().IsNewGuideStep())) NextGuide();
    if (step == GuideStep::RecallSlider) NextGuide();
    if (step == GuideStep::ChooseBasket3 && Moves().selectedBasket) NextGuide();
    if (step == GuideStep::FillGridFull && std::ranges::none_of(board.closet.Grids(), fits)) NextGuide();
}

}  // namespace sorting
