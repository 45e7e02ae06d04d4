/*
 * Alternates between lending looks and selling them before new levels, and records what the player
 * owns. CheckTryoutAndShopSkin either lends looks through BeginTryout or fills the list of
 * surprises, from which ShopOffers then builds its offers, so the check has to come first. Lent
 * looks stay in the saved tryoutSkinList and come back as bargains in the next shop. Winning a
 * level passes the turn on in SwitchTryoutState, while Clear reopens a try-out turn. Grant takes a
 * new skin out of both lists.
 */
#include "sorting/player/skins/skin_control.h"

#include "common/tables/table.h"
#include "framework/log/c_log.h"
#include "framework/tools/random_helper.h"
#include "sorting/base/switches/process_control.h"
#include "sorting/base/tables/closet_plan.h"
#include "sorting/base/tables/scene_skin_config.h"
#include "sorting/base/tables/setting_config.h"
#include "sorting/base/tables/thing_config.h"
#include "sorting/player/progress/level_path.h"
#include "sorting/player/skins/skin_config.h"

#include <fmt/format.h>

#include <algorithm>

namespace sorting {

namespace {

constexpr size_t mostTried = 2, mostOffers = 3;

SkinModelData& Record() { return DataManagerPool::Of<SkinDataManager>().data; }

bool Has(const std::vector<int>& list, int value) { return std::ranges::find(list, value) != list.end(); }

int PriceOf(int id) {
    if (const SceneSkinConfig* room = TableOf<SceneSkinConfig>().Find(id)) return room->price;
    const ItemSkinConfig& kind = *TableOf<ItemSkinConfig>().Find(TableOf<ShopItemConfig>().Find(id)->skinNumber);
    // Prices are matched to looks by position: the third id in SkinNumber costs the third price. A
    // look without a price at its position costs 0.
    const auto place = size_t(std::ranges::find(kind.SkinNumber, id) - kind.SkinNumber.begin());
    return place < kind.price.size() ? kind.price[place] : 0;
}

/// Returns the kinds of things in the closet of a level, in the order of their baskets.
std::vector<int> GroupsOf(int level) {
    std::vector<int> groups;
    // A level without a closet gives an empty list, so there is nothing to try on for it.
    if (const ClosetConfig* closet = ClosetOf(level))
        for (const ClosetPlan::Basket& basket : ClosetPlan::Read(*closet).baskets)
            if (!Has(groups, basket.group)) groups.push_back(basket.group);
    return groups;
}

}  // namespace

/// Removes looks that this version of the game doesn't have.
void SkinControl::OnInit() {
    std::erase_if(Record().tryoutSkinList, [](int look) {
        const bool isKnown = TableOf<ShopItemConfig>().Find(look);
        if (!isKnown) CLog::Error(fmt::format("商品表不存在皮肤{}", look));
        return !isKnown;
    });
}

const std::vector<int>& SkinControl::TryoutSkinList() const { return Record().tryoutSkinList; }

// Creates the entry of a group on first use. Code that only asks what the player has uses find
// instead, so that it adds no empty entries to the progress.
SkinData& SkinControl::SkinOf(int group) {
    SkinData& skin = Progress().skins[std::to_string(group)];
    skin.groupId = group;
    return skin;
}

// Compares the looks for sale with those the player owns. A group without a saved entry lacks
// every look in SkinNumber, and one without a table row lacks none.
std::vector<int> SkinControl::MissingLooks(int group) const {
    std::vector<int> missing;
    const ItemSkinConfig* looks = TableOf<ItemSkinConfig>().Find(group);
    if (!looks) return missing;
    const auto owned = Progress().skins.find(std::to_string(group));
    for (const int look : looks->SkinNumber)
        if (owned == Progress().skins.end() || !Has(owned->second.SkinList, look)) missing.push_back(look);
    return missing;
}

// ---- before a level

SkinControl::Offer SkinControl::CheckTryoutAndShopSkin() {
    const LevelData& progress = Progress();
    const int level = progress.CurrentLevel;
    if (!progress.IsAtNewestLevel() || level < Setting().TryoutLevel || IsRewardLevel(level)) return Offer::None;
    SkinModelData& record = Record();
    // Under the old shop rule this is false whatever isTryout says, so only the shop can open.
    const bool triesFirst = ProcessControl::Instance().IsNewShopRule() && record.isTryout;
    if (triesFirst && record.hasShowTryout) return Offer::None;
    if (triesFirst) {
        const std::vector<int> groups = GroupsToTry();
        // With nothing to lend, the turn becomes a shop turn and the code below opens the shop at
        // once. The next win then switches back to a try-out turn.
        record.isTryout = !groups.empty();
        if (record.isTryout) {
            BeginTryout(groups);
            record.hasShowTryout = true;
            return Offer::Tryout;
        }
    }
    if (record.hasShowShop) return Offer::None;
    BuildShopRandomList();
    // Leaves hasShowShop unset when there is nothing to sell, so a later call checks again.
    if (record.tryoutSkinList.empty() && surprises.empty()) return Offer::None;
    record.hasShowShop = true;
    return Offer::Shop;
}

/// Returns kinds of things that are also in the next closet, and for which the player lacks looks.
std::vector<int> SkinControl::GroupsToTry() const {
    int next = Progress().CurrentLevel + 1;
    // The try-out should still be of use after a treasure level: if level 10 is one, level 9 is
    // compared with level 11.
    if (IsRewardLevel(next)) ++next;
    const std::vector<int> later = GroupsOf(next);
    std::vector<int> groups = GroupsOf(Progress().CurrentLevel);
    std::erase_if(groups, [&](int group) { return !Has(later, group) || MissingLooks(group).empty(); });
    return groups;
}

// Lends a random missing look of up to two groups. GroupsToTry has already dropped groups without
// missing looks, so Pick has something to choose from.
void SkinControl::BeginTryout(const std::vector<int>& groups) {
    std::vector<int>& offered = Record().tryoutSkinList;
    offered.clear();
    for (size_t i = 0; i < std::min(groups.size(), mostTried); ++i) {
        SkinData& skin = SkinOf(groups[i]);
        // While an earlier try-out is still stored, itemId may hold the lent look. If look 501 was
        // lent over look 500 and another is lent now, the look to return to must remain 500, not
        // 501.
        const int usual = skin.tempSkinId != 0 ? skin.tempBackSkinId : skin.itemId;
        offered.push_back(RandomHelper::Pick(MissingLooks(groups[i])));
        skin.tempBackSkinId = usual;
        skin.itemId = skin.tempSkinId = offered.back();
        skin.tryoutStartLevel = Progress().CurrentLevel;
    }
}

// Collects the missing looks for this closet and the rooms not yet owned. Looks from the last
// try-out are left out because ShopOffers lists them as bargains.
void SkinControl::BuildShopRandomList() {
    surprises.clear();
    for (const int group : GroupsOf(Progress().CurrentLevel))
        for (const int look : MissingLooks(group))
            if (!Has(TryoutSkinList(), look)) surprises.push_back(look);
    for (const SceneSkinConfig& room : TableOf<SceneSkinConfig>())
        if (room.Is(SceneSkinType::Room) && !IsOwned(room.id)) surprises.push_back(room.id);
    RandomHelper::Shuffle(surprises);
    if (Record().hasGetRandomScene) return;
    const auto room = std::ranges::find_if(surprises, [](int id) { return TableOf<SceneSkinConfig>().Find(id); });
    // Moves the first room to the front and keeps the order of the rest: look, look, room, look
    // becomes room, look, look, look. At most two bargains come before the surprises, so the room
    // is sure to get one of the three places.
    if (room != surprises.end()) std::rotate(surprises.begin(), room, room + 1);
}

std::vector<ShopOffer> SkinControl::ShopOffers() const {
    using enum ShopOffer::Kind;
    if (!ProcessControl::Instance().IsNewShopRule()) return PlainOffers();
    std::vector<ShopOffer> offers;
    const std::vector<int>& tried = TryoutSkinList();
    // The second bargain is for video only, and so is a single one. With two tried looks, coins
    // can buy the first; if that one is granted, the other is alone and turns video-only in the
    // next list.
    for (size_t i = 0; i < std::min(tried.size(), mostTried); ++i)
        offers.push_back({tried[i], Bargain, Setting().DiscountPrice, i != 0 || tried.size() == 1});
    // Surprises fill the places that the bargains leave: one after two bargains, three if there
    // are none.
    for (size_t i = 0; i < surprises.size() && offers.size() < mostOffers; ++i)
        offers.push_back({surprises[i], Surprise, Setting().OriginalPrice});
    return offers;
}

/// Returns two looks and a room.
std::vector<ShopOffer> SkinControl::PlainOffers() const {
    std::vector<ShopOffer> offers;
    const auto isRoom = [](int id) { return TableOf<SceneSkinConfig>().Find(id) != nullptr; };
    // Keeps the last of the three places for a room, even if more looks are missing. Without a
    // room in the list, only the looks are returned.
    for (const int id : surprises)
        if (!isRoom(id) && offers.size() < mostOffers - 1) offers.push_back({id, ShopOffer::Kind::Plain, PriceOf(id)});
    if (const auto room = std::ranges::find_if(surprises, isRoom); room != surprises.end())
        offers.push_back({*room, ShopOffer::Kind::Plain, PriceOf(*room)});
    return offers;
}

// Resets the shown flags even when the turn doesn't change, so that the next level can have an
// offer again.
void SkinControl::SwitchTryoutState(bool wasReward) {
    constexpr int firstLevel = 4;
    SkinModelData& record = Record();
    record.hasShowShop = record.hasShowTryout = false;
    if (wasReward || Progress().CurrentLevel < firstLevel) return;
    record.isTryout = !record.isTryout;
    // The list survives the switch to a shop turn, where it provides the bargains, and is emptied
    // when the next try-out turn begins.
    if (record.isTryout) record.tryoutSkinList.clear();
}

// Does nothing in a shop turn, since the list then holds the bargains. The lent look stays in
// SkinData, and BeginTryout takes care of it when it lends another.
void SkinControl::Clear() {
    SkinModelData& record = Record();
    if (!record.isTryout || !Progress().IsAtNewestLevel()) return;
    record.tryoutSkinList.clear();
    record.hasShowTryout = false;
}

// ---- what the player has

bool SkinControl::IsOwned(int skin) {
    const LevelData& progress = Progress();
    // The default closet and room count as owned without being in the unlocked lists. Closets and
    // rooms are looked up before looks, as in Grant and PriceOf.
    if (TableOf<SceneSkinConfig>().Find(skin))
        return skin == Setting().DefaultClosetID || skin == Setting().DefaultSceneID ||
               Has(progress.unlockClosetSkinList, skin) || Has(progress.unlockSceneSkinList, skin);
    const ShopItemConfig* look = TableOf<ShopItemConfig>().Find(skin);
    const auto owned = look ? progress.skins.find(std::to_string(look->skinNumber)) : progress.skins.end();
    return owned != progress.skins.end() && Has(owned->second.SkinList, skin);
}

void SkinControl::Grant(int id) {
    LevelData& progress = Progress();
    if (IsOwned(id)) return;
    if (const SceneSkinConfig* row = TableOf<SceneSkinConfig>().Find(id)) {
        const bool isRoom = row->Is(SceneSkinType::Room);
        (isRoom ? progress.sceneSkin : progress.closetSkin) = id;
        (isRoom ? progress.unlockSceneSkinList : progress.unlockClosetSkinList).push_back(id);
        Record().hasGetRandomScene |= isRoom;
    } else if (const ShopItemConfig* look = TableOf<ShopItemConfig>().Find(id)) {
        SkinData& skin = SkinOf(look->skinNumber);
        // The look to return to is replaced as well. Otherwise ShownLook would put the older look
        // back when a running try-out ends, although the player has just got this one.
        skin.itemId = skin.tempBackSkinId = id;
        skin.SkinList.push_back(id);
    }
    // Removing the id from both lists keeps ShopOffers from offering it again.
    std::erase(surprises, id);
    std::erase(Record().tryoutSkinList, id);
    DataManagerPool::Instance().SaveSoon();
    // Handlers run last, so they find the skin already unlocked and applied.
    onGrant(id);
}

}  // namespace sorting
