#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/way_search.h"
#include "watersort/level/props/main_fun_prop_control.h"

namespace watersort {

// The five props. Each does its work in PropOperate.

/// Takes the last pour back.
class RevoItemControl : public SavedProp<RevoItemManager> {
public:
    explicit RevoItemControl(PropBench& bench) : SavedProp(ItemType::Revoca, bench) {}
    void Use(int amount = 1) override;

private:
    void PropOperate() override;
};

/// Opens a tap at the foot of every tube: the next pour may run out of it.
class TapItemControl : public SavedProp<TapItemManager> {
public:
    explicit TapItemControl(PropBench& bench) : SavedProp(ItemType::AddTap, bench) {}
    /// The first times it shows what it does instead.
    void Use(int amount = 1) override;
    /// The player has seen that, and wants it.
    void UseAfterGuide();
    void UseOver() override;
    bool IsCanClickItem() const override;

    std::string GetGrayTipStr() const override;

private:
    void PropOperate() override;
};

/// Makes the next good pour; where there is none it takes one back.
class TipItemControl : public SavedProp<TipItemManager> {
public:
    explicit TipItemControl(PropBench& bench) : SavedProp(ItemType::TipItem, bench) {}
    /// For the board that finishes itself.
    void UseFree();
    void UseOver() override;

    std::string GetGuideStr() const override;

private:
    void PropOperate() override;
    void OnTipStepFound(const Way& way);
    Task<> WaitForCup();
    void TakeStepBack();
    Task<> TellThatItThinks();
    Task<> Pour(Move move);

    WaySearch search;
    TaskScope tasks;
    bool isFreeTip = false;
};

/// One more empty tube. There is room for one in each level, which keeps it.
class AddCupItemControl : public SavedProp<AddCupManager> {
public:
    explicit AddCupItemControl(PropBench& bench) : SavedProp(ItemType::AddCup, bench) {}
    /// `isFromRevive`: it was won in place of giving up, and this prop may still be used.
    void AddOneCup(bool isFromRevive);
    /// Whether the running level has got its tube already.
    bool IsUsedHere() const;
    bool WasEverUsed() const { return !Record().useAddCupLevels.empty(); }
    void UseOver() override;
    bool IsCanClickItem() const override;

    std::string IconName() const override;
    std::string_view NameKey() const override;
    std::string GetGuideStr() const override;
    std::string GetGrayTipStr() const override;

private:
    void PropOperate() override;
};

/// Deals the colours of the unsorted tubes anew.
class RearrItemControl : public SavedProp<RearrItemManager> {
public:
    explicit RearrItemControl(PropBench& bench) : SavedProp(ItemType::RearrItem, bench) {}
    void CheckUnlockItem() override;
    void UseOver() override;

private:
    void PropOperate() override;
    Task<> Shuffle();

    TaskScope tasks;
};

}  // namespace watersort
