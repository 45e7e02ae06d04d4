/*
 * Builds small XML templates and checks the objects that come out: their places, styles,
 * references, words and faults. The fixture lets the template reader look into a map instead of
 * the disk, so a test first fills that map, then calls Open() or Template::Get(). The result hangs
 * below a screen of 1080 x 1920, where its places are compared as text. Faulty templates are built
 * too, and their faults are read from a console record that gathers over the whole test.
 */
#include "engine/scene/template.h"
#include "engine/content/content.h"
#include "engine/core/console.h"
#include "engine/kinds.h"
#include "engine/scene/world.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/button.h"
#include "engine/ui/image.h"
#include "engine/ui/mask.h"
#include "engine/ui/rows.h"
#include "engine/ui/text.h"
#include "engine/ui/words.h"

#include <gmock/gmock.h>

#include <cmath>

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Has a number, a reference, a list of references and a list of structures for the templates to
// fill. It derives from Button so that it can take the place of a plain one.
struct VideoButton : Button {
    int videoId = 0;
    Ref<Image> picture;
    std::vector<Ref<Object>> others;
    struct Stage {
        std::string name;
        Ref<Object> place;
    };
    std::vector<Stage> stages;
};
DESCRIBE(VideoButton::Stage, name, place)
DESCRIBE(VideoButton, videoId, picture, others, stages)

class TemplateTest : public testing::Test {
protected:
    TemplateTest() {
        RegisterEngineKinds();
        ComponentKinds::Register<VideoButton>();
        // Captures the fixture, so files that a test adds later are found too. An empty optional
        // stands for a file that does not exist.
        Templates::Instance().read = [this](std::string_view name) -> std::optional<std::string> {
            const auto found = files.find(name);
            return found == files.end() ? std::nullopt : std::optional(found->second);
        };
        screen.transform.SetSize({1080, 1920});
        AddPicture("bird", {200, 100});
        AddPicture("btn", {100, 100}, Vec4(9));
    }

    static void AddPicture(std::string name, Vec2 size, Vec4 slices = Vec4(0)) {
        // One pixel is enough, because the layout takes the size given to the sprite, not that of
        // the texture.
        const auto texture = std::make_shared<Texture>(Pixels{1, 1, 4, {0, 0, 0, 0}});
        Content::Instance().Add(std::make_shared<Sprite>(std::move(name), texture, Rect{{0, 0}, {1, 1}}, size, slices));
    }

    Object& Open(const std::string& xml) {
        opened = Template::FromText(xml, "ui/Test");
        return opened->Instantiate(&screen);
    }
    // The name must be in the outlet of this root, as the result of Find() is dereferenced.
    Object& Get(const Object& root, std::string_view name) { return *root.Get<UIOutlet>()->Find(name); }

    /// Returns "name: x y width height" of every outlet, measured from the lower left of the screen.
    static std::string Places(const Object& root) {
        std::string places;
        for (const UIOutlet::Entry& entry : root.Get<UIOutlet>()->entries) {
            const Transform& place = entry.Object->transform;
            // The origin is the middle of the screen, so half of 1080 x 1920 is added. With scale
            // "2 -1" and angle 90 the corner (-50, -25) goes to (-100, 25), then to (-25, -100),
            // and shows as 515 860. The width and height further down are those before scaling.
            const Vec2 low = Vec2(place.ToWorld(Vec3(place.Rect().min, 0))) + Vec2(540, 960);
            const auto round = [](float value) { return int(std::lround(value)); };
            places += fmt::format("{}{}: {} {} {} {}", places.empty() ? "" : ", ", entry.Name, round(low.x),
                                  round(low.y), round(place.Width()), round(place.Height()));
        }
        return places;
    }
    std::vector<std::string> Faults() const {
        std::vector<std::string> lines;
        for (const Console::Line& line : record.Lines()) lines.push_back(line.text);
        return lines;
    }

