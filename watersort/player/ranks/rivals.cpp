#include "watersort/player/ranks/rivals.h"

#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "watersort/base/tables/config_mgr.h"
#include "watersort/player/ranks/rank_control.h"

#include <algorithm>
#include <set>

namespace watersort {

namespace {
constexpr std::string_view playerNames[] = {"我",   "DU", "TU", "私", "VOUS", "ANDA", "YOU",
                                            "SAYA", "나", "TÚ", "ฉัน", "BẠN",  "VOCÊ", "ТЫ"};

/// How many gardeners come from each language or country: as many from each as possible, the rest by weight.
std::map<int, int> ShareByOrigin(int count, const std::vector<RandomData>& origins) {
    std::map<int, int> shares;
    const int each = count / int(origins.size());
    for (const RandomData& origin : origins) shares[origin.Value] = each;
    for (int rest = count % int(origins.size()); rest > 0; --rest)
        ++shares[RandomHelper::GetRandomWeight(origins)->Value];
    return shares;
}
}  // namespace

std::vector<std::string> RandAIInfo(int count) {
    const ConfigMgr& config = ConfigMgr::Instance();
    const bool showsFlags = RankControl::Instance().isUseCountryFlg;
    const std::vector<RandomData>& origins = showsFlags ? config.countryRandomList : config.nameRandomList;
    if (origins.empty() || config.dicAIName.IsEmpty()) {
        CLog::Error("AINameConfig, or where its people come from, is empty: there are no gardeners");
        return {};
    }
    std::vector<std::string> gardeners;
    std::set<std::string> taken;  // some names are at home in several languages
    for (const auto& [origin, share] : ShareByOrigin(count, origins)) {
        const CountryConfigConfig* country = showsFlags ? config.dicCountryConfig.Find(origin) : nullptr;
        const AINameLangeType language = country ? country->LangKey : AINameLangeType(origin);
        std::vector<std::string> names;
        for (const AINameConfig& row : config.dicAIName)
            if (const std::string* name = row.Name(language); name && !taken.contains(*name)) names.push_back(*name);
        names = RandomHelper::RandomGetNum(std::move(names), share);
        taken.insert(names.begin(), names.end());
        for (int i = 0; i < share && !names.empty(); ++i)
            gardeners.push_back((country ? country->countryFlagName : config.GetAIRandomHeadName()) + ";" +
                                names[i % names.size()]);
    }
    std::ranges::shuffle(gardeners, Random::Shared());
    return gardeners;
}

std::string GetPlayerInfo(std::string_view headName) {
    std::string name = LangModule::Get("PlayerName");
    if (!IsPlayerName(name)) {
        CLog::Error("The text PlayerName is none of the words by which the player is found: " + name);
        name = "YOU";
    }
    return fmt::format("{};{}", headName, name);
}

bool IsPlayerName(std::string_view info) {
    return std::ranges::find(playerNames, info.substr(info.rfind(';') + 1)) != std::end(playerNames);
}

}  // namespace watersort
