#pragma once
#include "watersort/watersort.h"

#include <string>

namespace watersort {

/// Texts that depend on more than the language. All others come straight from LangModule::Get.
struct LangConfigHelper {
    // Some things are called otherwise when other features run.
    static std::string SkinUI_tipCup();
    static std::string SkinUI_SkinIsAllUnlock(const std::string& kind);

    /// From 1 to 12. Languages that write months as numbers get two digits, unless the name is wanted in any case.
    static std::string GetMonthLang(int month, bool always);
};

}  // namespace watersort