    std::map<std::string, std::string, std::less<>> files{{"ui/styles", "<Styles/>"}};
    Session session;
    ConsoleRecord record;
    Object& screen = Object::Create("screen");
    std::unique_ptr<Template> opened;
};

TEST_F(TemplateTest, PlacesElements) {
    // Without an anchor an element stands in the middle: 540 - 50 = 490 and 960 - 25 = 935. The
    // margin "1 2 3 4" goes left, top, right, bottom, so the width is 1080 - 1 - 3 = 1076. A side
    // that the anchors stretch ignores its w. An image with only a width keeps the ratio of its
    // sprite: 100 wide makes the bird 50 high.
    const struct {
        std::string xml, places;
    } cases[] = {
        {R"(<Rect name="a" w="100" h="50"/>)", "a: 490 935 100 50"},
        {R"(<Rect name="a" w="100" h="50" anchor="top left" x="10" y="-20"/>)", "a: 10 1850 100 50"},
        {R"(<Rect name="a" w="100" h="50" anchor="top" pivot="center"/>)", "a: 490 1895 100 50"},
        {R"(<Rect name="a" anchor="wide top" h="50" margin="30 0"/>)", "a: 30 1870 1020 50"},
        {R"(<Rect name="a" anchor="fill" margin="1 2 3 4" x="10"/>)", "a: 11 4 1076 1914"},
        {R"(<Rect name="a" anchor=".5 .25 1 .75" w="7"/>)", "a: 540 480 540 960"},
        {R"(<Rect name="a" w="100" h="50" scale="2 -1" angle="90"/>)", "a: 515 860 100 50"},

        {R"(<Image name="a" sprite="bird"/>)", "a: 440 910 200 100"},
        {R"(<Image name="a" sprite="bird" w="100"/>)", "a: 490 935 100 50"},
        {R"(<Image name="a" sprite="bird" anchor="wide"/>)", "a: 0 690 1080 540"},
        {R"(<Image name="a" sprite="btn" w="100"/>)", "a: 490 910 100 100"},

        {R"(<Row name="r" gap="10"><Rect name="a" w="50" h="20"/><Rect w="9" hidden="yes"/><Rect name="b" w="30" h="40"/>
            </Row>)",
         "r: 495 940 90 40, a: 495 950 50 20, b: 555 940 30 40"},
        {R"(<Row name="r" anchor="fill" align="right"><Rect name="a" w="50" h="20" anchor="top"/></Row>)",
         "r: 0 0 1080 1920, a: 1030 1900 50 20"},
        {R"(<Column name="c" gap="10"><Rect name="a" w="50" h="20"/><Rect name="b" w="30" h="40"/></Column>)",
         "c: 515 925 50 70, a: 515 975 50 20, b: 525 925 30 40"},
        {R"(<Grid name="g" columns="2" gap="10 20"><Rect name="a" w="50" h="20"/><Rect w="30" h="40"/><Rect name="b" w="30"
            h="40" anchor="left"/></Grid>)",
         "g: 485 910 110 100, a: 485 980 50 20, b: 485 910 30 40"},
        {R"(<Grid name="g" columns="1" gap="10 20"/>)", "g: 540 960 0 0"},
        {R"(<Row name="r"><Row gap="5"><Rect w="50"/><Rect w="30"/></Row><Rect name="a" w="15"/></Row>)",
         "r: 490 960 100 0, a: 575 960 15 0"},
    };
    // A row adds up its children and the gaps between them, and a hidden child costs neither width
    // nor gap: 50 + 10 + 30 = 90. The cells of a grid are all as large as the largest child needs,
    // here 50 x 40, so two columns with a gap of 10 are 110 wide.
    for (const auto& [xml, places] : cases) EXPECT_EQ(Places(Open(xml)), places) << xml;
    EXPECT_THAT(Faults(), ElementsAre());
}

