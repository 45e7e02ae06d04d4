#pragma once
#include "common/items/item_tables.h"
#include "common/items/reward_data.h"

namespace common {

/// The behaviour of one kind of item. How many the player has is kept by GlobalItemManager.
class ItemBase : public Tracked {
public:
    explicit ItemBase(const GameItemConfig& row) : ItemConfig(row) {}

    /// Gives the player `count` of this item.
    virtual void AddItem(int64_t count);
    /// Returns what the player gets for `count` of this item: the item itself or, for packages, their content.
    virtual Rewards ItemToReward(int64_t count) const { return {{ItemConfig.id, count}}; }
    /// Uses `count` of this item. The base class only notifies the game and reports the use to the statistics.
    virtual void Use(int64_t count);

    const GameItemConfig& ItemConfig;
};

/// An item that is spent when it is used, like gold.
class VirtualItemBase : public ItemBase {
public:
    using ItemBase::ItemBase;
    void Use(int64_t count) override;
};

/// A package, whose content is drawn from the tables of packages and rewards.
class PackageItemBase : public ItemBase {
public:
    using ItemBase::ItemBase;
    Rewards ItemToReward(int64_t count) const override;
    void Use(int64_t count) override;
};

/// A package that is opened as soon as the player gets it.
class PackageItem_OpenAuto : public PackageItemBase {
public:
    using PackageItemBase::PackageItemBase;
    void AddItem(int64_t count) override { Use(count); }
};

/// A package that is kept until the player opens it.
class PackageItem_OepnManual : public PackageItemBase {
public:
    using PackageItemBase::PackageItemBase;
    void Use(int64_t count) override;
};

enum class ItemType { VirtualItem = 1, PackageItem = 2 };
enum class VirtualItem { Gold = 1, Diamond = 2 };
enum class PackageItem { OpenAuto = 1, OepnManual = 2 };

/// Creates an item by the two types in its row. Returns nullptr if they are unknown.
Owned<ItemBase> ProduceItem(const GameItemConfig& row);

}  // namespace common
