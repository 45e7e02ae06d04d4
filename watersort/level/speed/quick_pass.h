#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/watersort.h"

namespace watersort {

/// The quick finish: a board whose solution is obvious finishes itself. Players unlock it on the path and switch it on
/// in the settings.
class QuickPass : public SingleClass<QuickPass> {
public:
    bool startQuickPass = false;  ///< whether the level is finishing itself
    /// Called when the quick finish has started or ended.
    Handlers<> onSwitched;

    /// Unlocks the quick finish if the player has come far enough.
    void CheckIsUnlockQuickPass() const;
    bool IsOpenQuickPassLv() const;
    /// Whether to show the player where the quick finish is switched on. The first time, this opens a pop-up that
    /// explains it.
    bool CheckQuickPassLvGuide() const;
    /// Whether the quick finish is unlocked, but the player hasn't found it in the settings yet.
    bool IsHintPending() const;
    int levelsWonOffPath = 0;  ///< these also count towards the end of the hint

    /// Starts the quick finish if the rest of the level is obvious.
    void CheckCanPassLevelCom();
    /// Makes the quick finish faster after some taps of the player.
    void HurryQuickPass();
    void StopQuickPass();

private:
    int quickPassTapNum = 0;
};

}  // namespace watersort
