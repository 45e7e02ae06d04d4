/*
 * Converts a rank row to a line of four fields separated by semicolons, and back. Only the name
 * may contain semicolons, since the reader finds the other fields by counting from both ends.
 */
#include "watersort/player/ranks/rank_item_data.h"

#include "engine/core/strings.h"

#include <fmt/format.h>

namespace watersort {

std::string WriteRankRow(const RankItemData& row) {
    return fmt::format("{};{};{};{}", row.rankIndex, row.countryN, row.name, row.score);
}

std::optional<RankItemData> ReadRankRow(std::string_view text) {
    // Names can contain any character, so the name is all that is left between the other fields.
    const size_t rankEnd = text.find(';'), headEnd = text.find(';', rankEnd + 1), nameEnd = text.rfind(';');
    // With only two semicolons, nameEnd equals headEnd, so "5;h;Ann" is rejected. "5;h;a;b;900"
    // passes and gives the name "a;b".
    if (rankEnd == text.npos || headEnd == text.npos || nameEnd <= headEnd) return std::nullopt;
    const std::optional<int> rank = ParseNumber<int>(text.substr(0, rankEnd));
    if (!rank) return std::nullopt;
    return RankItemData{.rankIndex = *rank,
                        .countryN = std::string(text.substr(rankEnd + 1, headEnd - rankEnd - 1)),
                        .name = std::string(text.substr(headEnd + 1, nameEnd - headEnd - 1)),
                        .score = std::string(text.substr(nameEnd + 1))};
}

}  // namespace watersort
