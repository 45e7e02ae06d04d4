#pragma once
#include "common/widgets/mid_layout.h"
#include "watersort/home/settlement/level_end_ui.h"
#include "watersort/home/settlement/rank_climb.h"
#include "watersort/home/settlement/task_banner.h"

namespace watersort {

/// The usual result screen of a won level. It also shows the player's rise in the ranks, and a completed task.
class GameSettleUI : public LevelEndUI {
private:
    void InitializeComponent() override;
    void OnCreate() override;
    void CloseBefore() override;
    void FitPanel() override;
    void OnEntered() override;

    void ChoosePanel();
    void ShowChampionGain();
    void OnGotoTaskClick();

    Ref<Object> objRankScroll, objCatEff, objChampionshipGet;
    Ref<Image> imgFrameBg;
    Ref<Text> texChampionGetNum;
    Ref<CircleListCtrlMono> objRankContent;

    RankClimb climb;
    TaskBanner banner;
    bool asksForRating = false;
};

}  // namespace watersort
