#pragma once
#include "common/base/single_class.h"
#include "watersort/level/guides/demo_board.h"

namespace watersort {

/// The subject of a demonstration.
enum class GuideAnimType { TapGuide, ThreeRatioGuide, QucikPassGuide, ComEffPreView };

/// Plays small demonstrations on a separate board. Meanwhile guides and checks of the level's board are suspended.
class ItemUseGuideUICtrl : public SingleClass<ItemUseGuideUICtrl> {
public:
    /// Plays a row of the table of demonstrations on the stage of a pop-up.
    void LoadGuideDataCups(Object& stage, int demo, GuideAnimType type);
    void ClosePropGuideUI();

private:
    Owned<DemoBoard> board;
};

}  // namespace watersort
