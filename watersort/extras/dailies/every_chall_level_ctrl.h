#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/extras/dailies/every_chall_rules.h"
#include "watersort/extras/dailies/stage_track.h"
#include "watersort/player/levels/side_mode.h"

namespace watersort {

struct EveryChallData : FlowerDays {
    bool isAreadyUnlock = false;
    SavedBoard board;
};
DESCRIBE(EveryChallData, isAreadyUnlock, curLevelDate, curRealLevelIndex, curLevelIndex, curComLevelIndex,
         alreadyShowLevels, waitGetRewardLevels, maskLevelFlag, isMaskLevel, board)

class EveryChallManager : public RecordManager<EveryChallData> {
public:
    EveryChallManager() : RecordManager("EveryChallManager") {}
};

/// The flower of the day: a game mode with one level for each day, and a reward box after some of them.
class EveryChallLevelCrtl : public SideMode, public StageTrack {
public:
    EveryChallLevelCrtl();
    static EveryChallLevelCrtl& Instance();

    /// Whether today's level is won.
    bool CurLevelIsCom();
    FlowerRules Rules() const { return FlowerRules(Data()); }
    /// Whether today's level can be played or a box can be opened.
    bool HasNews() { return !CurLevelIsCom() || !Data().waitGetRewardLevels.empty(); }

    std::vector<int> Stages() const override { return FlowerRules::Stages(); }
    float PlaceOf(int stage) const override { return float(stage) / float(FlowerRules::Length()); }
    float Filled() const override { return PlaceOf(Rules().Progress()); }
    bool IsReached(int stage) const override { return Rules().Progress() >= stage; }
    bool IsWaiting(int stage) const override { return Rules().IsWaiting(stage); }
    std::vector<ComRewardData> RewardsOf(int stage) const override { return Rules().RewardsOf(stage); }
    void OpenBox(int stage) override;

    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(Data().curRealLevelIndex); }
    int GetLevelReportIndex() const override { return 500000 + Data().curLevelIndex; }
    /// Returns a number that is different in each round, so that repeated levels have other colours.
    int CurCirMixParam() const override { return Data().curLevelIndex / FlowerRules::Length(); }
    bool IsMaskLevel() const override { return Data().isMaskLevel; }

    void EnterModel() override;
    void ComOneLevel() override;

protected:
    SideModeState State() const override { return {Data().isAreadyUnlock, Data().board}; }
    bool IsOn() const override { return Features().isOpenNEveryChall; }
    int LastLevelWithout() const override { return Setting().evChallUnlockLv; }
    PopUIType Announcement() const override { return {30, "NEveryChallUnlockPopUI", "EveryChallUnlockPopUI"}; }
    std::string ReportName() const override { return Setting().EvChallLevelModelName; }
    void OnLeave() override;

private:
    static EveryChallData& Data();
    /// Moves on to the next level if the current one is won and a new day has begun.
    void CheckUpdateCurLevel();

    LazyLevelTable levels{LevelConfigType::LevelChallConfig};
};

}  // namespace watersort
