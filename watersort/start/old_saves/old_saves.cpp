/*
 * Transfers the save records of the first editions to the current ones. For each old record that
 * is there, the Migrate overload for its type fills the current managers, and then everything is
 * saved. Only if that succeeds are the old records marked as migrated, which lets their managers
 * delete them at their next save. After a failure they stay, and the next start transfers them
 * again, so each step must bear being repeated.
 */
#include "watersort/start/old_saves/old_saves.h"

#include "engine/core/strings.h"
#include "framework/data/data_manager_pool.h"
#include "framework/files/file_manager.h"
#include "framework/log/c_log.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tools/lists.h"
#include "watersort/extras/gifts/gift_level_ctrl.h"
#include "watersort/extras/hunts/treasure_data.h"
#include "watersort/extras/races/race_data.h"
#include "watersort/level/hud/main_fun_ui_ctrl.h"
#include "watersort/player/levels/level_control.h"
#include "watersort/player/ranks/rivals.h"
#include "watersort/player/skins/new_skin_ui_control.h"
#include "watersort/player/skins/skin_table.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {

template <class Manager>
Manager& Saved() {
    return DataManagerPool::Of<Manager>();
}

// Empty or unreadable text counts as time 0.
int64_t ReadTime(const std::string& text) { return ParseNumber<int64_t>(text).value_or(0); }

// ---- the path and its events

void MigrateHunt(const HomeLevelData& old) {
    // The hunt is won if the key is no longer being looked for and the player has come at least as
    // far as its level. With the key at level 30, a highest level of 30 is enough, but 29 isn't.
    const bool isWon = !old.IsInFindKey && LevelControl::Instance().CurMaxLevelIndex() >= old.CurKeyLevel;
    // An unreadable time is only logged. The hunt is transferred all the same, with time 0.
    if (!ParseNumber<int64_t>(old.lastTimeStampStr))
        CLog::Error(fmt::format("HomeLevelDataManager时间戳转换失败:{}", old.lastTimestamp));
    Saved<TreasureLevelManager>().data = {
        {{old.CurBoxOpenLevel, old.CurKeyLevel, old.IsInFindKey}, ReadTime(old.lastTimeStampStr), old.curTimeDown},
        isWon};
}

void Migrate(const HomeLevelData& old) {
    LevelControl& levels = LevelControl::Instance();
    for (const int level : old.HaveOnceComplete) levels.AddInOnceComLv(level);
    // Combined with |=, so that an old false can't take back what the current record already has.
    levels.Data().isHaveShowOncePassPop |= old.isHasPopFirstPassUI;
    levels.Data().isUnlockSavePort |= old.isUnlockSavePort;

    // A level of 0 means that there was no such event, and then the current record stays as it is.
    // The same goes for the hunt and the gift below.
    if (old.CompeteEndLevel > 0) {
        RaceLevelData& race = Saved<RaceLevelManager>().data;
        race.startLevelIndex = old.CompeteStartLevel;
        race.endLevelIndex = old.CompeteEndLevel;
    }
    if (old.CurKeyLevel > 0) MigrateHunt(old);
    // The last value is true only once the player is past the gift level: for a gift at level 20,
    // it is false at 20 and true at 21.
    if (old.CurGiftLevel > 0)
        Saved<GiftLevelManager>().data = {{old.CurGiftLevel, old.CurGiftLevel},
                                          old.CurGiftLevel < levels.CurMaxLevelIndex()};
}

void Migrate(const RaceData& old) {
    const std::vector<int>& paces = Setting().PlayerRaceProSp;
    // The setting has one pace for each rival, and the player comes on top. If the old lists have
    // another length, nothing of this record is transferred.
    const size_t racers = paces.size() + 1;
    if (old.racePlayerNameKey.size() != racers || old.racePlayerComPros.size() != racers) return;

    std::vector<std::string> rivals;
    // Paces are given out by the number of rivals found so far, not by the place in the old list.
    // If the player is at index 2, the racer at index 3 gets paces[2]. The second condition keeps
    // that index in range even if no entry is recognized as the player.
    for (size_t i = 0; i < racers && rivals.size() < paces.size(); ++i)
        if (!IsPlayerName(old.racePlayerNameKey[i]))
            rivals.push_back(
                fmt::format("{};{};{}", old.racePlayerNameKey[i], old.racePlayerComPros[i], paces[rivals.size()]));

    const std::vector<int>& waiting = Saved<HomeLevelDataManager>().data.waitPopUINames;
    RaceLevelData& race = Saved<RaceLevelManager>().data;
    race.isInActivity = old.isStartRace || Has(waiting, 9) || Has(waiting, 10);  // pop-ups of races
    race.lastTimeSpan = ReadTime(old.lastTimestampStr);
    race.raceAiInfos = std::move(rivals);
}

