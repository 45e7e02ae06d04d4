#pragma once
#include "engine/core/task.h"
#include "watersort/base/board/way_search.h"
#include "watersort/level/props/main_fun_prop_control.h"

namespace watersort {

// The five props. Each does its work in PropOperate.

/// Undoes the last pour.
class RevoItemControl : public SavedProp<RevoItemManager> {
public:
    explicit RevoItemControl(PropHost& host) : SavedProp(ItemType::Revoca, host) {}
    void Use(int amount = 1) override;

private:
    void PropOperate() override;
};

/// Opens a tap at the bottom of every tube. One pour can use it.
class TapItemControl : public SavedProp<TapItemManager> {
public:
    explicit TapItemControl(PropHost& host) : SavedProp(ItemType::AddTap, host) {}
    /// The first times, this opens a pop-up that explains the prop instead.
    void Use(int amount = 1) override;
    /// Uses the prop after the player has confirmed that pop-up.
    void UseAfterGuide();
    void UseOver() override;
    bool IsCanClickItem() const override;

    std::string GetGrayTipStr() const override;

private:
    void PropOperate() override;
};

/// Makes a pour that leads to the solution. If there is none, undoes the last pour.
class TipItemControl : public SavedProp<TipItemManager> {
public:
    explicit TipItemControl(PropHost& host) : SavedProp(ItemType::TipItem, host) {}
    /// Makes a pour for the quick finish, free of charge.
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

/// Adds an empty tube. Each level can get one, and keeps it.
class AddCupItemControl : public SavedProp<AddCupManager> {
public:
    explicit AddCupItemControl(PropHost& host) : SavedProp(ItemType::AddCup, host) {}
    /// `isFromRevive`: the tube is a second chance on a lost board, and the prop can still be used in the level.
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

/// Shuffles the colours of the unsorted tubes.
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
