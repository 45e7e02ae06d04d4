#include "sorting/player/ranks/rivals.h"

#include "common/tables/rival_config.h"
#include "common/tables/table.h"
#include "framework/tools/random_helper.h"

#include <algorithm>
#include <set>

namespace sorting {

namespace {

struct Country : RandomObject {
    const CountryConfigConfig* row = nullptr;
};

std::vector<std::string> NamesIn(AINameLangeType language) {
    std::vector<std::string> names;
    for (const AINameConfig& row : TableOf<AINameConfig>())
        if (const std::string* name = row.Name(language); name && !name->empty()) names.push_back(*name);
    return names;
}

/// Those whose people have names.
std::vector<Country> Countries() {
    std::vector<Country> countries;
    for (const CountryConfigConfig& row : TableOf<CountryConfigConfig>())
        if (row.randomWeight > 0 && !NamesIn(row.LangKey).empty()) countries.push_back({{row.randomWeight}, &row});
    return countries;
}

}  // namespace

std::vector<RankItemData> Settle(const std::vector<RankPlace>& places, const std::string& playerFlag) {
    const std::vector<Country> countries = Countries();
    std::set<std::string> taken;
    std::vector<RankItemData> rows;
    for (const RankPlace& place : places) {
        const Country* country = place.isPlayer ? nullptr : RandomHelper::GetRandomWeight(countries);
        if (!country) {
            rows.push_back({place, playerFlag, place.isPlayer ? "YOU" : ""});
            continue;
        }
        const std::vector<std::string> all = NamesIn(country->row->LangKey);
        std::vector<std::string> left = all;
        std::erase_if(left, [&](const std::string& name) { return taken.contains(name); });
        const std::string name = RandomHelper::Pick(left.empty() ? all : left);
        taken.insert(name);
        rows.push_back({place, country->row->countryFlagName, name});
    }
    return rows;
}

std::string FlagOf(std::string_view countryCode) {
    for (const CountryConfigConfig& row : TableOf<CountryConfigConfig>())
        if (std::ranges::find(row.countryCode, countryCode) != row.countryCode.end()) return row.countryFlagName;
    return "country_com";
}

}  // namespace sorting
