#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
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
    /// "2026.06.18"
    std::string GetDayStr_Dot() const;
};

struct OnlineALevelData {
    int curLevelIndex = 1;  ///< the one that was chosen, from 1
    bool isAlreadyUnlock = false;

    // What the calendar said when that last changed. It is asked again before anybody wants to know.
    bool isFirstPre = true;
    Season::Phase curDairlyState = Season::Phase::Hidden;
    int curTimeDown = 0;
    int64_t exitTimeSpan = 0;

    std::vector<std::string> curlevelIndexs;                  ///< the levels of this season, see SeasonLevel
    bool haveFirstPopStartUI = false, haveShowGuide = false;  ///< in this season
    std::vector<std::string> curComLevelIndexs;               ///< those that are won
    std::vector<int> curComLevelConfigIndexs;                 ///< rows that were won in any season
    std::vector<std::string> getMvpuzzleRecord;               ///< see SeasonPicture
    std::vector<std::string> cirParamRecord;                  ///< see CirParamRecordInfo
    std::string curActivityNameKey;
    int season = 0;  ///< that one comes each year; this is its row
    SavedBoard board;
};
DESCRIBE(OnlineALevelData, curLevelIndex, isAlreadyUnlock, isFirstPre, curDairlyState, curTimeDown, exitTimeSpan,
         curlevelIndexs, haveFirstPopStartUI, haveShowGuide, curComLevelIndexs, curComLevelConfigIndexs,
         getMvpuzzleRecord, cirParamRecord, curActivityNameKey, season, board)

class OnlineALevelManager : public RecordManager<OnlineALevelData> {
public:
    OnlineALevelManager() : RecordManager("OnlineALevelManager") {}
};

/// The seasons: for some weeks there are pictures to uncover, each level a piece. Finished ones stay with the player.
class OnlineALevelCtrl : public SideMode {
public:
    OnlineALevelCtrl();
    static OnlineALevelCtrl& Instance();
    void OnInit() override;

    /// None while there is none to be seen.
    const std::optional<Season>& CurSeason() const { return season; }
    /// Looks at the calendar. A new season has new levels.
    Season::Phase RefreshSeason();
    /// The table's days have been changed, for testers.
    void ReadCalendar();
    int SecondsLeft() const;

    /// A picture with its pieces, which are levels.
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
    /// The level that was won last; 0 once it was asked for.
    int TakeWonLevel() { return std::exchange(wonLevel, 0); }

    // ---- said once in each season

    /// The player has not seen it since it began.
    bool IsNew() const { return !Data().haveShowGuide; }
    bool TakeAnnouncement();
    bool TakeGuide();

    std::vector<SeasonPicture> Collection() const;
    /// As it stands on the shelf; pressed it opens.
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

    LateLevels table{LevelConfigType::OnlineLevelConfig};
    std::optional<Season> season;
    int wonLevel = 0;
};

inline OnlineALevelCtrl& Seasons() { return OnlineALevelCtrl::Instance(); }

}  // namespace watersort
