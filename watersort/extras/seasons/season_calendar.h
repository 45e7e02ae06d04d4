#pragma once
#include "framework/time/date_time.h"
#include "watersort/extras/seasons/chapter_config.h"

#include <optional>
#include <string_view>

namespace watersort {

/// Reads a date like "2026/3/10/0/0/0". Logs an error and returns nothing if the text has another format.
std::optional<DateTime> ParseConfigDate(std::string_view text);

/// The table row of a season, with its dates.
struct Season {
    const OnlineLvActivityConfig* config = nullptr;
    DateTime announced, begins, ends;

    enum class Phase { Hidden, Announced, Running };
    Phase At(DateTime now) const;
    /// Returns the seconds until the season begins or, once it runs, until it ends.
    int SecondsLeft(DateTime now) const;
};

/// Returns the season that runs or comes next, or nothing if all are over.
std::optional<Season> FindSeason(DateTime now);

}  // namespace watersort
