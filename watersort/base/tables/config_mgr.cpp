/*
 * Loads the game's tables once and builds the lists that other code reads in a different order or
 * grouping. Initialize reads the raw tables, lets ProcessControl pick the active row, and then
 * sorts skins, tasks, gifts, props and random names. Many of these lists hold pointers to rows
 * inside the tables, so a table must not be reloaded or changed in size while they are in use. The
 * remaining methods pick the rank table in force and draw pictures for generated players.
 */
#include "watersort/base/tables/config_mgr.h"

#include "engine/content/content.h"
#include "framework/log/c_log.h"
#include "framework/tables/config_read.h"
#include "framework/tools/big_num.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tools/lists.h"
#include "watersort/player/skins/skin_names.h"

#include <algorithm>

namespace watersort {

bool ConfigMgr::Initialize() {
    // The steps below append to their lists, so running them twice would duplicate the entries.
    // After a failure the flag stays false and nothing has been appended, so a later call can try
    // again.
    if (IsInitialize) return true;
    const auto settings = ConfigRead::Single<SettingConfig>();
    if (!settings) {
        CLog::Error("The game cannot start: it needs the table SettingConfig.");
        return false;
    }
    settingConfig = *settings;
    ReadTables();

    // What follows asks which columns of the tables hold.
    ProcessControl::Instance().InitChannelData();
    ClassifySkinConfig();
    // Searches the lists that ClassifySkinConfig has just filled, including the background that
    // AddBackground may have marked as default.
    FindDefaultSkins();
    ClassifyRows();
    InitMainfunItemSortList();
    InitRandomLists();
    h5GameEntry = H5GameEntry::Read();
    ApplyLevelListControl();
    IsInitialize = true;
    return true;
}

void ConfigMgr::ReadTables() {
    // The lambda is a template because each table has its own row type. The name is passed along
    // since the three rank tables share one type and can't be told apart by it.
    ForEachTable(
        []<class Row>(ConfigTable<Row>& table, std::string_view name) { table = ConfigRead::OrderedTable<Row>(name); });
    // If the record is missing, newRankSettingConfig keeps its initial values and loading goes on.
    if (const auto rank = ConfigRead::Single<NewRankSettingConfig>()) newRankSettingConfig = *rank;

    // Reads the default path whatever useLevelConfig says, as the edition is settled only later in
    // Initialize. A missing file is passed on as empty text.
    const std::string levels = PathOf(LevelConfigType::DefaultLevel);
    ReadLevelTable(Content::Instance().Read(levels).value_or(""), levels, dicLevel);
}

// ---- skins

void ConfigMgr::ClassifySkinConfig() {
    for (NewSkinConfig& skin : dicNewSkin) {
        // The cast turns a negative type into a huge number, so this one test catches values on
        // both sides of the range. Such a skin is logged and joins no list.
        if (size_t(skin.skinType) >= skinConfigs.size())
            CLog::Error(fmt::format("Error:读取皮肤配置错误：{}:{}", int(skin.skinType), skin.id));
        else if (skin.skinType == SkinType::bgSkin && !AdjustToolMono::Instance().isOpenIOS_CSK)
            AddBackground(skin);
        else
            skinConfigs[size_t(skin.skinType)].push_back(&skin);
    }
    // Generated players draw from the heads and frames that are sold for coins. AddOnce keeps a
    // picture shared by several skins from being listed twice. This reads the lists filled above,
    // so it must follow that loop.
    for (const NewSkinConfig* head : SkinsOf(SkinType::headSkin))
        if (head->unlockType == UnlockType::Coin) AddOnce(aiRandomHeadResIdList, head->resIndex);
    for (const NewSkinConfig* frame : SkinsOf(SkinType::headFramSkin))
        if (frame->unlockType == UnlockType::Coin) AddOnce(aiRandomHeadFrameResIdList, frame->resIndex);
}

/// The background that the table marks belongs to the other layout: it is left out, and the next one takes its place.
void ConfigMgr::AddBackground(NewSkinConfig& skin) {
    const ProcessControl& process = ProcessControl::Instance();
    process.SetOffSkinRawIndex(skin, -1);
    if (process.GetSkinIsDefaultSkin(skin.id) == 1) return;
    if (process.GetSkinRawIndex(skin.id) == 1) process.SetIsDefaultSkin(skin, 1);
    skinConfigs[size_t(SkinType::bgSkin)].push_back(&skin);
}

void ConfigMgr::FindDefaultSkins() {
    for (size_t kind = 0; kind < skinConfigs.size(); ++kind) {
        // If several skins of a kind are marked, the first in the list wins. If none is, the id
        // stays 0 and an error is logged.
        const auto worn = std::ranges::find_if(skinConfigs[kind], [](const NewSkinConfig* skin) {
            return ProcessControl::Instance().GetSkinIsDefaultSkin(skin->id) == 1;
        });
        if (worn != skinConfigs[kind].end())
            defaultSkins[kind] = (*worn)->id;
        else
            CLog::Error(fmt::format("Error：不存在默认皮肤配置:{}", ToName(SkinType(kind))));
    }
}

// ---- other orders

void ConfigMgr::ClassifyRows() {
    // Stores addresses of the rows in dicTask, in table order within each type.
    for (const TaskConfig& task : dicTask) taskConfigs[task.Type()].push_back(&task);
    for (const SpecialGiftConfig& gift : dicSpecialGift) {
        // A gift of any other type goes into neither list.
        if (gift.GiftType == 1) coinGiftConfig.push_back(&gift);
        if (gift.GiftType == 2) AdGiftConfig.push_back(&gift);
    }
    for (const WheelEvAwardConfig& award : dicWheelEvAward) wheelRewardDic[award.level].push_back(award.AwardID);

    std::map<int, std::string> units;
    // If two rows have the same mag, the later one replaces the earlier.
    for (const LargeNumConfig& unit : dicLargeNum) units[unit.mag] = unit.magName;
    BigNumExtension::SetBigNumSymbol(std::move(units));
}

void ConfigMgr::InitMainfunItemSortList() {
    // One place for each prop, filled with Coin at first. A place that no prop claims therefore
    // keeps Coin, and if two props claim the same place, the later row wins.
    mainfunItemSortList.assign(dicItem.Count(), ItemType::Coin);
    for (const ItemConfig& item : dicItem) {
        // A negative index becomes a huge number through the cast, so it fails the range test
        // below instead of writing outside the list.
        const auto place = size_t(ProcessControl::Instance().GetItemRawIndex(item));
        if (place < mainfunItemSortList.size())
            mainfunItemSortList[place] = item.ItemType;
        else
            CLog::Error(fmt::format("ItemConfig {}: there is no place {} on the bar", item.ItemID, place));
    }
}

void ConfigMgr::InitRandomLists() {
    for (const HeadAINameConfigConfig& language : dicHeadAINameConfig)
        if (language.randomWeigInG > 0) nameRandomList.push_back({{language.randomWeigInG}, int(language.id)});
    for (const CountryConfigConfig& country : dicCountryConfig)
        if (country.randomWeight > 0) countryRandomList.push_back({{country.randomWeight}, country.id});
}

// ---- ranks and generated gardeners

const ConfigTable<RankSubConfig>& ConfigMgr::CurRankSub() const {
    // Asked on every call instead of being stored, so it follows curDyProcessConfig if that
    // changes.
    switch (ProcessControl::Instance().curDyProcessConfig.rankSubConfig) {
        case RankSubConfigType::RankSubAConfig: return dicRankSubA;
        case RankSubConfigType::RankSubBConfig: return dicRankSubB;
        default: return dicRankSub;
    }
}

const RankSubConfig& ConfigMgr::GetCurRankSubConfig(int index) const {
    // Static because the method returns a reference, which must stay valid after the call. It
    // serves as the last resort when the table lacks even row 1.
    static const RankSubConfig none{.id = 1, .areaValue = 1, .randValue = {1, 2}, .randDownValue = {1, 2}};
    const ConfigTable<RankSubConfig>& table = CurRankSub();
    if (const RankSubConfig* row = table.Find(index)) return *row;
    const RankSubConfig* first = table.Find(1);
    return first ? *first : none;
}

std::string ConfigMgr::GetAIRandomHeadName() const {
    // Tests for an empty list first, so Pick always has something to choose from; the caller gets
    // an empty name instead.
    return aiRandomHeadResIdList.empty() ? "" : HeadName(RandomHelper::Pick(aiRandomHeadResIdList));
}
std::string ConfigMgr::GetAIRandomHeadFrameName() const {
    return aiRandomHeadFrameResIdList.empty() ? "" : HeadFrameName(RandomHelper::Pick(aiRandomHeadFrameResIdList));
}

/// Operators may choose one of three editions of the path; sticks on the path bring an edition of their own.
void ConfigMgr::ApplyLevelListControl() {
    constexpr int levelList = 1010;
    ProcessControl& process = ProcessControl::Instance();
    LevelConfigType& levels = process.curDyProcessConfig.useLevelConfig;
    // ReadNumbers leaves this at 0 if the text isn't exactly one integer. 0 is outside 1 to 3, so
    // the edition from the table stays.
    int edition = 0;
    OnlineValue::Read(levelList).ReadNumbers({&edition});
    // Relies on the three editions having consecutive values from LevelD1Config on: edition 3
    // gives LevelD1Config + 2.
    if (edition >= 1 && edition <= 3) levels = LevelConfigType(int(LevelConfigType::LevelD1Config) + edition - 1);
    // Must follow the choice above, since sticks take precedence over it.
    if (process.curProcessData.isAddStickModelInL) levels = LevelConfigType::LevelDSConfig;
}

}  // namespace watersort
