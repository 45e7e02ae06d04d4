#pragma once
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/notices/pop_ui_type.h"
#include "watersort/player/progress/level_manager.h"

#include <string>

namespace watersort {

/// The state that each side mode saves: references to fields of its own record.
struct SideModeState {
    bool& isUnlocked;
    SavedBoard& board;  ///< the unfinished level
};

/// Base class for modes beside the path. They are unlocked at a level of the path and announced at home. If the game is
/// closed during a level, the next start continues it. extras/drops/ is a complete example, and ARCHITECTURE.md
/// describes how to add a mode.
class SideMode : public LevelMode {
public:
    using LevelMode::LevelMode;

    /// Whether the player can enter the mode.
    bool IsAreadyUnlock() const { return IsOn() && State().isUnlocked; }
    /// Unlocks the mode. Called when the player has seen the announcement.
    void Unlock();
    void CheckModelUnlock() override;

    SavedBoard* KeptBoard() const override { return &State().board; }
    bool HasSavedBoard() const override { return IsOn() && LevelMode::HasSavedBoard(); }
    bool PaysForLevel(bool) const override { return true; }

protected:
    virtual SideModeState State() const = 0;
    /// Whether this build has the mode.
    virtual bool IsOn() const = 0;
    /// The level of the path that the player must pass to unlock the mode.
    virtual int LastLevelWithout() const = 0;
    /// The pop-up that announces the mode at home.
    virtual PopUIType Announcement() const = 0;
    /// The name of the mode in reports.
    virtual std::string ReportName() const = 0;
    void ReportModelStart() override;
};

}  // namespace watersort
