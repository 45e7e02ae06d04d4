#pragma once
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/notices/pop_ui_type.h"
#include "watersort/player/progress/level_manager.h"

#include <string>

namespace watersort {

/// What every mode beside the path remembers; fields of its own record.
struct SideModeState {
    bool& isUnlocked;
    SavedBoard& board;  ///< while one of its levels is played
};

/// A mode beside the path. It opens at a level, is announced at home and stays from then on. Whatever ends the game
/// within one of its levels, the next run goes on there. The one in extras/drops/ shows all that belongs to one, and
/// ARCHITECTURE.md how it gets into the game.
class SideMode : public LevelMode {
public:
    using LevelMode::LevelMode;

    /// The player can enter it.
    bool IsAreadyUnlock() const { return IsOn() && State().isUnlocked; }
    /// He was told so.
    void Unlock();
    void CheckModelUnlock() override;

    SavedBoard* KeptBoard() const override { return &State().board; }
    bool HasSavedBoard() const override { return IsOn() && LevelMode::HasSavedBoard(); }
    bool PaysForLevel(bool) const override { return true; }

protected:
    virtual SideModeState State() const = 0;
    /// Its switch.
    virtual bool IsOn() const = 0;
    /// The last level of the path without it.
    virtual int LastLevelWithout() const = 0;
    /// Tells the player at home that it is there.
    virtual PopUIType Announcement() const = 0;
    /// Under which reports know it.
    virtual std::string ReportName() const = 0;
    void ReportModelStart() override;
};

}  // namespace watersort
