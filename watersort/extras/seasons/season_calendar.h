#pragma once
#include "framework/time/date_time.h"
#include "watersort/extras/seasons/chapter_config.h"

#include <optional>
#include <string_view>

namespace watersort {

/// "2026/3/10/0/0/0". None, with a line, for anything else.
std::optional<DateTime> ParseConfigDate(std::string_view text);

/// A season with its days.
struct Season {
    const OnlineLvActivityConfig* config = nullptr;
    DateTime announced, begins, ends;

    enum class Phase { Hidden, Announced, Running };
    Phase At(DateTime now) const;
    /// Until it begins, and from then on until it ends.
    int SecondsLeft(DateTime now) const;
};

/// The one that runs or comes next; none when all are over.
std::optional<Season> FindSeason(DateTime now);

}  // namespace watersort
