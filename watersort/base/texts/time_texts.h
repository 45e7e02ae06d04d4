#pragma once
#include "watersort/watersort.h"

#include <string>

namespace watersort {

// Texts for remaining times. Negative times count as 0.

/// Returns a duration as "02:05", or with units as "02m 05s" (in Chinese "02分 05秒"). Hours are added to the minutes.
std::string GetMinSecStr(int seconds, bool withUnits);
/// Returns a duration in its two largest units, as "02:05" or "02h 05m": minutes and seconds, hours and minutes, or,
/// from 25 hours on, days and hours.
std::string GetMinSecStr_H(int seconds, bool withUnits);
/// Returns a duration in its two largest units, as a text in the player's language.
std::string GetTimeCountLangStr(int seconds);

}  // namespace watersort
