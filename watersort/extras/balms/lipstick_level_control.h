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
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< end and start of this data's day, in ms
    bool isAreadyUnlock = false;
    bool isAlreadyStart = false;              ///< whether a series is in progress
    int curLevelIndex = 1;                    ///< number of the current level in the series, from 1
    std::vector<int> curLevelIndexs;          ///< table rows of the levels in the series
    std::vector<int> normalLevelIndex_today;  ///< levels of the main path in which a series was offered today
    int todayComLevelNum = 0;                 ///< levels won on the main path since the last offer of a series
    int todayStartNum = 0;                    ///< how often a series was offered today
    int quickPassShowOff = 0;                 ///< levels of the series won before the player found the quick finish
    bool isBoardWaiting = false;  ///< the player is back on the main path, so the board isn't resumed at startup
};
DESCRIBE(LipstickLevelData, levelDataStr, stepRecoder, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, isAreadyUnlock,
         isAlreadyStart, curLevelIndex, curLevelIndexs, normalLevelIndex_today, todayComLevelNum, todayStartNum,
         quickPassShowOff, level, curStep, isTapReady, isBoardWaiting)

class LipstickLevelManager : public RecordManager<LipstickLevelData> {
public:
    LipstickLevelManager() : RecordManager("LipstickLevelManager") {}
};

/// The lip balm series: a few extra levels, offered from time to time during a level of the main path. Until the end of
/// the day the player can switch between the two, and both boards are kept.
class LipstickLevelControl : public LevelMode {
public:
    LipstickLevelControl()
        : LevelMode(LevelModelType::LipstickLevel,
                    {.hasOwnExit = true, .won = "GameSettle_LipstickUI", .leave = "Close_Back"}) {}
    static LipstickLevelControl& Instance();
    void OnInit() override;

    /// Whether a lip balm series is in progress.
    bool IsAlreadyStart() const;
    /// Returns the number of the next level in the series, from 1. LevelNum() returns how many levels the series has.
    int CurLevelIndex() const { return Data().curLevelIndex; }
    int LevelNum() const { return int(Data().curLevelIndexs.size()); }
    /// Switches from the current level of the main path to the series. The board of the main path is kept.
    void EnterFromPath();

    // ---- a level is won

    struct Won {
        int slot = 0;  ///< place of the new balm in the box, from 1
        int coins = 0;
        int boxCoins = 0;  ///< extra coins if the box is full, otherwise 0
        int slots = 0;

        bool IsBoxFull() const { return slot >= slots; }
    };
    /// Marks the current level of the series as won, pays all its coins, and returns what the player has won.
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
    /// Resets the offers of the series and ends the current one if a new day has begun.
    void CheckOverDay();
    void ResetTodayData();
    void CheckModelStart();
    void StartSeries();

    LazyLevelTable levels{LevelConfigType::LipstickLevelConfig};
    int stepCount = 0;  ///< pours on the main path since the last offer, or since the day began
};

}  // namespace watersort
