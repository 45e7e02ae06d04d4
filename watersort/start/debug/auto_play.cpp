#include "watersort/start/debug/auto_play.h"

#include "engine/core/task.h"
#include "framework/log/c_log.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/level/tubes/cup_ctrl.h"

#include <fmt/format.h>

#include <vector>

namespace watersort {

namespace {
/// Taps a random unfinished tube, or an empty one if possible while a tube is lifted. Does nothing with a single
/// unfinished tube, which has no useful target.
void TapByChance(CupCtrl& board) {
    const Vessel* held = board.CurSelectCupItem();
    std::vector<int> unfinished, empty;
    for (const auto& cup : board.Cups()) {
        const Tube& tube = board.TubeOf(*cup);
        if (tube.IsEmpty())
            empty.push_back(cup->Index());
        else if (!tube.IsFilled())
            unfinished.push_back(cup->Index());
    }
    if (unfinished.size() < 2) return;
    if (held) std::erase(unfinished, held->Index());
    const int cup = RandomHelper::Pick(held && !empty.empty() ? empty : unfinished);
    CLog::Log(fmt::format("RandomClickTwoCup：{}", cup));
    board.Tap(cup);
}

/// Uses a hint. If there is none left, the video for one counts as watched.
void FollowHint(TipItemControl& hint) {
    if (!hint.IsUnlock() || !hint.IsCanClickItem()) return;
    if (hint.CurHaveNum() == 0) hint.UseItemByAD();
    hint.Use();
}
}  // namespace

void AutoPlay::Updata(float, float) {
    const AdjustToolMono& tester = AdjustToolMono::Instance();
    MainFunUICtrl& level = MainFunUICtrl::Instance();
    const bool isWaiting = !level.View() || level.IsFullMask() || level.isStartRestart;
    if (tester.IsTipPassTest() && !isWaiting) FollowHint(level.tipItemControl);
    if (!tester.IsRandomPassTest() || isWaiting) {
        startTime = -1;
        return;
    }
    const double now = Frame::Current().time;
    if (startTime < 0) startTime = lookTime = now;
    if (now - lookTime > 1) {  // a level only checks itself at rest, and constant taps prevent that
        lookTime = now;
        level.CheckCurLevelIsHaveWay();
    }
    if (now - startTime < tester.randomPassLevelMaxTime) return TapByChance(CupCtrl::Instance());
    startTime = -1;
    level.RestartLevel({}, false);
}

}  // namespace watersort
