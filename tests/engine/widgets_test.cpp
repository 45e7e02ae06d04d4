/*
 * Plays a text input, a dropdown and an alpha group the way a player would. A Driver starts the
 * application with a scene built from a template, then taps objects, types, presses keys and runs
 * frames, after which the tests look at the widgets or at the drawn picture. Changes to the input
 * are given a few frames before the caret or the words are checked.
 */
#include "engine/application/renderer.h"
#include "engine/debug/driver.h"
#include "engine/platform/input.h"
#include "engine/scene/template.h"
#include "engine/ui/alpha_group.h"
#include "engine/ui/canvas.h"
#include "engine/ui/dropdown.h"
#include "engine/ui/text_input.h"

#include <SDL_keycode.h>
#include <gtest/gtest.h>

namespace engine {
namespace {

// The tests find objects by the names given here and rely on some sizes: the caret test expects
// the right edge of the input at its width of 400.
constexpr const char* scene = R"(
<Rect anchor="fill">
  <Button name="btnOther" w="300" h="100" y="700"/>
  <Image name="input" w="400" h="90" y="400" tint="#FFFFFF" taps="yes">
    <Add type="TextInput" limit="80"/>
    <Text name="words" text="" anchor="fill" align="left"/>
  </Image>
  <Button name="hours" w="300" h="100" tint="#FFFFFF">
    <Add type="Dropdown"/>
    <Text text=""/>
    <Image name="list" w="300" h="300" y="-250" tint="#FFFFFF" taps="yes" hidden="yes">
      <Add type="Column"/>
      <Button w="300" h="100"><Text text=""/></Button>
    </Image>
  </Button>
  <Image name="group" w="300" h="100" y="-700" tint="#FFFFFF"><Add type="AlphaGroup"/></Image>
</Rect>)";

/// Widgets from a template, used as by a player.
class WidgetsTest : public testing::Test {
protected:
    static void Start() {
        Template::FromText(scene, "WidgetsScene")->Instantiate(&Canvas::CreateRoot("Screen").object);
    }
    // The object must exist and have a T, since both pointers are followed without a check.
    template <class T>
    T& Get(std::string_view name) {
        return *driver.Find(name)->Get<T>();
    }
    /// Returns the distance from the left edge of the input to the caret, in units of the input.
    float CaretPlace() {
        const Object& input = *driver.Find("input");
        // The local origin need not lie at the left edge, so the left side of the rectangle is
        // subtracted.
        return input.transform.ToLocal(driver.Find("Caret")->transform.WorldPosition()).x -
               input.transform.Rect().min.x;
    }

