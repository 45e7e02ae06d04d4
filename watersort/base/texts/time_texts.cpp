#include "watersort/base/texts/time_texts.h"

#include "framework/language/lang_module.h"

#include <fmt/format.h>

#include <algorithm>

namespace watersort {

namespace {
constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;

enum class Unit { Day, Hour, Minute, Second };

std::string_view NameOf(Unit unit) {
    constexpr std::string_view english[] = {"d", "h", "m", "s"}, chinese[] = {"天", "时", "分", "秒"};
    const bool isChinese = LangModule::LangType() == ELangType::ZH_CN;
    return (isChinese ? chinese : english)[size_t(unit)];
}

/// Two numbers, the second in the next smaller unit.
struct TimeLeft {
    int large = 0, small = 0;
    Unit unit = Unit::Minute;

    std::string ToText(bool withUnits) const {
        if (!withUnits) return fmt::format("{:02}:{:02}", large, small);
        return fmt::format("{:02}{} {:02}{}", large, NameOf(unit), small, NameOf(Unit(int(unit) + 1)));
    }
};

TimeLeft InMinutes(int seconds) { return {seconds / minute, seconds % minute, Unit::Minute}; }

TimeLeft InLargestUnits(int seconds) {
    if (seconds < hour) return InMinutes(seconds);
    if (seconds < day + hour) return {seconds / hour, seconds % hour / minute, Unit::Hour};
    return {seconds / day, seconds % day / hour, Unit::Day};
}
}  // namespace

std::string GetMinSecStr(int seconds, bool withUnits) { return InMinutes(std::max(seconds, 0)).ToText(withUnits); }
std::string GetMinSecStr_H(int seconds, bool withUnits) {
    return InLargestUnits(std::max(seconds, 0)).ToText(withUnits);
}

std::string GetTimeCountLangStr(int seconds) {
    constexpr std::string_view keys[] = {"OnlineLevel_timeD", "OnlineLevel_timeH", "OnlineLevel_timeM"};
    const TimeLeft left = InLargestUnits(std::max(seconds, 0));
    return LangModule::GetFormat(keys[size_t(left.unit)], {std::to_string(left.large), std::to_string(left.small)});
}

}  // namespace watersort
