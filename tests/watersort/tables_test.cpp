/*
 * Reads the game's tables through its own loader and checks their content as well as the behaviour
 * when tables are broken, missing or filled in wrongly. The fixture Config registers the game and
 * makes Tables the source of ConfigRead; a test puts its replacements into others and then reads.
 * Tests that expect success call Read(), the one that expects failure calls ReadTables() itself.
 * Problems are counted in the log, so that a message that is repeated fails a test as well as one
 * that is absent.
 */
#include "watersort/start/tables.h"
#include "common/activities/activity_config.h"
#include "engine/core/json.h"
#include "engine/platform/files.h"
#include "framework/tables/config_read.h"
#include "framework/tables/table_check.h"
#include "tests/framework/game_test.h"
#include "watersort/base/board/water_colors.h"
#include "watersort/base/switches/adjust_tool.h"
#include "watersort/base/switches/process_control.h"
#include "watersort/base/tables/setting_config.h"
#include "watersort/base/tables/table_list.h"
#include "watersort/player/items/item_config.h"
#include "watersort/player/ranks/rank_table.h"
#include "watersort/player/ranks/rivals.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/skin_table.h"
#include "watersort/player/tasks/task_control.h"
#include "watersort/start/registration.h"

#include <set>

namespace watersort {
namespace {

/// The tables of the content, some of them replaced.
struct Tables : ResourcesInfo {
    Tables() : ResourcesInfo("data/config") {}
    // Looks in three places: the replacements of the test, the game's own tables and then the
    // common ones. A replacement wins even if its text is broken. If the name is found nowhere,
    // the result is empty.
    std::optional<std::string> LoadText(std::string_view name) const override {
        if (const auto own = others.find(name); own != others.end()) return own->second;
        const auto text = Files::Read(fmt::format("content/watersort/tables/{}.json", name));
        return text ? text : Files::Read(fmt::format("content/common/tables/{}.json", name));
    }
    // std::less<> lets find() take a string_view without making a string of it.
    std::map<std::string, std::string, std::less<>> others;
};

class Config : public framework::GameTest {
protected:
    Config() {
        RegisterGame();
        // The loader gets a pointer to a member of this fixture, so it can be used just as long as
        // the test lives.
        ConfigRead::Instance().configRes = &tables;
    }
    static void Read() { EXPECT_TRUE(ReadTables()); }
    Tables tables;
};

TEST_F(Config, ReadsEveryTableWithoutWarnings) {
    Read();
    // The results of these two calls are dropped. They make sure that these tables are read, too,
    // before the warnings are counted.
    ActivityConfigMgr::Settings();
    TableOf<PubStoreConfig>();
    // The text after << is evaluated just when the check fails, so back() is not called on a log
    // that has no lines.
    EXPECT_EQ(log.Count("", Severity::Warning), 0) << log.Lines().back().text;
    EXPECT_GT(Setting().initCoinNum, 0);
    ASSERT_FALSE(TableOf<NewSkinConfig>().IsEmpty());
    EXPECT_EQ(TableOf<NewSkinConfig>().begin()->id, 201) << "rows must keep the order of the file";
    EXPECT_FALSE(TaskControl::ChainOf(TaskType::ArchiPointTask).empty());
    // Find() takes an id. With ids that count from 1, Count() is the id of the last row.
    EXPECT_EQ(PlayerInitRank(), TableOf<RankSubConfig>().Find(TableOf<RankSubConfig>().Count())->areaValue);
}

TEST_F(Config, CannotStartWithoutSettings) {
    tables.others["SettingConfig"] = "{";
    EXPECT_FALSE(ReadTables());
    EXPECT_EQ(log.Count("needs the table SettingConfig", Severity::Error), 1);
}

TEST_F(Config, EveryLiquidIsKnownByItsColour) {
    Read();
    // Goes from the id to the colour and back. If two liquids had the same colour, one of them
    // would come back with the id of the other.
    for (const WaterColorConfig& liquid : TableOf<WaterColorConfig>())
        EXPECT_EQ(ColorToName(NameToColor(liquid.id)), liquid.id);
    EXPECT_EQ(ColorToName({0, 0, 0, 1}), 0);
}

TEST_F(Config, StartsWithoutAllOtherTables) {
    // None of these texts is valid JSON. Read() can succeed here only as long as AllTables()
    // leaves out SettingConfig, without which the start fails.
    for (const TableKind& table : AllTables()) tables.others[std::string(table.name)] = "nothing";
    Read();
    EXPECT_TRUE(TableOf<ItemConfig>().IsEmpty());
    for (const auto& [name, text] : tables.others) EXPECT_EQ(log.Count("table " + name + " is damaged"), 1);
}

TEST_F(Config, MistakesOfOperatorsAreLoggedOnce) {
    tables.others["OnlineValueConfig"] = R"({"Datas":[
        {"ID":1010,"OnlineKey":"MvxLevelListControl","defaultValue":"two","isOpenOnline01":"","isOpenOnline02":""}]})";
    Read();
    // The unusable value must not stop the start: a configuration is still chosen, and the mistake
    // is reported exactly once.
    EXPECT_EQ(ProcessControl::Instance().curDyProcessConfig.useLevelConfig, LevelConfigType::LevelDConfig);
    EXPECT_EQ(log.Count("MvxLevelListControl——在线参数配置个数不正确:MvxLevelListControl", Severity::Error), 1);
}

