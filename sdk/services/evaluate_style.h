#pragma once
#include "sdk/sdk.h"

#include <string_view>

namespace sdk {

/// How the request to rate the application asks: for stars, plainly, or in words. As many stars as the store deserves
/// lead there, fewer to the question whether the player wants to say what he misses.
struct EvaluateStyle {
    enum class Layout { Stars, Ask, Words } layout = Layout::Stars;
    int starsForStore = 5;
    std::string_view event = "xingpinjia";  ///< under which it is reported; empty: not at all

    /// From the online parameter. What isn't known there asks for five stars.
    static EvaluateStyle Of(std::string_view parameter);
};

}  // namespace sdk
