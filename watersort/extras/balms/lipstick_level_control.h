#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/board/step.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/levels/saved_board.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// Saved state of the lip balm series, with the board of its current level.
struct LipstickLevelData : SavedBoard {
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< the day of this data, in ms
    bool isAreadyUnlock = false;
    bool isAlreadyStart = false;              ///< a series is in progress
    int curLevelIndex = 1;                    ///< number of its current level, from 1
    std::vector<int> curLevelIndexs;          ///< table rows of its levels
    std::vector<int> normalLevelIndex_today;  ///< levels of the path in which a series was offered today
    int todayComLevelNum = 0;                 ///< levels won on the path since the last offer
    int todayStartNum = 0;                    ///< number of offers today
    int quickPassShowOff = 0;                 ///< levels won before the player found the quick finish
    bool isBoardWaiting = false;              ///< the player is back on the path, so the board isn't resumed at startup
};
DESCRIBE(LipstickLevelData, levelDataStr, stepRecoder, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, isAreadyUnlock,
         isAlreadyStart, curLevelIndex, curLevelIndexs, normalLevelIndex_today, todayComLevelNum, todayStartNum,
         quickPassShowOff, level, curStep, isTapReady, isBoardWaiting)

class LipstickLevelManager : public RecordManager<LipstickLevelData> {
public:
    LipstickLevelManager() : RecordManager("LipstickLevelManager") {}
};

/// The lip balm series: a few levels beside the path, offered from time to time during a level of the path. Until the
/// end of the day the player can switch between both, and both boards are kept.
class LipstickLevelControl : public LevelMode {
public:
    LipstickLevelControl()
        : LevelMode(LevelModelType::LipstickLevel,
                    {.hasOwnExit = true, .won = "GameSettle_LipstickUI", .leave = "Close_Back"}) {}
    static LipstickLevelControl& Instance();
    void OnInit() override;

    /// Whether a series is in progress.
    bool IsAlreadyStart() const;
    /// Number of the next level of the series, from 1, and number of all its levels.
    int CurLevelIndex() const { return Data().curLevelIndex; }
    int LevelNum() const { return int(Data().curLevelIndexs.size()); }
    /// Enters the series from a level of the path, whose board is kept.
    void EnterFromPath();

    // ---- a level is won

    struct Won {
        int slot = 0;  ///< the balm's place in the box, from 1
        int coins = 0;
        int boxCoins = 0;  ///< for a full box
        int slots = 0;

        bool IsBoxFull() const { return slot >= slots; }
    };
    /// Marks the level as won and pays all its coins.
    Won BookLevel();

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override { return 710000 + CurLevelIndex(); }
    SavedBoard* KeptBoard() const override { return &Data(); }
    bool HasSavedBoard() const override;
    void ExitModel(LevelExit exit, bool levelUp) override;

private:
    static LipstickLevelData& Data();
    void ReportModelStart() override;
    void OnLevelBooked();
    void OnLevelReady();
    void OnPour(const Step& step);
    void OnUndone();
    /// Resets the offers and ends the series if a new day has begun.
    void CheckOverDay();
    void ResetTodayData();
    void CheckModelStart();
    void StartSeries();

    LazyLevelTable levels{LevelConfigType::LipstickLevelConfig};
    int stepCount = 0;  ///< pours on the path since the last offer, or since the day began
};

}  // namespace watersort
