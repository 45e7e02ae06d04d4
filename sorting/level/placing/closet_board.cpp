/*
 * Builds a level from its plan and the saved progress, then carries out the moves on it. A thing
 * is either in a compartment or waiting in a basket, and its basket index tells where it returns
 * to; a negative index marks one that has no basket. A successful Put, TakeBack or Tidy ends in
 * Changed, which recounts the score, rewrites the saved places and then calls the listeners. The
 * saved places are read back while the baskets are filled.
 */
#include "sorting/level/placing/closet_board.h"

#include "common/tables/table.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "sdk/tools/sdk_tool_manager.h"
#include "sorting/base/tables/layouts.h"
#include "sorting/player/progress/level_data.h"
#include "sorting/player/progress/level_path.h"
#include "sorting/player/skins/shown_look.h"

#include <fmt/format.h>

#include <cmath>

namespace sorting {

namespace {

// Drops fractions, so 2.9 becomes 2. Places written by ToPlace are whole numbers and come back
// unchanged.
Cell ToCell(Vec3 place) { return {int(place.x), int(place.y), int(place.z)}; }
SerializableVector3 ToPlace(Cell cell) { return {float(cell.x), float(cell.y), float(cell.z)}; }

bool IsFree(const Compartment& content, Cell at, const ThingSize& size) {
    const std::vector<Cell> cells = content.Footprint(at, size);
    return std::ranges::all_of(cells, [&](Cell cell) { return content.HasCell(cell) && !content.At(cell); });
}

}  // namespace

ClosetBoard::ClosetBoard(const ClosetConfig& config, const Setting& setting)
    : ClosetBoard(config, ClosetPlan::Read(config), setting) {}

// The closet and the row are built from the parameter setting, not from the member of the same
// name, which is declared after them and not yet set.
ClosetBoard::ClosetBoard(const ClosetConfig& config, const ClosetPlan& plan, const Setting& setting)
    : closet(plan, setting.level, setting.dress), row(plan.baskets, setting.level), setting(setting) {
    const PerLevelData& saved = RecordOfLevel(setting.level);
    // The boxes must exist before the baskets are filled, because Restore looks up compartments by
    // uid and leaves things in the basket if it finds none.
    for (int i = 0; i < saved.StorageNum; ++i) closet.AddStorage(i, false);
    if (saved.StorageNum > 0) SceneObjFinder::Instance().MakeRoomForStorage(false);
    if (saved.isUnlock) closet.Unlock();
    if (ModelVideoBtn* lock = closet.Lock()) {
        lock->clickEvent.Add(Bind<&ClosetBoard::OnUnlockVideoButton>(this));
        lock->playCallbacks.Add(Bind<&ClosetBoard::OnUnlockVideoPlayed>(this));
    }
    // Once the lesson has added its storage box, things stay where the player put them. But if all are in their
    // baskets, there is nothing to tidy, and the lesson's things are placed again.
    const auto isPlaced = [](const auto& basket) { return Progress().itemPosDataDic.contains(basket->uid); };
    if (setting.isLesson && (saved.StorageNum == 0 || std::ranges::none_of(row.Baskets(), isPlaced))) PlaceLesson();
    // Comes before the baskets are filled, so that Restore finds the cells of the sleepers taken.
    if (setting.isReward) PlaceSleepers();
    for (size_t i = 0; i < plan.baskets.size(); ++i) FillBasket(*row.Baskets()[i].Get(), plan.baskets[i].count);

    score.oneStar = config.OneStarProgress;
    score.twoStars = config.TwoStarProgress;
    score.fullGold = config.RewardGold;
    score.isReward = setting.isReward;
    Count();
}

// ---- filling the baskets and the closet

ItemEntity& ClosetBoard::MakeThing(const ItemGroupEntity& basket) {
    ItemEntity& thing = ItemEntity::Create(basket.object, basket.Look());
    thing.id = nextId++;
    // An index into row.Baskets(), by which TakeBack, Tidy and SavePlaces find the basket again.
    thing.basket = basket.number;
    thing.kind = basket.groupid;
    thing.size = basket.size;
    return thing;
}

void ClosetBoard::FillBasket(ItemGroupEntity& basket, int count) {
    const auto& looks = TableOf<ShopItemConfig>();
    const ShopItemConfig* plain = looks.Find(basket.configItemId);
    const ShopItemConfig* shown = looks.Find(ShownLook(basket.groupid, basket.configItemId));
    if (!plain) return CLog::Error(fmt::format("篮子{}配置错误", basket.groupid));
    if (!shown) shown = plain;  // a look from another version of the game
    // Taken from the plain look, so that a skin can't change which compartments accept the thing.
    basket.itemType = plain->ItemType;
    basket.UpdateItemSkin(shown->ResPath);

    std::vector<ItemEntity*> things;
    for (int i = 0; i < count; ++i) {
        things.push_back(&MakeThing(basket));
        if (setting.isReward) things.back()->prize = plain->Prize;
    }
    // Removes the things that it puts into the closet from the list. With a count of 5 and 3 saved
    // places that still fit, 2 things are left for the basket.
    Restore(basket, things);
    for (ItemEntity* thing : things) basket.Add(*thing);
}

/// Puts things back where they were saved. Those that no longer fit there stay in the basket.
void ClosetBoard::Restore(ItemGroupEntity& basket, std::vector<ItemEntity*>& things) {
    const auto saved = Progress().itemPosDataDic.find(basket.uid);
    if (saved == Progress().itemPosDataDic.end()) return;
    for (const auto& [uid, places] : saved->second.ItemPosDic) {
        GridEntity* grid = closet.Find(uid);
        if (!grid || !Takes(grid->content.type, basket.itemType)) continue;
        for (const SerializableVector3& place : places) {
            // Checked anew for each thing: of two saved at the same place, the second finds its
            // cells taken and stays for the basket.
            if (things.empty() || !IsFree(grid->content, ToCell(place), basket.size)) continue;
            grid->Put(*things.back(), ToCell(place));
            things.pop_back();
        }
    }
}

/// Saves the things of a lesson as if the player had put them into the closet. A lesson that was interrupted starts
/// from scratch, and needs all things where it expects them.
void ClosetBoard::PlaceLesson() const {
    ClearSavedPlaces();
    auto& saved = Progress().itemPosDataDic;
    for (const InitItemInfo& thing : InitialItems(GetTrueLevel(setting.level))) {
        const ShopItemConfig* look = TableOf<ShopItemConfig>().Find(thing.itemId);
        if (!look) continue;
        // The key must equal the uid of the basket for Restore to find it: level 3 and skinNumber
        // 12 give 3_12_1.
        ItemGroupData& places = saved[fmt::format("{}_{}_1", setting.level, look->skinNumber)];
        for (const GridItemPosInfo& grid : thing.gridItemPosInfo) places.ItemPosDic[grid.GridUid] = grid.InitPos;
    }
}

/// Places the cat that sleeps in some treasure closets. It belongs to no basket, doesn't count and can't be taken out.
void ClosetBoard::PlaceSleepers() {
    for (const InitItemInfo& sleeper : InitialItems(GetTrueLevel(setting.level))) {
        const ShopItemConfig* look = TableOf<ShopItemConfig>().Find(sleeper.itemId);
        const ThingConfig* kind = look ? TableOf<ThingConfig>().Find(look->skinNumber) : nullptr;
        if (!kind) continue;
        for (const GridItemPosInfo& places : sleeper.gridItemPosInfo) {
            GridEntity* grid = closet.Find(fmt::format("{}_{}", setting.level, places.GridUid));
            if (!grid) {
                CLog::Error("初始位置格子配置错误,没有格子" + places.GridUid);
                continue;
            }
            for (const SerializableVector3& place : places.InitPos) {
                ItemEntity& thing = ItemEntity::Create(grid->object, look->ResPath);
                thing.id = nextId++;
                thing.kind = kind->id;
                thing.size = kind->Size();
                // Count adds up the prizes of everything in the closet, so 0 keeps the sleeper out
                // of the score.
                thing.prize = 0;
                grid->Put(thing, ToCell(place));
            }
        }
    }
}

// ---- moves

ClosetBoard::Answer ClosetBoard::Put(GridEntity& grid, ItemGroupEntity& basket, Cell aim, Cell swipeStart) {
    // All checks come before TakeTop, so a refused move changes nothing. The caller must make sure
    // that the basket isn't empty.
    if (grid.isLocked || !Takes(grid.content.type, basket.itemType)) return Answer::WrongKind;
    const auto place = grid.content.PlaceFor(aim, basket.size, swipeStart);
    if (!place) return Answer::NoRoom;
    lastPut = &basket.TakeTop();
    grid.Put(*lastPut.Get(), *place);
    lastPut->Pulse();
    const ShopItemConfig* look = TableOf<ShopItemConfig>().Find(basket.configItemId);
    if (look && !look->AniResPath.empty() && Hangs(grid.content.type)) lastPut->HangUp(look->AniResPath);
    CLog::LogByColor("FF0000",
                     fmt::format("格子uid {} , 物品放置位置 ({},{},{})", grid.uid, place->x, place->y, place->z));
    Changed();
    return Answer::Done;
}

ItemEntity* ClosetBoard::TakeBack(GridEntity& grid, int thing) {
    // If thing 7 lies on top of thing 4, asking for 4 takes out 7. If the topmost one has no
    // basket, nothing moves.
    const auto top = grid.content.TopOfPile(thing);
    const ItemEntity* found = top ? grid.Find(*top) : nullptr;
    if (!found || found->basket < 0) return nullptr;
    ItemEntity* taken = grid.Take(*top);
    row.Baskets()[taken->basket]->Add(*taken);
    Changed();
    return taken;
}

void ClosetBoard::Tidy(GridEntity& grid) {
    for (ItemEntity* left : grid.TidyItems()) row.Baskets()[left->basket]->Add(*left);
    Changed();
}

bool ClosetBoard::CanTidy(const GridEntity& grid) const {
    if (grid.content.IsEmpty() || grid.content.IsFull()) return false;
    // One size per basket, not per thing: of three baskets, one empty and one of the wrong kind, a
    // single size is left for TidyingHelps.
    std::vector<ThingSize> waiting;
    for (const Ref<ItemGroupEntity>& basket : row.Baskets())
        if (!basket->IsEmpty() && Takes(grid.content.type, basket->itemType)) waiting.push_back(basket->size);
    return TidyingHelps(grid.content, waiting);
}

bool ClosetBoard::HasRoomFor(const GridEntity& grid, const ItemGroupEntity& basket) const {
    return !basket.IsEmpty() && Takes(grid.content.type, basket.itemType) && grid.content.FirstPlace(basket.size);
}

GridEntity* ClosetBoard::AddStorage() {
    PerLevelData& saved = RecordOfLevel(setting.level);
    if (saved.StorageNum >= Closet::mostStorages) return nullptr;
    // The current number is the index of the new box, 0 for the first, just as in the loop of the
    // constructor that rebuilds the boxes. The number grows only if a box was really added.
    GridEntity* box = closet.AddStorage(saved.StorageNum, true);
    if (box && ++saved.StorageNum == 1) SceneObjFinder::Instance().MakeRoomForStorage(true);
    return box;
}

void ClosetBoard::Dress(int kind, const std::string& look) {
    for (const Ref<ItemGroupEntity>& basket : row.Baskets())
        if (basket->groupid == kind) basket->UpdateItemSkin(look);
    // Things without a basket keep their look, even if they are of the same kind.
    for (const Ref<GridEntity>& grid : closet.Grids())
        for (const Ref<ItemEntity>& thing : grid->Things())
            if (thing->kind == kind && thing->basket >= 0) thing->LoadModel(look);
}

void ClosetBoard::OnUnlockVideoButton(bool isReady) {
    if (!isReady) SDKToolManager::ShowToast(LangModule::Get("Shed_NoAd"));
}

void ClosetBoard::OnUnlockVideoPlayed(bool isWatched) {
    if (!isWatched) return;
    // Recorded as well as unlocked, so that the constructor unlocks the closet again when the
    // level is next built.
    RecordOfLevel(setting.level).isUnlock = true;
    DataManagerPool::Instance().SaveSoon();
    closet.Unlock();
}

// ---- after a move

void ClosetBoard::Changed() {
    Count();
    SavePlaces();
    onChange();
}

// Adds up prizes, not things. With a prize of 1 each, 3 in the closet and 5 waiting give 3 placed
// of 8; in a treasure level with a fullGold of 20 they give 3 of 20.
void ClosetBoard::Count() {
    score.placed = score.all = 0;
    for (const Ref<GridEntity>& grid : closet.Grids())
        for (const Ref<ItemEntity>& thing : grid->Things()) score.placed += thing->prize;
    score.all = score.placed;
    for (const Ref<ItemGroupEntity>& basket : row.Baskets())
        for (const Ref<ItemEntity>& thing : basket->Waiting()) score.all += thing->prize;
    if (score.isReward && score.fullGold > 0) score.all = score.fullGold;
}

void ClosetBoard::SavePlaces() const {
    // Starts from nothing, so a basket whose things are all waiting has no entry at all. The
    // constructor relies on this to tell whether any things of a lesson are still put away.
    ClearSavedPlaces();
    auto& saved = Progress().itemPosDataDic;
    for (const Ref<GridEntity>& grid : closet.Grids())
        for (const Stored& stored : grid->content.Things())
            if (const int basket = grid->Find(stored.id)->basket; basket >= 0)
                saved[row.Baskets()[basket]->uid].ItemPosDic[grid->uid].push_back(ToPlace(stored.at));
}

void ClosetBoard::ClearSavedPlaces() const {
    for (const Ref<ItemGroupEntity>& basket : row.Baskets()) Progress().itemPosDataDic.erase(basket->uid);
}

}  // namespace sorting
