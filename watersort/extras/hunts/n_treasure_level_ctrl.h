#pragma once
#include "watersort/extras/hunts/hunt.h"

namespace watersort {

/// For some hours every level brings a key, and keys open three boxes, each dearer and better than the one before. The
/// next hunt comes on a later day, after some levels: sooner over for those who have opened all of them, longer for the
/// others.
class NTreasureLevelCtrl : public Hunt {
public:
    NTreasureLevelCtrl() : Hunt(ActivityLevelType::NTreasureBoxLevel) {}
    static NTreasureLevelCtrl* Current();

    // ---- the boxes

    int HaveKeyNum() const override { return Data().haveKeyNum; }
    /// For the next box; 0 when all are open.
    int GetCurNeedKeyNum() const;
    bool IsBoxOpen(int box) const { return Data().curBoxStates[size_t(box)] == 1; }
    bool IsCanOpenBox() const override;
    bool ActivityIsSucOver() const { return GetCurOpenBoxIndex() == boxes; }
    /// One that is open already can't be chosen.
    void SelectBox(int box);
    int SelectedBox() const { return curSelectBoxIndex; }
    static constexpr int boxes = 3;

    // ---- the hunt

    /// Seconds that the player has in all.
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
