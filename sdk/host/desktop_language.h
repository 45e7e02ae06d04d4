#pragma once
#include "sdk/sdk.h"

#include <string>

namespace sdk {

/// Language and country of the player's desktop.
struct DesktopLanguage {
    std::string language = "en";  ///< two lowercase letters, such as "de"
    std::string country;          ///< two lowercase letters, such as "at"; empty if unknown

    static DesktopLanguage Find();
    /// Returns language and country, such as "zh-tw", or only the language if the country is unknown.
    std::string Code() const { return country.empty() ? language : language + "-" + country; }
    /// Returns the number by which phones identify the language, or -1 if they have none for it.
    int Number() const;
};

}  // namespace sdk
