/*
 * Keeps the application's language and looks up texts and images in it. The language is held in
 * AppLanguage, apart from the module, while the two tables belong to the module. GetAPPLangType
 * makes the first choice and sets which languages are offered; SetLangType accepts only those.
 * Init connects the lookup to Words, and SetLangType, SetLangData and the first read of the text
 * table refresh it.
 */
#include "framework/language/lang_module.h"

#include "engine/core/strings.h"
#include "engine/platform/settings.h"
#include "engine/text/spoken_language.h"
#include "engine/ui/words.h"
#include "framework/language/game_frame_lang.h"
#include "framework/log/c_log.h"
#include "framework/modules/game_frame_entry.h"
#include "framework/platform/platform_services.h"
#include "framework/settings/global_data.h"
#include "framework/settings/project_setting.h"

namespace framework {

namespace {
constexpr std::string_view choice = "ELangType";

struct AppLanguage : Single<AppLanguage> {
    ELangType type = ELangType::EN;
    // A sum of LibraryOf bits. While it is 0, no language is offered and SetLangType refuses each
    // one.
    int library = 0;
    bool isChinaPhone = true;
    Handlers<> changed;
};

void Speak(ELangType type) {
    AppLanguage::Instance().type = type;
    SpokenLanguage::Instance().name = ToName(type);
}
}  // namespace

// ---- the language

ELangType LangModule::LangType() { return AppLanguage::Instance().type; }
Handlers<>& LangModule::Changed() { return AppLanguage::Instance().changed; }
bool LangModule::IsOffered(ELangType type) { return AppLanguage::Instance().library & LibraryOf(type); }

// Valid project settings replace both arguments. The result isn't saved as the player's choice,
// and the handlers of Changed() aren't called.
ELangType LangModule::GetAPPLangType(int langLibrary, int defaultLang) {
    if (const auto project = ProjectSetting::Load(); project && project->VerifyLangValue()) {
        langLibrary = project->langLibrary;
        defaultLang = project->defaultLang;
    }
    AppLanguage& language = AppLanguage::Instance();
    language.library = langLibrary;
    Speak(ChooseLanguage(langLibrary, ELangType(defaultLang), Settings::Instance().Get(choice, -1),
                         PlatformServices::Current().LanguageCode()));
    CLog::Log(LogTAG::Lang, "APP语言环境为:" + std::string(ToName(language.type)));
    return language.type;
}

void LangModule::SetLocalLangLibrary(int langLibrary, int defaultLang) {
    GlobalData::Instance().localELangLibrary = langLibrary;
    GlobalData::Instance().appDefaultLangType = defaultLang;
    GetAPPLangType(langLibrary, defaultLang);
    // Must follow the choice of the language: with the initial EN the check would turn false, and
    // &= never lets it become true again.
    CheckIsChinaPhone();
}

bool LangModule::CheckIsChinaPhone() {
    const bool isInRegion = PlatformServices::Current().CountryCode() == "CN";
    return AppLanguage::Instance().isChinaPhone &= isInRegion && LangType() == ELangType::ZH_CN;
}

bool LangModule::SetLangType(ELangType type) {
    if (!IsOffered(type)) {
        CLog::Warning(fmt::format("this build is not available in the language {}", ToName(type)));
        return false;
    }
    // Choosing the current language succeeds without a refresh, calls of handlers or saving.
    if (type == LangType()) return true;
    // Comes before Refresh, because the lookup installed by Init reads LangType() each time.
    Speak(type);
    Words::Instance().Refresh();
    Changed()();
    Settings::Instance().Set(choice, int(type));
    Settings::Instance().Save();
    CLog::Log(LogTAG::Lang, fmt::format("主动设置语言={}", ToName(type)));
    return true;
}

// ---- texts and images

LangModule& LangModule::Instance() { return GameFrameEntry::GetModule<LangModule>(); }

void LangModule::Init() {
    // Each lookup tests the reference to the module. Without a module or a row, the small table of
    // GameFrameLang answers.
    Words::Instance().find = [module = Ref(this)](std::string_view key) -> std::optional<std::string> {
        const LangData* row = module ? module->Find(key) : nullptr;
        return row ? row->Of(LangType()) : GameFrameLang::Get(key);
    };
    Ready();
}

void LangModule::Shutdown() {
    texts.Forget();
    pictures.Forget();
}

// The first lookup may load the table. If Refresh leads back here, the table is already read, so
// there is no second refresh.
const LangData* LangModule::Find(std::string_view key) {
    const bool wasRead = texts.IsRead();
    const LangData* row = texts.Find(std::string(key));
    if (texts.IsRead() != wasRead) Words::Instance().Refresh();  // updates texts shown before the table was loaded
    return row;
}

std::string LangModule::Get(std::string_view key) { return ReplaceAll(Get(key, LangType()), "\\n", "\n"); }

// An empty cell is returned as it is; unlike GameFrameLang::Get, this doesn't try English.
std::string LangModule::Get(std::string_view key, ELangType type) {
    const LangData* row = Instance().Find(key);
    return row ? row->Of(type) : std::string(key);
}

void LangModule::SetLangData(std::map<std::string, LangData> rows) {
    Instance().texts.Set(std::move(rows));
    Words::Instance().Refresh();
}

std::string LangModule::GetFormat(std::string_view key, const std::vector<std::string>& values, ELangType type) {
    // Line breaks are converted before the values go in, so a "\n" written in a value stays as
    // given.
    return Fill(ReplaceAll(Get(key, type), "\\n", "\n"), values);
}

LangModule::Picture LangModule::GetImageData(std::string_view key, ELangType type) {
    const ImageData* row = Instance().pictures.Find(std::string(key));
    if (!row) return {};
    const std::vector<std::string>& names = row->Of(type);
    return names.size() < 2 ? Picture() : Picture{names[0], names[1]};
}

}  // namespace framework
