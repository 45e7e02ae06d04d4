#pragma once
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/notices/pop_ui_type.h"

namespace watersort {

/// What every mode beside the path remembers; a field of its own record.
struct SideModeState {
    bool isUnlocked = false;
    SavedBoard board;  ///< while one of its levels is played
};
DESCRIBE(SideModeState, isUnlocked, board)

/// A mode beside the path. It opens at a level, is announced at home and stays from then on. Whatever ends the game
/// within one of its levels, the next run goes on there.
///
///     EndgameLevelControl::EndgameLevelControl()
///         : SideMode(LevelModelType::EndgameLevel,
///                    {&CurProcessData::isOpenEndgameLevelModel, &SettingConfig::endgameUnlockLv,
///                     announcement, &SettingConfig::EndgameModelName}) {}
///     SideModeState& EndgameLevelControl::State() const { return Data().mode; }
///
/// That is the mode in extras/drops/. ARCHITECTURE.md tells what else belongs to a new one.
class SideMode : public LevelMode {
public:
    struct Opening {
        bool CurProcessData::* isOn;  ///< its switch
        int SettingConfig::* level;   ///< the last one without it
        PopUIType announcement;
        std::string SettingConfig::* reportName;
    };
    SideMode(LevelModelType type, const Opening& opening) : LevelMode(type), opening(opening) {}

    /// The player can enter it.
    bool IsAreadyUnlock() const { return IsOn() && State().isUnlocked; }
    /// He was told so.
    void Unlock();
    void CheckModelUnlock() override;

    SavedBoard* KeptBoard() const override { return &State().board; }
    bool HasSavedBoard() const override { return IsOn() && LevelMode::HasSavedBoard(); }
    bool HasRanks() const override { return false; }

protected:
    virtual SideModeState& State() const = 0;
    void ReportModelStart() override;
    virtual bool IsOn() const { return Features().*opening.isOn; }
    /// Of the path, as far as the player has come.
    static int ReachedLevel();

private:
    const Opening opening;
};

}  // namespace watersort
