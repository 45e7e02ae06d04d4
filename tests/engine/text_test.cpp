#include "engine/core/console.h"
#include "engine/text/distance_field.h"
#include "engine/text/layout.h"

#include <gmock/gmock.h>

#include <algorithm>

namespace engine {
namespace {

using testing::ElementsAre;
using testing::FloatNear;

/// Words of a design as they would stand in a box.
struct Set {
    Session session;
    TextLayout layout;
    std::string words;

    Set(std::string text, TextStyle style, Vec2 room = Vec2(TextLayout::unlimited)) : words(std::move(text)) {
        layout.SetWords(words, style);
        layout.Arrange(room);
    }
    std::vector<std::string> Lines() const {
        std::vector<std::string> lines;
        for (int i = 0; i < layout.LineCount(); ++i) {
            const auto [begin, end] = layout.LineBytes(i);
            lines.push_back(words.substr(begin, end - begin));
        }
        return lines;
    }
    /// From left to right.
    std::vector<const TextLayout::Glyph*> Shown() const {
        std::vector<const TextLayout::Glyph*> glyphs;
        for (const TextLayout::Glyph& glyph : layout.Glyphs()) glyphs.push_back(&glyph);
        std::ranges::stable_sort(glyphs, {}, [](const auto* glyph) { return glyph->position.x; });
        return glyphs;
    }
};

TEST(Text, BreaksLinesByTheRulesOfTheirLanguage) {
    const struct {
        std::string words;
        float width;
        std::vector<std::string> lines;
    } cases[] = {
        {"", 100, {""}},
        {"one\ntwo\n", 1000, {"one", "two", ""}},
        {"All tubes go back to how they were",
         420,
         {"All tubes go back", "to how they were"}},  // not "... to how | they were"
        {"Unbreakable", 50, {"Unbreakable"}},
        {"星星落下。星星", 190, {"星星落", "下。星星"}},
        {"星星。", 100, {"星", "星。"}},  // no line begins with a full stop
        {"ไปเที่ยว", 100, {"ไป", "เที่ยว"}},
    };
    for (const auto& [words, width, lines] : cases)
        EXPECT_EQ(Set(words, {.size = 48}, {width, 1000}).Lines(), lines) << words;
    EXPECT_EQ(Set("go on and on", {.wraps = false}, {50, 50}).layout.LineCount(), 1);
}

TEST(Text, AlignsInNineWays) {
    for (const float x : {0.f, .5f, 1.f})
        for (const float y : {0.f, .5f, 1.f}) {
            const Set set("Wide line\nslim", {.size = 40, .align = {x, y}}, {800, 600});
            const Rect wide = set.layout.LinePlace(0), slim = set.layout.LinePlace(1);
            EXPECT_FLOAT_EQ(wide.size.y, 50);
            EXPECT_NEAR(wide.At({x, 0}).x, 0, .01f);
            EXPECT_NEAR(slim.At({x, 0}).x, 0, .01f);
            EXPECT_NEAR(slim.min.y + 100 * y, 0, .01f);
            EXPECT_NEAR(wide.min.y, slim.Max().y, .01f);
        }
}

TEST(Text, PutsTheMiddleOfCapitalsInTheMiddleOfTheLine) {
    const Set set("H", {.size = 100});
    EXPECT_NEAR(set.layout.Glyphs()[0].position.y, -35, .01f);
}

TEST(Text, ShrinksIntoItsRoom) {
    const auto fit = [](std::string words, Vec2 room) {
        const Set set(std::move(words), {.size = 50, .fits = true, .wraps = false}, room);
        return std::tuple(set.layout.FontSize(), set.layout.IsNarrow(), set.layout.Fits());
    };
    const float natural = Set("Datenschutz", {.size = 50}).layout.Size().x;
    const float narrow = [&] {
        for (float room = natural;; room -= 5)
            if (std::get<1>(fit("Datenschutz", {room, 80}))) return room;
    }();
    EXPECT_EQ(fit("Datenschutz", {natural + 1, 80}), std::tuple(50, false, true));
    EXPECT_EQ(fit("Datenschutz", {natural * .9f, 80}), std::tuple(45, false, true));
    EXPECT_EQ(fit("Datenschutz", {natural, 55}), std::tuple(44, false, true));  // too high at 1.25 x 50
    EXPECT_NEAR(narrow / natural, .8f, .03f);
    EXPECT_GT(std::get<0>(fit("Datenschutz", {narrow, 80})), 40);
    EXPECT_EQ(fit("Datenschutz", {40, 80}), std::tuple(30, true, false));
}

TEST(Text, KeepsDigitsInPlacesOfOneWidth) {
    const TextStyle style{.size = 100, .digitWidth = .62f};
    EXPECT_NEAR(Set("1111", style).layout.Size().x, 248, .01f);
    EXPECT_NEAR(Set("8008", style).layout.Size().x, 248, .01f);
}

TEST(Text, ReadsTags) {
    const struct {
        std::string words, shown;
    } cases[] = {
        {"<b>5</b> left", "5 left"},
        {"win <color=\"#FF9C00\"><b>5</b></color> now", "win 5 now"},
        {"<size=40>a</size><size=\"40\">b</size>", "ab"},
        {"3 < 4 > 2 <i> <color=red> <size=x>", "3 < 4 > 2 <i> <color=red> <size=x>"},
        {"open <b>end", "open end"},
    };
    for (const auto& [words, shown] : cases) {
        MarkedText text;
        text.Read(words, true);
        EXPECT_EQ(std::string(text.characters.begin(), text.characters.end()), shown);
    }

    const Set set("a<color=#FF0000>b<size=96>c</size></color>d", {.size = 48});
    const auto shown = set.Shown();
    ASSERT_EQ(shown.size(), 4);
    EXPECT_EQ(set.layout.LookOf(*shown[0]).color, std::nullopt);
    EXPECT_EQ(set.layout.LookOf(*shown[2]).color, Color::Parse("#FF0000"));
    EXPECT_EQ(set.layout.LookOf(*shown[3]).color, std::nullopt);
    EXPECT_FLOAT_EQ(shown[2]->em, 96);
    EXPECT_FLOAT_EQ(set.layout.Size().y, 120);
    EXPECT_EQ(Set("<b>", {.tags = false}).Shown().size(), 3);
}

TEST(Text, TakesEveryCharacterFromTheFirstFontThatHasIt) {
    const Set set("AЖ星أท", {});
    std::vector<std::string> files;
    for (const TextLayout::Glyph& glyph : set.layout.Glyphs()) files.push_back(glyph.font->entry.file);
    EXPECT_THAT(files, ElementsAre("Quicksand-Bold.ttf", "Comfortaa-Bold.ttf", "wqy-microhei.ttc",
                                   "NotoSansArabic-Bold.ttf", "NotoSansThai-Bold.ttf"));
}

TEST(Text, RunsArabicToTheLeftAndNumbersInItToTheRight) {
    const Set joined("ببب", {});  // one letter, three shapes
    const auto letters = joined.Shown();
    ASSERT_GE(letters.size(), 3);
    EXPECT_NE(letters.front()->id, letters.back()->id);

    const Set mixed("عدد 12 (أ)", {});
    const auto& layout = mixed.layout;
    const auto left = [&](std::string_view part) { return layout.Caret(mixed.words.find(part)).min.x; };
    EXPECT_GT(left("عدد"), left("12"));
    EXPECT_GT(left("12"), left("(أ"));
    EXPECT_LT(left("12"), left("2 "));
    EXPECT_LT(layout.Caret(mixed.words.size()).min.x, left("(أ"));
}

TEST(Text, TellsWhereTheCaretStandsAndWhatAPointMeans) {
    const std::string samples[] = {"Ink & tea", "two\nlines", "two\n", "星 a", "", "نص"};
    for (const std::string& words : samples) {
        const Set set(words, {.align = {0, 1}});
        for (size_t byte = 0; byte <= words.size(); ++byte) {
            if (byte < words.size() && (words[byte] & 0xC0) == 0x80) continue;  // inside a character
            EXPECT_EQ(set.layout.ByteAt(set.layout.Caret(byte).Center()), byte) << words;
        }
    }
    const Set blankAtEnd("a ", {.align = {0, 0}});
    EXPECT_GT(blankAtEnd.layout.Caret(2).min.x, blankAtEnd.layout.Caret(1).min.x + 5);
}

TEST(Text, DrawsDistancesFromTheOutline) {
    const Session session;
    const Font* font = Fonts::Instance().Get("round").For('I', false);
    const Set set("I", {});
    const DistanceField field = DrawDistances(font->Handle(), set.layout.Glyphs()[0].id, font->Unit());
    const Pixels& pixels = field.pixels;
    const uint8_t* row = &pixels.data[size_t(pixels.height / 2) * pixels.width];
    EXPECT_LT(row[0], 10);
    EXPECT_GT(row[pixels.width / 2], 128);
    // One texel further from the stroke is one part in 64 of an em, of the 0.4 em that 255 steps stand for.
    const int falling =
        int(std::find_if(row + pixels.width / 2, row + pixels.width, [](int v) { return v < 120; }) - row);
    EXPECT_NEAR(row[falling] - row[falling + 2], 2 / 64. / .4 * 255, 1.1);
}

TEST(Text, NamesAnUnknownFamilyOnce) {
    const Session session;
    const ConsoleRecord record;
    TextLayout layout;
    layout.SetWords("a", {.font = "gothic"});
    layout.Arrange({100, 100});
    layout.SetWords("b", {.font = "gothic"});
    layout.Arrange({100, 100});
    EXPECT_EQ(layout.Glyphs().size(), 1);
    EXPECT_EQ(record.Count("gothic"), 1);
}

}  // namespace
}  // namespace engine
