#pragma once
#include "watersort/watersort.h"

#include <optional>
#include <string>
#include <string_view>

namespace watersort {

/// A row in a list of ranks: the player or a rival.
struct RankItemData {
    int rankIndex = 0;     ///< 1 is the top
    std::string countryN;  ///< picture of the head
    std::string name;
    std::string score;  ///< score as text, as it is shown

    bool operator==(const RankItemData&) const = default;
};

// Circular lists carry their rows as text: "rank;picture;name;score".

std::string WriteRankRow(const RankItemData& row);
/// Reads a row from text. Returns nullopt if a field is missing or the rank is not a number.
std::optional<RankItemData> ReadRankRow(std::string_view text);

}  // namespace watersort
