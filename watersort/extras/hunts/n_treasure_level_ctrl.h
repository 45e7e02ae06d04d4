#pragma once
#include "watersort/extras/hunts/hunt.h"

namespace watersort {

/// The hunt with three boxes. For some hours every level brings a key. Each box needs more keys than the one before and
/// has better contents. The next hunt comes on a later day, after some levels. It is shorter if the player has opened
/// all boxes, otherwise longer.
class NTreasureLevelCtrl : public Hunt {
public:
    NTreasureLevelCtrl() : Hunt(ActivityLevelType::NTreasureBoxLevel) {}
    static NTreasureLevelCtrl* Current();

    // ---- the boxes

    int HaveKeyNum() const override { return Data().haveKeyNum; }
    /// Returns the number of keys for the next box, or 0 if all are open.
    int GetCurNeedKeyNum() const;
    bool IsBoxOpen(int box) const { return Data().curBoxStates[size_t(box)] == 1; }
    bool IsCanOpenBox() const override;
    bool ActivityIsSucOver() const { return GetCurOpenBoxIndex() == boxes; }
    /// Selects the box that is opened next, from 0 to 2. Does nothing if that box is already open.
    void SelectBox(int box);
    int SelectedBox() const { return curSelectBoxIndex; }
    static constexpr int boxes = 3;

    // ---- the hunt

    /// Returns the total time of the hunt in seconds.
    int CurInitTimeCount() const { return Data().curInitTimeCount; }
    void StartActivity() { Begin(); }

    void ShowGoal() override;
    Loss LossTip() const override { return {"chest", "NTreasure_LoseKeyDec"}; }
    void OnLossSeen() override { Data().isLostUnseen = false; }

    void CheckStartActivityLevel() override;
    void CheckEndActivityLevel() override;
    std::vector<int> NoticeLevels() const override { return {}; }
    std::vector<RewardRange> DrawGifts(bool isForVideo, int count) const override;
    bool TakeGift() override;

private:
    static NTreasureLevelData& Data();
    HuntData* Record() const override;
    int GetCurOpenBoxIndex() const;
    int GetCurOpenBoxRewardId() const;

    void Offer();
    bool WasOfferedToday() const;
    bool HasRoom() const;
    void EndEvent() override;
    void OnTimeUp() override;

    int curSelectBoxIndex = 0;
};

}  // namespace watersort
