#pragma once
#include "common/items/item_base.h"
#include "common/items/item_save.h"
#include "engine/core/task.h"

#include <functional>

namespace common {

class GameProductBase;

/// What a game does with items besides having them.
class IItemManager {
public:
    virtual ~IItemManager() = default;
    /// The game's own kinds; none when the row is of another.
    virtual Owned<ItemBase> GetItem(const GameItemConfig& row) { return ProduceItem(row); }
    /// These have been added, or spent.
    virtual void AddRewards(const Rewards& rewards) {}
    virtual void ExpendReward(const Rewards& rewards) {}
    /// Lets the player earn what a reward is multiplied by, and calls back when he has: after a video, say.
    virtual void MultiAddReward(const ReceiveRewardData& reward, const std::function<void()>& earned) { earned(); }
};

/// How many of each item the player of the running game has, and what he may still buy. Every change is told, and heard
/// of by the statistics.
///
///     GlobalItemManager& items = GlobalItemManager::Instance();
///     if (items.CheckGold(50)) items.ExpendReward({{ItemConst::ItemId_Gold, 50}});
class GlobalItemManager : public SingleClass<GlobalItemManager> {
public:
    /// The record stays the game's, which saves it. What the tables don't know any more is dropped from it.
    void Init(ItemManagerData& saved, IItemManager& game);

    // ---- counts; they may fall below nothing, so ask before something is spent

    int64_t GetItemCount(int itemId) const;
    /// All that the player has ever had, and for how long what he only holds.
    const std::vector<ItemUserData>& ItemUserDatas() const { return data->itemUserDatas; }
    /// False for what the player has never had, whatever the count.
    bool CheckItemCount(int itemId, int64_t count) const;
    bool CheckGold(int count) const { return CheckItemCount(ItemConst::ItemId_Gold, count); }
    bool CheckDiamond(int count) const { return CheckItemCount(ItemConst::ItemId_Diamond, count); }
    void ChangeGold(int change) { ChangeItem(ItemConst::ItemId_Gold, change); }
    void ChangeDiamond(int change) { ChangeItem(ItemConst::ItemId_Diamond, change); }
    /// For counts that are kept elsewhere too: nobody has earned or spent anything.
    void SetItem(int itemId, int64_t count);
    /// The player has the item for so many seconds of play.
    void HoldItem(int itemId, int seconds);

    void AddRewards(const Rewards& rewards);
    /// Without a word to the game.
    void AddRewardsModel(const Rewards& rewards);
    void ExpendReward(const Rewards& cost);
    /// The single reward comes at once, the rest when the player has earned it.
    void MultiAddReward(const ReceiveRewardData& reward);

    // ---- products

    int GetProductLastBuyCount(int productId) const;
    const std::vector<ProductUserData>& ProductUserDatas() const { return data->productUserDatas; }
    /// False, and nothing changes, when it can't be paid.
    bool BuyProduct(const GameProductBase& product);

    /// None, with a line, when there is no such item.
    Owned<ItemBase> GetItem(int itemId) const;
    /// Asked for an item before the game is.
    std::function<Owned<ItemBase>(const GameItemConfig&)> GetCommonItem;

private:
    void ChangeItem(int itemId, int64_t change);
    ItemUserData& ItemOf(int itemId);
    Task<> Tick();
    void CheckNewDay();

    ItemManagerData* data = nullptr;
    IItemManager* game = nullptr;
    bool isTicking = false;
    TaskScope tasks;
};

}  // namespace common
