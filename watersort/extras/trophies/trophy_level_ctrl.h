#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/extras/trophies/trophy_calendar.h"
#include "watersort/player/levels/side_mode.h"

namespace watersort {

struct TropyLevelData : TrophyDays {
    bool isAreadyUnlock = false;
    std::vector<int> startDate{0, 0, 0};  ///< nothing reads it
    bool havePopUnlockPopUI = false;      ///< the player was told that it is there
    bool haveComGuide = false;            ///< and how it works
    SavedBoard board;
    TrophyDay played;             ///< the present level
    bool hasFilledMonth = false;  ///< with the last level; he has not seen its trophy yet
};
DESCRIBE(TropyLevelData, isAreadyUnlock, curLevelDate, startDate, alreadyUnlockDataInfos, alreadyComDataInfos,
         curAlreadyComLevelIndexs, curCirMixParam_Noraml, curCirMixParam_Fif, curCirMixParam_mul, lastSpecialLevelT,
         havePopUnlockPopUI, haveComGuide, board, played, hasFilledMonth)

class TrophyLevelManager : public RecordManager<TropyLevelData> {
public:
    TrophyLevelManager() : RecordManager("TrophyLevelManager") {}
};

/// The calendar: a level for each day, also for those that were missed, and a trophy for each full month.
class TrophyLevelCtrl : public SideMode {
public:
    TrophyLevelCtrl();
    static TrophyLevelCtrl& Instance();

    TrophyCalendar Calendar() const { return TrophyCalendar(Data()); }
    /// Of the last level that was played today; 0: none was.
    Day LastPlayed() const { return ReadDate(Data().curLevelDate) == Today() ? Data().played.day : 0; }
    void Play(Day day);
    /// The month that the player has just filled, once.
    std::optional<Month> TakeFullMonth();

    void OnAnnounced();
    /// He has not been shown yet how it works.
    bool IsGuided() const { return IsAreadyUnlock() && !Data().haveComGuide; }
    void EndGuide();

    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(Data().played.level); }
    int GetLevelReportIndex() const override;
    int CurCirMixParam() const override { return Data().played.cycle; }
    bool IsMaskLevel() const override { return Data().played.kind == DiffType::Mask; }
    void ComOneLevel() override;

protected:
    SideModeState State() const override { return {Data().isAreadyUnlock, Data().board}; }
    bool IsOn() const override { return Features().isOpenTrophyChall || Features().isOpenTrophyChall_N; }
    int LastLevelWithout() const override { return Setting().TrophyLevelUnlockLv; }
    PopUIType Announcement() const override { return {32, "TrophyChallUnlockPopUI"}; }
    std::string ReportName() const override { return Setting().TrophyChallModelName; }
    /// The calendar is a page of its own, or a window that opens at home.
    PageType HomePage() const override;
    void OnLeave() override;

private:
    static TropyLevelData& Data();

    LateLevels levels{LevelConfigType::TrophyLevelConfig};
};

}  // namespace watersort