// No frame passes between a change and its check, so reading a place must already give the new
// layout.
TEST_F(TemplateTest, LaysOutAgainInTheSameCall) {
    Object& root =
        Open(R"(<Rect anchor="fill"><Row name="r" gap="10"><Rect name="a" w="50"/><Rect name="b" w="30"/></Row>
                           <Row name="wide" anchor="wide" align="right"><Rect name="c" w="10"/></Row></Rect>)");
    Get(root, "a").SetActive(false);
    EXPECT_THAT(Places(root), HasSubstr("r: 525 960 30 0"));
    Get(root, "b").transform.SetWidth(130);
    EXPECT_THAT(Places(root), HasSubstr("r: 475 960 130 0"));
    Object::Create("added", &Get(root, "r")).transform.SetWidth(100);
    EXPECT_THAT(Places(root), HasSubstr("r: 420 960 240 0"));
    screen.transform.SetWidth(1280);
    // Places() still adds 540, although half the screen is 640 now: 640 - 10 + 540 = 1170.
    EXPECT_THAT(Places(root), HasSubstr("c: 1170 960 10 0"));
    Get(root, "r").transform.SetWidth(500);
    // The children and gaps now need 50 + 10 + 130 + 10 + 100 = 300, yet the row keeps its 500.
    Get(root, "a").SetActive(true);
    EXPECT_EQ(Get(root, "r").transform.Width(), 500) << "a size set by code must stay";
}

TEST_F(TemplateTest, WordsSizeTheirRow) {
    Object& root =
        Open(R"(<Rect><Row name="r" w="400" gap="20"><Rect w="52" h="52"/><Text name="t" text="Go" fit="yes"/>
                           </Row></Rect>)");
    Object& text = Get(root, "t");
    const float small = text.transform.Width();
    EXPECT_GT(small, 20);
    text.Get<Text>()->SetWords("Again");
    EXPECT_GT(text.transform.Width(), small);
    text.Get<Text>()->SetWords("A longer label for it");
    // The row leaves 400 - 52 - 20 = 328 for the text, and half a unit is tolerance. The lower
    // bound makes sure that the text shrinks no further than it has to.
    EXPECT_LE(text.transform.Width(), 328.5f) << "the text shrinks to the space beside the icon";
    EXPECT_GT(text.transform.Width(), 290);
}

TEST_F(TemplateTest, StylesGiveDefaultsAndTakeValues) {
    // Values go from the general to the special: box gives w 100 and h 50, titled replaces h with
    // 60, and the element replaces w with 200. A child with "if" is built only when that attribute
    // is given, and "$mark" takes the element's value or else the style's 10. The unknown
    // "$missing" gives a width of 0 without a fault.
    files["ui/styles"] = R"(<Styles>
        <Rect name="box" w="100" h="50"/>
        <Rect name="titled" style="box" h="60" mark="10">
          <Rect if="title" name="$title" w="$mark" h="5"/>
          <Rect name="always" w="$missing" h="6"/>
        </Rect>
        <Text name="ink" color="#102030"/>
      </Styles>)";
    EXPECT_EQ(Places(Open(R"(<Rect name="a" style="titled" w="200"/>)")), "a: 440 930 200 60, always: 540 957 0 6");
    EXPECT_EQ(Places(Open(R"(<Rect style="titled" title="t" mark="20"><Rect name="own"/></Rect>)")),
              "t: 530 958 20 5, always: 540 957 0 6, own: 540 960 0 0");
    // In a raw string \n is a backslash and an n, which the template turns into a line break.
    const Text* text = Open(R"(<Text style="ink" text="one\ntwo" alpha=".5"/>)").Get<Text>();
    EXPECT_EQ(text->Words(), "one\ntwo");
    EXPECT_EQ(text->GetColor().ToHex(), "102030");
    EXPECT_EQ(text->Alpha(), .5f);
    EXPECT_THAT(Faults(), ElementsAre());
}

