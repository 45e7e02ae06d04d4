/*
 * Defines what happens when items are received or used, and chooses the class for a table row by
 * type1 and then type2. The classes keep no counts: they turn a number of items into rewards with
 * ItemToReward() and hand these to GlobalItemManager to add or spend.
 */
#include "common/items/item_base.h"

#include "common/items/global_item_manager.h"
#include "framework/messages/msg_dispatcher.h"
#include "framework/settings/global_data.h"
#include "sdk/report/report_manager.h"

namespace common {

void ItemBase::AddItem(int64_t count) {
    // With UseGameCollectionNetVersion set, nothing is added here.
    if (!GlobalData::Instance().UseGameCollectionNetVersion)
        GlobalItemManager::Instance().AddRewards(ItemToReward(count));
}

void ItemBase::Use(int64_t count) {
    MsgDispatcher::SendMessage(ItemConst::Item_Use, ItemConfig.id, count);
    ReportManager& reports = ReportManager::Instance();
    EventRecord& use = reports.GetNewReportJsonData(events::item_use);
    use.item_id = ItemConfig.id;
    use.item_game = ItemConfig.item_game;
    use.item_type1 = ItemConfig.type1;
    use.item_type2 = ItemConfig.type2;
    reports.NewReport(use);
}

void VirtualItemBase::Use(int64_t count) {
    ItemBase::Use(count);
    // The count isn't checked here, so the caller must make sure that the player has enough.
    GlobalItemManager::Instance().ExpendReward(ItemToReward(count));
}

namespace {
void DrawFrom(const GamePackageConfig& line, Rewards& drawn) {
    constexpr int certain = 10'000;
    // One roll decides about all draws of the line. With a rewardRandom of 2,500, the rolls 0 to
    // 2,499 pass, which is a quarter; 10,000 passes every time and 0 never.
    if (RandomHelper::Random(0, certain - 1) >= line.rewardRandom) return;
    const std::vector<RewardRangeData> group = ItemConfigMgr::GetRewardItemRanges(line.rewardId);
    if (group.empty()) return;
    // The group stays unchanged between draws, so the same reward can come up repeatedly and is
    // then listed more than once.
    for (int i = 0; i < line.rewardItemCount; ++i) {
        const GameRewardConfig& reward = *RandomHelper::GetRandomWeight(group)->RewardConfig;
        const int count = RandomHelper::Random(reward.itemCountMin, reward.itemCountMax);
        drawn.push_back({reward.itemId, count, reward.rewardOrder});
    }
}
}  // namespace

Rewards PackageItemBase::ItemToReward(int64_t count) const {
    Rewards drawn;
    // Each package rolls its lines separately. Every call draws anew, so keep the result if the
    // same content is to be both shown and given.
    for (; count > 0; --count)
        for (const GamePackageConfig* line : ItemConfigMgr::GetPackageRewards(ItemConfig.paramInt))
            DrawFrom(*line, drawn);
    return drawn;
}

void PackageItemBase::Use(int64_t count) {
    ItemBase::Use(count);
    GlobalItemManager::Instance().AddRewards(ItemToReward(count));
}

void PackageItem_OepnManual::Use(int64_t count) {
    PackageItemBase::Use(count);
    // The cost is written out because ItemToReward() would draw the content of a package instead
    // of naming the package itself.
    GlobalItemManager::Instance().ExpendReward({{ItemConfig.id, count}});
}

namespace {
Owned<ItemBase> ProducePackage(const GameItemConfig& row) {
    switch (PackageItem(row.type2)) {
        case PackageItem::OpenAuto: return Owned<ItemBase>(new PackageItem_OpenAuto(row));
        case PackageItem::OepnManual: return Owned<ItemBase>(new PackageItem_OepnManual(row));
    }
    // A number in the table that matches no enumerator ends up here.
    return nullptr;
}

Owned<ItemBase> ProduceVirtual(const GameItemConfig& row) {
    switch (VirtualItem(row.type2)) {
        // Both currencies share one class, since the row's id is enough to tell them apart.
        case VirtualItem::Gold:
        case VirtualItem::Diamond: return Owned<ItemBase>(new VirtualItemBase(row));
    }
    return nullptr;
}
}  // namespace

Owned<ItemBase> ProduceItem(const GameItemConfig& row) {
    switch (ItemType(row.type1)) {
        case ItemType::VirtualItem: return ProduceVirtual(row);
        case ItemType::PackageItem: return ProducePackage(row);
    }
    return nullptr;
}

}  // namespace common
