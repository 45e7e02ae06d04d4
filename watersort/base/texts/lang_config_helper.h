#pragma once
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// Texts that depend on more than the language. For all others use LangModule::Get.
struct LangConfigHelper {
    // These texts depend on the features that are switched on.
    static std::string SkinUI_tipCup();
    static std::string SkinUI_SkinIsAllUnlock(const std::string& kind);

    /// Returns the name of a month from 1 to 12. For languages that write months as numbers, returns two digits
    /// instead, unless `always` is set.
    static std::string GetMonthLang(int month, bool always);
};

}  // namespace watersort