TEST_F(TemplateTest, IncludesAndOutletsOfTheirOwn) {
    // Include passes its attributes on as values, here $size and $place. Through its own UIOutlet,
    // Row keeps its icon apart from the icon of the root, so the equal names do not clash.
    files["Row"] = R"(<Rect w="10" h="10" x="$place"><Add type="UIOutlet"/><Rect name="icon" w="$size" h="1"/></Rect>)";
    Object& root = Open(R"(<Rect><Rect name="icon"/><Include template="Row" name="first" size="4" place="5"/>
                           <Include template="Row" sample="yes"/></Rect>)");
    EXPECT_EQ(root.ChildCount(), 2) << "samples are left out";
    EXPECT_EQ(Places(root), "icon: 540 960 0 0, first: 540 955 10 10");
    // The icon is 4 wide around 545, hence 543; its lower edge at 959.5 is rounded up to 960.
    EXPECT_EQ(Places(Get(root, "first")), "icon: 543 960 4 1");
    EXPECT_THAT(Faults(), ElementsAre());
}

TEST_F(TemplateTest, ComponentsReferToElementsAndReplacePlainOnes) {
    // The element "later" stands behind the button that names it, so references can be resolved
    // only once the elements exist. One name serves two kinds of reference: picture gets the Image
    // on the element, place gets the object itself.
    Object& root = Open(R"(<Rect><Button name="btn" w="9" h="9">
        <Add type="VideoButton" videoId="7" picture="later" others="btn later"><stages name="one" place="later"/></Add>
        <Add type="AlphaGroup" usable="no"/></Button><Image name="later"/></Rect>)");
    const Object& object = Get(root, "btn");
    const VideoButton* button = object.Get<VideoButton>();
    EXPECT_EQ(object.GetAll<Button>().size(), 1u);
    EXPECT_EQ(button->videoId, 7);
    EXPECT_EQ(button->picture.Get(), Get(root, "later").Get<Image>())
        << "the field must refer to the object in the copy";
    EXPECT_EQ(button->others[0].Get(), &object);
    EXPECT_EQ(button->stages.at(0).place.Get(), &Get(root, "later"));
    EXPECT_FALSE(button->CanBeUsed());
}

TEST_F(TemplateTest, NamesEveryFaultWithItsLineAndBuildsTheRest) {
    files["ui/styles"] = "<Styles>\n<Rect name='s' colour='red'/>\n<Rect name='s'/></Styles>";
    files["Loop"] = "<Rect><Include template='Loop'/></Rect>";
    Object& root = Open(R"(<Rect>
        <Rect w="wide" name="a"/>
        <Rect name="a" wdith="5"/>
        <Picture/>
        <Include template="Nowhere"/>
        <Include template="Loop"/>
        <Rect style="none"/>
        <Rect style="s"/>
        <Rect style="s"/>
        <Rect><Add type="Magic"/></Rect>
        <Rect><Add type="Mask" shape="round"/></Rect>
        <Rect><Add type="VideoButton" picture="nobody"/></Rect>
        <Rect><Add type="VideoButton"><stages nmae="one"/></Add></Rect>
        <Rect><Add type="Canvas" layer="UIWidnow"/></Rect>
        <Rect name="last"/></Rect>)");
    EXPECT_TRUE(root.Get<UIOutlet>()->Find("last"));
    EXPECT_THAT(
        Faults(),
        ElementsAre(
            "ui/Test.xml:2: w=\"wide\" cannot be read", "ui/Test.xml:3: name \"a\" exists twice, also at ui/Test.xml:2",
            "ui/Test.xml:3: unknown attribute wdith=\"5\"", "ui/Test.xml:4: unknown element Picture",
            "ui/Test.xml:5: template \"Nowhere\" does not exist", "Loop.xml:1: template \"Loop\" includes itself",
            "ui/styles.xml:3: style \"s\" of Rect exists twice", "ui/Test.xml:7: unknown style \"none\" of Rect",
            "ui/styles.xml:2: unknown attribute colour=\"red\"", "ui/Test.xml:10: unknown component Magic",
            "ui/Test.xml:11: shape of Mask is unknown, or \"round\" cannot be read",
            "ui/Test.xml:12: there is no element \"nobody\"",
            "ui/Test.xml:13: stages of VideoButton is unknown, or its list cannot be read",
            "ui/Test.xml:14: layer of Canvas is unknown, or \"UIWidnow\" cannot be read"));
}

