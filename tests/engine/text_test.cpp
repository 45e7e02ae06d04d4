/*
 * Checks texts from the breaking of lines to the pixels on a canvas. The first tests use Set,
 * which opens a session, gives the words to a TextLayout and arranges them in a room, after which
 * lines, glyphs and carets can be read without a window. The later ones use TextOnCanvas, where
 * Open() comes first, then Show(); they look at sizes, at the pixels of a screenshot or at the
 * widgets rebuilt in a frame. Many expected numbers follow from a line height of 1.25 times the
 * font size.
 */
#include "engine/ui/text.h"
#include "engine/application/renderer.h"
#include "engine/core/console.h"
#include "engine/platform/window.h"
#include "engine/render/shape.h"
#include "engine/scene/world.h"
#include "engine/text/distance_field.h"
#include "engine/text/layout.h"
#include "engine/text/spoken_language.h"
#include "engine/ui/canvas.h"
#include "engine/ui/room_for_words.h"

#include <gmock/gmock.h>

#include <algorithm>

namespace engine {
namespace {

using testing::ElementsAre;
using testing::FloatNear;

/// A text that is laid out in a box.
struct Set {
    Session session;
    TextLayout layout;
    std::string words;

    // Without a room, lines end only at line breaks. SetWords() must come before Arrange(), which
    // places the words set last.
    Set(std::string text, TextStyle style, Vec2 room = Vec2(TextLayout::unlimited)) : words(std::move(text)) {
        layout.SetWords(words, style);
        layout.Arrange(room);
    }
    // Lines are given as byte offsets into words. The blank or line break at which a line ends
    // belongs to no line.
    std::vector<std::string> Lines() const {
        std::vector<std::string> lines;
        for (int i = 0; i < layout.LineCount(); ++i) {
            const auto [begin, end] = layout.LineBytes(i);
            lines.push_back(words.substr(begin, end - begin));
        }
        return lines;
    }
    /// Returns the glyphs from left to right.
    std::vector<const TextLayout::Glyph*> Shown() const {
        std::vector<const TextLayout::Glyph*> glyphs;
        for (const TextLayout::Glyph& glyph : layout.Glyphs()) glyphs.push_back(&glyph);
        // The sort is stable, so glyphs at the same x keep their order. The pointers lead into the
        // layout and hold only until it is arranged again.
        std::ranges::stable_sort(glyphs, {}, [](const auto* glyph) { return glyph->position.x; });
        return glyphs;
    }
};

TEST(Text, BreaksLinesByTheRulesOfTheirLanguage) {
    // A Chinese character takes about 45 units at size 48, so four of them would fit into 190. But
    // then the full stop would begin the next line, so the break comes one character earlier and 下
    // goes down with the stop. A word wider than its room stays whole, and a text that ends with a
    // line break has an empty last line.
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
        {"판을 비우세요", 150, {"판을", "비우세요"}},
        {"เคลียร์กระดานในครั้งเดียว", 300, {"เคลียร์กระดาน", "ในครั้งเดียว"}},  // board | in
        {"เกมสนุก", 20, {"เกม", "สนุก"}},
    };
    for (const auto& [words, width, lines] : cases)
        EXPECT_EQ(Set(words, {.size = 48}, {width, 1000}).Lines(), lines) << words;
    EXPECT_EQ(Set("go on and on", {.wraps = false}, {50, 50}).layout.LineCount(), 1);
}

TEST(Text, AlignsInNineWays) {
    // Places are measured from the point of alignment: at x = 1 the right end of each line is at
    // 0. Two lines of 1.25 x 40 = 50 make 100, so at y = 1 the lower edge is at -100.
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
    // The baseline lies 35 below the middle of the line, which is half the height of capitals that
    // measure 70 at size 100.
    EXPECT_NEAR(set.layout.Glyphs()[0].position.y, -35, .01f);
}

/// Other versions of the fonts could move whatever stands beside a text.
TEST(Text, IsAsWideAsTheScreensExpect) {
    const struct {
        std::string words;
        float size, width;
    } cases[] = {{"Collect", 54, 177.4f}, {"Treasure hunt", 68, 455.9f}, {"Играть", 92, 325.8f}, {"再来一次", 54, 203}};
    for (const auto& [words, size, width] : cases)
        EXPECT_NEAR(Set(words, {.size = size}).layout.Size().x, width, 2) << words;
}

TEST(Text, ShrinksIntoItsRoom) {
    const auto fit = [](std::string words, Vec2 room) {
        const Set set(std::move(words), {.size = 50, .fits = true, .wraps = false}, room);
        return std::tuple(set.layout.FontSize(), set.layout.IsNarrow(), set.layout.Fits());
    };
    const float natural = Set("Datenschutz", {.size = 50}).layout.Size().x;
    // Takes away 5 units of room at a time until the layout first chooses narrow letters. It
    // relies on that happening, as the loop has no other end.
    const float narrow = [&] {
        for (float room = natural;; room -= 5)
            if (std::get<1>(fit("Datenschutz", {room, 80}))) return room;
    }();
    EXPECT_EQ(fit("Datenschutz", {natural + 1, 80}), std::tuple(50, false, true));
    EXPECT_EQ(fit("Datenschutz", {natural * .9f, 80}), std::tuple(45, false, true));
    EXPECT_EQ(fit("Datenschutz", {natural, 55}), std::tuple(44, false, true));  // too high at 1.25 x 50
    EXPECT_NEAR(narrow / natural, .8f, .03f);
    // Ordinary letters would need a size of about .8 x 50 = 40 here; narrow ones take less width,
    // so their size can be larger.
    EXPECT_GT(std::get<0>(fit("Datenschutz", {narrow, 80})), 40);
    // In far too little room the size stops at 30, and the layout says that the words do not fit.
    EXPECT_EQ(fit("Datenschutz", {40, 80}), std::tuple(30, true, false));
}

TEST(Text, KeepsDigitsInPlacesOfOneWidth) {
    const TextStyle style{.size = 100, .digitWidth = .62f};
    EXPECT_NEAR(Set("1111", style).layout.Size().x, 248, .01f);
    EXPECT_NEAR(Set("8008", style).layout.Size().x, 248, .01f);
}

TEST(Text, ReadsTags) {
    // A tag that is unknown, or whose value cannot be read, stays in the text as it is. An opened
    // tag needs no closing one.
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
    // The largest letter decides the height of the line: 1.25 x 96 = 120.
    EXPECT_FLOAT_EQ(set.layout.Size().y, 120);
    EXPECT_EQ(Set("<b>", {.tags = false}).Shown().size(), 3);
}

TEST(Text, TakesEveryCharacterFromTheFirstFontThatHasIt) {
    const Set set("AЖ星أท", {});
    std::vector<std::string> files;
    for (const TextLayout::Glyph& glyph : set.layout.Glyphs()) files.push_back(glyph.font->entry.file);
    EXPECT_THAT(files, ElementsAre("Quicksand-Bold.ttf", "Manrope-ExtraBold.ttf", "wqy-microhei.ttc",
                                   "NotoSansArabic-Bold.ttf", "NotoSansThai-Bold.ttf"));
}

TEST(Text, JapaneseHasLettersOfItsOwn) {
    Set set("", {});
    // The language must be set after Set has opened its session and before SetWords(), since it
    // decides the font. The member words stays empty here, so Lines() would be of no use.
    SpokenLanguage::Instance().name = "JA";
    set.layout.SetWords("直す", {});
    set.layout.Arrange(Vec2(TextLayout::unlimited));
    ASSERT_EQ(set.layout.Glyphs().size(), 2u);
    for (const TextLayout::Glyph& glyph : set.layout.Glyphs()) EXPECT_EQ(glyph.font->entry.file, "MTLmr3m.ttf");
}

TEST(Text, RunsArabicToTheLeftAndNumbersInItToTheRight) {
    const Set joined("ببب", {});  // one letter, three shapes
    const auto letters = joined.Shown();
    ASSERT_GE(letters.size(), 3);
    EXPECT_NE(letters.front()->id, letters.back()->id);

    const Set mixed("عدد 12 (أ)", {});
    const auto& layout = mixed.layout;
    // Finds the caret before a part of the text. Arabic starts at the right, so a later word has a
    // smaller x, while inside 12 the x grows from 1 to 2.
    const auto left = [&](std::string_view part) { return layout.Caret(mixed.words.find(part)).min.x; };
    EXPECT_GT(left("عدد"), left("12"));
    EXPECT_GT(left("12"), left("(أ"));
    EXPECT_LT(left("12"), left("2 "));
    EXPECT_LT(layout.Caret(mixed.words.size()).min.x, left("(أ"));

    // Looks for the glyphs of the number alone, in the same order, within the Arabic sentence. If
    // the sign followed the Arabic direction, 18% would be shown as %18 and not be found.
    for (const std::string number : {"×5", "+5", "18%"}) {
        const Set among("خذ " + number + " الآن", {}), alone(number, {});
        const auto glyphs = among.Shown(), expected = alone.Shown();
        const auto isSame = [](const auto* a, const auto* b) { return a->id == b->id; };
        EXPECT_FALSE(std::ranges::search(glyphs, expected, isSame).empty()) << number;
    }
}

TEST(Text, FindsTheCaretOfAByteAndTheByteAtAPoint) {
    const std::string samples[] = {"Ink & tea", "two\nlines", "two\n", "星 a", "", "نص"};
    for (const std::string& words : samples) {
        const Set set(words, {.align = {0, 1}});
        for (size_t byte = 0; byte <= words.size(); ++byte) {
            // In UTF-8 the bytes after the first of a character have the form 10xxxxxx. 星 has
            // three bytes, and a caret stands only before the first.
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
    const auto* falling = std::find_if(row + pixels.width / 2, row + pixels.width, [](int v) { return v < 150; });
    // The bytes 0 to 255 cover a distance of glyphOutside + glyphInside, in em. Between two places
    // on the falling edge that are two pixels apart, the distance must change by just these two
    // pixels, 2 / glyphEm.
    const float em = float(falling[0] - falling[2]) / 255 * (glyphOutside + glyphInside);
    EXPECT_NEAR(em, 2.f / glyphEm, .001f);
}

TEST(Text, PassesOverAFontThatIsMissing) {
    const Session session;
    const ConsoleRecord record;
    FontFamily family;
    EXPECT_EQ(family.For('a', false), nullptr);
    family.Add({"round", "Gone.ttf"});
    family.Add({"round", "Quicksand-Bold.ttf"});
    for (const char letter : {'a', 'b'}) EXPECT_EQ(family.For(letter, false)->entry.file, "Quicksand-Bold.ttf");
    EXPECT_EQ(record.Count("Gone.ttf"), 1);
}

TEST(Text, NamesAnUnknownFamilyOnce) {
    const Session session;
    const ConsoleRecord record;
    TextLayout layout;
    layout.SetWords("a", {.font = "gothic"});
    layout.Arrange({100, 100});
    layout.SetWords("b", {.font = "gothic"});
    layout.Arrange({100, 100});
    // An unknown family still shows the letter, and the second use adds no message.
    EXPECT_EQ(layout.Glyphs().size(), 1);
    EXPECT_EQ(record.Count("gothic"), 1);
}

/// Texts on a canvas of a window without a display.
class TextOnCanvas : public testing::Test {
protected:
    // Open() must have set canvas before. With no size given, the text stands around the middle of
    // the canvas, where the pixel tests look.
    Text& Show(std::string words, TextStyle style, Vec2 size = Vec2(0)) {
        Text& text = Object::Create("text", canvas).Add<Text>();
        text.transform.SetSize(size);
        text.SetStyle(std::move(style));
        text.SetWords(std::move(words));
        return text;
    }
    void Open(int width, int height) {
        // ASSERT_TRUE leaves only this method, so after a failure the test goes on with canvas
        // still null.
        ASSERT_TRUE(Window::Instance().Open("Text", width, height, true));
        canvas = &Canvas::CreateRoot("UI").object;
    }
    // Runs one frame of 1/60 s by hand. The steps of the world come before DrawFrame(), so the
    // picture and the count of rebuilt widgets show what changed since the last call.
    void Draw() {
        World& world = World::Instance();
        Frame::Current().Begin(1 / 60., 1 / 60.);
        world.Start();
        world.LateStep(1 / 60.f);
        world.TellSizes();
        Renderer::Instance().DrawFrame();
        world.Bury();
    }

    Session session;
    Object* canvas = nullptr;
};

TEST_F(TextOnCanvas, IsCrispAtEveryScale) {
    for (const int height : {480, 1920}) {
        const Session another;
        Open(height * 9 / 16, height);
        const Color red{1, 0, 0, 1}, blue{0, 0, 1, 1};
        Show("I", {.size = 300, .color = red, .outline = blue, .outlineWidth = .1f});
        Draw();

        const Pixels picture = Renderer::Instance().Screenshot();
        int reds = 0, blues = 0, between = 0;
        for (int x = 0; x < picture.width; ++x) {
            const uint8_t* pixel = &picture.data[(size_t(height / 2) * picture.width + x) * 4];
            reds += pixel[0] == 255 && pixel[2] == 0;
            blues += pixel[0] == 0 && pixel[2] == 255;
            between += (pixel[0] > 0 && pixel[0] < 255) || (pixel[2] > 0 && pixel[2] < 255);
        }
        // The outline is .1 x 300 = 30 units on a canvas 1920 high, thus 7.5 pixels at 480. The
        // middle row crosses it on both sides of the stem, which makes 15 blue pixels.
        const float outline = 30.f * height / 1920;
        EXPECT_NEAR(blues, 2 * outline, 3) << height;
        EXPECT_GT(reds, outline) << height;
        EXPECT_LE(between, 8) << height;  // two on each of four edges
    }
}

TEST_F(TextOnCanvas, AShadowFallsAsideInItsOwnColour) {
    const Color red{1, 0, 0, 1}, blue{0, 0, 1, 1};
    Open(270, 480);
    Show("I", {.size = 300, .color = red, .shadowAside = .5f, .shadowColor = blue});
    Draw();
    const Pixels picture = Renderer::Instance().Screenshot();
    int lastRed = 0, firstBlue = picture.width;
    for (int x = 0; x < picture.width; ++x) {
        const uint8_t* pixel = &picture.data[(size_t(picture.height / 2) * picture.width + x) * 4];
        if (pixel[0] == 255 && pixel[2] == 0) lastRed = x;
        if (pixel[2] == 255 && pixel[0] == 0) firstBlue = std::min(firstBlue, x);
    }
    EXPECT_GT(lastRed, 0);
    // Without this check a missing shadow would pass, because firstBlue would keep the width of
    // the picture, which is larger than lastRed.
    EXPECT_LT(firstBlue, picture.width);
    EXPECT_GT(firstBlue, lastRed);
}

TEST_F(TextOnCanvas, ItalicsLeanToTheRight) {
    Open(270, 480);
    Show("I", {.size = 1200, .color = {1, 0, 0, 1}, .italic = true});
    Draw();
    const Pixels picture = Renderer::Instance().Screenshot();
    const auto firstRed = [&](int y) {
        int x = 0;
        while (x < picture.width && picture.data[(size_t(y) * picture.width + x) * 4] < 255) ++x;
        return x;
    };
    // At size 1200 an em is 300 pixels here, so both rows cross the straight stem. They lie 120
    // pixels apart, and a slant of .2 moves the upper one 24 pixels to the right.
    constexpr int middle = 240, away = 60;
    EXPECT_NEAR(firstRed(middle - away) - firstRed(middle + away), .2 * 2 * away, 2);
}

TEST_F(TextOnCanvas, HidesOutlineAndShadowOfTransparentLetters) {
    Open(270, 480);
    Show("<color=#00000000>III</color>",
         {.size = 300, .outline = Color(0, 0, 1, 1), .outlineWidth = .1f, .shadow = .1f});
    Draw();
    const Pixels picture = Renderer::Instance().Screenshot();
    const uint8_t* first = picture.data.data();
    // Compares the three colours of each pixel with the first one. ASSERT_TRUE stops at the first
    // difference instead of reporting up to 129600 of them.
    for (int i = 0; i < picture.width * picture.height; ++i)
        ASSERT_TRUE(std::equal(first, first + 3, first + i * 4)) << "pixel " << i;
}

TEST_F(TextOnCanvas, IsDrawnAgainOnlyWhenItChanges) {
    Open(270, 480);
    Text& text = Show("12", {.fits = true}, {300, 100});
    const auto rebuilt = [&] {
        Draw();
        return Renderer::Instance().LastFrame().rebuiltWidgets;
    };
    EXPECT_EQ(rebuilt(), 1);
    // Setting the same words and style again must not count as a change.
    text.SetWords("12");
    text.SetStyle(text.Style());
    EXPECT_EQ(rebuilt(), 0);
    text.SetWords("13");
    EXPECT_EQ(rebuilt(), 1);
    text.transform.SetWidth(40);
    EXPECT_EQ(rebuilt(), 1);
    text.SetAlpha(.5f);
    EXPECT_EQ(text.Style().color.a, .5f);
    EXPECT_EQ(rebuilt(), 1);
}

TEST_F(TextOnCanvas, TakesTheSizeOfItsWords) {
    Open(270, 480);
    Text& text = Show("1", {.size = 40, .digitWidth = .5f});
    text.FollowContent(true, true);
    // One digit of .5 x 40 = 20 and one line of 1.25 x 40 = 50. The size follows at once, without
    // a Draw().
    EXPECT_EQ(text.transform.Size(), Vec2(20, 50));
    text.SetWords("1\n234");
    EXPECT_EQ(text.transform.Size(), Vec2(60, 100));
}

TEST_F(TextOnCanvas, KnowsWhetherItHasRoom) {
    Open(270, 480);
    Text& boxed = Show("", {.size = 40, .fits = true}, {200, 50});
    Text& label = Show("", {.size = 40});
    // The label is as large as its words, so its own size says nothing about room. What counts is
    // the button around it, which is as large as the box of the other text.
    label.FollowContent(true, true);
    Object& button = Object::Create("button", canvas);
    button.transform.SetSize({200, 50});
    label.object.SetParent(&button);
    for (const auto& [words, hasRoom] : {std::pair("Play", true), {"Donaudampfschifffahrtsgesellschaft", false}}) {
        boxed.SetWords(words);
        label.SetWords(words);
        EXPECT_EQ(HasRoom(boxed), hasRoom) << words;
        EXPECT_EQ(HasRoom(label), hasRoom) << words;
    }
}

TEST_F(TextOnCanvas, SpreadsManyNewCharactersOverFrames) {
    Open(270, 480);
    std::string words;
    // Puts together the three UTF-8 bytes of each character: the last one counts through 64
    // values, then the middle one rises. For i = 64 this gives E5 81 80, which is U+5040.
    for (int i = 0; i < 450; ++i) words += {char(0xE5), char(0x80 + i / 64), char(0x80 + i % 64)};  // from U+5000
    Show(words, {.size = 30}, {900, 900});
    std::vector<int> rebuilt;
    for (int i = 0; i < 4; ++i) {
        Draw();
        rebuilt.push_back(Renderer::Instance().LastFrame().rebuiltWidgets);
    }
    // The new characters are too many for one frame, so the text is rebuilt in three frames until
    // all are there. The fourth finds nothing left to do.
    EXPECT_THAT(rebuilt, ElementsAre(1, 1, 1, 0));
}

}  // namespace
}  // namespace engine
