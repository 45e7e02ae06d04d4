#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/placing/move_control.h"
#include "sorting/player/progress/level_data.h"

namespace sorting {

/// Steps of the tutorial. Each lesson consists of some of them, in its own order.
enum class GuideStep {
    None,
    ClickGuide,
    ChooseGrid,
    ChooseBasket,
    PutItemSlider,
    CloseGride,
    ChooseGrid2,
    ChooseBasket2,
    PutItemSlider2,
    FillGridFull,
    NextLevel,
    FirstLevelGuideFinish,
    ChooseGrid3,
    Recall,
    RecallSlider,
    SeconedLevelGuideFinish,
    ClickStorage,
    ChooseGrid4,
    ClickTidy,
    ThirdLevelGuideFinish,
    ChooseBasket3,
    BacketSlider,
};

/// Runs the tutorial. It has three short lessons: level 1 shows how to put things away, level 2 how to take them out,
/// and level 4 the storage box and tidying. If ProcessControl::IsNewGuideStep() is false, level 1 has a long lesson
/// instead, and level 2 shows how to scroll the baskets. Each step lasts until the player has done it.
class GuideControl : public ControlBase<GuideControl>, public IControl {
public:
    void OnInit() override;

    /// Whether a level begins with a tutorial lesson that the player hasn't completed yet.
    static bool HasLesson(int level);
    /// Starts the tutorial lesson of a level, if it has one. Called when the level has been built.
    void Check(int newLevel);

    bool IsGuiding() const { return step != GuideStep::None; }
    GuideStep Step() const { return step; }
    /// Whether the tutorial has already shown this step to the player, or the player is past the level that shows it.
    bool HasBeenShown(GuideStep what) const;

    void NextGuide();
    /// Jumps to a step of the tutorial, even in a level without a lesson.
    void SetGuideStep(GuideStep other);
    /// Called when the player has done what a step asks for. Continues with the next step if this is the current one.
    void Done(GuideStep what) {
        if (step == what) NextGuide();
    }
    /// Whether the tutorial currently allows the player to close the open compartment.
    bool AllowsClosing() const;

private:
    bool AllowsGrid(const GridEntity& grid) const;
    bool AllowsBasket(const ItemGroupEntity& basket) const;
    void OnDoorsOpened(const Args*);
    void OnSuccess(const Args*);
    void OnGridOpened();
    void OnBasketChosen();
    void OnSwipeEnd();

    GuideStep step = GuideStep::None;
    size_t stepsDone = 0;  ///< number of completed steps in the current lesson
    int level = 0;
};

}  // namespace sorting
