#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "sorting/base/tables/layouts.h"

#include <map>
#include <string>
#include <vector>

namespace sorting {

/// The skins that the player owns, uses and tries on for one kind of thing.
struct SkinData {
    int groupId = 0;
    int itemId = 0;             ///< id of the current skin; 0: the default one
    std::vector<int> SkinList;  ///< ids of the skins that the player owns
    int tempSkinId = 0;         ///< id of the skin being tried on; 0: none
    int tempBackSkinId = 0;     ///< id of the skin that returns after the try-out
    int tryoutStartLevel = -100;
};
DESCRIBE(SkinData, groupId, itemId, SkinList, tempSkinId, tempBackSkinId, tryoutStartLevel)

/// The saved positions of the things from one basket: their cells, by the uid of the compartment.
struct ItemGroupData {
    std::map<std::string, std::vector<SerializableVector3>> ItemPosDic;
};
DESCRIBE(ItemGroupData, ItemPosDic)

/// What is saved for a level, except the positions of its things. Kept when the level is restarted, and deleted when it
/// is completed.
struct PerLevelData {
    int StorageNum = 0;    ///< number of storage boxes on top of the closet
    bool isUnlock = true;  ///< the spare drawer is unlocked
};
DESCRIBE(PerLevelData, StorageNum, isUnlock)

/// The player's saved progress. Maps by level have the level's number as key.
struct LevelData {
    int CurrentLevel = 1;
    bool IsEvaluate = false;  ///< the player has been asked for a rating
    bool IsArchiveEnter = false;
    std::map<std::string, SkinData> skins;  ///< the player's skins, by the id of the kind of thing
    std::vector<int> unlockClosetSkinList;
    int closetSkin = 0;
    std::vector<int> unlockSceneSkinList;
    int sceneSkin = 0;
    bool isShowUserDeal = false;
    int recallCount = 0;
    bool firstLevelGuide = false, secondLevelGuide = false, thirdLevelGuide = false;  ///< completed tutorial lessons
    int unlockLevel = 1;                                                              ///< the highest level reached
    std::map<std::string, ItemGroupData> itemPosDataDic;  ///< positions of things in the closet, by uid of their basket
    std::map<std::string, int> levelScoreDic;             ///< most stars won, by level
    std::map<std::string, int> insertLevel;
    std::map<std::string, int> levelOutData;
    std::map<std::string, PerLevelData> perLevelDataDic;
    int RewardProgress = 0;     ///< progress towards the next skin to win, in percent
    int SettleRewardLevel = 0;  ///< number of skins won for stars
    std::string appVersion;     ///< version of the game that wrote the save

    /// Whether the current level is the highest one reached so far, or beyond it after a jump. New skins are only
    /// offered and tried on there.
    bool IsAtNewestLevel() const { return CurrentLevel >= unlockLevel; }
};
DESCRIBE(LevelData, CurrentLevel, IsEvaluate, IsArchiveEnter, skins, unlockClosetSkinList, closetSkin,
         unlockSceneSkinList, sceneSkin, isShowUserDeal, recallCount, firstLevelGuide, secondLevelGuide,
         thirdLevelGuide, unlockLevel, itemPosDataDic, levelScoreDic, insertLevel, levelOutData, perLevelDataDic,
         RewardProgress, SettleRewardLevel, appVersion)

class LevelDataManager : public RecordManager<LevelData> {
public:
    LevelDataManager() : RecordManager("LevelDataManager") {}
    void OnSave() override;

private:
    LevelData Read(const std::string& text) const override;
};

/// Returns the player's progress, as in Progress().CurrentLevel. After a change, call DataManagerPool::SaveSoon().
inline LevelData& Progress() { return DataManagerPool::Of<LevelDataManager>().data; }
/// Returns the record of a level. If there is none yet, it creates one, in which a chained spare drawer is locked.
PerLevelData& RecordOfLevel(int level);

}  // namespace sorting
