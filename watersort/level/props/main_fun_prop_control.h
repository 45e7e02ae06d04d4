#pragma once
#include "engine/core/ref.h"
#include "framework/data/data_manager_pool.h"
#include "watersort/level/props/prop_bench.h"
#include "watersort/player/items/item_look.h"
#include "watersort/player/items/prop_data.h"

#include <string>

namespace watersort {

/// What the button of a prop shows: the number that is left or a video, in grey while the prop is at work.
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

/// One of the helps on the bench below a level: how many the player has, from which level on, and how it is used. What
/// it does to the board is said by the class that derives from it.
///
/// From `isStartUse` on the player's taps wait until the prop acts (`isUsing`) or is over: every way through
/// PropOperate has to come to one of the two. It calls Pay as it changes the board: who leaves before keeps his prop.
class MainFunPropControl : public Tracked {
public:
    MainFunPropControl(ItemType type, PropBench& bench);

    const ItemType propType;
    const ItemConfig* const itemConfig;  ///< none, with a line, when the table lacks it

    // ---- what the player has

    bool IsUnlock() const { return Data().isUnlock; }
    /// The player has come to its level: he knows it from now on, and gets the first ones.
    virtual void CheckUnlockItem();
    bool isNew = false;  ///< until its button has been seen
    int CurHaveNum() const { return Data().curHaveNum; }
    void AddItemNum(int amount, bool isReported);

    // ---- how it is used

    /// For some of those that the player has. Nothing happens without enough of them, or while it can't be used.
    virtual void Use(int amount = 1);
    /// For nothing; reports may count it all the same.
    void UseDirect(int amount, bool isReported);
    /// A rewarded video was watched to its end.
    void UseItemByAD();
    virtual void UseOver() { isUsing = isStartUse = false; }
    virtual bool IsCanClickItem() const;

    bool isStartUse = false;  ///< the player wants it
    bool isUsing = false;     ///< its effect holds
    /// The board has to wait for it.
    bool IsBlocking() const { return isStartUse && !isUsing; }

    // ---- its button

    ItemState State() const;
    bool isShowTipGuide = false;     ///< a bubble draws the player's eye to it
    bool isStartForceGuide = false;  ///< it is the one thing to be pressed, and costs nothing
    virtual std::string IconName() const { return LookOf(propType).picture; }
    virtual std::string_view NameKey() const { return LookOf(propType).nameKey; }
    virtual std::string GetGuideStr() const { return ""; }
    /// Said when the button is pressed in vain.
    virtual std::string GetGrayTipStr() const { return ""; }

protected:
    virtual MainFunPropData& Data() const = 0;
    virtual void PropOperate() = 0;
    /// What this use costs, if anything.
    void Pay();

    PropBench& bench;

private:
    void Start(int newPrice);
    void ReportItemCost(int amount) const;

    int price = 0;  ///< still to be paid for the use that has begun
};

/// The same with its save data.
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
