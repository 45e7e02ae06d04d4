#pragma once
#include "sdk/sdk.h"

#include <string>

namespace sdk {

/// What the player's desktop speaks.
struct DesktopLanguage {
    std::string language = "en";  ///< two small letters, as in "de"
    std::string country;          ///< the same, as in "at"; empty when it isn't said

    static DesktopLanguage Find();
    /// "zh-tw"
    std::string Code() const { return country.empty() ? language : language + "-" + country; }
    /// As phones number them; -1 for those that they don't know.
    int Number() const;
};

}  // namespace sdk