    Driver driver{{.start = Start}};
};

TEST_F(WidgetsTest, LongWordsScrollWithTheCaret) {
    driver.Tap("input");
    driver.Type("a line that has by far no room in this small field");
    driver.RunFrames(2);
    // The words are wider than the input, so they have to move left until the caret at their end
    // stands at the right edge.
    EXPECT_NEAR(CaretPlace(), 400, 5);
    driver.Press(SDLK_HOME);
    driver.RunFrames(2);
    EXPECT_NEAR(CaretPlace(), 0, 5);
    Get<TextInput>("input").SetWords("short");
    driver.RunFrames(2);
    EXPECT_EQ(driver.Find("words")->transform.AnchoredPosition().x, 0);
}

TEST_F(WidgetsTest, DoubleClickSelectsAWord) {
    TextInput& input = Get<TextInput>("input");
    input.SetWords("one twothree");
    // Two taps with no waiting between them count as a double click. What is typed next replaces
    // the selected word and leaves "one " with its space.
    driver.Tap("input");
    driver.Tap("input");
    driver.Type("2");
    driver.RunFrames(2);
    EXPECT_EQ(input.Words(), "one 2");
}

TEST_F(WidgetsTest, APressWhileComposingDoesNotSplitACharacter) {
    std::string umlauts;
    // Two bytes each in UTF-8, so the places between characters are the even ones.
    for (int i = 0; i < 20; ++i) umlauts += "ä";
    TextInput& input = Get<TextInput>("input");
    input.SetWords(umlauts);
    driver.Tap("input");
    driver.Press(SDLK_HOME);
    // The composed n is shown before the umlauts but is not yet part of the words. A place counted
    // in the shown text and used in the words unchanged would be one byte off, inside a character.
    Input::Instance().Compose("n");
    driver.Run(1);
    driver.Tap("input");
    Input::Instance().Compose("");
    driver.Type("x");
    driver.RunFrames(2);
    const size_t place = input.Words().find('x');
    // Shows that the press did move the caret away from the start, as the check for an even place
    // would also accept 0.
    EXPECT_GT(place, 0);
    EXPECT_EQ(place % 2, 0) << input.Words();
}

TEST_F(WidgetsTest, AnInputThatWasHiddenTakesWordsAgain) {
    TextInput& input = Get<TextInput>("input");
    for (const char* typed : {"a", "b"}) {
        input.SetWords("");
        driver.Tap("input");
        driver.Type(typed);
        driver.RunFrames(2);
        EXPECT_EQ(input.Words(), typed);
        // Hidden while it still has the focus from the tap; the second round then has to get typed
        // words into it again.
        input.object.SetActive(false);
        input.object.SetActive(true);
    }
}

TEST_F(WidgetsTest, KeysThatAreReleasedWithTheFocusDoNotStayDown) {
    driver.Tap("input");
    driver.Type("ab");
    Input::Instance().ChangeKey({SDLK_LCTRL});
    driver.RunFrames(1);
    // The release and the change of focus come without a frame in between. If Ctrl still counted
    // as held, the Backspace below might not act as the plain key that removes just the b.
    Input::Instance().ChangeKey({SDLK_LCTRL, false});  // the system releases all keys first
    driver.SetFocused(false);
    driver.SetFocused(true);
    driver.Press(SDLK_BACKSPACE);
    driver.RunFrames(1);
    EXPECT_EQ(Get<TextInput>("input").Words(), "a");
}

TEST_F(WidgetsTest, DropdownOpensChoosesAndClosesWhenSomethingElseIsPressed) {
    Dropdown& hours = Get<Dropdown>("hours");
    hours.SetChoices({"Dawn", "Noon", "Dusk"});
    // No valid index, so the check below shows that the handler was really called.
    int told = -1;
    hours.changed.Add({&hours, [&](int index) { told = index; }});

    driver.Tap("hours");
    EXPECT_TRUE(driver.Tap("Dusk"));
    EXPECT_EQ(told, 2);
    EXPECT_EQ(driver.TextOf("hours"), "Dusk");
    EXPECT_FALSE(driver.IsShown("list"));

    driver.Tap("hours");
    EXPECT_TRUE(driver.IsShown("Noon"));
    // A press outside closes the list without choosing: the index stays at 2.
    driver.Tap("btnOther");
    EXPECT_FALSE(driver.IsShown("list"));
    EXPECT_EQ(hours.Index(), 2);
}

TEST_F(WidgetsTest, GroupWithoutAlphaIsNotSeen) {
    // Draws anew for each picture, since no frames are run between the changes below.
    const auto picture = [&] {
        Renderer::Instance().ForgetPicture();
        Application::Instance().Draw();
        return Renderer::Instance().Screenshot().data;
    };
    const auto before = picture();
    Get<AlphaGroup>("group").alpha = 0;
    const auto faded = picture();
    // Proves that the group was visible at first; otherwise the comparison at the end would hold
    // whatever alpha does.
    EXPECT_NE(faded, before);
    driver.Find("group")->SetActive(false);
    // Alpha 0 must look the same, byte for byte, as a group that is switched off.
    EXPECT_EQ(picture(), faded);
}

}  // namespace
}  // namespace engine
