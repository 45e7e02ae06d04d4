#pragma once
#include "watersort/watersort.h"

#include <string>

namespace watersort {

// Texts for remaining times. Negative times count as 0.

/// Returns "02:05", or with units "02m 05s" (in Chinese "02分 05秒"). Hours are added to the minutes.
std::string GetMinSecStr(int seconds, bool withUnits);
/// Like GetMinSecStr(), but with the two largest units: minutes and seconds, hours and minutes, or, from 25 hours on,
/// days and hours.
std::string GetMinSecStr_H(int seconds, bool withUnits);
/// Like GetMinSecStr_H(), as a text in the player's language.
std::string GetTimeCountLangStr(int seconds);

}  // namespace watersort
