#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/extras/seasons/season_calendar.h"
#include "watersort/extras/seasons/season_levels.h"
#include "watersort/player/levels/side_mode.h"
#include "watersort/player/rewards/reward_mv_puzzle_show.h"

#include <string>
#include <vector>

namespace watersort {

inline constexpr PopUIType newSeason{33, "OnlineLevelStartUI", "OnlineLevelUI", [] { return Args(false); }};

/// A finished picture in the player's collection.
struct SeasonPicture {
    std::string murvaleNameKey;
    int showTexNameIndex = 0;
    std::string acticityNameKey;
    int year = 0, month = 0, day = 0;  ///< when it was finished

    /// "2026.06.18"
    std::string GetDayStr_Dot() const;
};
DESCRIBE(SeasonPicture, murvaleNameKey, showTexNameIndex, acticityNameKey, year, month, day)

struct OnlineALevelData {
    SideModeState mode;
    int season = 0;  ///< to which the levels belong
    std::vector<SeasonLevel> levels;
    int curLevelIndex = 1;                                    ///< the one that was chosen, from 1
    bool haveFirstPopStartUI = false, haveShowGuide = false;  ///< in this season
    std::vector<int> curComLevelConfigIndexs;                 ///< rows that were won in any season
    std::vector<SeasonRepeats> repeats;
    std::vector<SeasonPicture> getMvpuzzleRecord;
};
DESCRIBE(OnlineALevelData, mode, season, levels, curLevelIndex, haveFirstPopStartUI, haveShowGuide,
         curComLevelConfigIndexs, repeats, getMvpuzzleRecord)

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

    const std::vector<SeasonPicture>& Collection() const { return Data().getMvpuzzleRecord; }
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
    SideModeState& State() const override { return Data().mode; }
    bool IsOn() const override { return Features().isOpenOnTimelevel; }
    int LastLevelWithout() const override { return Setting().OnlineLevelUnlockLv; }
    PopUIType Announcement() const override { return newSeason; }
    std::string ReportName() const override { return Setting().OnlineTimeModelName; }
    void ReportModelStart() override;
    void OpenHome(PageType page, bool levelUp) override;

private:
    static OnlineALevelData& Data();
    const SeasonLevel* CurLevel() const;
    void StartSeason();
    void CollectPicture(const OnlineLvChapterConfig& chapter);

    LateLevels table{LevelConfigType::OnlineLevelConfig};
    std::optional<Season> season;
    int wonLevel = 0;
};

}  // namespace watersort
