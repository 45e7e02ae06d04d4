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

    /// Unlocks the quick finish if the player has passed SettingConfig::QuickPassUnlockLevel.
    void CheckIsUnlockQuickPass() const;
    bool IsOpenQuickPassLv() const;
    /// Called when a level starts. Returns whether to show the player where the quick finish is switched on. The first
    /// time, also opens a pop-up that explains it.
    bool CheckQuickPassLvGuide() const;
    /// Whether the quick finish is unlocked, but the player hasn't found it in the settings yet.
    bool IsHintPending() const;
    int levelsWonOffPath = 0;  ///< levels won outside the path; they shorten the time for which the hint is shown

    /// Starts the quick finish if the player has switched it on and the rest of the level is obvious.
    void CheckCanPassLevelCom();
    /// Called when the player taps during the quick finish. From the third tap on, it runs faster.
    void HurryQuickPass();
    void StopQuickPass();

private:
    int quickPassTapNum = 0;
};

}  // namespace watersort