// ---- props and skins

void Migrate(const PropData& old) {
    constexpr std::pair<ItemType, int PropData::*> counts[] = {{ItemType::Revoca, &PropData::revocItemNum},
                                                               {ItemType::AddTap, &PropData::curHaveTapItemNum},
                                                               {ItemType::TipItem, &PropData::tipItemNum},
                                                               {ItemType::AddCup, &PropData::addCupItemNum},
                                                               {ItemType::RearrItem, &PropData::mixItemNum}};
    for (const auto& [type, count] : counts) {
        MainFunPropControl& prop = *MainFunUICtrl::Instance().Prop(type);
        prop.CheckUnlockItem();  // this may already give the player some, which are deducted below
        // Adding the difference makes the result equal to the old count. If the player had 5 and
        // the unlocking gave 3, 2 are added. When the transfer is repeated, the difference is 0.
        // It is negative if the player now has more than before.
        prop.AddItemNum(old.*count - prop.CurHaveNum(), false);
    }
    Saved<TapItemManager>().data.showGuideTime = old.tapGuideShowT;
    for (const int level : old.isAlreadyAddCupLevels) AddOnce(Saved<AddCupManager>().data.useAddCupLevels, level);
}

void Migrate(const SkinData& old) {
    constexpr std::pair<SkinType, int SkinData::*> kinds[] = {
        {SkinType::cupSkin, &SkinData::curUseCupSkinId},
        {SkinType::bgSkin, &SkinData::curUseBgSkinId},
        {SkinType::headSkin, &SkinData::curUseHeadSkinId},
        {SkinType::headFramSkin, &SkinData::curUseHeadFrameSkinId}};
    for (const auto& [type, worn] : kinds) {
        NewSkinControl& kind = *NewSkinUIControl::KindOf(type);
        // The old record keeps the unlocked ids of all kinds in one text. Going through the table
        // sorts them by kind and drops ids that no longer have a row, also for the skin in use.
        for (const NewSkinConfig* skin : SkinTable::Instance().SkinsOf(type)) {
            if (skin->id == old.*worn) kind.UseSkin(skin->id);
            for (const std::string_view id : Split(old.alreadyUnLockSkinInfo, '_'))
                if (ParseNumber<int>(id) == skin->id) kind.AddUnlockSkinId(skin->id);
        }
    }
}

void Migrate(const SkinUIData& old) {
    // A countdown below 0 is stored as 0.
    Saved<NewSkinUIManager>().data = {std::max(old.curTimeDown, 0), ReadTime(old.lastTimestampStr)};
}

template <class Visit>
void ForEachOldSave(const Visit& visit) {
    visit(Saved<HomeLevelDataManager>());
    visit(Saved<RaceManager>());
    visit(Saved<PropManager>());
    visit(Saved<SkinManager>());
    visit(Saved<SkinUIManager>());
}

/// Saves everything and waits until it is written. Returns false if anything could not be written.
bool SaveAll() {
    DataManagerPool& pool = DataManagerPool::Instance();
    pool.SaveData(true);
    FileManager::Finish();
    // The check comes after Finish, because before that, some writes could still be under way.
    return std::ranges::all_of(pool.Managers(), &DataManagerBase::IsSaved);
}

}  // namespace

void MigrateOldSaves() {
    bool isAnyThere = false;
    ForEachOldSave([&](auto& old) {
        if (!old.isThere) return;
        Migrate(old.data);
        isAnyThere = true;
    });
    // Without old records, the extra save is left out. If saving fails, no record is marked, and
    // so none is deleted.
    if (!isAnyThere || !SaveAll()) return;
    // Only records that were there are marked, since the mark leads to deletion in OnSave.
    ForEachOldSave([](auto& old) { old.isMigrated = old.isThere; });
}

}  // namespace watersort
