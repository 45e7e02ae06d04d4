#pragma once
#include "watersort/player/levels/level_mode.h"

namespace watersort {

/// The numbered path, which never ends: after the last row of its table, it goes back to an earlier one
/// (Setting().cirStartLevel), with other colours.
class NormalLevelControl : public LevelMode {
public:
    NormalLevelControl() : LevelMode(LevelModelType::NormalModel) {}
    static NormalLevelControl& Instance();
    void OnInit() override;

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override;
    int CurCirMixParam() const override;
    bool IsMaskLevel() const override;
    std::string_view Screen() const override;
    SavedBoard* KeptBoard() const override;
    bool HasSavedBoard() const override;
    std::string Subtitle() const override;

    /// Returns the table row of any level of the path, even if the player hasn't reached it yet.
    const LevelConfig* GetRealLvConfig(int level) const;

    /// Interrupts the level to play another mode. The next EnterModel() continues with the same board.
    void RecordCurLevelData();

private:
    void ReportModelStart() override;

    LevelTable dicLevel;
};

}  // namespace watersort
