#pragma once
#include "common/tables/table.h"
#include "engine/core/describe.h"
#include "engine/core/enum_names.h"
#include "engine/core/strings.h"

#include <iterator>
#include <string>
#include <string_view>
#include <vector>

namespace common {

/// The languages in which the invented players of a rank list have names. Tables contain their numbers, which are not
/// those of ELangType.
enum class AINameLangeType { ZH_CN, ZH_TW, EN, JA, KO, RU, SP, FR, PO, GE, VI, IN, IT, MA };
constexpr NameTable<AINameLangeType, 14> NamesOf(AINameLangeType) {
    using enum AINameLangeType;
    return {{{ZH_CN, "ZH_CN"},
             {ZH_TW, "ZH_TW"},
             {EN, "EN"},
             {JA, "JA"},
             {KO, "KO"},
             {RU, "RU"},
             {SP, "SP"},
             {FR, "FR"},
             {PO, "PO"},
             {GE, "GE"},
             {VI, "VI"},
             {IN, "IN"},
             {IT, "IT"},
             {MA, "MA"}}};
}

/// Table row with the name of an invented player in each language.
struct AINameConfig {
    int id = 0;
    std::string zh_ch, zh_tw, en, ja, ko, ru, sp, fr, po, ge, In, It, Ma;

    int UniqueID() const { return id; }
    /// Returns nullptr for a language without names.
    const std::string* Name(AINameLangeType language) const {
        const std::string* const names[] = {&zh_ch, &zh_tw, &en, &ja,     &ko, &ru, &sp,
                                            &fr,    &po,    &ge, nullptr, &In, &It, &Ma};
        return size_t(language) < std::size(names) ? names[size_t(language)] : nullptr;
    }
};
DESCRIBE(AINameConfig, id, zh_ch, zh_tw, en, ja, ko, ru, sp, fr, po, ge, In, It, Ma)

/// Table row of a country that invented players may come from.
struct CountryConfigConfig {
    int id = 0;
    AINameLangeType LangKey = AINameLangeType::EN;  ///< language of the country's names
    std::string countryFlagName;
    std::vector<std::string> countryCode;
    int randomWeight = 0;

    int UniqueID() const { return id; }
};
DESCRIBE(CountryConfigConfig, id, LangKey, countryFlagName, countryCode, randomWeight)

/// Returns the name of a flag's image by the country's two letters, or of the world's flag if the country isn't listed.
inline std::string FlagOf(std::string_view countryCode) {
    for (const CountryConfigConfig& row : TableOf<CountryConfigConfig>())
        for (const std::string& code : row.countryCode)
            if (EqualsIgnoringCase(code, countryCode)) return row.countryFlagName;
    return "country_com";
}

}  // namespace common
