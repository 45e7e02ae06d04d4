#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/way_search.h"
#include "watersort/level/props/main_fun_prop_control.h"

namespace watersort {

// The props. Each does its work in PropOperate. A new one must be added wherever the shuffle is named: search for
// RearrItem in the code, and for SHUFFLE in content/watersort/tables/.

/// The undo prop: takes back the last pour.
class RevoItemControl : public SavedProp<RevoItemManager> {
public:
    explicit RevoItemControl(PropHost& host) : SavedProp(ItemType::Revoca, host) {}
    void Use(int amount = 1) override;

private:
    void PropOperate() override;
};

/// The tap prop: opens a tap at the bottom of every tube, so that one pour can take the lowest colour.
class TapItemControl : public SavedProp<TapItemManager> {
public:
    explicit TapItemControl(PropHost& host) : SavedProp(ItemType::AddTap, host) {}
    /// Uses the prop. The first few times, opens a pop-up instead that explains it.
    void Use(int amount = 1) override;
    /// Called when the player confirms the pop-up that explains the prop. Uses the prop.
    void UseAfterGuide();
    void UseOver() override;
    bool IsCanClickItem() const override;

    std::string GetGrayTipStr() const override;

private:
    void PropOperate() override;
};

/// The hint prop: makes the next pour of a solution for the player. If there is no solution, undoes the last pour.
class TipItemControl : public SavedProp<TipItemManager> {
public:
    explicit TipItemControl(PropHost& host) : SavedProp(ItemType::TipItem, host) {}
    /// Makes the next pour of a solution without taking a hint from the player. Used by the quick finish.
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

/// The extra-tube prop: adds an empty tube. It can be used once in each level, which then keeps the tube.
class AddCupItemControl : public SavedProp<AddCupManager> {
public:
    explicit AddCupItemControl(PropHost& host) : SavedProp(ItemType::AddCup, host) {}
    /// Adds an empty tube, free of charge. `isFromRevive`: the tube is a second chance on a lost board, so the prop
    /// itself can still be used in the level.
    void AddOneCup(bool isFromRevive);
    /// Whether the prop was already used in the current level.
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

/// The shuffle prop: shuffles the colours of the unsorted tubes.
class RearrItemControl : public SavedProp<RearrItemManager> {
public:
    explicit RearrItemControl(PropHost& host) : SavedProp(ItemType::RearrItem, host) {}
    void CheckUnlockItem() override;
    void UseOver() override;

private:
    void PropOperate() override;
    Task<> Shuffle();

    TaskScope tasks;
};

}  // namespace watersort
