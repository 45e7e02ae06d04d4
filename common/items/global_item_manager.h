#pragma once
#include "common/items/item_base.h"
#include "common/items/item_save.h"
#include "engine/core/task.h"

#include <functional>

namespace common {

class GameProductBase;

/// Interface through which a game creates its own items and reacts to changes of the player's items.
class IItemManager {
public:
    virtual ~IItemManager() = default;
    /// Creates an item of the game's own kinds. Returns nullptr for a row of another kind.
    virtual Owned<ItemBase> GetItem(const GameItemConfig& row) { return ProduceItem(row); }
    /// Called after the player has received these items. ExpendReward() is called after items were spent.
    virtual void AddRewards(const Rewards& rewards) {}
    virtual void ExpendReward(const Rewards& rewards) {}
    /// Lets the player earn the multiplied reward, for example by a video, and then calls `earned`.
    virtual void MultiAddReward(const ReceiveRewardData& reward, const std::function<void()>& earned) { earned(); }
};

/// The player's items in the running game, and the purchases that are left. Changes are sent as messages and reported
/// to the statistics.
///
///     GlobalItemManager& items = GlobalItemManager::Instance();
///     if (items.CheckGold(50)) items.ExpendReward({{ItemConst::ItemId_Gold, 50}});
class GlobalItemManager : public SingleClass<GlobalItemManager> {
public:
    /// Sets the record that holds the player's items, which the game saves. Removes items and products that are no
    /// longer in the tables.
    void Init(ItemManagerData& saved, IItemManager& game);

    // ---- counts; they can become negative, so check them before spending

    int64_t GetItemCount(int itemId) const;
    /// All items that the player has ever had, with the remaining time of temporary ones.
    const std::vector<ItemUserData>& ItemUserDatas() const { return data->itemUserDatas; }
    /// Whether the player has at least `count` of the item. False for an item that the player has never had, even if
    /// `count` is 0.
    bool CheckItemCount(int itemId, int64_t count) const;
    bool CheckGold(int count) const { return CheckItemCount(ItemConst::ItemId_Gold, count); }
    bool CheckDiamond(int count) const { return CheckItemCount(ItemConst::ItemId_Diamond, count); }
    void ChangeGold(int change) { ChangeItem(ItemConst::ItemId_Gold, change); }
    void ChangeDiamond(int change) { ChangeItem(ItemConst::ItemId_Diamond, change); }
    /// Sets how many of the item the player has, without reporting them as earned or spent. For counts that are also
    /// kept elsewhere.
    void SetItem(int itemId, int64_t count);
    /// Gives the player the item for this many seconds of play.
    void HoldItem(int itemId, int seconds);

    void AddRewards(const Rewards& rewards);
    /// Adds the rewards without notifying the game.
    void AddRewardsModel(const Rewards& rewards);
    void ExpendReward(const Rewards& cost);
    /// Adds the rewards once immediately, and the remaining `multi` - 1 times when the player has earned them.
    void MultiAddReward(const ReceiveRewardData& reward);

    // ---- products

    int GetProductLastBuyCount(int productId) const;
    const std::vector<ProductUserData>& ProductUserDatas() const { return data->productUserDatas; }
    /// Gives the player the product for its price, without checking whether the player can pay:
    /// GameProductBase::CheckOrder() does that. Returns false and changes nothing if the item or its price is missing.
    bool BuyProduct(const GameProductBase& product);

    /// Returns nullptr and logs an error if there is no such item.
    Owned<ItemBase> GetItem(int itemId) const;
    /// Called by GetItem() first. If it returns nullptr, the game creates the item.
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
