#pragma once
#include "engine/core/enum_names.h"
#include "framework/data/record_manager.h"
#include "watersort/base/level_tables/lazy_level_table.h"
#include "watersort/base/tools/countdown.h"
#include "watersort/extras/dailies/stage_track.h"
#include "watersort/player/levels/side_mode.h"

#include <cstdint>
#include <vector>

namespace watersort {

/// State of the daily run. Run: its levels can be played. WaitPre: all are won, and the player hasn't left the screen
/// of the run yet. Pre: the pause before the next run.
enum class DairlyState { WaitPre, Pre, Run };
constexpr NameTable<DairlyState, 3> NamesOf(DairlyState) {
    return {{{DairlyState::WaitPre, "WaitPre"}, {DairlyState::Pre, "Pre"}, {DairlyState::Run, "Run"}}};
}

/// A reward box of the daily run. The player earns it by winning the level with the number `stage`.
struct DairlyGift {
    int stage = 0;
    ItemType kind = ItemType::Coin;
    int number = 0;
    bool isOpen = false;
};
DESCRIBE(DairlyGift, stage, kind, number, isOpen)

struct DairlyLevelData {
    int curLevelIndex = 1;  ///< number of the current level in the run, from 1
    bool isAlreadyUnlock = false;
    bool isFirstPre = true;  ///< true until the first pause, which is shorter than the others
    DairlyState curDairlyState = DairlyState::WaitPre;
    int curTimeDown = 0;        ///< seconds left in the current state
    int64_t exitTimeSpan = 0;   ///< when curTimeDown was last updated, in ms
    int curGiftLevelIndex = 1;  ///< the level after the highest one whose box was opened
    std::vector<int> curLevelIds;
    int curCirTemp = 0;  ///< number of runs so far; each has different colours
    std::vector<DairlyGift> gifts;
    SavedBoard board;
};
DESCRIBE(DairlyLevelData, curLevelIndex, isAlreadyUnlock, isFirstPre, curDairlyState, curTimeDown, exitTimeSpan,
         curGiftLevelIndex, curLevelIds, curCirTemp, gifts, board)

class DairlyLevelManager : public RecordManager<DairlyLevelData> {
public:
    DairlyLevelManager() : RecordManager("DairlyLevelManager") {}
};

/// The daily run: a few levels, some of which bring a reward box. When all are won, the next run follows after a pause.
class DairlyLevelControl : public SideMode, public StageTrack {
public:
    DairlyLevelControl();
    static DairlyLevelControl& Instance();

    /// Updates the state from the time that has passed, and returns it.
    DairlyState Refresh();
    int CurTimeDown() { return RunDown(Data().curTimeDown, Data().exitTimeSpan); }
    bool LevelIsCom() const;
    /// If all levels are won, opens the remaining boxes and begins the pause before the next run. Called when the
    /// player leaves the screen of the daily run.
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

    LazyLevelTable levels{LevelConfigType::LevelChallConfig};
};

}  // namespace watersort
