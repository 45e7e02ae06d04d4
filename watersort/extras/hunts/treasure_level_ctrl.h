#pragma once
#include "watersort/extras/hunts/hunt.h"

namespace watersort {

/// The hunt with one box. The player finds it on the path, and has a limited time to win the level further up that
/// brings its key. If the time is up, the key moves further on.
class TreasureLevelCtrl : public Hunt {
public:
    TreasureLevelCtrl() : Hunt(ActivityLevelType::TreasureBoxLevel) {}

    /// Returns nullptr if the build has the hunt with three boxes instead.
    static TreasureLevelCtrl* Current();

    /// Starts the hunt for the key.
    void InitStartTreasureLevel();
    /// Moves the key further up the path, after the time was up.
    void ResetLevel();
    /// Starts the hunt, and shows at home where the key is.
    void GoForKey();

    void ShowGoal() override;
    Loss LossTip() const override { return {"key-lost", "Treasure_LoseKey"}; }
    void OnLossSeen() override;

    void CheckStartActivityLevel() override;
    void OnSecond() override;
    std::vector<PathMark> MarksAt(int level) const override;
    std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const override;
    bool TakeGift() override;

private:
    static TreasureLevelData& Data();
    HuntData* Record() const override;
    void BeginEvent() override;
    void OnEventLevelStarted() override;
    void OnTimeUp() override;
    void EndEvent() override;
    void MoveOn();
    bool IsLate() const { return IsInActivity() && CurTimeCount() < 1; }

    // Animations at home, once the path shows the level with the key.
    void FlyKey();
    void ShakeKey();
};

}  // namespace watersort
