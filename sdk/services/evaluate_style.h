#pragma once
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// Layout of the request to rate the application: stars, a plain question, or answers in words. Choosing at least
/// `starsForStore` stars opens the store; with fewer, the player is asked for feedback.
struct EvaluateStyle {
    enum class Layout { Stars, Ask, Words } layout = Layout::Stars;
    int starsForStore = 5;
    std::string_view event = "xingpinjia";  ///< event that reports the player's choice; empty: not reported

    /// Returns the style for a value of the online parameter "pingjia2020". For an unknown value, only five stars open
    /// the store.
    static EvaluateStyle Of(std::string_view parameter);
};

}  // namespace sdk
