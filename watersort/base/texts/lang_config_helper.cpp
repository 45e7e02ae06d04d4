/*
 * Chooses between texts where the language key alone is not enough. Two of them depend on whether
 * tasks are switched on, and the month depends on the current language.
 */
#include "watersort/base/texts/lang_config_helper.h"

#include "framework/language/lang_module.h"
#include "watersort/base/switches/process_control.h"

namespace watersort {

namespace {
std::string Get(std::string_view key) { return LangModule::Get(key); }
bool HasTasks() { return Features().isOpenArchieve; }

// Languages that are not listed here get month numbers, so a new language starts with digits until
// it is added.
bool HasMonthNames(ELangType language) {
    switch (language) {
        case ELangType::EN:
        case ELangType::RU:
        case ELangType::SP:
        case ELangType::Fr:
        case ELangType::Po:
        case ELangType::Ge:
        case ELangType::It:
        case ELangType::Ma: return true;
        default: return false;
    }
}
}  // namespace

std::string LangConfigHelper::SkinUI_tipCup() { return Get(HasTasks() ? "taskCupTip" : "SkinUI_tipCup"); }
std::string LangConfigHelper::SkinUI_SkinIsAllUnlock(const std::string& kind) {
    return LangModule::GetFormat(HasTasks() ? "SkinUI_CoinSkinAllUnlock" : "SkinUI_SkinIsAllUnlock", {kind});
}

std::string LangConfigHelper::GetMonthLang(int month, bool always) {
    // For month 3 this returns "03", while the path below looks up "TrophyGetTime_03".
    if (!always && !HasMonthNames(LangModule::LangType())) return fmt::format("{:02}", month);
    return Get(fmt::format("TrophyGetTime_{:02}", month));
}

}  // namespace watersort
