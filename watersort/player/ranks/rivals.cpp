/*
 * Generates rivals as "picture;name" texts and recognises the player among such texts. RandAIInfo
 * picks countries or languages as origins, depending on whether flags are in use, splits the
 * requested number among them, and then draws names and pictures for each origin. GetPlayerInfo
 * writes the player's own text so that IsPlayerName accepts it.
 */
#include "watersort/player/ranks/rivals.h"

#include "common/tables/table.h"
#include "framework/language/lang_module.h"
#include "framework/log/c_log.h"
#include "framework/tools/random_helper.h"
#include "watersort/player/ranks/rival_config.h"
#include "watersort/player/skins/head_skin_control.h"
#include "watersort/player/skins/skin_table.h"

#include <algorithm>
#include <set>

namespace watersort {

namespace {
// Names are compared with these exactly, so a translation of "PlayerName" has to be listed here,
// in the same case, to be accepted.
constexpr std::string_view playerNames[] = {"我", "DU", "TU", "私",  "VOUS", "ANDA", "YOU", "SAYA",
                                            "나", "TÚ", "ฉัน", "BẠN", "VOCÊ", "ТЫ",   "أنت"};

/// A language or a country, chosen by its weight.
struct Origin : RandomObject {
    int id = 0;
};
std::vector<Origin> Countries() {
    std::vector<Origin> countries;
    // Countries without a positive weight are left out here, so they don't get a part of the equal
    // share either.
    for (const CountryConfigConfig& each : TableOf<CountryConfigConfig>())
        if (each.randomWeight > 0) countries.push_back({{each.randomWeight}, each.id});
    return countries;
}
std::vector<Origin> Languages() {
    std::vector<Origin> languages;
    for (const HeadAINameConfigConfig& each : TableOf<HeadAINameConfigConfig>())
        if (each.randomWeigInG > 0) languages.push_back({{each.randomWeigInG}, int(each.id)});
    return languages;
}

/// Returns how many gardeners come from each language or country: the same number from each, and the rest by weight.
std::map<int, int> ShareByOrigin(int count, const std::vector<Origin>& origins) {
    std::map<int, int> shares;
    // 11 rivals from 3 origins give 3 to each, and the remaining 2 are drawn by weight, possibly
    // both for the same origin. The origins must not be empty, or this divides by zero; RandAIInfo
    // checks that first.
    const int each = count / int(origins.size());
    for (const Origin& origin : origins) shares[origin.id] = each;
    for (int rest = count % int(origins.size()); rest > 0; --rest) ++shares[RandomHelper::GetRandomWeight(origins)->id];
    return shares;
}

/// Returns the heads of all gardeners except the player's, in random order.
std::vector<std::string> HeadsBut(std::string_view ownHead) {
    std::vector<std::string> heads = SkinTable::Instance().GetAIHeadNames();
    std::erase(heads, ownHead);
    // An empty head stands in when no other is left, so that the caller can always take one from
    // the back.
    if (heads.empty()) heads.emplace_back();
    std::ranges::shuffle(heads, Random::Shared());
    return heads;
}
}  // namespace

std::vector<std::string> RandAIInfo(int count, std::string_view ownHead) {
    const bool showsFlags = CountryFlags::Instance().isUseCountryFlg;
    const std::vector<Origin> origins = showsFlags ? Countries() : Languages();
    if (origins.empty() || TableOf<AINameConfig>().IsEmpty()) {
        CLog::Error("there are no rivals: AINameConfig, or the table of their countries or languages, is empty");
        return {};
    }
    std::vector<std::string> gardeners;
    std::vector<std::string> heads;
    std::set<std::string> taken;  // some names occur in several languages
    for (const auto& [origin, share] : ShareByOrigin(count, origins)) {
        const CountryConfigConfig* country = showsFlags ? TableOf<CountryConfigConfig>().Find(origin) : nullptr;
        // The origin is the id of a country when flags are shown, and otherwise the number of a
        // language.
        const AINameLangeType language = country ? country->LangKey : AINameLangeType(origin);
        std::vector<std::string> names;
        // Skips names that earlier origins have taken, so a name shared by two languages goes to
        // the first that draws it.
        for (const AINameConfig& row : TableOf<AINameConfig>())
            if (const std::string* name = row.Name(language); name && !taken.contains(*name)) names.push_back(*name);
        names = RandomHelper::RandomGetNum(std::move(names), share);
        taken.insert(names.begin(), names.end());
        // Names repeat in turn if there are fewer than the share: 2 names for 5 rivals give a, b,
        // a, b, a. An origin without any names left adds nobody, so the result can be shorter than
        // `count`.
        for (int i = 0; i < share && !names.empty(); ++i) {
            // The shuffled heads are refilled only when used up, so none repeats until all have
            // had their turn.
            if (heads.empty()) heads = HeadsBut(ownHead);
            gardeners.push_back((country ? country->countryFlagName : heads.back()) + ";" + names[i % names.size()]);
            heads.pop_back();
        }
    }
    // Up to here the rivals are grouped by origin.
    std::ranges::shuffle(gardeners, Random::Shared());
    return gardeners;
}

std::string GetPlayerInfo(std::string_view headName) {
    std::string name = LangModule::Get("PlayerName");
    if (!IsPlayerName(name)) {
        CLog::Error(
            fmt::format("Error：当前语言下不存在玩家名字翻译：{},默认使用英文！！！", ToName(LangModule::LangType())));
        // This word is in playerNames, so the player is still recognised.
        name = "YOU";
    }
    return fmt::format("{};{}", headName, name);
}

bool IsPlayerName(std::string_view info) {
    // Without a semicolon, rfind returns npos, and adding 1 wraps to 0, so a bare name is compared
    // as a whole.
    return std::ranges::find(playerNames, info.substr(info.rfind(';') + 1)) != std::end(playerNames);
}

}  // namespace watersort
