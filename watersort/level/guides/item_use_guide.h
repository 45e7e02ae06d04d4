#pragma once
#include "common/base/single_class.h"
#include "watersort/level/guides/demo_board.h"

namespace watersort {

/// What a demonstration shows.
enum class GuideAnimType { TapGuide, ThreeRatioGuide, QucikPassGuide, ComEffPreView };

/// Plays small demonstrations of props on a board of its own. Meanwhile the level's board is left in peace.
class ItemUseGuideUICtrl : public SingleClass<ItemUseGuideUICtrl> {
public:
    /// A row of the table of demonstrations, on the stage of a pop-up.
    void LoadGuideDataCups(Object& stage, int demo, GuideAnimType type);
    void ClosePropGuideUI();

private:
    Owned<DemoBoard> board;
};

}  // namespace watersort
