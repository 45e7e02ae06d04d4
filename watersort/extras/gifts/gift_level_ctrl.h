#pragma once
#include "framework/data/record_manager.h"
#include "watersort/player/events/activity_level_ctrl.h"

namespace watersort {

struct GiftLevelData : ActivityLevelDataBase {
    int giftNum = 0;  ///< number of gifts that were won and not opened yet
};
DESCRIBE(GiftLevelData, startLevelIndex, endLevelIndex, isInActivity, giftNum)

class GiftLevelManager : public RecordManager<GiftLevelData> {
public:
    GiftLevelManager() : RecordManager("GiftLevelManager") {}
};

/// An event on the main path: every few levels, the player wins a gift.
class GiftLevelCtrl : public ActivityLevelCtrl {
public:
    GiftLevelCtrl() : ActivityLevelCtrl(ActivityLevelType::GiftLevel) {}

    void CheckStartActivityLevel() override;
    void CheckEndActivityLevel() override;
    std::vector<PathMark> MarksAt(int level) const override;
    std::vector<int> NoticeLevels() const override { return {EndLevelIndex() + 1}; }
    bool Gives(GiftGetType type) const override { return type == GiftGetType::GiftLevel; }
    std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const override;
    bool TakeGift() override;

private:
    static GiftLevelData& Data();
    ActivityLevelDataBase* Record() const override;
    void BeginEvent() override { Record()->isInActivity = true; }
    void OnEventLevelStarted() override;
    void EndEvent() override;
    void MoveOn();
};

}  // namespace watersort
