#pragma once
#include "common/base/single_class.h"
#include "engine/core/handlers.h"
#include "watersort/watersort.h"

namespace watersort {

/// A board that needs no more thinking finishes itself, for players who have come far enough and have switched that on.
class QuickPass : public SingleClass<QuickPass> {
public:
    bool startQuickPass = false;  ///< it is at work
    /// It has begun, or has ended.
    Handlers<> onSwitched;

    /// The player may have come far enough.
    void CheckIsUnlockQuickPass() const;
    bool IsOpenQuickPassLv() const;
    /// Whether the player is to be shown where it is switched on. The first time a pop-up shows what it does.
    bool CheckQuickPassLvGuide() const;
    /// It is there, and he has not followed that hint yet.
    bool IsToBeFound() const;
    int levelsBeside = 0;  ///< levels off the path in which he might have; they count like those on it

    /// Lets it begin when the board is that far.
    void CheckCanPassLevelCom();
    /// The player taps meanwhile: it is to go faster.
    void HurryQuickPass();
    void StopQuickPass();

private:
    int quickPassTapNum = 0;
};

}  // namespace watersort
