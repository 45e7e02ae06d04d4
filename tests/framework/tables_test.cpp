/*
 * Feeds JSON texts to the table readers and checks both the rows that come out and the complaints
 * that are logged. Bundle stands in for the game's resources: a test puts a text under a name,
 * points ConfigRead at the bundle and reads. Faulty data must not throw; it gives defaults, fewer
 * rows or nothing, plus a log line. Folder keywords and the caret-separated tables are checked in
 * the same way.
 */
#include "framework/files/local_file_store.h"
#include "framework/resources/keyword_encryption.h"
#include "framework/spare/caret_table.h"
#include "framework/tables/config_read.h"
#include "tests/framework/game_test.h"

namespace framework {

struct SkinRow {
    int id = 0;
    std::string res;
    std::vector<int> prices;
    // Supplies the key under which ConfigRead::Table files the row.
    int UniqueID() const { return id; }
};
DESCRIBE(SkinRow, id, res, prices)

struct SettingRow {
    int speed = 4;
};
DESCRIBE(SettingRow, speed)

namespace {

struct Bundle : ResourcesInfo {
    Bundle() : ResourcesInfo("data/config") {}
    std::optional<std::string> LoadText(std::string_view name) const override {
        const auto found = texts.find(name);
        return found == texts.end() ? std::nullopt : std::optional(found->second);
    }
    // The transparent std::less<> lets LoadText search with a string_view without building a
    // string first.
    std::map<std::string, std::string, std::less<>> texts;
};

using Tables = GameTest;

TEST_F(Tables, FaultsAreLoggedOnce) {
    Bundle bundle;
    // Without resources the table is empty and the lack is logged, but nothing is thrown.
    EXPECT_TRUE(ConfigRead::Table<SkinRow>().empty());
    EXPECT_EQ(log.Count("ResourcesInfo为NULL"), 1);
    ConfigRead::Instance().configRes = &bundle;

    // `found` lists id, text and number of prices for each row, so "2fern0 " is row 2 without
    // prices. A column missing from one row passes silently, one missing from every row is
    // reported. Of two rows with the same key the first stays, and two bad values in one column
    // give a single complaint.
    const struct {
        std::string text;
        std::string found;
        std::string_view complaint;
    } cases[] = {
        {R"({"Datas":[{"id":1,"res":"rose","prices":[1,2]},{"id":2,"res":"fern"}]})", "1rose2 2fern0 ", ""},
        {"\xEF\xBB\xBF// skins\n"
         R"({"Datas":[{"id":1,"res":"rose","prices":[]}]})",
         "1rose0 ", ""},
        {R"([{"id":1,"res":"rose","prices":[]}])", "1rose0 ", ""},
        {R"({"Datas":[{"id":1,"res":"a","prices":[]},{"id":1,"res":"b"}]})", "1a0 ", "表[SkinRow]中有相同键(1)"},
        {R"({"Datas":[{"id":1,"prices":[]},{"id":2}]})", "10 20 ", "SkinRow has no column 'res'"},
        {R"({"Datas":[{"id":1,"res":"a","prices":[]},{"id":2,"res":5},{"id":3,"res":6}]})", "1a0 20 30 ",
         "SkinRow, row 2: res is not a text"},
        {R"({"Datas":[{"id":1,)", "", "SkinRow is damaged"},
        {"no table at all", "", "SkinRow is damaged"},
        {"{}", "", ""},
    };
    for (const auto& [text, expected, complaint] : cases) {
        bundle.texts["SkinRow"] = text;
        // The log keeps growing over the cases, so each one counts from here.
        const size_t before = log.Lines().size();
        std::string found;
        for (const auto& [id, row] : ConfigRead::Table<SkinRow>())
            found += std::to_string(id) + row.res + std::to_string(row.prices.size()) + " ";
        EXPECT_EQ(found, expected) << text;
        const auto lines = log.Lines();
        // Has to be an ASSERT, because lines.back() below needs a line to exist.
        ASSERT_EQ(lines.size() - before, complaint.empty() ? 0u : 1u) << text;
        if (!complaint.empty()) EXPECT_THAT(lines.back().text, testing::HasSubstr(std::string(complaint)));
    }
}

TEST_F(Tables, MayBeASingleRecordOrHaveAnotherName) {
    Bundle bundle;
    ConfigRead::Instance().configRes = &bundle;
    bundle.texts = {{"SettingRow", R"({"speed":7})"}, {"Offers", R"({"Datas":[{"speed":1},{"speed":2}]})"}};
    EXPECT_EQ(ConfigRead::Single<SettingRow>()->speed, 7);
    // Of an array, Single takes the first record; an empty array gives none.
    bundle.texts["SettingRow"] = R"([{"speed":8},{"speed":9}])";
    EXPECT_EQ(ConfigRead::Single<SettingRow>()->speed, 8);
    bundle.texts["SettingRow"] = "[]";
    EXPECT_FALSE(ConfigRead::Single<SettingRow>());
    EXPECT_EQ(ConfigRead::Rows<SettingRow>("Offers").size(), 2u);
    // A number in quotes is not converted: the field keeps its default of 4 and an error is
    // logged.
    bundle.texts["SettingRow"] = R"({"speed":"7"})";
    EXPECT_EQ(ConfigRead::Single<SettingRow>()->speed, 4);
    EXPECT_EQ(log.Count("speed is not a whole number", Severity::Error), 1);
    bundle.texts.clear();
    EXPECT_FALSE(ConfigRead::Single<SettingRow>());
    EXPECT_EQ(log.Count("配置文件不存在SettingRow"), 1);
}

TEST_F(Tables, FolderNamesMayBeDisguised) {
    KeywordEncryption& keywords = KeywordEncryption::Instance();
    keywords.LoadKeywords("rubbish");
    EXPECT_EQ(log.Count("the table of folder names is damaged"), 1);
    keywords.LoadKeywords(
        LocalFileStore::Encrypt("Garden|aq7\r\nGarden|zz\na|b|c\nCloset\n", LocalFileStore::Key::File));
    // The first entry for a name wins and loses its carriage return. "Closet" has no partner in
    // the table, so it comes back unchanged.
    EXPECT_EQ(keywords.GetValue("Garden"), "aq7");
    EXPECT_EQ(keywords.GetValue("Closet"), "Closet");
}

TEST_F(Tables, MayEndTheirRowsWithACaret) {
    Bundle bundle;
    ConfigRead::Instance().configRes = &bundle;
    // The double caret leaves an empty piece, which is skipped without a complaint. Row 9 lacks
    // `res` and is logged, and row 10 behind it is not taken either, so two rows remain.
    bundle.texts["Old"] = R"({"id":7,"res":"rose"}^^{"id":"eight","res":"fern"}^{"id":9}^{"id":10,"res":"moss"})";
    const std::map<std::string, std::string> rows = ReadCaretTable("Old");
    EXPECT_EQ(rows.size(), 2u);
    // Keys are text even where the id is a number, and the value is the row's text as it stood.
    EXPECT_EQ(rows.at("7"), R"({"id":7,"res":"rose"})");
    EXPECT_TRUE(rows.contains("eight"));
    EXPECT_EQ(log.Count(R"(配置文件Old 中数据[{"id":9}]不合法)"), 1);
    EXPECT_TRUE(ReadCaretTable("Older").empty());
    EXPECT_EQ(log.Count("配置文件不存在Older"), 1);
}

}  // namespace
}  // namespace framework
