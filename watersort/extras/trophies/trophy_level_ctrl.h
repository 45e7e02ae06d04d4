#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/extras/trophies/trophy_calendar.h"
#include "watersort/player/levels/side_mode.h"

namespace watersort {

struct TropyLevelData : TrophyDays {
    bool isAreadyUnlock = false;
    std::vector<int> startDate{0, 0, 0};  ///< unused
    bool havePopUnlockPopUI = false;      ///< the player has seen the announcement
    bool haveComGuide = false;            ///< the player has been shown how the calendar works
    SavedBoard board;
    TrophyDay played;             ///< the level that is played or was played last
    bool hasFilledMonth = false;  ///< the last level has filled its month, and the trophy hasn't been shown yet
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
    /// Returns the day of the calendar whose level was played last, or 0 if none was played today.
    Day LastPlayed() const { return ReadDate(Data().curLevelDate) == Today() ? Data().played.day : 0; }
    void Play(Day day);
    /// Returns the month that the player has just completed, or nothing if there is none. Returns each month only once.
    std::optional<Month> TakeFullMonth();

    void OnAnnounced();
    /// Whether the player still has to be shown how the calendar works.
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
    /// Returns the page of the home screen to which the player returns: that of the calendar if the build has one,
    /// otherwise the main page, where the calendar opens as a pop-up.
    PageType HomePage() const override;
    void OnLeave() override;

private:
    static TropyLevelData& Data();

    LazyLevelTable levels{LevelConfigType::TrophyLevelConfig};
};

}  // namespace watersort
