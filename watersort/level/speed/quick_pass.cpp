/*
 * Decides when the quick finish is unlocked, announced and running. While it runs, this code only
 * raises the pour speed of CupCtrl and tells its listeners through `onSwitched`. Each start is
 * matched by StopQuickPass, which brings back the speed the player likes.
 */
#include "watersort/level/speed/quick_pass.h"

#include "framework/screens/ui_module.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/level/tubes/cup_ctrl.h"
#include "watersort/player/levels/level_control.h"

#include <algorithm>
#include <utility>

namespace watersort {

void QuickPass::CheckIsUnlockQuickPass() const {
    LevelData& data = LevelControl::Instance().Data();
    if (!Features().openQuickPassLv || data.isAlreadyUnlockPassLv) return;
    // The level must be above the limit: with a limit of 10, level 11 unlocks it. The flag below
    // has no effect until then, as CheckQuickPassLvGuide tests the unlock first.
    data.isAlreadyUnlockPassLv = data.curleveIndex > Setting().QuickPassUnlockLevel;
    data.isFirstUnlockQucikPass = true;
}

bool QuickPass::IsOpenQuickPassLv() const {
    const LevelData& data = LevelControl::Instance().Data();
    return Features().openQuickPassLv && data.isAlreadyUnlockPassLv && data.isOpenQuickPassLv;
}

bool QuickPass::CheckQuickPassLvGuide() const {
    const LevelControl& levels = LevelControl::Instance();
    LevelData& data = levels.Data();
    const bool isOnPath = levels.CurLevelModelType == LevelModelType::NormalModel ||
                          levels.CurLevelModelType == LevelModelType::LipstickLevel;  // played between path levels
    if (!isOnPath || !Features().openQuickPassLv || !data.isAlreadyUnlockPassLv) return false;
    if (std::exchange(data.isFirstUnlockQucikPass, false)) {
        constexpr bool isOffer = true;
        UIModule::Open("QuickPassPopUI", Args(isOffer));
        return true;
    }
    // With an unlock level of 10 and a `quickGuideLvNum` of 5, level 12 with 2 wins off the path
    // gives 12 - 10 + 2 = 4, so the hint is shown. At 6 it no longer is.
    return IsHintPending() && data.curMaxLevelIndex == data.curleveIndex &&
           data.curleveIndex - Setting().QuickPassUnlockLevel + levelsWonOffPath <= Setting().quickGuideLvNum;
}

bool QuickPass::IsHintPending() const {
    const LevelData& data = LevelControl::Instance().Data();
    return Features().openQuickPassLv && data.isAlreadyUnlockPassLv && !data.isComQucikPassGuide;
}

void QuickPass::CheckCanPassLevelCom() {
    CupCtrl& board = CupCtrl::Instance();
    if (startQuickPass || !IsOpenQuickPassLv() || LevelControl::Instance().Endless() || board.IsLevelCom() ||
        !IsDecided(board.Tubes()))
        return;
    startQuickPass = true;
    quickPassTapNum = 0;
    // The larger value wins, so a player who already pours faster isn't slowed down.
    board.AddCupPushSpRatio(std::max(Setting().QuickPassAddRatio, board.likedSpeed));
    onSwitched();
}

void QuickPass::HurryQuickPass() {
    constexpr int patience = 2, faster = 2;
    CupCtrl& board = CupCtrl::Instance();
    // The speed is set anew from the same base, so taps after the third don't add up.
    if (startQuickPass && ++quickPassTapNum > patience)
        board.AddCupPushSpRatio(std::max(Setting().QuickPassAddRatio, board.likedSpeed) + faster);
}

void QuickPass::StopQuickPass() {
    if (!std::exchange(startQuickPass, false)) return;
    CupCtrl::Instance().ResetCupPushSpRatio();
    onSwitched();
}

}  // namespace watersort
