/*
 * Turns a number of seconds into two numbers with adjacent units, then into text. The public
 * functions first raise negative times to 0, then InMinutes or InLargestUnits splits them, and
 * TimeLeft formats the result.
 */
#include "watersort/base/texts/time_texts.h"

#include "framework/language/lang_module.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;

enum class Unit { Day, Hour, Minute, Second };

/// Two numbers, the second in the next smaller unit.
struct TimeLeft {
    int large = 0, small = 0;
    // The unit of `large`; `small` is in the next one of the enum.
    Unit unit = Unit::Minute;

    std::string ToText(bool withUnits) const {
        constexpr std::string_view letters[] = {"d", "h", "m", "s"}, chinese[] = {"天", "时", "分", "秒"};
        if (!withUnits) return fmt::format("{:02}:{:02}", large, small);
        const bool isChinese = LangModule::LangType() == ELangType::ZH_CN;
        // Points at the name of the larger unit, so names[1] is that of the smaller one. This
        // stays in the array because the larger unit is at most as fine as minutes.
        const std::string_view* names = (isChinese ? chinese : letters) + size_t(unit);
        return fmt::format("{:02}{} {:02}{}", large, names[0], small, names[1]);
    }

    std::string ToWords() const {
        constexpr std::string_view keys[] = {"OnlineLevel_timeD", "OnlineLevel_timeH", "OnlineLevel_timeM"};
        return LangModule::GetFormat(keys[size_t(unit)], {std::to_string(large), std::to_string(small)});
    }
};

// Minutes are not limited to 59: 3725 seconds become 62 and 5.
TimeLeft InMinutes(int seconds) { return {seconds / minute, seconds % minute, Unit::Minute}; }

TimeLeft InLargestUnits(int seconds) {
    if (seconds < hour) return InMinutes(seconds);
    // The first hour after a full day still counts in hours: 88200 seconds give 24 hours 30
    // minutes, and 90000 give 1 day 1 hour.
    if (seconds < day + hour) return {seconds / hour, seconds % hour / minute, Unit::Hour};
    return {seconds / day, seconds % day / hour, Unit::Day};
}
}  // namespace

std::string GetMinSecStr(int seconds, bool withUnits) { return InMinutes(std::max(seconds, 0)).ToText(withUnits); }
std::string GetMinSecStr_H(int seconds, bool withUnits) {
    return InLargestUnits(std::max(seconds, 0)).ToText(withUnits);
}

std::string GetTimeCountLangStr(int seconds) { return InLargestUnits(std::max(seconds, 0)).ToWords(); }

}  // namespace watersort
