#pragma once
#include "common/base/single_class.h"
#include "watersort/level/guides/demo_board.h"

namespace watersort {

/// What a demonstration explains: the tap prop, the tripled pour speed, the quick finish, or a completion effect.
enum class GuideAnimType { TapGuide, ThreeRatioGuide, QucikPassGuide, ComEffPreView };

/// Plays demonstrations on a small board in a pop-up. Meanwhile the level behind it starts no guides and doesn't check
/// whether it can still be won.
class ItemUseGuideUICtrl : public SingleClass<ItemUseGuideUICtrl> {
public:
    /// Starts the demonstration with the id `demo` in AnimaGuideConfig, inside `stage`. Logs an error if the table has
    /// no such row.
    void LoadGuideDataCups(Object& stage, int demo, GuideAnimType type);
    void ClosePropGuideUI();

private:
    Owned<DemoBoard> board;
};

}  // namespace watersort
