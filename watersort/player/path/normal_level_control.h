#pragma once
#include "watersort/player/levels/level_mode.h"

namespace watersort {

/// The numbered path, which never ends: behind the last row of its table it begins again at a later one, in other
/// colours.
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

    /// The row of any level of the path, also of one to come.
    const LevelConfig* GetRealLvConfig(int level) const;

    /// Another mode is played in between; the next entry goes on with the present board.
    void RecordCurLevelData();

private:
    void ReportModelStart() override;

    LevelTable dicLevel;
};

}  // namespace watersort
