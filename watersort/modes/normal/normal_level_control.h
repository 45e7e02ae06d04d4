#pragma once
#include "watersort/modes/level_mode.h"

namespace watersort {

/// The numbered path, which never ends: behind the last row of its table it begins again at a later one, in other
/// colours.
class NormalLevelControl : public LevelMode {
public:
    NormalLevelControl() : LevelMode(LevelModelType::NormalModel) {}
    void OnInit() override;

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override;
    int CurCirMixParam() const override;
    bool IsMaskLevel() const override;
    std::optional<Board> TakeSavedBoard() override { return std::exchange(snapshot, std::nullopt); }
    void ExitModel(bool backHome, bool levelUp) override;

    /// The row of any level of the path, also of one to come.
    const LevelConfig* GetRealLvConfig(int level) const;

    /// Keeps the board with its steps while another mode is played in between; the next entry goes on there.
    void RecordCurLevelData();

private:
    LevelTable dicLevel;
    std::optional<Board> snapshot;
};

}  // namespace watersort
