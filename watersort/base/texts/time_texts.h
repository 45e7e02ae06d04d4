#pragma once
#include "watersort/watersort.h"

#include <string>

namespace watersort {

// How times that are left are shown. Negative ones count as 0.

/// "02:05", or "02m 05s", in China "02分 05秒". Hours are folded into the minutes.
std::string GetMinSecStr(int seconds, bool withUnits);
/// The two largest units: minutes and seconds, hours and minutes, or, from 25 hours on, days and hours.
std::string GetMinSecStr_H(int seconds, bool withUnits);
/// The same as a text of the player's language.
std::string GetTimeCountLangStr(int seconds);

}  // namespace watersort
