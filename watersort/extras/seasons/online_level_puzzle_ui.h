#pragma once
#include "engine/ui/text.h"
#include "watersort/base/screens/utility_pop_ui_base.h"
#include "watersort/extras/seasons/mv_block_item.h"
#include "watersort/extras/seasons/online_level_ctrl.h"

#include <vector>

namespace watersort {

/// Pop-up with the pictures of a season, one at a time. The player chooses a level by tapping one of the pieces that
/// still cover the picture.
class OnlineLevelPuzzleUI : public UtilityPopUIBase {
    void InitializeComponent() override;
    void OnCreate() override;
    void AfterOpenAnim() override;
    void CloseBefore() override;

    int StartingChapter(int wonLevel) const;
    void ShowChapter(int index);
    void MakePieces();
    void MakeDots();
    Task<> RefreshTime();

    void ChooseLevel(int level);
    void TurnPage(int step);
    void ShowByDot(int index);
    void Start();
    void GoToCollection();

    std::vector<OnlineALevelCtrl::Chapter> chapters;
    int curChapterIndex = 0;
    int uncovered = 0;  ///< the level that was just won, until its piece is removed
    Ref<BlockTexture> forms;
    Ref<Object> objSelectTab;
    Ref<Text> texTime;
    std::vector<Owned<MVBlockItem>> pieces;
};

}  // namespace watersort
