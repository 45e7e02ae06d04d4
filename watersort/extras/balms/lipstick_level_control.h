#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/board/step.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/player/levels/level_mode.h"
#include "watersort/player/levels/saved_board.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// With the board of the present level.
struct LipstickLevelData : SavedBoard {
    int64_t getDayLimitTimeSpam_Max = 0, getDayLimitTimeSpam_Min = 0;  ///< the day of all this, in ms
    bool isAreadyUnlock = false;
    bool isAlreadyStart = false;              ///< a series runs
    int curLevelIndex = 1;                    ///< which of its levels
    std::vector<int> curLevelIndexs;          ///< their rows in the table
    std::vector<int> normalLevelIndex_today;  ///< levels of the path in which a series was offered
    int todayComLevelNum = 0;                 ///< levels of the path since the last offer
    int todayStartNum = 0;                    ///< offers
    int quickPassShowOff = 0;                 ///< levels won while the player still had to find the quick finish
    bool isBoardWaiting = false;              ///< while the player is back on the path
};
DESCRIBE(LipstickLevelData, levelDataStr, stepRecoder, getDayLimitTimeSpam_Max, getDayLimitTimeSpam_Min, isAreadyUnlock,
         isAlreadyStart, curLevelIndex, curLevelIndexs, normalLevelIndex_today, todayComLevelNum, todayStartNum,
         quickPassShowOff, level, curStep, isTapReady, isBoardWaiting)

class LipstickLevelManager : public RecordManager<LipstickLevelData> {
public:
    LipstickLevelManager() : RecordManager("LipstickLevelManager") {}
};

/// The lip balm series: a few levels beside the path, offered now and then as one of the path's levels begins. The
/// player may go there and back until the day is over; both boards wait for him.
class LipstickLevelControl : public LevelMode {
public:
    LipstickLevelControl()
        : LevelMode(LevelModelType::LipstickLevel,
                    {.hasOwnDoor = true, .won = "GameSettle_LipstickUI", .leave = "Close_Back"}) {}
    static LipstickLevelControl& Instance();
    void OnInit() override;

    /// A series waits to be played on.
    bool IsAlreadyStart() const;
    /// Which of its levels comes next, from 1, and how many there are.
    int CurLevelIndex() const { return Data().curLevelIndex; }
    int LevelNum() const { return int(Data().curLevelIndexs.size()); }
    /// From a level of the path, which waits.
    void EnterFromPath();

    // ---- a level is won

    struct Won {
        int slot = 0;  ///< the balm's place in the box, from 1
        int coins = 0;
        int boxCoins = 0;  ///< 0: the box isn't full yet
        int slots = 0;
    };
    /// Books it, with all its coins.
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
    /// The offers of a new day begin.
    void CheckOverDay();
    void ResetTodayData();
    void CheckModelStart();
    void StartSeries();

    LateLevels levels{LevelConfigType::LipstickLevelConfig};
    int stepCount = 0;  ///< pours on the path since the last offer, or since the day began
};

}  // namespace watersort
