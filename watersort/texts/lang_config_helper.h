#pragma once
#include "watersort/watersort.h"

#include <string>
#include <string_view>
#include <vector>

namespace watersort {

/// The game's texts in the player's language:
///
///     texTitle->SetWords(LangConfigHelper::Get("Race_Title"));
///     texLevel->SetWords(LangConfigHelper::Get("MainFunUI_Level", {std::to_string(level)}));
struct LangConfigHelper {
    static std::string Get(std::string_view key);
    /// With the values in place of {0}, {1}...
    static std::string Get(std::string_view key, const std::vector<std::string>& values);

    // Some things are called otherwise when other features run.
    static std::string SkinUI_tipCup();
    static std::string SkinUI_SkinIsAllUnlock(const std::string& kind);
    static std::string NoWayTip();

    /// From 1 to 12. Languages that write months as numbers get two digits, unless the name is wanted in any case.
    static std::string GetMonthLang(int month, bool always);
};

}  // namespace watersort
