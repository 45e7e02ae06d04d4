#pragma once
#include "framework/data/data_manager_pool.h"
#include "framework/data/record_manager.h"
#include "sorting/base/tables/layouts.h"

#include <map>
#include <string>
#include <vector>

namespace sorting {

/// The looks that the player has of one kind of thing.
struct SkinData {
    int groupId = 0;
    int itemId = 0;             ///< how it is shown; 0: as everybody has it
    std::vector<int> SkinList;  ///< those that he owns
    int tempSkinId = 0;         ///< the one that he tries on; 0: none
    int tempBackSkinId = 0;     ///< what follows when that is over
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

/// What the player has reached. Levels are keys by their numbers.
struct LevelData {
    int CurrentLevel = 1;
    bool IsEvaluate = false;  ///< he was asked for a rating
    bool IsArchiveEnter = false;
    std::map<std::string, SkinData> skins;  ///< by the number of their kind
    std::vector<int> unlockClosetSkinList;
    int closetSkin = 0;
    std::vector<int> unlockSceneSkinList;
    int sceneSkin = 0;
    bool isShowUserDeal = false;
    int recallCount = 0;
    bool firstLevelGuide = false, secondLevelGuide = false, thirdLevelGuide = false;  ///< these lessons are over
    int unlockLevel = 1;                                                              ///< the highest one reached
    std::map<std::string, ItemGroupData> itemPosDataDic;                              ///< by basket
    std::map<std::string, int> levelScoreDic;                                         ///< best stars
    std::map<std::string, int> insertLevel;
    std::map<std::string, int> levelOutData;
    std::map<std::string, PerLevelData> perLevelDataDic;
    int RewardProgress = 0;     ///< percent of the next dress
    int SettleRewardLevel = 0;  ///< so many dresses were won
    std::string appVersion;     ///< that has written it

    /// New looks are only offered and worn where he hasn't been before, also after a jump ahead.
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
