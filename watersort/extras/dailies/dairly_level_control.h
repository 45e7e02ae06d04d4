#pragma once
#include "engine/core/enum_names.h"
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/late_levels.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/dailies/stage_track.h"
#include "watersort/player/levels/side_mode.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// Where the daily run stands: its end was not seen yet, new levels are on their way, or they can be played.
enum class DairlyState { WaitPre, Pre, Run };
constexpr NameTable<DairlyState, 3> NamesOf(DairlyState) {
    return {{{DairlyState::WaitPre, "WaitPre"}, {DairlyState::Pre, "Pre"}, {DairlyState::Run, "Run"}}};
}

/// A box that a level of the run brings.
struct DairlyGift {
    int stage = 0;
    ItemType kind = ItemType::Coin;
    int number = 0;
    bool isOpen = false;
};
DESCRIBE(DairlyGift, stage, kind, number, isOpen)

struct DairlyLevelData {
    int curLevelIndex = 1;  ///< in the run
    bool isAlreadyUnlock = false;
    bool isFirstPre = true;  ///< the first run comes sooner
    DairlyState curDairlyState = DairlyState::WaitPre;
    int curTimeDown = 0;        ///< seconds that are left of the present state
    int64_t exitTimeSpan = 0;   ///< up to when they were counted, in ms
    int curGiftLevelIndex = 1;  ///< the boxes before it were opened
    std::vector<int> curLevelIds;
    int curCirTemp = 0;  ///< runs; each deals other colours
    std::vector<DairlyGift> gifts;
    SavedBoard board;
};
DESCRIBE(DairlyLevelData, curLevelIndex, isAlreadyUnlock, isFirstPre, curDairlyState, curTimeDown, exitTimeSpan,
         curGiftLevelIndex, curLevelIds, curCirTemp, gifts, board)

class DairlyLevelManager : public RecordManager<DairlyLevelData> {
public:
    DairlyLevelManager() : RecordManager("DairlyLevelManager") {}
};

/// The daily run: some levels that are open for a while, and after a pause others.
class DairlyLevelControl : public SideMode, public StageTrack {
public:
    DairlyLevelControl();
    static DairlyLevelControl& Instance();

    /// As the calendar has brought it by now.
    DairlyState Refresh();
    int CurTimeDown() { return RunDown(Data().curTimeDown, Data().exitTimeSpan); }
    bool LevelIsCom() const;
    /// The player has seen that all is done: new levels may come.
    void EndRun();

    std::vector<int> Stages() const override { return Setting().DailyLevelGiftLevels; }
    float PlaceOf(int stage) const override;
    float Filled() const override { return PlaceOf(Data().curLevelIndex); }
    bool IsReached(int stage) const override { return Data().curLevelIndex > stage; }
    bool IsWaiting(int stage) const override;
    std::vector<ComRewardData> RewardsOf(int stage) const override;
    void OpenBox(int stage) override;

    const LevelConfig* GetModelLevelConfig() const override;
    int GetLevelReportIndex() const override;
    int CurCirMixParam() const override { return std::max(0, Data().curCirTemp - 1); }
    bool IsMaskLevel() const override;
    void ComOneLevel() override;

protected:
    SideModeState State() const override { return {Data().isAlreadyUnlock, Data().board}; }
    bool IsOn() const override { return Features().isOpenDairlyModel; }
    int LastLevelWithout() const override { return Setting().DailyLevelUnlockLv; }
    PopUIType Announcement() const override { return {4, "UnlockDairlyModel", "DairlyModelUnlockPopUI"}; }
    std::string ReportName() const override { return Setting().DailyLevelModelName; }
    void OnLeave() override;

private:
    static DairlyLevelData& Data();
    void Enter(DairlyState state);
    void StartTime(int seconds);
    void DrawRun();
    std::vector<int> DrawLevels() const;
    DairlyGift* GiftAt(int stage) const;

    LateLevels levels{LevelConfigType::LevelChallConfig};
};

}  // namespace watersort
