#pragma once
#include "common/items/item_tables.h"
#include "common/items/reward_data.h"

namespace common {

/// What can be done with an item of some kind. It keeps nothing: how many there are is known to the GlobalItemManager.
class ItemBase : public Tracked {
public:
    explicit ItemBase(const GameItemConfig& row) : ItemConfig(row) {}

    /// The player gets so many.
    virtual void AddItem(int64_t count);
    /// What he gets for so many.
    virtual Rewards ItemToReward(int64_t count) const { return {{ItemConfig.id, count}}; }
    /// Tells that so many are used.
    virtual void Use(int64_t count);

    const GameItemConfig& ItemConfig;
};

/// Spent when it is used, like gold.
class VirtualItemBase : public ItemBase {
public:
    using ItemBase::ItemBase;
    void Use(int64_t count) override;
};

/// Stands for what is drawn from the tables of packages and rewards.
class PackageItemBase : public ItemBase {
public:
    using ItemBase::ItemBase;
    Rewards ItemToReward(int64_t count) const override;
    void Use(int64_t count) override;
};

/// Opened as soon as the player gets it.
class PackageItem_OpenAuto : public PackageItemBase {
public:
    using PackageItemBase::PackageItemBase;
    void AddItem(int64_t count) override { Use(count); }
};

/// Kept until the player opens it.
class PackageItem_OepnManual : public PackageItemBase {
public:
    using PackageItemBase::PackageItemBase;
    void Use(int64_t count) override;
};

enum class ItemType { VirtualItem = 1, PackageItem = 2 };
enum class VirtualItem { Gold = 1, Diamond = 2 };
enum class PackageItem { OpenAuto = 1, OepnManual = 2 };

/// The item of a row, by both its kinds; none when it has others.
Owned<ItemBase> ProduceItem(const GameItemConfig& row);

}  // namespace common
