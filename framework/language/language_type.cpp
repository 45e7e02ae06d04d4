/*
 * Picks a language from three sources in turn: the saved choice, the device's code and a default.
 * The first two must be in the library, while the default is returned without that test. The
 * device table is searched from the top by prefix, so its order decides.
 */
#include "framework/language/language_type.h"

#include "engine/core/strings.h"

namespace framework {

namespace {
/// The language codes of devices. A more specific code must come before a shorter one.
constexpr std::pair<std::string_view, ELangType> deviceLanguages[] = {
    {"zh-tw", ELangType::ZH_TW},   {"zh-hk", ELangType::ZH_TW}, {"zh-mo", ELangType::ZH_TW},
    {"zh-hant", ELangType::ZH_TW}, {"zh", ELangType::ZH_CN},    {"en", ELangType::EN},
    {"ja", ELangType::JA},         {"ko", ELangType::KO},       {"ru", ELangType::RU},
    {"es", ELangType::SP},         {"fr", ELangType::Fr},       {"pt", ELangType::Po},
    {"de", ELangType::Ge},         {"ar", ELangType::AR},       {"it", ELangType::It},
    {"ms", ELangType::Ma},         {"vi", ELangType::Vi},       {"id", ELangType::In},
    {"th", ELangType::Th},         {"pl", ELangType::PL},       {"tr", ELangType::Tr},
    {"sv", ELangType::Sv},         {"ro", ELangType::Ro},       {"nl", ELangType::Nl},
    {"nb", ELangType::Nb},         {"no", ELangType::Nb},       {"fi", ELangType::Fi}};
}  // namespace

ELangType ChooseLanguage(int library, ELangType otherwise, int chosen, std::string_view device) {
    const auto isOffered = [library](ELangType type) { return library & LibraryOf(type); };
    // The range is tested before LibraryOf shifts by the value; -1 fails here, and the device
    // decides.
    if (chosen >= 0 && chosen <= int(ELangType::Fi) && isOffered(ELangType(chosen))) return ELangType(chosen);
    const std::string code = ReplaceAll(ToLower(device), "_", "-");
    // The first match is final. zh_Hant_TW becomes zh-hant-tw and meets zh-hant before zh. A zh-cn
    // device gets ZH_TW if that is offered and ZH_CN isn't.
    for (const auto& [name, type] : deviceLanguages) {
        if (!code.starts_with(name)) continue;
        if (isOffered(type)) return type;
        if (type == ELangType::ZH_CN && isOffered(ELangType::ZH_TW)) return ELangType::ZH_TW;
        break;
    }
    return otherwise;
}

}  // namespace framework
