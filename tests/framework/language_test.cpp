#include "engine/scene/template.h"
#include "engine/ui/kinds.h"
#include "engine/ui/text.h"
#include "framework/language/game_frame_lang.h"
#include "framework/language/lang_module.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/platform/platform_services.h"
#include "framework/tables/config_read.h"
#include "tests/framework/game_test.h"

namespace framework {
namespace {

struct Device : PlatformServices {
    explicit Device(std::string language) : language(std::move(language)) {}
    std::string LanguageCode() override { return language; }
    const std::string language;
};

struct Tables : ResourcesInfo {
    Tables() : ResourcesInfo("data/config") {}
    std::optional<std::string> LoadText(std::string_view name) const override {
        if (name != "LanguageConfig") return std::nullopt;
        return R"({"Datas":[{"id":"Hello","en":"Hello\\nyou","ge":"Hallo","ar":""},
                            {"id":"Left","en":"{0} left","ge":"Noch {0}"}]})";
    }
};

constexpr int Offered(std::initializer_list<ELangType> types) {
    int library = 0;
    for (const ELangType type : types) library |= LibraryOf(type);
    return library;
}

class Language : public GameTest {
protected:
    ~Language() override { PlatformServices::Install(std::make_unique<PlatformServices>()); }
    void SpeakOnDevice(std::string code) { PlatformServices::Install(std::make_unique<Device>(std::move(code))); }
    void Start(int library) {
        ConfigRead::Instance().configRes = &tables;
        GameFrameEntry::Initialize(GameFrameEntry::GetModule<LangModule>());
        LangModule::SetLocalLangLibrary(library, int(ELangType::EN));
    }
    Tables tables;
};

TEST_F(Language, IsChosenAtTheStart) {
    using enum ELangType;
    const struct {
        std::string device;
        int library;
        ELangType otherwise, expected;
    } cases[] = {
        {"en_GB", Offered({ZH_CN, EN}), ZH_CN, EN}, {"pt-BR", Offered({EN, Po}), EN, Po},
        {"zh_CN", Offered({ZH_TW, EN}), EN, ZH_TW}, {"zh-TW", Offered({ZH_CN, ZH_TW}), EN, ZH_TW},
        {"de", Offered({EN, Fr}), Fr, Fr},          {"sw", Offered({EN, JA}), JA, JA},
    };
    for (const auto& each : cases) {
        SpeakOnDevice(each.device);
        EXPECT_EQ(LangModule::GetAPPLangType(each.library, int(each.otherwise)), each.expected) << each.device;
    }
}

TEST_F(Language, ChangesInFrontOfThePlayerAndIsKept) {
    const int library = Offered({ELangType::EN, ELangType::Ge});
    RegisterEngineKinds();
    Start(library);
    Object& screen =
        Template::FromText(R"(<Rect><Text name="title" text="@Hello"/></Rect>)", "x")->Instantiate(nullptr);
    const Text& title = *screen.FindBelow("title")->Get<Text>();
    EXPECT_EQ(title.Words(), "Hello\nyou");

    EXPECT_TRUE(LangModule::SetLangType(ELangType::Ge));
    EXPECT_EQ(title.Words(), "Hallo");
    EXPECT_EQ(LangModule::GetFormat("Left", {"3"}), "Noch 3");
    EXPECT_EQ(GameFrameLang::Get(GameFrameLangKey::VideoNoReady), "The ad is not ready");

    EXPECT_FALSE(LangModule::SetLangType(ELangType::JA)) << "not in this build";
    EXPECT_EQ(LangModule::LangType(), ELangType::Ge);
    EXPECT_EQ(title.Words(), "Hallo");

    Restart();
    Start(library);
    EXPECT_EQ(LangModule::Get("Hello"), "Hallo");
    Restart();
    Start(Offered({ELangType::EN}));
    EXPECT_EQ(LangModule::LangType(), ELangType::EN) << "an update has dropped the language that was chosen";
}

TEST_F(Language, MissingTextsShowTheirKey) {
    Start(Offered({ELangType::EN, ELangType::AR}));
    EXPECT_EQ(LangModule::Get("Unknown"), "Unknown");
    EXPECT_EQ(LangModule::Get("Hello", ELangType::AR), "");
    EXPECT_EQ(LangModule::Get("Hello", ELangType::EN), "Hello\nyou");
    EXPECT_EQ(LangModule::GetImageData("Unknown").sprite, "");
}

}  // namespace
}  // namespace framework
