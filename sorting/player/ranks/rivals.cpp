/*
 * Gives each place in a ranking list a flag and a name. Settle first looks for a rival remembered
 * from earlier lists, and otherwise draws a country by weight and then a name in its language. New
 * rivals go into a shared map, so the next list shows the same ones even after the player has
 * passed them.
 */
#include "sorting/player/ranks/rivals.h"

#include "common/base/single_class.h"
#include "common/tables/rival_config.h"
#include "common/tables/table.h"
#include "framework/tools/random_helper.h"

#include <algorithm>
#include <cstdlib>
#include <map>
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

/// Returns the countries for which there are names.
std::vector<Country> Countries() {
    std::vector<Country> countries;
    // Countries without names are left out here, so the name draw in Settle has at least one to
    // pick from. The stored pointers refer to the table's own rows.
    for (const CountryConfigConfig& row : TableOf<CountryConfigConfig>())
        if (row.randomWeight > 0 && !NamesIn(row.LangKey).empty()) countries.push_back({{row.randomWeight}, &row});
    return countries;
}

/// Remembers the gardeners around the player, so that the next list shows them again. They are stored by their rank
/// without the player, which stays the same when the player passes them.
struct Neighbours : SingleClass<Neighbours> {
    struct Gardener {
        std::string flag, name;
    };
    std::map<int, Gardener> byPlace;
};

}  // namespace

std::vector<RankItemData> Settle(const std::vector<RankPlace>& places, const std::string& playerFlag) {
    constexpr int memory = 50;  ///< places on each side of the player
    std::map<int, Neighbours::Gardener>& known = Neighbours::Instance().byPlace;
    const auto player = std::ranges::find(places, true, &RankPlace::isPlayer);
    const int playerRank = player == places.end() ? 0 : player->rank;
    // Done before the taken names are collected, so that names of forgotten rivals become free
    // again.
    std::erase_if(known, [&](const auto& each) { return std::abs(each.first - playerRank) > memory; });

    const std::vector<Country> countries = Countries();
    std::set<std::string> taken;
    for (const auto& [place, gardener] : known) taken.insert(gardener.name);
    std::vector<RankItemData> rows;
    for (const RankPlace& place : places) {
        // Ranks below the player count one less. While the player is at 20, the rival at 10 has
        // number 10. Once the player takes rank 10, that rival stands at 11 and still gets 11 - 1
        // = 10.
        const int own = place.rank - (place.rank > playerRank);
        // The player's rank equals the number of the rival just below, so without the isPlayer
        // test the player could appear as that rival.
        if (const auto found = known.find(own); found != known.end() && !place.isPlayer) {
            rows.push_back({place, found->second.flag, found->second.name});
            continue;
        }
        const Country* country = place.isPlayer ? nullptr : RandomHelper::GetRandomWeight(countries);
        // Reached by the player's row, and by a rival if no country could be drawn. Such a rival
        // has no name and isn't remembered.
        if (!country) {
            rows.push_back({place, playerFlag, place.isPlayer ? "YOU" : ""});
            continue;
        }
        const std::vector<std::string> all = NamesIn(country->row->LangKey);
        std::vector<std::string> left = all;
        std::erase_if(left, [&](const std::string& name) { return taken.contains(name); });
        // Names repeat only when all names in this language are taken.
        const std::string name = RandomHelper::Pick(left.empty() ? all : left);
        taken.insert(name);
        rows.push_back({place, country->row->countryFlagName, name});
        known[own] = {country->row->countryFlagName, name};
    }
    return rows;
}

}  // namespace sorting
