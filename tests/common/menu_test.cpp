/*
 * Tests small parts of menus: an entry placed by the player's group, a label that picks one of its
 * own texts by language, and a label that looks its text up by key. Each test adds the component
 * to a fresh object and reads the result from its transform or Text. The order of the steps
 * matters, since the fallbacks depend on what was set or shown before.
 */
#include "common/menu/channel_difference.h"
#include "common/spare/lang_switcher.h"
#include "engine/scene/object.h"
#include "engine/ui/text.h"
#include "framework/language/game_frame_lang.h"
#include "tests/framework/game_test.h"

namespace common {
namespace {

using MenuParts = GameTest;

TEST_F(MenuParts, TakeTheirPlaceFromThePlayersGroup) {
    ConsoleRecord log;
    Object& door = Object::Create("door");
    auto& places = door.Add<ChannelDifference>();
    places.differences = {{{10, 20}}, {{30, 40}, false}};
    places.Show(1);
    EXPECT_FALSE(door.IsActive());
    EXPECT_EQ(door.transform.AnchoredPosition(), Vec2(30, 40));
    EXPECT_EQ(log.Count("door"), 0);
    // There is no entry 7, so entry 0 is used and the message names the group by letter, H for 7
    // when A is 0.
    places.Show(7);
    EXPECT_TRUE(door.IsActive());
    EXPECT_EQ(door.transform.AnchoredPosition(), Vec2(10, 20));
    EXPECT_EQ(log.Count("多玩法按钮door不存在渠道H的配置"), 1);
}

TEST_F(MenuParts, UseALanguageThatTheyHaveATextFor) {
    Object& sign = Object::Create("sign");
    Text& text = sign.Add<Text>();
    auto& words = sign.Add<TextLangSwitcher>();
    words.defaultLangType = ELangType::EN;
    const auto shown = [&](ELangType type) {
        words.Switcher(type);
        return text.Words();
    };
    EXPECT_EQ(shown(ELangType::ZH_CN), "");
    words.Txt_EN = R"(Into the\ngarden)";
    // Without a Chinese text the default language is used. The raw string holds a backslash and an
    // n, which must be shown as a line break.
    EXPECT_EQ(shown(ELangType::ZH_CN), "Into the\ngarden");
    words.Txt_ZH_TW = "花園";
    // The other Chinese text now comes before the default language.
    EXPECT_EQ(shown(ELangType::ZH_CN), "花園");
    EXPECT_EQ(shown(ELangType::Tr), "花園") << "without a text in the new language, the old text stays";
    EXPECT_EQ(shown(ELangType::Ge), "Into the\ngarden");
}

TEST_F(MenuParts, ShowATextOfTheFrameworkUntilTheyAreGivenAnother) {
    Object& link = Object::Create("link");
    const Text& text = link.Add<Text>();
    auto& words = link.Add<GFUILangText>();
    words.key = "Sdk_Policy";
    RunFrames();
    EXPECT_EQ(text.Words(), GameFrameLang::Get("Sdk_Policy"));
    words.SetValue("for now");
    words.SetKey("Sdk_Policy");
    EXPECT_EQ(words.Value(), "for now") << "setting the same key again changes nothing";
    words.SetKey("Sdk_UserProtocol");
    EXPECT_EQ(text.Words(), GameFrameLang::Get("Sdk_UserProtocol"));
    // Makes sure that a real text was found and not just the key handed back.
    EXPECT_NE(text.Words(), "Sdk_UserProtocol");
    words.SetKey("Host_ExitStay");
    EXPECT_EQ(text.Words(), "Stay") << "the texts of the platform's pages are also available without a game";
}

}  // namespace
}  // namespace common
