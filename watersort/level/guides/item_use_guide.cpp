/*
 * Owns the one demonstration board and keeps LevelControl::isDemoShown in step with it.
 * GuideControl::CheckGuide starts nothing while that flag is set.
 */
#include "watersort/level/guides/item_use_guide.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_control.h"

#include <fmt/format.h>

namespace watersort {

namespace {
float SpeedOf(GuideAnimType type) {
    constexpr float threeTimes = 3;
    if (type == GuideAnimType::ThreeRatioGuide) return threeTimes;
    return type == GuideAnimType::QucikPassGuide ? float(Setting().QuickPassAddRatio) : 1;
}
}  // namespace

void ItemUseGuideUICtrl::LoadGuideDataCups(Object& stage, int demo, GuideAnimType type) {
    // The old board goes first, so two never run together. If the row is missing, the flag stays
    // false and the level behind isn't held up.
    ClosePropGuideUI();
    const AnimaGuideConfig* show = TableOf<AnimaGuideConfig>().Find(demo);
    if (!show) return CLog::Error(fmt::format("AnimaGuideConfig has no row {}", demo));
    board.reset(new DemoBoard(stage, *show, type == GuideAnimType::TapGuide, SpeedOf(type)));
    LevelControl::Instance().isDemoShown = true;
}

void ItemUseGuideUICtrl::ClosePropGuideUI() {
    LevelControl::Instance().isDemoShown = false;
    board.reset();
}

}  // namespace watersort
