/*
 * Pins down the text form of saved records from two sides. JsonData reads loosely written text and
 * writes it back without knowing any record, while Tools::Json turns records listed with DESCRIBE
 * into such text and back. Place and Save supply members of many types for the round trip. Text
 * that can't be read gives an empty result, whereas a readable text with an unfitting value
 * throws.
 */
#include "engine/core/json.h"
#include "framework/json/json.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

namespace framework {

enum class Mood { Calm, Merry, Wild };

struct Place {
    int x = 0;
    std::string name = "nowhere";
};
DESCRIBE(Place, x, name)

struct Save {
    int count = 0;
    int64_t money = 0;
    float volume = 1;
    double exact = 0;
    bool isOn = false;
    std::string player;
    Mood mood = Mood::Calm;
    std::vector<Place> places;
    std::map<int, std::string> byId;
    std::map<std::string, int> byName;
    std::optional<std::string> note;
};
DESCRIBE(Save, count, money, volume, exact, isOn, player, mood, places, byId, byName, note)

namespace {

using Tools::JsonData;

// Reading and writing again shows what was kept, not just that the text was accepted. A line break
// inside a string is dropped with the space after it, so "one\r\n two" becomes "onetwo", and a
// repeated name keeps its first place but takes the last value.
TEST(SaveText, IsReadLeniently) {
    // Pairs of a text and what is written after reading it; "none" if it can't be read.
    const std::pair<std::string_view, std::string_view> cases[] = {
        {"{}", "{}"},
        {"[]", "[]"},
        {"", "none"},
        {"7", "none"},
        {"\xEF\xBB\xBF{}", "none"},
        {R"(  {"a":1} more)", R"({"a":1})"},
        {R"({"a":-2.5,"b":1e3})", R"({"a":-2.5,"b":1000})"},
        {"{\"a\":\"one\r\n two\"}", R"({"a":"onetwo"})"},
        {R"({"a":"C:\new"})", R"({"a":"C:\new"})"},
        {R"({"a":true })", R"({"a":false})"},
        {R"({"a":TRUE,"b":False})", R"({"a":true,"b":false})"},
        {R"({"a":null,"b":[1,null,2]})", R"({"a":null,"b":[1,2]})"},
        {R"({a : 1, "b" : [ 2 , 3 ,], })", R"({"a":1,"b":[2,3]})"},
        {R"({"a":1,"b":2,"a":3})", R"({"a":3,"b":2})"},
        {R"({"a":})", R"({"a":null})"},
        {R"({"a":1,"b":"broken o)", R"({"a":1,"b":"broken o"})"},
        {R"({"a":)", "none"},
        {R"({"a":"b"   )", "none"},
        {R"({"a":x1})", "none"},
        {"{\"a\":\t5}", R"({"a":5})"},
        {"{\"a\":\t\"b\"}", "none"},
        {R"({"":1,"b":2})", R"({"":1,"b":2})"},
        {"[}", "[]"},
        {R"({"a":[1}],"b":2})", R"({"a":[1],"b":2})"},
    };
    for (const auto& [text, expected] : cases) {
        const std::optional<JsonData> data = JsonData::Read(text);
        EXPECT_EQ(data ? data->Write() : "none", expected) << text;
    }
}

TEST(SaveText, IsPutTogetherByName) {
    using enum JsonData::Kind;
    JsonData pot{Object};
    pot.SetValue("colour", {String, "red"});
    pot.SetValue("leaves", {Array, "", {}, {{Number, "3"}, {Number, "4"}}});
    // Setting an existing name replaces its value in place, so colour stays before leaves.
    pot.SetValue("colour", {String, "blue"});
    EXPECT_EQ(pot.Write(), R"({"colour":"blue","leaves":[3,4]})");
}

TEST(SaveText, KeepsEveryValueOfARecord) {
    Save save;
    save.count = -3;
    // This is 2^53 + 1, which a double can't hold: a detour through one would give ...992.
    save.money = 9'007'199'254'740'993;
    save.volume = .1f;
    save.exact = .1;
    save.isOn = true;
    // The backslashes are part of the name here. What merely looks like an escape must come back
    // as the same characters.
    save.player = "\"Anna\"\r\nof \\u0022 \\n {a:b}";
    save.mood = Mood::Wild;
    save.places = {{1, "here"}, {2, ""}};
    save.byId = {{7, "seven"}, {-1, "{}"}};
    save.byName = {{"a:b", 1}, {"", 2}, {" {x} ", 3}, {"\"", 4}};

    const std::string text = Tools::Json::ToJson(save);
    const std::optional<Save> read = Tools::Json::ToObject<Save>(text);
    ASSERT_TRUE(read) << text;
    // Comparing the texts also covers the members that are not compared below, such as volume and
    // places.
    EXPECT_EQ(Tools::Json::ToJson(*read), text);
    EXPECT_EQ(read->money, save.money);
    EXPECT_EQ(read->player, save.player);
    EXPECT_EQ(read->byName, save.byName);
    EXPECT_EQ(read->byId, save.byId);
    EXPECT_EQ(read->mood, Mood::Wild);

    // The length is needed, because a plain literal would end at the null character. byName is
    // written after player and so shows whether the rest survived.
    save.player = std::string("a\0b", 3);
    EXPECT_EQ(Tools::Json::ToObject<Save>(Tools::Json::ToJson(save))->byName, save.byName)
        << "what follows a null character in a text must not be lost";
}

TEST(SaveText, IsNoDeeperThanARecordCanBe) {
    for (const std::string_view opening : {"[", "{a:"}) {
        std::string text;
        // With a call for each level, 300,000 levels could exhaust the stack, so Read has to give
        // up in time.
        for (int i = 0; i < 300'000; ++i) text += opening;
        EXPECT_FALSE(JsonData::Read(text)) << opening;
    }
}

TEST(SaveText, LooksAsOldFilesDo) {
    Save save;
    save.player = "Zoë \\ 100%";
    save.places = {{1, "here"}};
    // Members follow the order of DESCRIBE, an enum becomes an object with value__, and a lone
    // backslash is written undoubled.
    EXPECT_EQ(Tools::Json::ToJson(save),
              R"({"count":0,"money":0,"volume":1,"exact":0,"isOn":false,"player":"Zoë \ 100%","mood":{"value__":0},)"
              R"("places":[{"x":1,"name":"here"}],"byId":{},"byName":{},"note":null})");

    const std::map<std::string, std::optional<int>> best = {{"rose", 1}, {"tulip", {}}, {"lily", 3}};
    EXPECT_EQ(Tools::Json::ToJson(best), R"({"lily":3,"rose":1})")
        << "entries without a value are left out, because null can't be read there";
}

TEST(SaveText, MissingMembersKeepTheirDefaultsAndInvalidOnesAreErrors) {
    // A number in quotes is converted, and null counts like a missing member.
    const auto place = Tools::Json::ToObject<Place>(R"({"x":"7","name":null})");
    ASSERT_TRUE(place);
    EXPECT_EQ(place->x, 7);
    EXPECT_EQ(place->name, "nowhere");
    EXPECT_THROW(Tools::Json::ToObject<Place>(R"({"x":1.5})"), GameFrameException);
    EXPECT_FALSE(Tools::Json::ToObject<Place>("gibberish"));
}

}  // namespace
}  // namespace framework
