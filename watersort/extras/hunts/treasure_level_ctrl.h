#pragma once
#include "watersort/extras/hunts/hunt.h"

namespace watersort {

/// The treasure hunt with one box. The player finds the box on the main path, and has a limited time to win the later
/// level that brings its key. If the time is up, the key moves to a still later level.
class TreasureLevelCtrl : public Hunt {
public:
    TreasureLevelCtrl() : Hunt(ActivityLevelType::TreasureBoxLevel) {}

    /// Returns the treasure hunt with one box, or nullptr if the build has the one with three boxes instead.
    static TreasureLevelCtrl* Current();

    /// Starts the time in which the player must win the key.
    void InitStartTreasureLevel();
    /// Moves the key to a later level of the main path, after the player's time was up.
    void ResetLevel();
    /// Starts the hunt for the key, and shows the player on the home screen at which level the key is.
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