TEST_F(Config, TheSecondBackgroundIsTheFirstOneShown) {
    Read();
    const SkinTable& skins = SkinTable::Instance();
    const int shown = skins.GetDefaultSkinId(SkinType::bgSkin);
    EXPECT_NE(shown, 101);
    // The raw index counts from 0, so 1 is the second skin. The first one, 101, must also be
    // missing from the list offered to the player.
    EXPECT_EQ(SkinTable::GetSkinRawIndex(*TableOf<NewSkinConfig>().Find(shown)), 1);
    for (const NewSkinConfig* skin : skins.SkinsOf(SkinType::bgSkin)) EXPECT_NE(skin->id, 101);
    EXPECT_EQ(skins.GetDefaultSkinId(SkinType::cupSkin), 201);
}

TEST_F(Config, TheOtherLayoutStartsWithTheFirstBackground) {
    // Set before Read(), so that the other layout is already in force when the tables are taken
    // over.
    AdjustToolMono::Instance().isOpenIOS_CSK = true;
    Read();
    EXPECT_EQ(SkinTable::Instance().GetDefaultSkinId(SkinType::bgSkin), 101);
}

TEST_F(Config, FeaturesFollowTheRowInForce) {
    // Row 2001 is the one in force. Its switch must be on, and the switches that it does not
    // mention must be off.
    tables.others["ProcessDyConfig"] =
        R"({"Datas":[{"ProcessID":1,"isOpenThreeRatio":1},{"ProcessID":2001,"isOpenRestartPop":1}]})";
    Read();
    const CurProcessData& now = ProcessControl::Instance().curProcessData;
    EXPECT_TRUE(now.isOpenRestartPop);
    EXPECT_FALSE(now.isOpenEndlessModel);
    EXPECT_FALSE(now.isOpenChampionship);

    // Converts a row without touching the current settings. Together, these two values turn the
    // control on but keep it out of MainFun.
    const CurProcessData other =
        ReadProcess({.isOpenThreeRatio = 2, .isOpenThreeRatioInSet = 1, .endlessModelType = CurEndlessType::NoLimit});
    EXPECT_TRUE(other.isOpenThreeRatioCtrl);
    EXPECT_FALSE(other.isOpenThreeRatioInMainFun);
    EXPECT_TRUE(other.isOpenEndlessModel);
}

TEST_F(Config, RivalsHaveDifferentNames) {
    Read();
    const std::vector<std::string> rivals = RandAIInfo(60);
    EXPECT_EQ(rivals.size(), 60u);
    // A set drops duplicates, so it has 60 entries only if all names differ.
    EXPECT_EQ(std::set(rivals.begin(), rivals.end()).size(), 60u);
    for (const std::string& rival : rivals) {
        EXPECT_TRUE(rival.starts_with("head_")) << rival;
        EXPECT_FALSE(IsPlayerName(rival)) << rival;
    }
    // The heads are drawn at random, so a single field could differ by luck. The text before the
    // semicolon is the head; four rivals and the player's head_01 must make five different ones.
    for (int field = 0; field < 20; ++field) {
        std::set<std::string> heads{"head_01"};
        for (const std::string& rival : RandAIInfo(4, "head_01")) heads.insert(rival.substr(0, rival.find(';')));
        EXPECT_EQ(heads.size(), 5u) << "two racers have the same head";
    }
    CountryFlags::Instance().isUseCountryFlg = true;
    const std::vector<std::string> abroad = RandAIInfo(60);
    EXPECT_EQ(std::set(abroad.begin(), abroad.end()).size(), 60u);
    for (const std::string& rival : abroad) EXPECT_TRUE(rival.starts_with("country_")) << rival;

    // Both names have the same head, so the part behind the semicolon decides.
    EXPECT_TRUE(IsPlayerName("head_01;VOCÊ"));
    EXPECT_FALSE(IsPlayerName("head_01;You"));
}

// A row made for this test, so that it does not depend on the game's tables. The defaults do not
// excuse a column that is absent: a row without weight is reported.
struct PrizeRow {
    int AwardID = 0;
    ItemType itemType = ItemType::Coin;
    int num = 0, level = 0, weight = 0;
};
DESCRIBE(PrizeRow, AwardID, itemType, num, level, weight)

TEST(TableCheck, ReportsWhatTheGameWouldMisread) {
    // The first row is correct, and each other one differs from it in a single point. The last has
    // the right weight as well, so the misspelt column is its one fault.
    const struct {
        std::string row, fault;
    } cases[] = {
        {R"({"AwardID":11,"itemType":0,"num":2,"level":1,"weight":5})", ""},
        {R"({"AwardID":11,"itemType":0,"num":"2","level":1,"weight":5})", "num is not a whole number"},
        {R"({"AwardID":11,"itemType":9,"num":2,"level":1,"weight":5})", "itemType is not one of the possible values"},
        {R"({"AwardID":11,"itemType":0,"num":2,"level":1})", "weight is missing"},
        {R"({"AwardID":11,"itemType":0,"num":2,"level":1,"weight":5,"wieght":5})",
         "wieght is not a column of this table"},
    };
    for (const auto& [row, fault] : cases) {
        const std::vector<std::string> found = CheckRow<PrizeRow>(*ParseJson(row));
        EXPECT_EQ(found.empty() ? "" : found.front(), fault) << row;
    }
}

}  // namespace
}  // namespace watersort
