#pragma once
#include "engine/core/ref.h"
#include "framework/data/data_manager_pool.h"
#include "watersort/level/props/prop_host.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/items/prop_data.h"

#include <string>

namespace watersort {

/// The state of a prop's button. It shows the remaining number or a video, and is grey while the prop is in use.
enum class ItemState { None, NormalBtn, NormalBtnGray, VideoBtn, VideoBtnGray, ForceGuide };
constexpr NameTable<ItemState, 6> NamesOf(ItemState) {
    using enum ItemState;
    return {{{None, "None"},
             {NormalBtn, "NormalBtn"},
             {NormalBtnGray, "NormalBtnGray"},
             {VideoBtn, "VideoBtn"},
             {VideoBtnGray, "VideoBtnGray"},
             {ForceGuide, "ForceGuide"}}};
}

/// A prop on the bench below a level: how many the player has, from which level on it is available, and how it is used.
/// Derived classes define its effect on the board.
///
/// While `isStartUse` is set and `isUsing` isn't, the player can't tap anything. So every path through PropOperate must
/// lead to `isUsing` or to UseOver. It calls Pay when it changes the board: a player who leaves earlier keeps the prop.
class MainFunPropControl : public Tracked {
public:
    MainFunPropControl(ItemType type, PropHost& host);

    const ItemType propType;
    const ItemConfig* const itemConfig;  ///< nullptr if the table lacks it, which is logged as an error

    // ---- stock

    bool IsUnlock() const { return Data().isUnlock; }
    /// Unlocks the prop if the player has reached the level for it, and gives them the initial amount.
    virtual void CheckUnlockItem();
    bool isNew = false;  ///< unlocked, but its button hasn't been shown yet
    int CurHaveNum() const { return Data().curHaveNum; }
    void AddItemNum(int amount, bool isReported);

    // ---- use

    /// Uses the prop and takes `amount` from those that the player has. Does nothing if there are too few, or if the
    /// prop can't be used at the moment.
    virtual void Use(int amount = 1);
    /// Uses the prop free of charge. With `isReported` reports still count `amount` as spent.
    void UseDirect(int amount, bool isReported);
    /// Called when the player has watched the video for this prop. Gives them props to keep, or uses the prop once.
    void UseItemByAD();
    virtual void UseOver() { isUsing = isStartUse = false; }
    virtual bool IsCanClickItem() const;

    bool isStartUse = false;  ///< whether the prop was activated, and its use isn't over yet
    bool isUsing = false;     ///< whether its effect on the board is active, such as an open tap
    /// Whether all taps are blocked, because the prop was activated and its effect isn't active yet.
    bool IsBlocking() const { return isStartUse && !isUsing; }

    // ---- button

    ItemState State() const;
    bool isShowTipGuide = false;     ///< whether a bubble points at its button
    bool isStartForceGuide = false;  ///< whether a guide lets the player press only its button, free of charge
    virtual std::string IconName() const { return LookOf(propType).picture; }
    virtual std::string_view NameKey() const { return LookOf(propType).nameKey; }
    virtual std::string GetGuideStr() const { return ""; }
    /// Returns the message that is shown when the player presses the grey button. If empty, the grey button can't be
    /// pressed.
    virtual std::string GetGrayTipStr() const { return ""; }

protected:
    virtual MainFunPropData& Data() const = 0;
    virtual void PropOperate() = 0;
    /// Takes the props for the current use from the player. Does nothing if the use is free or already paid.
    void Pay();

    PropHost& host;

private:
    void Start(int newPrice);
    void ReportItemCost(int amount) const;

    int price = 0;  ///< number of props that the current use costs; 0: free or already paid
};

/// Base class of the props. `Manager` is the save record that stores how many of them the player has.
template <class Manager>
class SavedProp : public MainFunPropControl {
public:
    using MainFunPropControl::MainFunPropControl;

protected:
    auto& Record() const { return manager->data; }
    MainFunPropData& Data() const override { return manager->data; }

private:
    const Ref<Manager> manager = DataManagerPool::Instance().GetModel<Manager>();
};

}  // namespace watersort
