#pragma once
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/extras/dailies/every_chall_rules.h"
#include "watersort/extras/dailies/stage_track.h"
#include "watersort/player/levels/side_mode.h"

namespace watersort {

struct EveryChallData {
    SideModeState mode;
    FlowerDays days;
};
DESCRIBE(EveryChallData, mode, days)

class EveryChallManager : public RecordManager<EveryChallData> {
public:
    EveryChallManager() : RecordManager("EveryChallManager") {}
};

/// The flower of the day: one level for each day, and a box after some of them.
class EveryChallLevelCrtl : public SideMode, public StageTrack {
public:
    EveryChallLevelCrtl();
    static EveryChallLevelCrtl& Instance();

    bool CurLevelIsCom() const { return Data().days.IsDone(); }
    FlowerRules Rules() const { return FlowerRules(Data().days); }
    /// Something waits behind its button: today's level, or a box.
    bool HasNews() const { return !CurLevelIsCom() || !Data().days.openBoxes.empty(); }

    std::vector<int> Stages() const override { return FlowerRules::Stages(); }
    float PlaceOf(int stage) const override { return float(stage) / float(FlowerRules::Length()); }
    float Filled() const override { return PlaceOf(Rules().Progress()); }
    bool IsReached(int stage) const override { return Rules().Progress() >= stage; }
    bool IsWaiting(int stage) const override { return Rules().WaitingBox(stage) > 0; }
    std::vector<ComRewardData> RewardsOf(int stage) const override { return Rules().RewardsOf(stage); }
    void OpenBox(int stage) override;

    const LevelConfig* GetModelLevelConfig() const override { return levels.Find(Data().days.level); }
    int GetLevelReportIndex() const override;
    int CurCirMixParam() const override;
    bool IsMaskLevel() const override { return Data().days.isMask; }

    void EnterModel() override;
    void ComOneLevel() override;

protected:
    SideModeState& State() const override { return Data().mode; }
    bool IsOn() const override { return Features().isOpenNEveryChall; }
    int LastLevelWithout() const override { return Setting().evChallUnlockLv; }
    PopUIType Announcement() const override { return {30, "NEveryChallUnlockPopUI", "EveryChallUnlockPopUI"}; }
    std::string ReportName() const override { return Setting().EvChallLevelModelName; }
    void OnLeave() override;

private:
    static EveryChallData& Data();

    LateLevels levels{LevelConfigType::LevelChallConfig};
};

}  // namespace watersort
