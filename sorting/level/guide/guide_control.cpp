#include "sorting/level/guide/guide_control.h"

#include "sorting/base/switches/process_control.h"

#include <algorithm>

namespace sorting {

namespace {

/// The steps from `before` to `end` without these two. They begin when the doors open, the first lesson with them shut.
struct Lesson {
    int level;
    GuideStep before, end;
    bool LevelData::* isOver;
};
constexpr Lesson lessons[] = {
    {1, GuideStep::None, GuideStep::FirstLevelGuideFinish, &LevelData::firstLevelGuide},
    {2, GuideStep::FirstLevelGuideFinish, GuideStep::SeconedLevelGuideFinish, &LevelData::secondLevelGuide},
    {4, GuideStep::SeconedLevelGuideFinish, GuideStep::ThirdLevelGuideFinish, &LevelData::thirdLevelGuide},
};

const Lesson* LessonOf(int level) {
    const auto found = std::ranges::find(lessons, level, &Lesson::level);
    return found == std::end(lessons) || Progress().*found->isOver ? nullptr : found;
}

GuideStep After(GuideStep step) { return GuideStep(int(step) + 1); }

MoveControl& Moves() { return MoveControl::Instance(); }

}  // namespace

void GuideControl::OnInit() {
    MoveControl& moves = Moves();
    moves.allowsGrid = [this](const GridEntity& grid) { return AllowsGrid(grid); };
    moves.allowsBasket = [this](const ItemGroupEntity& basket) { return AllowsBasket(basket); };
    moves.onDoorsOpened.Add(Bind<&GuideControl::OnDoorsOpened>(this));
    moves.onGridOpened.Add(Bind<&GuideControl::OnGridOpened>(this));
    moves.onBasketChosen.Add(Bind<&GuideControl::OnBasketChosen>(this));
    moves.onSwipeEnd.Add(Bind<&GuideControl::OnSwipeEnd>(this));
}

bool GuideControl::HasLesson(int level) { return LessonOf(level) != nullptr; }

void GuideControl::Check(int level) {
    const Lesson* lesson = LessonOf(level);
    step = !lesson ? GuideStep::None : lesson->before == GuideStep::None ? GuideStep::ClickGuide : lesson->before;
    onStep();
}

bool GuideControl::Knows(GuideStep what) const {
    if (IsGuiding()) return step >= what;
    return std::ranges::all_of(
        lessons, [&](const Lesson& lesson) { return what <= lesson.before || Progress().*lesson.isOver; });
}

void GuideControl::NextGuide() {
    step = After(step);
    for (const Lesson& lesson : lessons)
        if (step == lesson.end) {
            Progress().*lesson.isOver = true;
            step = GuideStep::None;
            DataManagerPool::Instance().SaveSoon();
        }
    onStep();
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
        case GuideStep::ChooseGrid4: return true;
        default: return false;
    }
}

bool GuideControl::AllowsClosing() const {
    return step == GuideStep::None || step == GuideStep::CloseGride || step == GuideStep::FillGridFull ||
           step == GuideStep::NextLevel || step == GuideStep::ChooseGrid4;
}

// ---- what the player has done

void GuideControl::OnDoorsOpened() {
    if (!IsGuiding()) return;
    NextGuide();
    const PerLevelData& level = Progress().perLevelDataDic[std::to_string(Progress().CurrentLevel)];
    if (step == GuideStep::ClickStorage && level.StorageNum > 0) NextGuide();
}

void GuideControl::OnGridOpened() {
    const GridEntity& grid = *Moves().curGridEntity;
    for (const GuideStep choice : {GuideStep::ChooseGrid, GuideStep::ChooseGrid2, GuideStep::ChooseGrid3})
        if (step == choice) return NextGuide();
    if (step == GuideStep::ChooseGrid4 && !grid.isStorage && !grid.content.IsEmpty()) NextGuide();
}

void GuideControl::OnBasketChosen() {
    if (!Moves().selectedBasket) return;
    if (step == GuideStep::ChooseBasket || step == GuideStep::ChooseBasket2) NextGuide();
}

void GuideControl::OnSwipeEnd() {
    if (step == GuideStep::PutItemSlider || step == GuideStep::PutItemSlider2 || step == GuideStep::RecallSlider)
        NextGuide();
    const GridEntity* grid = Moves().curGridEntity;
    if (step != GuideStep::FillGridFull || !grid) return;
    const ClosetBoard& board = *Moves().Board();
    const bool hasRoom = std::ranges::any_of(
        board.row.Baskets(), [&](const ItemGroupEntity* basket) { return board.HasRoomFor(*grid, *basket); });
    if (!hasRoom || board.score.IsFull()) NextGuide();
}

}  // namespace sorting
