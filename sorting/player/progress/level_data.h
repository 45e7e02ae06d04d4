#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "sorting/base/tables/layouts.h"

#include <map>
#include <string>
#include <vector>

namespace sorting {

/// The looks that the player has for one kind of thing.
struct SkinData {
    int groupId = 0;
    int itemId = 0;             ///< the current look; 0: the default one
    std::vector<int> SkinList;  ///< looks that the player owns
    int tempSkinId = 0;         ///< the look being tried on; 0: none
    int tempBackSkinId = 0;     ///< the look that follows when the try-out ends
    int tryoutStartLevel = -100;
};
DESCRIBE(SkinData, groupId, itemId, SkinList, tempSkinId, tempBackSkinId, tryoutStartLevel)

/// Where the things of a basket have been put: their places by compartment.
struct ItemGroupData {
    std::map<std::string, std::vector<SerializableVector3>> ItemPosDic;
};
DESCRIBE(ItemGroupData, ItemPosDic)

struct PerLevelData {
    int StorageNum = 0;    ///< storage boxes on top of the closet
    bool isUnlock = true;  ///< the spare drawer is open
};
DESCRIBE(PerLevelData, StorageNum, isUnlock)

/// The player's progress. The maps identify levels by their numbers.
struct LevelData {
    int CurrentLevel = 1;
    bool IsEvaluate = false;  ///< the player has been asked for a rating
    bool IsArchiveEnter = false;
    std::map<std::string, SkinData> skins;  ///< by the number of their kind
    std::vector<int> unlockClosetSkinList;
    int closetSkin = 0;
    std::vector<int> unlockSceneSkinList;
    int sceneSkin = 0;
    bool isShowUserDeal = false;
    int recallCount = 0;
    bool firstLevelGuide = false, secondLevelGuide = false, thirdLevelGuide = false;  ///< these lessons are over
    int unlockLevel = 1;                                                              ///< the highest level reached
    std::map<std::string, ItemGroupData> itemPosDataDic;  ///< where things have been put, by uid of their basket
    std::map<std::string, int> levelScoreDic;             ///< most stars won, by level
    std::map<std::string, int> insertLevel;
    std::map<std::string, int> levelOutData;
    std::map<std::string, PerLevelData> perLevelDataDic;
    int RewardProgress = 0;     ///< percent towards the next dress
    int SettleRewardLevel = 0;  ///< number of dresses won
    std::string appVersion;     ///< version of the game that wrote the save

    /// Whether the player is at the highest level reached so far, or has jumped beyond it. New looks are only offered
    /// and tried on there.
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

/// Progress().CurrentLevel
inline LevelData& Progress() { return DataManagerPool::Of<LevelDataManager>().data; }

}  // namespace sorting
