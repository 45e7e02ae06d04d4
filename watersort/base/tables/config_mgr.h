#pragma once
#include "common/widgets/single_class.h"
#include "framework/tables/config_table.h"
#include "framework/tools/random_helper.h"
#include "watersort/base/board/water_color_config.h"
#include "watersort/base/level_tables/level_config.h"
#include "watersort/base/switches/process_config.h"
#include "watersort/base/tables/plain_tables.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/extras/seasons/chapter_config.h"
#include "watersort/extras/sticks/stick_config.h"
#include "watersort/extras/trophies/trophy_config.h"
#include "watersort/extras/web_game/h5_game_entry.h"
#include "watersort/level/guides/guide_config.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/ranks/rank_config.h"
#include "watersort/player/ranks/rival_config.h"
#include "watersort/player/rewards/award_config.h"
#include "watersort/player/skins/cup_size_config.h"
#include "watersort/player/skins/skin_config.h"
#include "watersort/player/tasks/task_config.h"

#include <array>
#include <map>
#include <string>
#include <vector>

namespace watersort {

/// A value that is drawn by its weight.
struct RandomData : RandomObject {
    int Value = 0;
};

/// All that designers tune, read once when the game starts:
///
///     if (const ItemConfig* item = ConfigMgr::Instance().dicItem.Find(1003)) ...
class ConfigMgr : public SingleClass<ConfigMgr> {
public:
    /// False, with a line, when the settings are missing: no game can run without them. What else is missing stays
    /// empty.
    bool Initialize();
    bool IsInitialize = false;

    // ---- the tables

    SettingConfig settingConfig;
    NewRankSettingConfig newRankSettingConfig;
    ConfigTable<AINameConfig> dicAIName;
    ConfigTable<MLanguageImageConfig> dicMLanguageImage;
    LevelTable dicLevel;  ///< the numbered path, until a mode has read its own
    ConfigTable<ProcesChannelConfig> dicProcesChannel;
    ConfigTable<CountryConfigConfig> dicCountryConfig;
    ConfigTable<OnlineValueConfig> dicOnlineValue;
    ConfigTable<HeadAINameConfigConfig> dicHeadAINameConfig;
    ConfigTable<TrophyLevelDiffConfig> dicTrophyLevelDiff;
    ConfigTable<NormalAwardConfig> dicNormalAward;
    ConfigTable<AnimaGuideConfig> dicAnimaGuide;
    ConfigTable<GuideConfig> dicGuide;
    ConfigTable<TaskTypeConfig> dicTaskType;
    ConfigTable<TaskConfig> dicTask;
    ConfigTable<RankSubConfig> dicRankSub, dicRankSubA, dicRankSubB;
    ConfigTable<UIMonitorConfigConfig> dicUIMonitorConfig;
    ConfigTable<LargeNumConfig> dicLargeNum;
    ConfigTable<WheelEvAwardConfig> dicWheelEvAward;
    ConfigTable<ProcessDyConfig> dicProcessDy;
    ConfigTable<StickResConfig> dicStickRes;
    ConfigTable<SpecialGiftConfig> dicSpecialGift;
    ConfigTable<NewSkinConfig> dicNewSkin;
    ConfigTable<CupSizeVConfig> dicCupSizeV;
    ConfigTable<ItemConfig> dicItem;
    ConfigTable<OnlineLvChapterConfig> dicOnlineLvChapter;
    ConfigTable<OnlineLvActivityConfig> dicOnlineLvActivity;
    ConfigTable<WaterColorConfig> dicWaterColor;

    /// Calls visit(table, name of its file) for each of them but the levels and the single records.
    template <class Visit>
    void ForEachTable(const Visit& visit) {
        const auto show = [&]<class Row>(ConfigTable<Row>& table, std::string_view name = NameOf(RecordType<Row>())) {
            visit(table, name);
        };
        show(dicAIName);
        show(dicMLanguageImage);
        show(dicProcesChannel);
        show(dicCountryConfig);
        show(dicOnlineValue);
        show(dicHeadAINameConfig);
        show(dicTrophyLevelDiff);
        show(dicNormalAward);
        show(dicAnimaGuide);
        show(dicGuide);
        show(dicTaskType);
        show(dicTask);
        show(dicRankSub);
        show(dicRankSubA, "RankSubAConfig");
        show(dicRankSubB, "RankSubBConfig");
        show(dicUIMonitorConfig);
        show(dicLargeNum);
        show(dicWheelEvAward);
        show(dicProcessDy);
        show(dicStickRes);
        show(dicSpecialGift);
        show(dicNewSkin);
        show(dicCupSizeV);
        show(dicItem);
        show(dicOnlineLvChapter);
        show(dicOnlineLvActivity);
        show(dicWaterColor);
    }

    // ---- the same rows in other orders

    using SkinRows = std::vector<const NewSkinConfig*>;
    std::array<SkinRows, skinTypes> skinConfigs;
    const SkinRows& SkinsOf(SkinType kind) const { return skinConfigs[size_t(kind)]; }
    /// The skin that a new player wears; 0 when none is marked.
    int GetDefaultSkinId(SkinType kind) const { return defaultSkins[size_t(kind)]; }

    std::map<TaskType, std::vector<const TaskConfig*>> taskConfigs;
    std::vector<const SpecialGiftConfig*> coinGiftConfig, AdGiftConfig;
    std::map<int, std::vector<int>> wheelRewardDic;  ///< numbers of the awards by level of the wheel
    std::vector<ItemType> mainfunItemSortList;       ///< the props as they stand on the bar

    // ---- ranks and generated gardeners

    /// Of the climb in force; its first row in place of one that isn't there.
    const RankSubConfig& GetCurRankSubConfig(int index) const;
    int GetCurRankSubCount() const { return CurRankSub().Count(); }
    int PlayerInitRank() const { return GetCurRankSubConfig(GetCurRankSubCount()).areaValue; }

    std::vector<RandomData> countryRandomList, nameRandomList;  ///< countries; languages of names
    /// Names of pictures.
    std::string GetAIRandomHeadName() const;
    std::string GetAIRandomHeadFrameName() const;

    // ---- online parameters

    H5GameEntry h5GameEntry;

private:
    void ReadTables();
    void ClassifySkinConfig();
    void FindDefaultSkins();
    void AddBackground(NewSkinConfig& skin);
    void ClassifyRows();
    void InitMainfunItemSortList();
    void InitRandomLists();
    void ApplyLevelListControl();
    const ConfigTable<RankSubConfig>& CurRankSub() const;

    std::array<int, skinTypes> defaultSkins{};
    std::vector<int> aiRandomHeadResIdList, aiRandomHeadFrameResIdList;
};

/// The game's values: `Setting().reliveStepCoinNum`.
inline const SettingConfig& Setting() { return ConfigMgr::Instance().settingConfig; }

}  // namespace watersort
