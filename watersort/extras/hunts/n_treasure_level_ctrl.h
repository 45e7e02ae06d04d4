#pragma once
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/player/events/activity_level_ctrl.h"

namespace watersort {

/// For some hours every level brings a key, and keys open three boxes, each dearer and better than the one before. The
/// next hunt comes on a later day, after some levels: sooner over for those who have opened all of them, longer for the
/// others.
class NTreasureLevelCtrl : public ActivityLevelCtrl {
public:
    NTreasureLevelCtrl() : ActivityLevelCtrl(ActivityLevelType::NTreasureBoxLevel) {}
    static NTreasureLevelCtrl* Current();

    // ---- the boxes

    int HaveKeyNum() const { return Data().haveKeyNum; }
    /// For the next box; 0 when all are open.
    int GetCurNeedKeyNum() const;
    bool IsBoxOpen(int box) const { return Data().curBoxStates[size_t(box)] == 1; }
    bool IsCanOpenBox() const;
    bool ActivityIsSucOver() const { return GetCurOpenBoxIndex() == boxes; }
    /// One that is open already can't be chosen.
    void SelectBox(int box);
    int SelectedBox() const { return curSelectBoxIndex; }
    static constexpr int boxes = 3;

    // ---- the hunt

    /// Seconds that are left, and those that the player has in all.
    int CurTimeCount() const { return IsOpen() ? Data().curTimeCount : 0; }
    int CurInitTimeCount() const { return Data().curInitTimeCount; }
    /// The player sets off.
    void StartActivity();
    /// He knows that the time is up.
    void NoteLoss() { Data().isLostUnseen = false; }

    void CheckStartActivityLevel() override;
    void CheckEndActivityLevel() override;
    void OnSecond() override;
    std::vector<int> NoticeLevels() const override { return {}; }
    bool Gives(GiftGetType type) const override { return type == GiftGetType::TreaseBoxLevel; }
    std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const override;
    bool TakeGift() override;

private:
    static NTreasureLevelData& Data();
    ActivityLevelDataBase* Record() const override;
    int GetCurOpenBoxIndex() const;
    int GetCurOpenBoxRewardId() const;

    void Offer();
    bool WasOfferedToday() const;
    void EndEvent() override;

    int curSelectBoxIndex = 0;
};

}  // namespace watersort