TEST_F(TemplateTest, ANameInATemplateThatIsUsedTwiceNeedsAnOutlet) {
    files["Stone"] = "<Rect><Rect name='light'/></Rect>";
    files["Lamp"] = "<Rect><Add type='UIOutlet'/><Rect name='light'/></Rect>";
    Open("<Rect><Include template='Lamp'/><Include template='Lamp'/></Rect>");
    EXPECT_THAT(Faults(), ElementsAre());
    Open("<Rect><Include template='Stone'/><Include template='Stone'/></Rect>");
    Open("<Rect><Rect name='a'/><Rect name='a'/></Rect>");
    constexpr std::string_view help =
        "exists twice, maybe because its template is used twice: then add a UIOutlet to the element around it";
    // Two equal names on one line look the same as one template used twice, hence the same hint
    // for "a".
    EXPECT_THAT(Faults(), ElementsAre(fmt::format("Stone.xml:1: name \"light\" {}", help),
                                      fmt::format("ui/Test.xml:1: name \"a\" {}", help)));
}

TEST_F(TemplateTest, LoopsEndHoweverTheTemplateIsNamed) {
    // The template to include is known only once $next is filled in, so the loop can be noticed no
    // earlier.
    files["Ring"] = "<Rect next='Ring'><Include template='$next'/></Rect>";
    Open(R"(<Rect next="Ring"><Include template="$next"/></Rect>)");
    EXPECT_THAT(Faults(), ElementsAre("Ring.xml:1: template \"Ring\" includes itself"));
}

TEST_F(TemplateTest, AMissingOrBrokenFileShowsItsName) {
    // Get() still returns a template that can be built: a Text with the last part of the name.
    EXPECT_EQ(Template::Get("ui/Gone").Instantiate(&screen).Get<Text>()->Words(), "Gone");
    files["ui/Torn"] = "<Rect>\n<Image";
    EXPECT_EQ(Template::Get("ui/Torn").Instantiate(&screen).Get<Text>()->Words(), "Torn");
    EXPECT_EQ(record.Count("ui/Gone"), 1);
    EXPECT_EQ(record.Count("ui/Torn.xml:2: "), 1);
}

TEST_F(TemplateTest, WordsFollowTheLanguage) {
    std::string yes = "Yes";
    // Captures yes by reference, so changing yes acts as a change of language.
    Words::Instance().find = [&](std::string_view key) { return key == "Yes" ? std::optional(yes) : std::nullopt; };
    files["ui/Ask"] = R"(<Rect><Text name="a" text="@Yes"/><Text name="b" text="@Yes" hidden="yes"/></Rect>)";
    Object& root = Template::Get("ui/Ask").Instantiate(&screen);
    EXPECT_EQ(Get(root, "a").Get<Text>()->Words(), "Yes");
    Get(root, "a").Get<Text>()->SetWords("13/20");
    yes = "Ja";
    // Refresh() looks the keys up again, for hidden texts too, but SetWords() has cut "a" off from
    // its key. A new copy looks its words up when it is built, so it shows the new ones as well.
    Words::Instance().Refresh();
    EXPECT_EQ(Get(root, "a").Get<Text>()->Words(), "13/20") << "a text set by code must stay";
    EXPECT_EQ(Get(root, "b").Get<Text>()->Words(), "Ja");
    EXPECT_EQ(Get(Template::Get("ui/Ask").Instantiate(&screen), "a").Get<Text>()->Words(), "Ja");
}

}  // namespace
}  // namespace engine
