#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/placing/move_control.h"
#include "sorting/player/progress/level_data.h"

namespace sorting {

/// The steps of the lessons. Their names are those of the statistics.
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

/// Runs the lessons. Usually there are three short ones: the first level shows how to put things away, the second how
/// to take them out, and the fourth the storage box and tidying. Otherwise the first level has a long one, and the
/// second shows how to scroll the baskets. The next step follows once the player has done the current one.
class GuideControl : public ControlBase<GuideControl>, public IControl {
public:
    void OnInit() override;

    /// Whether a level begins with a lesson.
    static bool HasLesson(int level);
    /// Starts the lesson of a level, if it has one.
    void Check(int newLevel);

    bool IsGuiding() const { return step != GuideStep::None; }
    GuideStep Step() const { return step; }
    /// Whether the player has been shown a step, or has skipped its lesson.
    bool HasBeenShown(GuideStep what) const;

    void NextGuide();
    /// Replaces the current step. Also works in a level without a lesson.
    void SetGuideStep(GuideStep other);
    /// Completes a step, if it is the current one.
    void Done(GuideStep what) {
        if (step == what) NextGuide();
    }
    /// Whether the open compartment may be closed now.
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
    size_t stepsDone = 0;  ///< in the current lesson
    int level = 0;
};

}  // namespace sorting
