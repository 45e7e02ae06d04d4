#pragma once
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/player/events/activity_level_ctrl.h"

namespace watersort {

/// The player has found a box, and an hour to win the level some way up the path where its key lies. Whoever is late
/// finds another key further on.
class TreasureLevelCtrl : public ActivityLevelCtrl {
public:
    TreasureLevelCtrl() : ActivityLevelCtrl(ActivityLevelType::TreasureBoxLevel) {}

    /// None while the hunt with three boxes takes its place.
    static TreasureLevelCtrl* Current();

    int CurTimeCount() const { return IsOpen() ? Data().curTimeCount : 0; }
    /// The player goes for the key.
    void InitStartTreasureLevel();
    /// He was late; the next key lies a little further on.
    void ResetLevel();

    void CheckStartActivityLevel() override;
    void OnSecond() override;
    std::vector<PathMark> MarksAt(int level) const override;
    bool Gives(GiftGetType type) const override { return type == GiftGetType::TreaseBoxLevel; }
    std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const override;
    bool TakeGift() override;

private:
    static TreasureLevelData& Data();
    ActivityLevelDataBase* Record() const override;
    void BeginEvent() override;
    void OnEventLevelStarted() override;
    void EndEvent() override;
    void MoveOn();
    bool IsLate() const { return IsInActivity() && CurTimeCount() < 1; }
};

}  // namespace watersort
