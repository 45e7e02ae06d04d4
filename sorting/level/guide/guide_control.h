#pragma once
#include "framework/controllers/control_base.h"
#include "sorting/level/placing/move_control.h"
#include "sorting/player/progress/level_data.h"

namespace sorting {

/// What a lesson asks for. The names are those of the statistics.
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

/// Three short lessons: the first level shows how things are put away, the second how they are taken out again, the
/// fourth the storage box and tidying. Or else a long one in the first level, and the second shows that the baskets can
/// be moved. Each step goes on by itself once the player has done what it asks for.
class GuideControl : public ControlBase<GuideControl>, public IControl {
public:
    void OnInit() override;

    /// Whether a level begins with a lesson.
    static bool HasLesson(int level);
    /// Begins that of the level, if there is one.
    void Check(int newLevel);

    bool IsGuiding() const { return step != GuideStep::None; }
    GuideStep Step() const { return step; }
    /// No lesson has that step still before it.
    bool Knows(GuideStep what) const;

    void NextGuide();
    /// Asks for another step in place of this one, also where there is no lesson.
    void SetGuideStep(GuideStep other);
    /// Only if that step is the one that runs.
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
    size_t stepsDone = 0;  ///< of the lesson
    int level = 0;
};

}  // namespace sorting
