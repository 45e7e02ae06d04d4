#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/extras/seasons/season_calendar.h"
#include "watersort/extras/seasons/season_levels.h"
#include "watersort/player/levels/side_mode.h"
#include "watersort/player/rewards/reward_mv_puzzle_show.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace watersort {

inline constexpr PopUIType newSeason{33, "OnlineLevelStartUI", "OnlineLevelUI", [] { return Args(false); }};

/// A finished picture in the player's collection, saved as "Picture_03-3-Season_Spring-2026/3/15".
struct SeasonPicture {
    std::string murvaleNameKey;
    int showTexNameIndex = 0;
    std::string acticityNameKey;
    int year = 0, month = 0, day = 0;  ///< when it was finished

    std::string RecordGetInfo() const;
    static SeasonPicture Read(std::string_view text);
    /// Returns the date on which the picture was finished, like "2026.06.18".
    std::string GetDayStr_Dot() const;
};

struct OnlineALevelData {
    int curLevelIndex = 1;  ///< number of the selected level, from 1
    bool isAlreadyUnlock = false;

    // The state of the season when its phase last changed. RefreshSeason() determines it again before each use.
    bool isFirstPre = true;
    Season::Phase curDairlyState = Season::Phase::Hidden;
    int curTimeDown = 0;
    int64_t exitTimeSpan = 0;

    std::vector<std::string> curlevelIndexs;  ///< the levels of this season, written by WriteSeasonLevel
    bool haveFirstPopStartUI = false, haveShowGuide = false;  ///< announcement and guide of this season were shown
    std::vector<std::string> curComLevelIndexs;               ///< won levels of this season, as in curlevelIndexs
    std::vector<int> curComLevelConfigIndexs;                 ///< table rows that were won in any season
    std::vector<std::string> getMvpuzzleRecord;               ///< finished pictures, written by SeasonPicture
    std::vector<std::string> cirParamRecord;                  ///< numbers of repeated levels, see CirParamRecordInfo
    std::string curActivityNameKey;
    int season = 0;  ///< table row of the season, since its name is the same every year
    SavedBoard board;
};
DESCRIBE(OnlineALevelData, curLevelIndex, isAlreadyUnlock, isFirstPre, curDairlyState, curTimeDown, exitTimeSpan,
         curlevelIndexs, haveFirstPopStartUI, haveShowGuide, curComLevelIndexs, curComLevelConfigIndexs,
         getMvpuzzleRecord, cirParamRecord, curActivityNameKey, season, board)

class OnlineALevelManager : public RecordManager<OnlineALevelData> {
public:
    OnlineALevelManager() : RecordManager("OnlineALevelManager") {}
};

/// The seasons: for some weeks the player can uncover pictures, one piece for each won level. Finished pictures are
/// kept in a collection.
class OnlineALevelCtrl : public SideMode {
public:
    OnlineALevelCtrl();
    static OnlineALevelCtrl& Instance();
    void OnInit() override;

    /// Returns the season that runs or comes next, or nothing if there is none.
    const std::optional<Season>& CurSeason() const { return season; }
    /// Finds the current season in the calendar and returns its phase. Chooses the levels if the season is new.
    Season::Phase RefreshSeason();
    /// For testers: reads the dates of the table again after they have changed.
    void ReadCalendar();
    int SecondsLeft() const;

    /// A picture of the season, with the levels that uncover it and how many of them are won.
    struct Chapter {
        const OnlineLvChapterConfig* config = nullptr;
        int firstLevel = 1;
        int comLevelNum = 0;

        bool IsCom() const { return comLevelNum >= config->levelNum; }
        bool Has(int level) const { return level >= firstLevel && level < firstLevel + config->levelNum; }
    };
    std::vector<Chapter> Chapters() const;
    bool CheckLevelIsCom(int level) const;
    int CurLevelIndex() const { return Data().curLevelIndex; }
    void Select(int level) { Data().curLevelIndex = level; }
    /// Returns the number of the level that was just won, and then 0 until another one is won.
    int TakeWonLevel() { return std::exchange(wonLevel, 0); }

    // ---- shown once in each season

    /// Whether the player hasn't seen the season since it began.
    bool IsNew() const { return !Data().haveShowGuide; }
    bool TakeAnnouncement();
    bool TakeGuide();

    std::vector<SeasonPicture> Collection() const;
    /// Returns a finished picture for the shelf of the collection, where pressing it opens it. `place` is its index in
    /// Collection().
    CollectedThing OnShelf(int place) const;

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override { return 600000 + CurLevelIndex(); }
    int CurCirMixParam() const override;
    bool IsMaskLevel() const override;
    std::string Subtitle() const override;
    void ComOneLevel() override;
    void CheckModelUnlock() override;

protected:
    SideModeState State() const override { return {Data().isAlreadyUnlock, Data().board}; }
    bool IsOn() const override { return Features().isOpenOnTimelevel; }
    int LastLevelWithout() const override { return Setting().OnlineLevelUnlockLv; }
    PopUIType Announcement() const override { return newSeason; }
    std::string ReportName() const override { return Setting().OnlineTimeModelName; }
    void OpenHome(PageType page, bool levelUp) override;

private:
    static OnlineALevelData& Data();
    std::optional<SeasonLevel> CurLevel() const;
    void StartSeason();
    void CollectPicture(const OnlineLvChapterConfig& chapter);

    LazyLevelTable table{LevelConfigType::OnlineLevelConfig};
    std::optional<Season> season;
    int wonLevel = 0;
};

inline OnlineALevelCtrl& Seasons() { return OnlineALevelCtrl::Instance(); }

}  // namespace watersort
