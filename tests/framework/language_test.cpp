/*
 * Runs LangModule on a table of two rows held by the fixture, and checks ChooseLanguage separately
 * with a list of device codes. Start hands the table to ConfigRead, initializes LangModule and
 * then offers EN, Ge and AR with EN as the starting language. Restart followed by Start plays the
 * next launch of the game, which shows what was kept.
 */
#include "engine/kinds.h"
#include "engine/scene/template.h"
#include "engine/ui/text.h"
#include "framework/language/game_frame_lang.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/tables/config_read.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

struct Tables : ResourcesInfo {
    Tables() : ResourcesInfo("data/config") {}
    std::optional<std::string> LoadText(std::string_view name) const override {
        if (name != "LanguageConfig") return std::nullopt;
        // In this raw string the English text has two backslashes, which JSON reads as one. The
        // table therefore holds a backslash and an n, and turning them into a line break is left
        // to LangModule.
        return R"({"Datas":[{"id":"Hello","en":"Hello\\nyou","ge":"Hallo","ar":""},
                            {"id":"Left","en":"{0} left","ge":"Noch {0}"}]})";
    }
};

// Joins the languages into one bit mask, the form in which ChooseLanguage and SetLocalLangLibrary
// expect them.
constexpr int Offered(std::initializer_list<ELangType> types) {
    int library = 0;
    for (const ELangType type : types) library |= LibraryOf(type);
    return library;
}

class Language : public GameTest {
protected:
    void Start() {
        ConfigRead::Instance().configRes = &tables;
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<LangModule>());
        LangModule::SetLocalLangLibrary(Offered({ELangType::EN, ELangType::Ge, ELangType::AR}), int(ELangType::EN));
    }
    // ConfigRead gets the address of this member, so it has to live as long as texts are looked
    // up.
    Tables tables;
};

TEST(LanguageChoice, TakesWhatIsOffered) {
    using enum ELangType;
    constexpr int none = -1;
    // An earlier choice wins if it is still offered, then the device's language, then otherwise.
    // "zh_CN" takes ZH_TW when that is the only Chinese offered, and "sw", which matches nothing,
    // ends at JA.
    const struct {
        std::string_view device;
        int library, chosen;
        ELangType otherwise, expected;
    } cases[] = {
        {"en_GB", Offered({ZH_CN, EN}), none, ZH_CN, EN},
        {"pt-BR", Offered({EN, Po}), none, EN, Po},
        {"zh_CN", Offered({ZH_TW, EN}), none, EN, ZH_TW},
        {"zh-TW", Offered({ZH_CN, ZH_TW}), none, EN, ZH_TW},
        {"de", Offered({EN, Fr}), none, Fr, Fr},
        {"sw", Offered({EN, JA}), none, JA, JA},
        {"en", Offered({EN, RU}), int(RU), EN, RU},
        {"en", Offered({EN, JA}), int(RU), JA, EN},  // an update has dropped the chosen language
        {"en", Offered({EN, JA}), 99, JA, EN},
    };
    for (const auto& each : cases)
        EXPECT_EQ(ChooseLanguage(each.library, each.otherwise, each.chosen, each.device), each.expected)
            << each.device << " " << each.chosen;
}

TEST_F(Language, ChangesInFrontOfThePlayerAndIsKept) {
    RegisterEngineKinds();
    Start();
    Object& screen =
        Template::FromText(R"(<Rect><Text name="title" text="@Hello"/></Rect>)", "x")->Instantiate(nullptr);
    // The same Text is kept through the test, so its words can change only if the language change
    // reaches texts already on screen.
    const Text& title = *screen.FindBelow("title")->Get<Text>();
    EXPECT_EQ(title.Words(), "Hello\nyou");

    EXPECT_TRUE(LangModule::SetLangType(ELangType::Ge));
    EXPECT_EQ(title.Words(), "Hallo");
    EXPECT_EQ(LangModule::GetFormat("Left", {"3"}), "Noch 3");
    EXPECT_EQ(LangModule::GetFormat("Left", {"3"}, ELangType::EN), "3 left");
    // The framework's own texts are apart from the table: this one is English although Ge is set.
    EXPECT_EQ(GameFrameLang::Get(GameFrameLangKey::VideoNoReady), "The ad is not ready");

    EXPECT_FALSE(LangModule::SetLangType(ELangType::Th)) << "this language is not available in this build";
    EXPECT_EQ(LangModule::LangType(), ELangType::Ge);
    EXPECT_EQ(title.Words(), "Hallo");

    // Start names EN again, so "Hallo" can only come from the kept choice.
    Restart();
    Start();
    EXPECT_EQ(LangModule::Get("Hello"), "Hallo");
}

TEST_F(Language, MissingTextsShowTheirKey) {
    Start();
    EXPECT_EQ(LangModule::Get("Unknown"), "Unknown");
    // The row exists and its cell is empty, so the result is empty too. The key stands in just for
    // an unknown row.
    EXPECT_EQ(LangModule::Get("Hello", ELangType::AR), "");
    EXPECT_EQ(LangModule::Get("Hello", ELangType::EN), R"(Hello\nyou)")
        << "a text of another language is returned as it is in the table";
    EXPECT_EQ(LangModule::GetImageData("Unknown").sprite, "");
}

TEST_F(Language, GamesMayBringTheirOwnRows) {
    Start();
    LangModule::SetLangData({{"Hello", {.id = "Hello", .en = "Good evening"}}});
    LangModule::SetImageData({{"Title", {.id = "Title", .en = {"title-en", "Home"}}}});
    EXPECT_EQ(LangModule::Get("Hello"), "Good evening");
    EXPECT_EQ(LangModule::GetImageData("Title").atlas, "Home");
    // A picture missing in one language is not replaced by the English one.
    EXPECT_EQ(LangModule::GetImageData("Title", ELangType::Ge).atlas, "");
}

}  // namespace
}  // namespace framework
