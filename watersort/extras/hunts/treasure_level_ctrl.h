#pragma once
#include "watersort/extras/hunts/hunt.h"

namespace watersort {

/// The player has found a box, and an hour to win the level some way up the path where its key lies. Whoever is late
/// finds another key further on.
class TreasureLevelCtrl : public Hunt {
public:
    TreasureLevelCtrl() : Hunt(ActivityLevelType::TreasureBoxLevel) {}

    /// None while the hunt with three boxes takes its place.
    static TreasureLevelCtrl* Current();

    /// The player goes for the key.
    void InitStartTreasureLevel();
    /// He was late; the next key lies a little further on.
    void ResetLevel();
    /// Home shows where the key lies.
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

    // At home, when the path has come to the level where the key lies.
    void FlyKey();
    void ShakeKey();
};

}  // namespace watersort
